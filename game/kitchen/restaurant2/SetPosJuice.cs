namespace Talmoria;

/// <summary>Shows as many juice towers as the machine has, filled with the juice of the day.</summary>
public sealed class SetPosJuice : Component
{
    /// <summary>The towers in the order in which they appear.</summary>
    public Rig[] lstSpine = [];

    protected override void OnEnable()
    {
        for (var i = 0; i < lstSpine.Length; i++)
        {
            var tower = lstSpine[i];
            var isShown = i < GameSetting.Res2_Machine_Juice_Up;
            tower.GameObject.SetActive(isShown);
            if (!isShown) continue;
            tower.Data = KitchenContent.Rig(2, "MayNuoc");
            tower.Initialize();
            tower.SetAnimation($"lv{GameSetting.Res2_Juice_Up}-active", false);
            tower.Completed = _ => tower.SetAnimation($"lv{GameSetting.Res2_Juice_Up}-idle");
        }
    }
}
