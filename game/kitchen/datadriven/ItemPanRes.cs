namespace Talmoria;

/// <summary>A pan, pot or machine whose food comes onto plates, in a kitchen that is described by data alone.</summary>
public sealed class ItemPanRes : ItemClickBase
{
    public StorageBase[] _lstStorage = [];

    /// <summary>The upgrade item that tells how many plates are in use.</summary>
    public int idItemCheckUpgrade;

    /// <summary>The dish that comes onto a plate.</summary>
    public int idFoodConfig;

    private IEnumerable<StorageBase> Plates => _lstStorage.Take(LevelOf(idItemCheckUpgrade));

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        AudioManage.instance.PlayFoodClick();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN6: this.TapPan(() => this.MoveToPlate(Plates, idFoodConfig)); break;
            case TypeMovePos.MACHINE4 when _clock is { Burn: false } && _itemClick?._clock is { GameObject.ActiveSelf: false } machine: TapVerbs.StartMachine(machine); break;
            case TypeMovePos.PANCREAM or TypeMovePos.MACHINE4: this.TapPan(FillPlates); break;
        }
    }

    // One batch is enough for all of them.
    private void FillPlates()
    {
        while (this.MoveToPlate(Plates, idFoodConfig)) { }
    }
}
