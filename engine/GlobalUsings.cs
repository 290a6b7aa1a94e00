global using System.Diagnostics.CodeAnalysis;
global using System.Numerics;
global using static Talmoria.Engine.Life;
