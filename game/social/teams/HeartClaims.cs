namespace Talmoria;

/// <summary>Takes hearts out of mails. What the server hasn't answered yet is remembered, so that a lost answer costs no heart and none is given twice.</summary>
public static class HeartClaims
{
    private const string Stored = "HeartClaims";

    /// <summary>Whether the player has room for another heart.</summary>
    public static bool HasRoom => GameConstan.GetHeart() < GameConstan.maxHeart && !GameSetting.CheckImmortalHeart();

    /// <summary>Asks the server for the heart of a mail; the callback tells whether it has come.</summary>
    public static void Claim(int mail, Action<bool>? done = null)
    {
        var open = Read();
        if (!open.TryGetValue(mail, out var key)) Write(mail, key = $"{Guid.NewGuid():N}");
        APIServerManager.Instance?.SendPostAPI("email_user_claim_gift", [("email_id", mail), ("claim", key)], reply =>
        {
            var isFirst = Read().ContainsKey(mail);
            Write(mail, null);
            if (reply.IsSucessRequest() && isFirst) GameConstan.AddHeart(1, false);
            done?.Invoke(reply.IsSucessRequest() && isFirst);
        }, _ => done?.Invoke(false));
    }

    /// <summary>Asks again for what was under way when the connection or the game ended.</summary>
    public static void Finish()
    {
        foreach (var mail in Read().Keys)
        {
            if (HasRoom) Claim(mail);
        }
    }

    private static Dictionary<int, string> Read() => StoredSettings.GetText(Stored) is { Length: > 0 } json && Json.TryRead<Dictionary<int, string>>(json, Stored, out var open) ? open : [];

    private static void Write(int mail, string? key)
    {
        var open = Read();
        if (key == null) open.Remove(mail);
        else open[mail] = key;
        StoredSettings.SetText(Stored, Json.Write(open));
    }
}
