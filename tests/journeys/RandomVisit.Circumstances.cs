using Talmoria.Engine;

namespace Talmoria.Tests;

// What happens around a player: time, network, and the end of the game.
internal sealed partial class RandomVisit
{
    private const double HoursOfMonth = 30 * 24;

    private TimeSpan clockError;
    private double slowUntil;

    private void LetSomethingHappen()
    {
        switch (chance.Next(6))
        {
            case 0:
                LetPass(TimeSpan.FromHours(chance.NextDouble() * HoursOfMonth / 2));
                break;
            case 1:
                var now = game.Time.UtcNow;
                LetPass(now.Date.AddDays(((int)DayOfWeek.Monday - (int)now.DayOfWeek + 6) % 7 + 1) - now - TimeSpan.FromSeconds(chance.Next(10)));
                break;
            case 2:
                SetClock(clockError != TimeSpan.Zero ? TimeSpan.Zero : TimeSpan.FromDays(chance.Next(-3, 4) * (chance.Next(3) == 0 ? 100 : 1)));
                break;
            case 3 or 4:
                ChangeNetwork(chance.Next(4));
                break;
            default:
                Restart();
                break;
        }
    }

    // The game stays open, or the machine sleeps.
    private void LetPass(TimeSpan time)
    {
        var sleeps = chance.Next(2) == 0;
        Note($"{(sleeps ? "sleeps for" : "waits for")} {time.TotalHours:0} hours");
        if (sleeps) GameLoop.Pause(true);
        game.Time.Advance(time.TotalSeconds);
        if (sleeps) GameLoop.Pause(false);
    }

    private void SetClock(TimeSpan error)
    {
        Note($"has a clock that is wrong by {error.TotalDays:0} days");
        game.Time.UtcNow += error - clockError;
        clockError = error;
    }

    private void ChangeNetwork(int kind)
    {
        var (isCut, isSlow, losesAnswers) = (kind == 1, kind == 2, kind == 3);
        Note(isCut ? "loses the network" : isSlow ? "has a slow server" : losesAnswers ? "loses answers" : "has a good network");
        ((FixedReachability)Services.Reachability).Change(isCut ? ReachabilityStatus.Offline : ReachabilityStatus.Verified);
        if (house == null) return;
        house.IsCut = isCut;
        // How much is asked depends on the moment at which others are heard, which must not change what is done.
        var luck = new Random(chance.Next());
        house.OnTheWay = (_, reply) => losesAnswers && luck.Next(3) == 0 ? WebReply.Failure("lost") : reply;
        (house.Held, slowUntil) = (isSlow ? "" : null, Clock.UnscaledTime + chance.Next(20));
        if (!isSlow) house.LetGo();
    }

    private void Restart()
    {
        var isKilled = chance.Next(2) == 0;
        Note(isKilled ? "kills the game" : "closes the game");
        // It is written each second, but by the machine's own clock.
        StoredSettings.Save();
        if (!isKilled) GameLoop.Quit();
        CheckPurse();
        game.Restart(killed: true);
        notesRead = 0;
        GameSetting.OpenLoginFb = 1;
        if (house?.IsCut == true) ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Offline);
        nextTap = slowUntil = 0;
        game.Load(0);
    }

    // The server's people live on, too.
    private void MoveServer()
    {
        if (house == null) return;
        house.Time.Move(game.Time.UtcNow - clockError - house.Time.GetUtcNow());
        if (beginning == Beginning.Hub) house.Time.Tick();
        if (house.Held == null || Clock.UnscaledTime < slowUntil) return;
        house.Held = null;
        house.LetGo();
    }
}
