namespace Talmoria;

/// <summary>A small window in the social hub that asks before something happens.</summary>
internal static class SocialQuestion
{
    public static GameObject Create(GameObject hub, string question, string yes, Action done) => SocialPanel.Create(hub, 600, 330, window =>
    {
        window.Panel.AnchoredPosition -= new Vector2(0, 80);
        window.Panel.Picture("feature/popup/leave", 0, 262, 400).GameObject.Index = 0;
        window.Panel.Term(question, 0, 44, 500, 110, 30);
        window.Panel.WideButton("Cancel", -136, -92, 240, Tone.Orange, click: SocialPanel.Leave);
        window.Panel.WideButton(yes, 136, -92, 240, click: () =>
        {
            SocialPanel.Leave();
            done();
        });
    });
}
