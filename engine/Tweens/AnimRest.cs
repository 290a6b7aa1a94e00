namespace Talmoria.Engine;

/// <summary>What a <see cref="StepAnim"/> takes for the resting scale, and where it leaves its object when it is disabled.</summary>
public enum AnimRest
{
    /// <summary>Scale 1 without turn; the object goes back there.</summary>
    One,

    /// <summary>Scale 1 without turn; the object stays as it is.</summary>
    Keep,

    /// <summary>What the object had at its last activation; it goes back there.</summary>
    Own,
}
