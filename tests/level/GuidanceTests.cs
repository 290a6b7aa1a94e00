using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Short messages and recipes.</summary>
public sealed class GuidanceTests : PopupFixture
{
    [Theory]
    [InlineData(TipDirection.Up, 0, 1)]
    [InlineData(TipDirection.Down, 0, -1)]
    [InlineData(TipDirection.Left, -1, 0)]
    [InlineData(TipDirection.Right, 1, 0)]
    public void A_tip_drifts_from_its_place_and_goes(TipDirection direction, int x, int y)
    {
        var (anchor, hasEnded) = (Popups._parent.Area("Anchor", 100, 50, 10, 10), false);
        var tip = TipText.Create(anchor, direction, "Setting/Thanks", () => hasEnded = true, textWidth: 300, marginPosX: 20)!;
        Assert.Equal((Localization.Translate("Setting/Thanks"), 300), (tip.txtMsg.Text, tip.txtMsg.GameObject.Size.X));
        var start = tip.txtMsg.GameObject.Position;
        Assert.Equal(new Vector2(120, 50), start);
        Game.Run(tip.timeTween - 0.1);
        var way = Vector2.Normalize(tip.txtMsg.GameObject.Position - start);
        Assert.True(Vector2.Distance(new Vector2(x, y), way) < 0.01f);
        Assert.False(hasEnded);
        Game.Run(0.2);
        Assert.Equal((true, false), (hasEnded, Alive(tip)));
    }

    [Fact]
    public void Every_dish_of_several_foods_has_a_recipe()
    {
        ConnectDB.LoadDataGame();
        foreach (var restaurant in Recipes.Restaurants)
        {
            GameSetting.GoTo(restaurant > 4 ? 2 : 1, restaurant);
            foreach (var dish in Recipes.DishesOf(restaurant))
            {
                var order = Popups._parent.Area("Order", 0, 0, 0, 0);
                KitchenContent.CreateDish(restaurant, dish, order)!.SetActive(true);
                Game.Step();
                var hasRecipe = UIInstructionHandle.Fill(order) != null;
                Assert.True(hasRecipe || Recipes.FoodsOf(restaurant, dish).Length < 2, $"restaurant {restaurant}, dish {dish}");
                order.Destroy();
            }
        }
    }

    [Fact]
    public void A_recipe_shows_what_goes_into_a_dish_while_it_is_held()
    {
        var panel = Templates.Create<UIInstructionHandle>(Popups._parent);
        panel.GameObject.SetActive(true);
        var dish = Popups._parent.Area("Dish", 300, 200, 80, 80);
        dish.Add<UIHoldHandle>();
        panel.OnSetInstruction("dish/burger", ["dish/fries", "dish/ham", "dish/eggs"]);
        var pictures = panel.GameObject.GetAll<Image>().Where(static image => image.GameObject.ActiveInHierarchy).Select(static image => image.PictureName);
        Assert.Equal((2, 3), (Shown("+"), pictures.Count(static picture => picture?.StartsWith("dish/", StringComparison.Ordinal) == true) - 1));
        var bar = panel.GameObject.Children[0];
        var hidden = bar.AnchoredPosition;

        Hold(0.3);
        Game.Run(1);
        Assert.Equal((hidden, false), (bar.AnchoredPosition, StoredSettings.Has(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL)));
        Hold(1.2, () => Assert.Equal(panel.endBarPosX, bar.AnchoredPosition));
        Game.Run(1);
        Assert.Equal((hidden, true), (bar.AnchoredPosition, StoredSettings.Has(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL)));

        panel.OnClickInstructionButton();
        Game.Run(1);
        Assert.Equal(panel.endBarPosX, bar.AnchoredPosition);
        Game.Run(2.5);
        Assert.Equal(hidden, bar.AnchoredPosition);

        int Shown(string text) => panel.GameObject.GetAll<Label>().Count(label => label.Text == text && label.GameObject.ActiveInHierarchy);

        void Hold(double seconds, Action? meanwhile = null)
        {
            Pointer.Press(dish.Position);
            Game.Run(seconds);
            meanwhile?.Invoke();
            Pointer.Release(dish.Position);
        }
    }
}
