namespace Talmoria;

/// <summary>The names that the social screens post.</summary>
public static class NotificationCenterEvent
{
    public const string TEAM_DATA_LOAD = "TEAM_DATA_LOAD";
    public const string MEMBER_DATA_LOAD = "MEMBER_DATA_LOAD";
}
