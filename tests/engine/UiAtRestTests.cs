namespace Talmoria.Engine.Tests;

public sealed class UiAtRestTests : UiFixture
{
    [Fact]
    public void ScreenAtRestAllocatesNothing()
    {
        var list = Box("List", 0, 0, 300, 300).Add<RecyclingList>();
        list.Begin(500, _ => list.Take("Test/Row"));
        var column = Box("Column", 300, 0, 200, 400);
        column.Add<VerticalGroup>();
        column.Add<SizeFitter>();
        for (var i = 0; i < 20; i++)
        {
            var button = Box("Button", 0, 0, 100, 20, column);
            button.Add<Image>();
            button.Add<Button>();
            button.Add<ProgressBar>();
        }
        Box("Field", -300, 100, 200, 30).Add<InputField>();
        MoveMouse(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        MoveMouse(300);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void MoveMouse(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Pointer.Move(new Vector2(i % 60 * 10 - 300, i % 40 * 5));
            Step();
        }
    }
}
