/*
 * Gives short texts to AndroidMobileUiElements.Build and compares the counts it returns, and the
 * nodes and components it leaves, with what each kind of line should do. The constructor makes a
 * small window, "chest", with a framed picture and a title for the lines to find. An N line picks
 * the node that the W, B, T, S, C, A, L and P lines after it work on, while M, R, F, H and X lines
 * carry their own path. Bell and PhoneKnob, at the end, are there to be found by name and to show
 * which calls and values arrived.
 */
using System.Numerics;
using Hollowmere.Engine;
using Elements = Kestrune.Port.AndroidMobileUiElements;

namespace Hollowmere.Tests;

/// <summary>The text that fits windows to fingers, on a small window: ">" divides a path here, and blanks a line.</summary>
public sealed class MobileElementsTests : GuiFixture
{
    private const string Plank = "ui_button", Cross = "ui_close";

    private readonly Node window;
    private readonly Picture frame;

    public MobileElementsTests()
    {
        // Lets type names in the text, such as Hollowmere.Tests.PhoneKnob, be found in this test
        // assembly.
        ContentTypes.Include(typeof(PhoneKnob).Assembly);
        window = Node.Create("chest", Root);
        window.Add<Bell>();
        frame = MakeWidget<Picture>(window, "frame", new(10, 20), 200, 100);
        MakeWidget<Label>(frame.Node, "title");
        MakeWidget<Widget>(window, "frame", new(0, 0), 5, 5);           // a later one of the same name is never meant
    }

    /// <summary>
    /// Each blank becomes a tab, so no value in these lines may contain one. The lines are joined
    /// with a carriage return as well, which the reader must not take for part of the last value.
    /// </summary>
    private Elements.Result Build(params string[] lines)
    {
        var text = string.Join("\r\n", lines.Select(static line => line.Replace('>', Elements.Separator).Replace(' ', '\t')));
        var result = Elements.Build(Root, text);
        Headless.Frames(2);
        return result;
    }

    private Node? Find(string path) => Root.Find(path);

    [Fact]
    public void N_makes_a_node_or_takes_the_known_one()
    {
        // After the path come sibling index, active, layer, position, scale and rotation. The
        // frame is known already and keeps its own place and layer; only bin and lid are made. The
        // count of 4 includes the box whose parent, attic, doesn't exist.
        var result = Build(
            "# a comment",
            "W Picture width=1 height=1",                                // belongs to nobody
            "N chest>frame 0 1 3 1,2,0 2,2,1 0,0,0,1",
            "N chest>bin 0 1 5 7,8,1 2,3,1 0,0,0.70710678,0.70710678",
            "N chest>bin>lid -1 0",
            "N attic>box");
        Assert.Equal((4, 2, 1), (result.Nodes, result.Created, result.MissingParent));
        Assert.Equal((new Vector2(10, 20), 0, true), (frame.Node.LocalPosition, frame.Node.Layer, frame.Node.Active));
        var bin = Find("chest/bin")!;
        Assert.Equal((0, 5, new Vector3(7, 8, 1), new Vector2(2, 3)), (bin.SiblingIndex, bin.Layer, bin.LocalPosition3, bin.LocalScale));
        // The rotation is a quaternion: z and w of 0.7071 each make a quarter turn about z.
        Assert.Equal(90, bin.LocalRotation, 0.01f);
        Assert.False(Find("chest/bin/lid")!.ActiveSelf);
    }

    [Fact]
    public void W_shapes_what_is_seen()
    {
        var result = Build(
            "N chest>frame",
            $"W Picture width=80 depth=4 sprite={Plank} spriteType=4 border=1,2,3,4 anchor.left=none",
            "N chest>frame>title",
            "W Label width=60 height=12 text=Two\\nlines alignment=2 color=1,0,0 font=ui_fonts/small_font anchor.left=chest>frame#0.5#3",
            "N chest>pane",
            "W Panel panelDepth=7 clipping=3 clipRange=1,2,30,40 clipSoftness=0,5",
            "N chest>gap",
            $"W Picture sprite=nobody font=nothing");
        Assert.Equal((4, 1, 1, 1), (result.Widgets, result.Sprites, result.SpritesMissing, result.Fonts));
        // The frame stays 200 wide although its line says 80, while the title below takes its 60.
        // The border 1,2,3,4 is read with its second and fourth numbers exchanged.
        Assert.Equal((200, 4, Plank, PictureStyle.Framed, new Vector4(1, 4, 3, 2)), (frame.Width, frame.Depth, frame.Sprite!.Name, frame.Style, frame.Border!.Value));
        var title = Find("chest/frame/title")!.Get<Label>()!;
        Assert.Equal(("Two\nlines", TextAlignment.Center, new Color(1, 0, 0), 60), (title.Text, title.Alignment, title.Color, title.Width));
        // An anchor is written as target, share and offset: half of the frame's width is its
        // middle, at 0, and 3 more gives 3.
        Assert.Equal(3, title.AreaIn(frame.Node).X);
        var pane = Find("chest/pane")!.Get<Panel>()!;
        Assert.Equal((7, new Vector2(30, 40), new Vector2(0, 5)), (pane.Depth, pane.ClipSize, pane.Softness));
    }

    [Fact]
    public void B_T_and_S_may_name_what_a_later_line_adds()
    {
        // The B line calls a PhoneKnob on a node that appears only three lines later, so calls can
        // be tied only after all lines are read.
        var result = Build(
            "N chest>close",
            $"W Picture width=10 height=10 sprite={Cross}",
            $"B pressed=0.5,0.5,0.5 pressedSprite2D={Plank} onClick=chest>knob#PhoneKnob#Turn|chest#Bell#Ring|chest#Bell#Sing|a#b#c#d",
            "T Clicked=chest#Bell#Ring Nothing=chest#Bell#Ring",
            "N chest>knob",
            "S Hollowmere.Tests.PhoneKnob turns=i:4 Hum=s:la=la:la tone=c:0,1,0,0.5 mood=i:2 bell=ref:chest#Bell around=ref:chest#Node Turned=ed:chest#Bell#Ring Lost=f:1 turns=f:1.5",
            "S Hollowmere.Tests.Nobody");
        // The four calls tied are Turn, Ring in the B line, Ring in the T line and Ring in Turned.
        // Of the three that lead nowhere, one is counted as missing.
        Assert.Equal((4, 1), (result.Delegates, result.DelegatesMissing));
        // Six fields are set, from turns to around. Lost doesn't exist, and 1.5 doesn't go into
        // the whole number turns, which keeps its 4.
        Assert.Equal((6, 2, 1, 1), (result.Fields, result.FieldsMissing, result.Scripts, result.ScriptsMissing));
        var knob = Find("chest/knob")!.Get<PhoneKnob>()!;
        // Only the first "=" and the first ":" divide, so Hum may contain both.
        Assert.Equal((4, "la=la:la", new Color(0, 1, 0, 0.5f), PhoneKnob.Mood.Gay, window), (knob.Turns, knob.Hum, knob.Tone, knob.Feels, knob.Around));
        var close = Find("chest/close")!;
        close.Get<Button>()!.Clicked.Run(close);
        close.Get<EventTrigger>()!.Clicked.Run(close);
        // The button turns the knob from 4 to 5 and rings once; the trigger rings the second time.
        Assert.Equal((5, 2), (knob.Turns, window.Get<Bell>()!.Rings));
    }

    [Fact]
    public void A_C_L_and_P_say_where_it_is_hit_how_it_is_called_and_for_whom()
    {
        Build("N chest>frame", "C box size=44,46 offset=1,2", "P 0 1 0 1 1 1 1 1", "N chest>frame>title", "C round", "A", "L chest");
        Assert.Equal(Rect.Around(new(1, 2), new(44, 46)), frame.Get<HitArea>()!.Area);
        Assert.False(frame.Node.ActiveSelf);                             // only for who holds a gamepad
        var title = Find("chest/frame/title")!;
        Assert.Equal((true, "chest"), (title.Get<HitArea>()!.FitsWidget, title.Get<LocalizedLabel>()!.token));
    }

    [Fact]
    public void F_H_and_X_link_hide_and_switch_off()
    {
        // Added before the H line runs, because this element could show the frame again; Init
        // below proves that it stays hidden.
        frame.Node.Add<PlatformDependentElement>();
        window.Add<PhoneKnob>();
        var result = Build("F chest PhoneKnob bell chest Bell", "F chest PhoneKnob bell chest>frame Picture", "H chest>frame", "H chest>lid", "X chest Bell", "X chest Node");
        // The field bell takes a Chime, so a Bell fits and a Picture counts as missing. Bell is
        // still in place afterwards: a refused value doesn't clear the field.
        Assert.Equal((1, 1, 1, 1, 1), (result.Fields, result.FieldsMissing, result.Hidden, result.Disabled, result.ModifiedMissing));
        Assert.Same(window.Get<Bell>(), window.Get<PhoneKnob>()!.Rung);
        frame.Get<PlatformDependentElement>()!.Init(false);
        Assert.False(frame.Node.ActiveSelf);
        Assert.False(window.Get<Bell>()!.Enabled);
    }

    [Fact]
    public void An_M_line_changes_a_widget_as_far_as_its_anchors_let_it()
    {
        (frame.Left, frame.Right, frame.Top) = (new(0, 0, Root), new(0, 90, Root), new(1, 0));
        // Left and right anchors stand at 0 and 90, so they settle the width and the 50 is
        // ignored. The top anchor is removed by the line itself, which frees the height of 40 and
        // the y of 8. An anchor without a target, as in the title's line, counts from the parent.
        var result = Build($"M chest>frame Picture width=50 height=40 position=7,8,9 anchor.top=none sprite_name={Cross}", "M chest>lid Picture width=5", "M chest>frame>title Label anchor.bottom=#0#6");
        Assert.Equal((2, 1, 1), (result.Modified, result.ModifiedMissing, result.Sprites));
        Assert.Equal((90, 40, 8, null), (frame.Width, frame.Height, frame.Node.LocalPosition.Y, frame.Top));
        Assert.Equal(frame.Area.Y + 6, Find("chest/frame/title")!.Get<Label>()!.AreaIn(frame.Node).Y);
    }

    [Fact]
    public void R_forgets_all_that_a_trigger_did()
    {
        var trigger = frame.Node.Add<EventTrigger>();
        (trigger.Pressed, trigger.Clicked) = ([new(static () => Assert.Fail("forgotten"))], [new(static () => Assert.Fail("replaced"))]);
        var result = Build("R chest>frame Clicked=chest#Bell#Ring", "R chest>frame>title Clicked=chest#Bell#Ring");
        trigger.Pressed.Run(frame.Node);
        trigger.Clicked.Run(frame.Node);
        Assert.Equal((1, 1, 1), (window.Get<Bell>()!.Rings, result.Modified, result.ModifiedMissing));
    }

    [Fact]
    public void A_key_has_its_effect_or_is_told()
    {
        var told = new List<string>();
        Elements.Unknown = told.Add;
        Build("N chest>frame", "B disabled=0,0,0 duration=1 glow=1", "C box size=4,4 trigger=1", "C box trigger=0",
            "N chest>frame>title", "W Label font=ui_fonts/small_font fontStyle=1 anchor.left=chest>frame#0#0", "W Label fontStyle=2",
            "N chest>low", "W Panel panelDepth=900", "N chest>high", "W Panel panelDepth=1 sortingOrder=1", "M chest>frame Picture width=9 colour=1,1,1");
        // The listener is static, so it is let go before the asserts, which might end the test
        // early.
        Elements.Unknown = null;
        // It depends on the value too: trigger=1 and fontStyle=1 are understood, trigger=0 and
        // fontStyle=2 are told.
        Assert.Equal(["glow=1", "trigger=0", "fontStyle=2", "colour=1,1,1"], told);
        Assert.Equal("ui_fonts/small_font_bold", Find("chest/frame/title")!.Get<Label>()!.Font!.Name);
        // The sorting order weighs more than the panel depth: 1 with order 1 lies above 900
        // without.
        Assert.True(Find("chest/high")!.Get<Panel>()!.Depth > Find("chest/low")!.Get<Panel>()!.Depth);
        frame.Get<Button>()!.Usable = false;
        Headless.Seconds(0.5f);
        // The fade to black lasts one second, so after half of it red is between the ends, and
        // after 1.1 seconds it is 0.
        Assert.InRange(frame.Color.R, 0.1f, 0.9f);
        Headless.Seconds(0.6f);
        Assert.Equal(0, frame.Color.R);
    }

    [Fact]
    public void A_slip_of_the_pen_spoils_its_own_line_only()
    {
        var result = Build("M chest>frame Picture width=wide", "N chest>bin 0 1 0 here", "M chest>frame Picture width=50");
        Assert.Equal((50, 1), (frame.Width, result.Modified));
        // The broken N line is counted as a node but none is created, and the broken M line isn't
        // counted. The whole text is compared, so names and order of the counts are fixed here as
        // well.
        Assert.Equal("nodes=1;created=0;missingParent=0;widgets=0;sprites=0;spritesMissing=0;fonts=0;fontsMissing=0;delegates=0;delegatesMissing=0;fields=0;fieldsMissing=0;hidden=0;modified=1;modifiedMissing=0;scripts=0;scriptsMissing=0;disabled=0", result.ToString());
    }
}

/// <summary>
/// A base for Bell, so that a field can be of a wider type than the component put into it.
/// </summary>
internal class Chime : Behaviour;

internal sealed class Bell : Chime
{
    public int Rings;

    private void Ring() => Rings++;
}

/// <summary>
/// The text finds these fields and methods by name, private ones included, so renaming one breaks
/// the lines above. The properties have other names and only let the tests read the values.
/// </summary>
public sealed class PhoneKnob : Behaviour
{
    /// <summary>
    /// The order matters: the text gives a mood as a number, and 2 has to be Gay.
    /// </summary>
    internal enum Mood { Glum, Calm, Gay }

    public string Hum = "";
    public List<Call> Turned = [];

    private int turns;
    private Color tone = Color.White;
    private Mood mood = Mood.Glum;
    private Chime? bell = null;
    private Node? around = null;

    internal int Turns => turns;
    internal Color Tone => tone;
    internal Mood Feels => mood;
    internal Chime? Rung => bell;
    internal Node? Around => around;

    public void Turn() => turns++;
}
