namespace Talmoria;

/// <summary>The title that comes in by itself.</summary>
public sealed class UILoadingData : UILoadingHandle
{
    protected override void OnStart()
    {
        animationLogo.TimeScale = 0;
        OnLockButtons();
        OnShowEffect();
        OnSettingButtons();
        StartRoutine(EnablePlayButton());
    }

    [Template("Startup/Title")]
    private static GameObject Build()
    {
        Bundles.Load("common");
        Bundles.Load("characters");
        var root = new GameObject("Title");
        root.Stretch();
        return root.Add<UILoadingData>(title =>
        {
            title.rectLogo = root.Area("Logo", title.startLogoPos.X, 230, 0, 0);
            title.rectLogo.Add<NarrowFit>(static fit => fit.Width = 1040);
            title.rectLogo.Picture("feature/title/logo", 118, 4, 640);
            title.animationLogo = title.rectLogo.Area("Heart", 452, -62, 0, 0).Add<Rig>(static heart => (heart.DataName, heart.StartingAnimation) = ("rigs/heart", "idle"));
            title.animationLogo.GameObject.LocalScale = new Vector2(0.5f);
            var floor = root.Area("Floor", 0, 0, 0, 0);
            floor.Anchor = new Vector2(0.5f, 0);
            floor.Add<NarrowFit>(static fit => fit.Width = Screen.NormalWidth);
            title.rectCharacter = floor.Area("Middle", 0, Screen.Height / 2, 0, 0).Area("Cook", title.startCharPos.X, title.startCharPos.Y, 0, 0);
            title.rectCharacter.Add<Rig>(static cook => (cook.DataName, cook.StartingAnimation) = ("characters/cook", "idle"));
            title.btnPlay = root.WideButton("Play", title.startPlayPos.X, title.startPlayPos.Y, 300, height: 96);
            title.rectPlay = title.btnPlay.GameObject;
            title.rectPlay.Add<UIEffectButton>();
            title.rectFB = root.RoundButton("ui/button/login", title.startLikePos.X, title.startLikePos.Y, 84).GameObject;
            title.rectLike = root.RoundButton("ui/level/like", title.startLikePos.X, title.startLikePos.Y, 84).GameObject;
            title.rectFB.SetActive(false);
        }).GameObject;
    }
}
