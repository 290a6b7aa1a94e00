namespace Talmoria;

/// <summary>Offers a second chance after the rule of a level was broken.</summary>
public sealed partial class UIChanceHandle : Component
{
    private LEVEL_TYPE levelType;

    /// <summary>Tells which rule was broken.</summary>
    public void OnSetContent(LEVEL_TYPE type) => levelType = type;
}
