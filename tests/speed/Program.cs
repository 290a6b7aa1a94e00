using System.Reflection;
using Talmoria.Speed;

Assembly.Load("Talmoria");
using var window = new SpeedWindow(new BatchSpeed(), new LoadSpeed("common"), new LoadSpeed("res1"), new LoadSpeed("map1"), new SceneSpeed("DownloadData"));
window.Run();
