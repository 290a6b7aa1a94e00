namespace Talmoria;

/// <summary>A small window in the social hub that asks before something happens, or tells what has happened.</summary>
internal static class SocialQuestion
{
    /// <summary>The pictures that look over its edge.</summary>
    public const string Leaving = "feature/popup/leave";
    public const string Gems = "feature/shop/pack3";

    /// <summary>The way on is red where it takes something away.</summary>
    public static GameObject Create(GameObject hub, string picture, string question, string yes, Tone tone, Action done) => Build(hub, picture, question, panel =>
    {
        panel.WideButton("Cancel", -136, -92, 240, tone == Tone.Red ? Tone.Green : Tone.Orange, click: SocialPanel.Leave);
        panel.WideButton(yes, 136, -92, 240, tone, click: () =>
        {
            SocialPanel.Leave();
            done();
        });
    });

    public static GameObject Tell(GameObject hub, string text) => Build(hub, Leaving, text, static panel => panel.WideButton("OK", 0, -92, 240, click: SocialPanel.Leave));

    private static GameObject Build(GameObject hub, string picture, string text, Action<GameObject> addButtons) => SocialPanel.Create(hub, 600, 330, window =>
    {
        window.Panel.AnchoredPosition -= new Vector2(0, 80);
        window.Panel.Picture(picture, 0, 262, 400).GameObject.Index = 0;
        window.Panel.Said(text, 0, 44, 500, 110, 30);
        addButtons(window.Panel);
    });
}
