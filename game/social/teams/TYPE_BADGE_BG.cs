namespace Talmoria;

/// <summary>The shapes of team badges.</summary>
public enum TYPE_BADGE_BG
{
    None,
    Badge_bg_1,
    Badge_bg_2,
    Badge_bg_3,
    Badge_bg_4,
    Badge_bg_5,
    Badge_bg_6,
    Badge_bg_7,
    Badge_bg_8,
    Badge_bg_9,
    Badge_bg_10,
    Badge_bg_11,
    Badge_bg_12,
}
