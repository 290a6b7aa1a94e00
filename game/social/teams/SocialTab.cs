namespace Talmoria;

/// <summary>The pages of the social hub.</summary>
public enum SocialTab
{
    Create,
    Chat,
    Join,
    MyTeam,
    Ratings,
    Friends,
}
