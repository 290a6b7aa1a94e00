/*
 * Names the roles that a TextStyle can carry in TypeText; None stands first and so is 0, the value
 * of a role nobody has set.
 */
namespace Talmoria;

/// <summary>What a text is for.</summary>
public enum TYPE_TEXT
{
    None,
    Header,
    Content,
    ButtonGreen,
    ButtonRed,
    ButtonYellow,
    ButtonGrey,
    ButtonBlue,
    AdsReward,
    TopbarMap,
    ContentNumber,
    titleAchie,
    AchieComplete,
    ContentAchie,
    HeaderWelcomePack,
    DailyTaskContent,
    MaxUpgrade,
    ButtonPink,
    Loading,
    LoadingDefaut,
    TextGreen,
    TextViolet,
    TextTrangVienTim,
    HeaderSpecial,
    HeaderMega,
    FPE,
}
