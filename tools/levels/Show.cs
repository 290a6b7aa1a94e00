using System.Globalization;

namespace Talmoria.Levels;

/// <summary>Lets the bot play in the window.</summary>
public static class Show
{
    /// <summary>Plays a level; with a path it takes a picture of one moment instead.</summary>
    public static int Run(WindowOptions options, int restaurant, int level, string[] others)
    {
        var tier = others.Select(static word => int.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : 0).FirstOrDefault(static number => number > 0, 1);
        var skill = Skill.All.Append(Skill.Careless).FirstOrDefault(skill => others.Contains(skill.Name), Skill.Usual);
        options.PicturePath ??= others.FirstOrDefault(static word => word.EndsWith(".png", StringComparison.Ordinal));
        options.Started = () =>
        {
            Job.Read(restaurant, level, tier).Choose();
            Scenes.Load(GameConstan.id_MainScene);
            Scenes.Kept.Add("Bot").Add<Player>(player => player.Bot = new LevelBot(skill));
        };
        return GameWindow.Run(options);
    }

    private sealed class Player : Component
    {
        public LevelBot Bot = null!;

        protected override void OnFrame() => Bot.Step();
    }
}
