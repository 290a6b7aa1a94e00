namespace Talmoria;

/// <summary>The kind of a plate.</summary>
public enum TypeStorage
{
    NONE, STORAGE1, STORAGE2, STORAGE3, STORAGE4, STORAGE5, STORAGE6,
}
