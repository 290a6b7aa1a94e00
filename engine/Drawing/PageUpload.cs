using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>An atlas page on its way to the GPU.</summary>
internal sealed class PageUpload(AtlasFile file, int index, TexturePage page)
{
    public AtlasFile File { get; } = file;

    public AtlasPage Place { get; } = file.Pages[index];

    public TexturePage Page { get; } = page;

    public TextureMemory? Memory { get; } = TextureMemory.Reserve(page.Width, page.Height);

    public Texture2D? Texture { get; set; }

    /// <summary>Bands that aren't on the GPU yet.</summary>
    public int MissingBands { get; set; } = file.Pages[index].Ends.Length;

    public bool IsDamaged { get; set; }

    /// <summary>Whether nobody will see the page any more.</summary>
    public bool IsIdle => Page.IsFree || IsDamaged;
}
