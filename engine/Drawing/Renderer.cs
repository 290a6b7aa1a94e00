namespace Talmoria.Engine;

/// <summary>Draws all that is visible, from back to front.</summary>
public static class Renderer
{
    /// <summary>Hands every visible graphic to the painter.</summary>
    public static void Draw(Painter painter)
    {
        GlyphAtlas.BeginFrame();
        DrawList.Collect();
        for (var i = LowestVisible(); i < DrawList.Count; i++)
        {
            ref readonly var item = ref DrawList.At(i);
            if (item.Alpha <= 0) continue;
            painter.GroupAlpha = item.Alpha;
            painter.Clip = item.Clip;
            try
            {
                item.Graphic.Draw(painter);
            }
            catch (Exception exception)
            {
                Log.Error($"drawing {item.Graphic.Describe()}", exception);
            }
        }
        painter.GroupAlpha = 1;
        painter.Clip = null;
    }

    private static int LowestVisible()
    {
        for (var i = DrawList.Count - 1; i > 0; i--)
        {
            ref readonly var item = ref DrawList.At(i);
            if (item.Graphic.HidesAllBelow && item.Alpha * item.Graphic.Alpha >= 1) return i;
        }
        return 0;
    }
}
