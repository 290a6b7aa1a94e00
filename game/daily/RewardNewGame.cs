namespace Talmoria;

/// <summary>Thanks for an update too, below what the player owns.</summary>
public sealed class RewardNewGame : ThanksUpdate
{
    [Template("Prefabs/RewardNewGame")]
    private static GameObject Build()
    {
        var root = Build<RewardNewGame>("RewardNewGame");
        root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = true);
        return root;
    }
}
