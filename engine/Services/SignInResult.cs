namespace Talmoria.Engine;

/// <summary>What has become of a wish to sign in.</summary>
public enum SignInResult
{
    Done,

    /// <summary>The code is wrong, or the player has changed their mind.</summary>
    Refused,

    NoAnswer,
}
