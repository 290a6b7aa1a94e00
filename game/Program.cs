var options = new WindowOptions { Started = () => Scenes.Load(0) };
options.Read(args);
return GameWindow.Run(options);
