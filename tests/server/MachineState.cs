namespace Talmoria.Tests;

/// <summary>What the player at a shared machine sees.</summary>
public sealed record MachineState(
    WalkState Walk, string Account, string Name, int Witness, string LastBonus, string[] Sources, string Team, string Today, string Where, int Change, string[] Ways, string[] Known, bool AsksForCode)
{
    public int Deed => Walk.Deed;
}
