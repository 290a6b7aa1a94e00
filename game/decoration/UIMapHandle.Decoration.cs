namespace Talmoria;

public sealed partial class UIMapHandle
{
    private const float TimeToUncover = 0.4f;

    /// <summary>The list of missions opens by itself in this scene.</summary>
    public bool CheckFirstShowMission { get; set; } = true;

    /// <summary>Begins the lesson about the decoration where it is due; it opens the list of missions itself.</summary>
    public void CheckShowTutDecorate() => CheckFirstShowMission &= !MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDecorate);

    private IEnumerator<Wait> InviteToGarden()
    {
        yield return Wait.Seconds(TimeToUncover);
        var invitation = StartRoutine(CardInvitation.Show(GameObject));
        Hurry.While(invitation);
        yield return Wait.For(invitation);
    }
}
