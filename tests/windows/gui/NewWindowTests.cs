using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A class that does nothing but count, and a template: what somebody writes who adds a window.</summary>
public sealed class NewWindowTests : InterfaceFixture
{
    private const string TEMPLATE = """
        behaviours: { Panel: { depth: 30 }, NoteGUI: {} }
        children:
          first: { position: [0, 20], behaviours: { Widget: { width: 60, height: 20 }, HitArea: {}, GamepadNavigationItem: {}, Button: { clicked: [NoteGUI.Tick] } } }
          second: { position: [0, -20], behaviours: { Widget: { width: 60, height: 20 }, HitArea: {}, GamepadNavigationItem: {}, Button: { clicked: [NoteGUI.Tick] } } }
        """;

    [Theory]
    [InlineData(Key.DownArrow, Key.Return, Key.Escape)]
    [InlineData(Key.PadDown, Key.PadA, Key.PadB)]
    [InlineData(Key.X, Key.MouseLeft, Key.Escape)]
    public void It_is_found_pressed_and_closed_without_more(Key down, Key press, Key back)
    {
        ContentTypes.Include(typeof(NoteGUI).Assembly);
        using var content = new ContentFolder();
        content.Write("templates/note.yaml", TEMPLATE);
        Resources.Load<Node>("note")!.Copy(Gui.screen_size_widget!.Node, active: true).Get<NoteGUI>()!.Init();
        var window = Gui.Find<NoteGUI>()!;
        Tap(down);
        window.Open();
        Headless.Frames(3);
        if (press == Key.MouseLeft) Click(window.Node.Find("second")!);
        else
        {
            Tap(down);
            Tap(press);
        }
        Assert.Equal(1, window.Ticks);
        Tap(back);
        Assert.False(window.is_shown);
    }
}

public sealed class NoteGUI : BaseGUI
{
    public int Ticks { get; private set; }

    public void Tick() => Ticks++;
}
