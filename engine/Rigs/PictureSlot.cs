namespace Talmoria.Engine;

/// <summary>A picture that is looked up when it is first shown, and again after its content bundle was loaded anew.</summary>
internal sealed class PictureSlot(string name)
{
    private Picture? picture;

    public Picture Picture => picture is { Page.IsFree: false } ? picture : picture = Pictures.Get(name);
}
