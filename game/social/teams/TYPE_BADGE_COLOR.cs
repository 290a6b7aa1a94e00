namespace Talmoria;

/// <summary>The colours of team badges.</summary>
public enum TYPE_BADGE_COLOR
{
    None,
    Badge_color_1,
    Badge_color_2,
    Badge_color_3,
    Badge_color_4,
    Badge_color_5,
    Badge_color_6,
    Badge_color_7,
    Badge_color_8,
    Badge_color_9,
    Badge_color_10,
    Badge_color_11,
    Badge_color_12,
    Badge_color_13,
    Badge_color_14,
    Badge_color_15,
    Badge_color_16,
    Badge_color_17,
    Badge_color_18,
    Badge_color_19,
    Badge_color_20,
}
