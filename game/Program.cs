using Talmoria.Engine;

return GameWindow.Run(new WindowOptions { Started = () => Scenes.Load(0) });
