namespace Talmoria;

/// <summary>The pictures on team badges; from the sixth on they take a colour.</summary>
public enum TYPE_BADGE_ICON
{
    None,
    Badge_icon_1,
    Badge_icon_2,
    Badge_icon_3,
    Badge_icon_4,
    Badge_icon_5,
    Badge_icon_6,
    Badge_icon_7,
    Badge_icon_8,
    Badge_icon_9,
    Badge_icon_10,
}
