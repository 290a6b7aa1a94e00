namespace Talmoria.Engine;

/// <summary>A named thing with a place, children and components. It lives once it, or an object above it, was put into a scene.</summary>
public sealed partial class GameObject
{
    private readonly List<Component> components = [];
    private readonly List<GameObject> children = [];
    private bool activeSelf = true;
    private bool toldActive;

    public GameObject(string name, GameObject? parent = null)
    {
        Name = name;
        if (parent != null) SetParent(parent, false);
    }

    public string Name { get; set; }

    public GameObject? Parent { get; private set; }

    public IReadOnlyList<GameObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Whether the object itself is switched on.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether the object and all above it are switched on and in a scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The place among the children of the parent; -1 without parent.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? -1;
        set
        {
            if (Parent == null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>The scene that holds this object as one of its roots.</summary>
    internal Scene? Scene { get; set; }

    internal bool IsDestroyed { get; private set; }

    /// <summary>Switches the object on or off; wake, enable and disable steps run inside this call.</summary>
    public void SetActive(bool active)
    {
        if (IsDestroyed || activeSelf == active) return;
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>Adds a component; on an active object it wakes at once.</summary>
    public T Add<T>() where T : Component, new() => Attach(new T());

    /// <summary>Adds a component that sets its fields before it wakes.</summary>
    public T Add<T>(Action<T> prepare) where T : Component, new()
    {
        var component = new T { GameObject = this };
        prepare(component);
        return Attach(component);
    }

    /// <summary>The first component of a kind.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found) return found;
        }
        return null;
    }

    /// <summary>The component of a kind, added when there is none.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of a kind on this object or one above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Get<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>The first component of a kind on this object or below it, in order.</summary>
    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
        {
            if (child.GetInChildren<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>All components of a kind on this object and below it, also on hidden ones.</summary>
    public IEnumerable<T> GetAll<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found) yield return found;
        }
        foreach (var child in children)
        {
            foreach (var found in child.GetAll<T>()) yield return found;
        }
    }

    /// <summary>An object below this one by its path of names ("Canvas/Firework"), also a hidden one.</summary>
    public GameObject? Find(string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var child in children)
        {
            if (child.Name != name) continue;
            if (cut < 0) return child;
            if (child.Find(path[(cut + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>Whether this is the other object or stands anywhere below it.</summary>
    public bool IsBelow(GameObject other)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (ReferenceEquals(at, other)) return true;
        }
        return false;
    }

    /// <summary>Moves the object below another one, at the end of its children; null takes it out of the scene.</summary>
    public void SetParent(GameObject? parent, bool keepWorldPlace = false)
    {
        if (IsDestroyed || parent is { IsDestroyed: true } || ReferenceEquals(parent, Parent)) return;
        if (parent?.IsBelow(this) == true) return;
        var position = Position;
        var scale = WorldScale;
        var rotation = WorldRotation;
        Unlink();
        Parent = parent;
        parent?.children.Add(this);
        PlaceChanged();
        if (keepWorldPlace)
        {
            var above = parent?.WorldScale ?? Vector2.One;
            LocalScale = new Vector2(above.X == 0 ? scale.X : scale.X / above.X, above.Y == 0 ? scale.Y : scale.Y / above.Y);
            LocalRotation = rotation - (parent?.WorldRotation ?? 0);
            Position = position;
        }
        RefreshActive();
    }

    /// <summary>Destroys the object and all below it: disabled at once, gone at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Unlink();
    }

    /// <summary>Destroys all children, the last one first.</summary>
    public void DestroyChildren()
    {
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (i < children.Count) children[i].Destroy();
        }
    }

    /// <summary>A deep copy below a parent: references inside the object lead to the copies, running tweens and routines stay behind.</summary>
    public GameObject Clone(GameObject? parent = null) => Cloner.Clone(this, parent);

    public override string ToString() => Name;

    internal void SceneChanged()
    {
        PlaceChanged();
        RefreshActive();
    }

    internal void Forget(Component component) => components.Remove(component);

    internal T Attach<T>(T component) where T : Component
    {
        component.GameObject = this;
        if (IsDestroyed) return component;
        components.Add(component);
        component.IsAttached = true;
        component.Refresh();
        return component;
    }

    internal void CopyFlags(GameObject source) => activeSelf = source.activeSelf;

    private void Unlink()
    {
        Parent?.children.Remove(this);
        Parent = null;
        Scene?.Remove(this);
        Scene = null;
    }

    private void RefreshActive()
    {
        if (MarkActive()) TellActive(!ActiveInHierarchy);
    }

    // All flags change before the first step runs, so that every step sees the whole tree as it will be.
    private bool MarkActive()
    {
        var now = !IsDestroyed && activeSelf && (Parent != null ? Parent.ActiveInHierarchy : Scene is { IsOpen: true });
        if (now == ActiveInHierarchy) return false;
        ActiveInHierarchy = now;
        foreach (var child in children) child.MarkActive();
        return true;
    }

    // Whoever was shown by a step of something above may know it earlier than what lies between, so everything hears when it is hidden again.
    private void TellActive(bool isHiding)
    {
        var now = ActiveInHierarchy;
        if (now == toldActive && (now || !isHiding)) return;
        toldActive = now;
        if (!now) Routines.StopAll(this);
        // A step may remove or move what stands in these lists. They are gone through again then; who is up to date already does nothing.
        for (var i = 0; i < components.Count && ActiveInHierarchy == now; i++)
        {
            var component = components[i];
            component.Refresh();
            if (i >= components.Count || components[i] != component) i = -1;
        }
        for (var i = 0; i < children.Count && ActiveInHierarchy == now; i++)
        {
            var child = children[i];
            child.TellActive(isHiding);
            if (i >= children.Count || children[i] != child) i = -1;
        }
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (i < components.Count) components[i].MarkDestroyed();
        }
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (i < children.Count) children[i].MarkDestroyed();
        }
    }
}
