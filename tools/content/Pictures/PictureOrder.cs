namespace Talmoria.ContentTool.Pictures;

/// <summary>A picture that an atlas needs: what it is called there, where its drawing comes from and how it is drawn.</summary>
/// <param name="Name">Its name in the atlas.</param>
/// <param name="Bundle">The bundle that holds it.</param>
/// <param name="File">Its source, relative to the art folder.</param>
/// <param name="Text">The drawing after the exchange of materials.</param>
/// <param name="Scale">Atlas pixels for one pixel of the 1920 x 1080 screen.</param>
/// <param name="Slice">Left, top, right and bottom margins that don't stretch, if it is made to be stretched.</param>
internal sealed record PictureOrder(string Name, string Bundle, string File, string Text, float Scale, float[]? Slice);
