namespace Talmoria;

// How far each thing of each kitchen is upgraded: 1 at first, 3 at most.
public static partial class GameSetting
{
    public static int DonutMachine_Juice_Up => LevelOf(1, 1);
    public static int Pan_Donut_Up => LevelOf(1, 2);
    public static int DonutJuice_Up => LevelOf(1, 3);
    public static int Donut_Up => LevelOf(1, 4);
    public static int Socola_Up => LevelOf(1, 5);
    public static int Hat1_Up => LevelOf(1, 6);
    public static int Kemdau_Up => LevelOf(1, 7);
    public static int Hat2_Up => LevelOf(1, 8);
    public static int Res1_Storage_Up => LevelOf(1, 9);

    public static int Res2_Machine_Juice_Up => LevelOf(2, 1);
    public static int Pan_Egg_Up => LevelOf(2, 2);
    public static int Pan_Flour_Up => LevelOf(2, 3);
    public static int Res2_MachineYogurt_Up => LevelOf(2, 4);
    public static int Res2_Juice_Up => LevelOf(2, 5);
    public static int Res2_Egg_Up => LevelOf(2, 6);
    public static int Res2_Bread_Up => LevelOf(2, 7);
    public static int Res2_Meat_Up => LevelOf(2, 8);
    public static int Res2_Flour_Up => LevelOf(2, 9);
    public static int Res2_Sauce_Up => LevelOf(2, 10);
    public static int Res2_Fruit_Up => LevelOf(2, 11);
    public static int Res2_Yogurt_Up => LevelOf(2, 12);
    public static int Res2_Storage1_Up => LevelOf(2, 13);
    public static int Res2_Storage2_Up => LevelOf(2, 14);

    public static int Res3_MachineJuice_Up => LevelOf(3, 1);
    public static int Pan_Crab_Up => LevelOf(3, 2);
    public static int Pan_Lobster_Up => LevelOf(3, 3);
    public static int Pan_Cream_Up => LevelOf(3, 4);
    public static int Crab_Up => LevelOf(3, 5);
    public static int Crab_Vege_Up => LevelOf(3, 6);
    public static int Crab_Sauce_Up => LevelOf(3, 7);
    public static int Lobster_Up => LevelOf(3, 8);
    public static int Lobster_Lemon_Up => LevelOf(3, 9);
    public static int Lobster_Sauce_Up => LevelOf(3, 10);
    public static int Cream_Up => LevelOf(3, 11);
    public static int Cream_Socola_Up => LevelOf(3, 12);
    public static int Cream_Cherry_Up => LevelOf(3, 13);
    public static int Res3_Juice_Up => LevelOf(3, 14);
    public static int Res3_Storage1_Up => LevelOf(3, 15);
    public static int Res3_Storage2_Up => LevelOf(3, 16);

    public static int Res4_JuiceMachine_Up => LevelOf(4, 1);
    public static int Res4_BurgerPan_Up => LevelOf(4, 2);
    public static int Res4_HotdogPan_Up => LevelOf(4, 3);
    public static int Res4_PotoFryer_Up => LevelOf(4, 4);
    public static int Res4_Juice_Up => LevelOf(4, 5);
    public static int Res4_BunBurrger_Up => LevelOf(4, 6);
    public static int Res4_Meat_Up => LevelOf(4, 7);
    public static int Res4_Tomato_Up => LevelOf(4, 8);
    public static int Res4_VegetableB_Up => LevelOf(4, 9);
    public static int Res4_BunHot_Up => LevelOf(4, 10);
    public static int Res4_HotDog_Up => LevelOf(4, 11);
    public static int Res4_VegetableH_Up => LevelOf(4, 12);
    public static int Res4_Ketchup_Up => LevelOf(4, 13);
    public static int Res4_Potato_Up => LevelOf(4, 14);
    public static int Res4_PlateBurger_Up => LevelOf(4, 15);
    public static int Res4_PlateHotdog_Up => LevelOf(4, 16);

    public static int Res5_JuiceMachine_Up => LevelOf(5, 1);
    public static int Res5_FishPan_Up => LevelOf(5, 2);
    public static int Res5_DuckPan_Up => LevelOf(5, 3);
    public static int Res5_MacaronMachine_Up => LevelOf(5, 4);
    public static int Res5_PlateDuck_Up => LevelOf(5, 5);
    public static int Res5_PlateFish_Up => LevelOf(5, 6);
    public static int Res5_Juice_Up => LevelOf(5, 7);
    public static int Res5_Duck_Up => LevelOf(5, 8);
    public static int Res5_Potatoes_Up => LevelOf(5, 9);
    public static int Res5_Bean_Up => LevelOf(5, 10);
    public static int Res5_Fish_Up => LevelOf(5, 11);
    public static int Res5_Avocado_Up => LevelOf(5, 12);
    public static int Res5_Caviar_Up => LevelOf(5, 13);
    public static int Res5_Macaron_Up => LevelOf(5, 14);

    public static int Res6_JuiceMachine_Up => LevelOf(6, 1);
    public static int Res6_BreadPan_Up => LevelOf(6, 2);
    public static int Res6_EggPan_Up => LevelOf(6, 3);
    public static int Res6_CakeMachine_Up => LevelOf(6, 4);
    public static int Res6_FoodCook_Up => LevelOf(6, 5);
    public static int Res6_PlateBread_Up => LevelOf(6, 6);
    public static int Res6_PlateEgg_Up => LevelOf(6, 7);
    public static int Res6_Juice_Up => LevelOf(6, 8);
    public static int Res6_Egg_Up => LevelOf(6, 9);
    public static int Res6_Olive_Up => LevelOf(6, 10);
    public static int Res6_Tomato_Up => LevelOf(6, 11);
    public static int Res6_Bread_Up => LevelOf(6, 12);
    public static int Res6_Cheese_Up => LevelOf(6, 13);
    public static int Res6_Meat_Up => LevelOf(6, 14);
    public static int Res6_Cake_Up => LevelOf(6, 15);
    public static int Res6_kemdau_Up => LevelOf(6, 16);
    public static int Res6_Socola_Up => LevelOf(6, 17);

    public static int Res7_JuiceMachine_Up => LevelOf(7, 1);
    public static int Res7_MeatPan_Up => LevelOf(7, 2);
    public static int Res7_RedCabbagePan_Up => LevelOf(7, 3);
    public static int Res7_FruitMachine_Up => LevelOf(7, 4);
    public static int Res7_Owen_Up => LevelOf(7, 5);
    public static int Res7_PlateMeat_Up => LevelOf(7, 6);
    public static int Res7_PlateToas_Up => LevelOf(7, 7);
    public static int Res7_Juice_Up => LevelOf(7, 8);
    public static int Res7_Meat_Up => LevelOf(7, 9);
    public static int Res7_RedCabbage_Up => LevelOf(7, 10);
    public static int Res7_Broccoli_Up => LevelOf(7, 11);
    public static int Res7_Dumplings_Up => LevelOf(7, 12);
    public static int Res7_Fruits_Up => LevelOf(7, 13);
    public static int Res7_Bread_Up => LevelOf(7, 14);
    public static int Res7_Sausage_Up => LevelOf(7, 15);
    public static int Res7_Cheese_Up => LevelOf(7, 16);

    public static int Res_Item1_Up => LevelOf(IDRestaurant, 1);
    public static int Res_Item2_Up => LevelOf(IDRestaurant, 2);
    public static int Res_Item3_Up => LevelOf(IDRestaurant, 3);
    public static int Res_Item4_Up => LevelOf(IDRestaurant, 4);
    public static int Res_Item5_Up => LevelOf(IDRestaurant, 5);
    public static int Res_Item6_Up => LevelOf(IDRestaurant, 6);
    public static int Res_Item7_Up => LevelOf(IDRestaurant, 7);
    public static int Res_Item8_Up => LevelOf(IDRestaurant, 8);
    public static int Res_Item9_Up => LevelOf(IDRestaurant, 9);
    public static int Res_Item10_Up => LevelOf(IDRestaurant, 10);
    public static int Res_Item11_Up => LevelOf(IDRestaurant, 11);
    public static int Res_Item12_Up => LevelOf(IDRestaurant, 12);
    public static int Res_Item13_Up => LevelOf(IDRestaurant, 13);
    public static int Res_Item14_Up => LevelOf(IDRestaurant, 14);
    public static int Res_Item15_Up => LevelOf(IDRestaurant, 15);
    public static int Res_Item16_Up => LevelOf(IDRestaurant, 16);
    public static int Res_Item17_Up => LevelOf(IDRestaurant, 17);
    public static int Res_Item18_Up => LevelOf(IDRestaurant, 18);

    private static int LevelOf(int restaurant, int item) => DataManager.GetInstance().GetItemUpgradeData(restaurant, item);
}
