namespace Talmoria;

/// <summary>The kinds of mail, by their numbers on the server.</summary>
public enum EMAIL_TYPE
{
    NORMAL,
    GIFT,
    IMPORTANT,
    FORCESET,
    FORCESET_NO_CONFIRM,
}
