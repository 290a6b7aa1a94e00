using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TopBarDisplayTests : TopBarFixture
{
    [Theory]
    [InlineData(0, "Donut/Up1/top_solv")]
    [InlineData(2, "Donut/Up2/top_solv")]
    [InlineData(5, "Donut/Up3/top_solv")]
    public void An_item_looks_like_its_upgrade_level(int level, string picture)
    {
        AnyContent.Use();
        GameSetting.GoTo(1, 1);
        DataManager.GetInstance().SetItemUpgradeData(1, 5, level);
        var shown = new GameObject("Item").Add<Image>();
        shown.GameObject.Add<GetUIItemFood>(item => (item._typeUI, item.idItem, item._lastName, item.imageConfig, item.scale) = (TYPEUI.SPRITE, IDITEM.ID5, "top_solv", shown, 0.5f));
        Scenes.Current.Add(shown.GameObject);
        Assert.Equal((picture, Pictures.Get(picture).Size / 2), (shown.PictureName, shown.GameObject.Size));
    }

    [Fact]
    public void The_amount_of_the_first_tip_waits_for_its_lesson()
    {
        Play();
        DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0);
        var tip = Templates.Create(ItemCoinTipDW.Path, Bar.GameObject)!;
        tip.SetActive(true);
        var coins = tip.Get<ItemCoinTipDW>()!;
        TutorialManage.Instance!.Take(UIGameplayManager.Instance!.ObjectTut.Add<BaseTutorial>());
        coins.RunAnimCoinTips(true, false);
        Game.Run(10);
        Assert.Equal(("coin_2", true), (coins.animcoinTips.Animation, coins.animcoinTips.GameObject.ActiveSelf));
        TutorialManage.Instance.EndLesson();
        Game.Run(0.6);
        Assert.False(coins.animcoinTips.GameObject.ActiveSelf);
        Assert.Equal(1, coins.bupbble.Get<CanvasGroup>()!.Alpha);
        Game.Run(1);
        Assert.False(Alive(tip));
    }
}
