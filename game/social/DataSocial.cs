namespace Talmoria;

/// <summary>Who the player is to others. It stays on this device.</summary>
public sealed class DataSocial : DataManagerBase
{
    private const string Token = "fbToken";

    public override string StorageKeyPrefix => "social";

    /// <summary>The player's id and name in the social network.</summary>
    public string fbId
    {
        get => GetString("fbId", "");
        set => SetString("fbId", value);
    }

    public string fbName
    {
        get => GetString("fbName", "");
        set => SetString("fbName", value);
    }

    public string avatarUrl
    {
        get => GetString("avatarUrl", "");
        set => SetString("avatarUrl", value);
    }

    public string fbAvatarUrl
    {
        get => avatarUrl;
        set => avatarUrl = value;
    }

    /// <summary>The key to the player's account in the social network. An old save still has it among its texts; it moves out of there.</summary>
    public string fbToken
    {
        get
        {
            if (!HasKey(Token)) return Credential.Read() ?? "";
            var old = GetString(Token);
            if (old.Length > 0) Credential.Write(old);
            Delete(Token);
            return old;
        }
        set
        {
            if (HasKey(Token)) Delete(Token);
            if (value.Length > 0) Credential.Write(value);
            else Credential.Delete();
        }
    }

    public int avatarId
    {
        get => GetInt("avatarId", 0);
        set => SetInt("avatarId", value);
    }

    public int FrameId
    {
        get => GetInt("FrameId", 0);
        set => SetInt("FrameId", value);
    }

    /// <summary>The badge and the name of the player's team; 0 and empty without one.</summary>
    public int avatarTeamId
    {
        get => GetInt("avatarTeamId", 0);
        set => SetInt("avatarTeamId", value);
    }

    public string teamName
    {
        get => GetString("teamName", "");
        set => SetString("teamName", value);
    }

    /// <summary>1 once the server has accepted a new profile.</summary>
    public int changeProfile
    {
        get => GetInt("changeProfile", 0);
        set => SetInt("changeProfile", value);
    }
}
