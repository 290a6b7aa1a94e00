namespace Talmoria;

/// <summary>The dish under the food of a template, which a plate of its own replaces.</summary>
public sealed class DisableDish : Component
{
    public GameObject? ObjDish;

    public void OnActiveDish(bool isActive) => ObjDish?.SetActive(isActive);
}
