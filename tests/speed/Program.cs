using System.Reflection;
using Talmoria.Speed;

Assembly.Load("Talmoria");
using var window = new SpeedWindow(new BatchSpeed(), new SceneSpeed("DownloadData"));
window.Run();
