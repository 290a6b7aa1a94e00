namespace Talmoria;

/// <summary>Where the food of a station goes when it is ready.</summary>
public enum TypeFoodCook
{
    /// <summary>It stays in the pan.</summary>
    FoodInPan,

    /// <summary>It goes onto every free plate.</summary>
    FoodInStorage,

    /// <summary>It fills the portions beside the station.</summary>
    FoodSideDish,

    /// <summary>It shows itself in the machine.</summary>
    FoodMachine,
}
