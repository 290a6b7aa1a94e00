namespace Talmoria;

/// <summary>A popup that gets something from whoever opens it.</summary>
public interface IOpenedWith<in T>
{
    void OpenWith(T data);
}
