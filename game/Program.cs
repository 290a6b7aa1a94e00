var options = new WindowOptions { Icon = "feature/title/app_icon", Started = () => Scenes.Load(0) };
options.Read(args);
return GameWindow.Run(options);
