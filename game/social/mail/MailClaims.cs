namespace Talmoria;

/// <summary>Takes gifts out of mails. What the server hasn't answered yet is remembered, so that a lost answer costs no gift and none is given twice.</summary>
public static class MailClaims
{
    private const string Stored = "MailClaims";

    /// <summary>Whether the player has room for another heart.</summary>
    public static bool HasRoom => HeartRoom.Free > 0;

    /// <summary>Asks the server for the gift of a mail and gives it; the callback gets what has come, or null. A gift that couldn't be stored, or has no room any more, stays with the server.</summary>
    public static void Claim(int mail, List<GameRewardItem> gifts, Action<IReadOnlyList<(REWARD_TYPE Type, int Quantity)>?>? done = null)
    {
        var open = Read();
        if (!open.TryGetValue(mail, out var claim))
        {
            Write(mail, claim = new OpenClaim { Key = $"{Guid.NewGuid():N}", Gifts = gifts });
        }
        StoredSettings.Save();
        if (StoredSettings.Trouble == StorageTrouble.NothingStored)
        {
            done?.Invoke(null);
            return;
        }
        var isHeart = IsHeart(claim.Gifts);
        if (isHeart) HeartRoom.Keep();
        APIServerManager.Instance?.SendPostAPI("email_user_claim_gift", [("email_id", mail), ("claim", claim.Key)], reply =>
        {
            var hasRoom = !isHeart || HeartRoom.Take();
            // Who has to log in again hasn't been heard.
            var isAnswered = reply.status.Length > 0 && reply.Number("need_relogin") == 0 && (hasRoom || !reply.IsSucessRequest());
            var isFirst = Read().ContainsKey(mail);
            if (isAnswered) Write(mail, null);
            var given = isAnswered && isFirst && reply.IsSucessRequest() ? Give(claim.Gifts) : null;
            // What the server refuses is no longer there.
            if (isAnswered && !reply.IsSucessRequest()) UserDataLogin.CheckEmail();
            done?.Invoke(given);
        }, _ =>
        {
            if (isHeart) HeartRoom.Take();
            done?.Invoke(null);
        });
    }

    /// <summary>Asks again for what was under way when the connection or the game ended.</summary>
    public static void Finish()
    {
        foreach (var (mail, claim) in Read())
        {
            if (HasRoom || !IsHeart(claim.Gifts)) Claim(mail, claim.Gifts, static given =>
            {
                if (given != null) UserDataLogin.CheckEmail();
            });
        }
    }

    /// <summary>Whether a gift is nothing but hearts.</summary>
    public static bool IsHeart(List<GameRewardItem> gifts) => gifts is [{ type: (int)REWARD_TYPE.Heart }];

    private static List<(REWARD_TYPE Type, int Quantity)> Give(List<GameRewardItem> gifts)
    {
        var grant = new RewardGrant("Email_Gift", "Reward_Mail", "Email");
        foreach (var gift in gifts) grant.Give((REWARD_TYPE)gift.type, gift.quantity, gift.map_id);
        return grant.Given;
    }

    private static Dictionary<int, OpenClaim> Read() =>
        StoredSettings.GetText(Stored) is { Length: > 0 } json && Json.TryRead<Dictionary<int, OpenClaim>>(json, Stored, out var open) ? open : [];

    private static void Write(int mail, OpenClaim? claim)
    {
        var open = Read();
        if (claim == null) open.Remove(mail);
        else open[mail] = claim;
        StoredSettings.SetText(Stored, Json.Write(open));
    }

    private sealed class OpenClaim
    {
        public string Key { get; set; } = "";

        public List<GameRewardItem> Gifts { get; set; } = [];
    }
}
