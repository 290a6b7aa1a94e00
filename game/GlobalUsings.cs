global using System.Numerics;
global using Talmoria.Engine;
global using static Talmoria.Engine.Life;
