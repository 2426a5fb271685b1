/*
 * Takes the window template out of the README on interfaces, loads it with the minimal class
 * NoteGUI and checks that keyboard, gamepad, mouse and touch work on it with no further code. The
 * constructor builds the window in a temporary content folder, and the tests then press its one
 * plank. NoteGUI.Ticks shows how often a press has arrived, and a press must count once.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A class that does nothing but count, and the template that the page on windows shows: what somebody writes who adds one.</summary>
public sealed class NewWindowTests : InterfaceFixture
{
    private static readonly string[] parts = ["templates/windows/parts", "templates/windows/texts", "sprites", "fonts/ui_fonts"];

    private readonly NoteGUI window;

    public NewWindowTests()
    {
        ContentTypes.Include(typeof(NoteGUI).Assembly);
        // Kept before the temporary folder is made, as the real files are read from here and
        // copied there under the same relative paths.
        var real = Resources.Root;
        using var content = new ContentFolder();
        foreach (var file in parts.SelectMany(folder => Directory.GetFiles(Path.Combine(real, folder)))) content.Write(Path.GetRelativePath(real, file), File.ReadAllBytes(file));
        // Splitting at the fences leaves the first code block at index 1, and the range cuts off
        // its language tag: "a```yaml\nb```" gives "\nb". The template must therefore stay the
        // first block in the README and be marked as yaml.
        content.Write("templates/note.yaml", File.ReadAllText(Path.Combine(real, "..", "game", "gui", "README.md")).Split("```")[1]["yaml".Length..]);
        Resources.Load<Node>("note")!.Copy(Gui.screen_size_widget!.Node, active: true).Get<NoteGUI>()!.Init();
        Assert.Empty(content.Errors);
        window = Gui.Find<NoteGUI>()!;
    }

    private Node Plank => window.Node.Find("tick")!;

    [Theory]
    [InlineData(Key.DownArrow, Key.Return, Key.Escape)]
    [InlineData(Key.PadDown, Key.PadA, Key.PadB)]
    [InlineData(Key.X, Key.MouseLeft, Key.Escape)]
    public void It_is_found_pressed_and_closed_without_more(Key down, Key press, Key back)
    {
        // Pressed before the window opens, to settle the device. In the third row X stands for the
        // keyboard, and the press itself is then a mouse click.
        Tap(down);
        window.Open();
        Headless.Frames(3);
        Assert.Empty(WindowFit.FindFaults(Gui, window));
        Assert.Equal(NQL.L("hint_look"), Plank.GetBelow<Label>()!.Text);
        if (press == Key.MouseLeft) Click(Plank);
        else
        {
            Tap(down);
            Tap(press);
        }
        Assert.Equal(1, window.Ticks);
        Tap(back);
        Assert.False(window.is_shown);
    }

    [Theory]
    [InlineData(Key.DownArrow, Key.Return, Key.Escape)]
    [InlineData(Key.PadDown, Key.PadA, Key.PadB)]
    public void The_keys_go_on_after_a_question(Key down, Key press, Key back)
    {
        Tap(down);
        window.Open();
        Headless.Frames(3);
        // Puts the focus on the plank. After the question has been opened and left, the press must
        // still find it there, with no new arrow key.
        Tap(down);
        Gui.dialog.OpenYesNo("delete_slot", null);
        Headless.Seconds(1);
        Tap(back);
        Headless.Seconds(1);
        Tap(press);
        Assert.Equal(1, window.Ticks);
    }

    [Fact]
    public void The_mouse_takes_the_focus_along_and_sees_and_hears_the_plank_sink()
    {
        // The pointer starts away from the plank, so that moving onto it is a real change and the
        // hover sound has a cause.
        Input.MovePointer(new(5, 5));
        window.Open();
        Headless.Seconds(1);
        Input.MovePointer(Plank.GetAbove<InterfaceRoot>()!.ToScreen(Plank.Position));
        Assert.True(Headless.Until(static () => Audio.IsPlaying("gui_hover"), 0.5f));
        Assert.True(Plank.Find("focus")!.Active);
        Input.Hold(Key.MouseLeft);
        Headless.Frames(2);
        // While the button is held, the focus mark gives way to the pressed sprite. It has to
        // return after the release, as the pointer is still over the plank.
        Assert.Equal((false, "ui_button_pressed"), (Plank.Find("focus")!.Active, Plank.Get<Picture>()!.Sprite!.Name));
        Input.Release(Key.MouseLeft);
        Assert.True(Headless.Until(static () => Audio.IsPlaying("gui_click"), 0.5f));
        Assert.True(Plank.Find("focus")!.Active);
    }

    [Fact]
    public void A_finger_presses_it_too()
    {
        window.Open();
        Headless.Seconds(1);
        // Each phase gets a frame of its own with the same finger id, 1, so that the three are
        // read as one touch.
        foreach (var phase in (TouchPhase[])[TouchPhase.Began, TouchPhase.Stationary, TouchPhase.Ended])
        {
            Input.PutTouch(new(1, phase, Plank.GetAbove<InterfaceRoot>()!.ToScreen(Plank.Position)));
            Headless.Frames(1);
        }
        Assert.Equal(1, window.Ticks);
    }
}

/// <summary>
/// Tick is public because the plank of the template has to call it; nothing in the class does.
/// </summary>
public sealed class NoteGUI : BaseGUI
{
    public int Ticks { get; private set; }

    public void Tick() => Ticks++;
}
