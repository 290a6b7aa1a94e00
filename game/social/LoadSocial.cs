namespace Talmoria;

/// <summary>A sign that something is on its way. It goes by itself when that takes too long.</summary>
public sealed class LoadSocial : Component
{
    /// <summary>Lets the sign go after some real seconds; a hidden one goes at once.</summary>
    public void SefDestroyLoad(float timewait)
    {
        if (GameObject.ActiveInHierarchy) this.InvokeSafe(GameObject.Destroy, timewait);
        else GameObject.Destroy();
    }
}
