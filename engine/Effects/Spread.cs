namespace Talmoria.Engine;

/// <summary>A number that is drawn anew for each particle.</summary>
internal readonly record struct Spread(float Min, float Max)
{
    public float Draw(ref Dice dice) => Min + (Max - Min) * dice.Next();
}
