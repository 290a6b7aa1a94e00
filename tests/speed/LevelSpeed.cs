using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Speed;

/// <summary>Lets the bot play a busy level.</summary>
internal sealed class LevelSpeed(int level, int tier) : ScreenSpeed("level", 1200)
{
    private LevelBot bot = null!;

    protected override void Open()
    {
        Job.Read(1, level, tier).Choose();
        bot = new LevelBot(Skill.Expert);
        Scenes.Load(GameConstan.id_MainScene);
    }

    protected override void Play() => bot.Step();
}
