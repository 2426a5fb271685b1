/*
 * Exercises small scene components one at a time: a collider that grows, an outline that follows a
 * widget, a toolbar, a second camera, normal maps and the frame round a body part. A test builds
 * its nodes in code, lets the headless engine run some frames or seconds, and then reads the state
 * back. The wait belongs to the test, since what a component does in a frame cannot be seen before
 * one has run.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Behaviours that wait for a template to carry them.</summary>
public sealed class SmallPiecesTests : GuiFixture
{
    [Fact]
    public void A_box_grows_until_it_covers_its_place_and_no_further()
    {
        var node = Node.Create("box");
        node.Layer = SnorvConsts.WIDGET_LAYER;
        var box = node.Add<BoxCollider>();
        (box.Size, box.Offset) = (new(2, 2), new(4.5f, 0));
        node.Add<ColliderSizeFixer>();
        // The box sits 4.5 to the side of its node, so a half width of 1 does not reach the node's
        // own place. A size of 10 reaches 5 to each side and covers it; the frames left over show
        // that growth stops there.
        Headless.Frames(20);
        Assert.Equal(new(10, 10), box.Size);
    }

    [Theory]
    [InlineData(Pivot.TopLeft, 20, -5)]
    [InlineData(Pivot.BottomRight, 0, 0)]
    public void An_outline_follows_its_widget(Pivot pivot, float x, float y)
    {
        var widget = MakeWidget<Widget>(Root);
        var fitter = widget.Node.Add<PolygonColliderAutoSize>();
        (widget.Pivot, fitter.padding, fitter.offset, fitter.expand) = (pivot, 1, 2, new(3, 0));
        Headless.Frames(2);
        // The resize comes after the outline has had frames to form, so the points below prove
        // that it follows a change. Half the width of 40 plus the expand of 3 gives the 23 to
        // either side.
        widget.Resize(40, 10);
        Headless.Frames(2);
        Assert.Equal([new(x + 23, y + 4), new(x - 23, y + 4), new(x - 23, y - 2), new(x + 23, y - 2)], widget.Get<PolygonCollider>()!.Points);
    }

    [Fact]
    public void Tools_go_round_and_a_second_swap_of_bars_ends_the_first()
    {
        var toolbar = Node.Create("toolbar").Add<BuildToolbar>();
        // From mode 0 a step of -1 wraps to 2, and two steps of +1 lead to 0 and 1. ToList makes
        // the switches run exactly once, since Select is lazy.
        Assert.Equal([2, 0, 1], ((int[])[-1, 1, 1]).Select(dir => { toolbar.SwitchTool(dir); return toolbar.GetCurrentBuildMode(); }).ToList());
        var (one, other) = (new Side(), new Side());
        toolbar.AnimateToolbarsSwap(one, other);
        Headless.Seconds(0.15f);
        // Swaps back early. The first argument of a swap ends at 20 and the second at -30, so
        // "other" must still wait at -30 while "one" is on its way out.
        toolbar.AnimateToolbarsSwap(other, one);
        Headless.Seconds(0.15f);
        Assert.Equal(-30, other.Offset);
        Assert.InRange(one.Offset, -29, 19);
        Headless.Seconds(0.5f);
        Assert.Equal((-30, 20), (one.Offset, other.Offset));
    }

    [Fact]
    public void The_second_camera_sees_only_what_stands_before_the_character()
    {
        var first = Node.Create("first").Add<SmartTransparentCamera>();
        first.Node.Add<Camera>().HalfHeight = 100;
        var second = Node.Create("second", first.Node).Add<Camera>();
        second.Node.Add<SmartTransparentCamera2>().camera_1 = first;
        var (before, _) = (MakeSprite(depth: 40), MakeSprite(depth: 60));
        first.character = Node.Create("somebody");
        first.character.Depth = 50;
        Headless.Frames(3);
        // The second camera has taken over the half height of 100 from the first. Of depths 40 and
        // 60 it sees just the 40, which is less than the character's 50.
        Assert.Equal((100, 1), (second.HalfHeight, second.Seen.Count));
        Assert.Same(before, second.Seen[0]);
    }

    [Fact]
    public void A_normal_map_reaches_no_sprite_but_its_own()
    {
        Node.Create("camera").Add<Camera>();
        var (mapped, plain) = (MakeSprite(), MakeSprite());
        mapped.Shader = plain.Shader = Shader.Plain;
        mapped.Node.Add<NormalMapSprite>().normal_map = new PaintedPicture("normals", 1, 1).Texture;
        Headless.Frames(3);
        // The same name but another instance: the mapped sprite got its own copy, so the shader
        // that both began with stays as it was for the plain one.
        Assert.Equal(plain.Shader.Name, mapped.Shader.Name);
        Assert.NotSame(plain.Shader, mapped.Shader);
    }

    [Fact]
    public void A_marked_state_hands_normal_maps_also_to_sprites_that_are_off()
    {
        var mapped = MakeSprite();
        mapped.Shader = Shader.Plain;
        mapped.Node.Add<NormalMapSprite>().normal_map = new PaintedPicture("normals", 1, 1).Texture;
        // Turned off before a frame runs, so that the new shader is owed to the behaviour in the
        // parent's state machine.
        mapped.Node.SetActive(false);
        var figure = Node.Create("figure");
        mapped.Node.SetParent(figure);
        var machine = new StateMachine { States = { ["turns"] = new() { Behaviours = [new UpdateNormalMapGraphics()] } } };
        machine.Link();
        figure.Add<Animator>().Machine = machine;
        Headless.Frames(2);
        Assert.NotSame(Shader.Plain, mapped.Shader);
    }

    [Theory]
    [InlineData(true, "back selected frame", "back")]
    [InlineData(false, "", "")]
    public void A_part_of_a_body_is_framed_under_the_mouse_if_it_is_there(bool exists, string under_the_mouse, string left)
    {
        var node = MakeWidget<Widget>(MakeWindow<DialogGUI>().Node, "heart").Node;
        foreach (var name in (string[])["back", "selected", "frame"]) MakeWidget<Picture>(node, name);
        node.Add<GamepadNavigationItem>();
        var part = node.Add<BodyPartGUI>();
        part.Reinit();
        part.Init();
        part.Open(for_gamepad: false, exists);
        Assert.Equal(under_the_mouse, ShownAt(new(640, 360)));
        part.ChangeSelectionState(false);
        Assert.Equal(left, ShownAt(new(10, 10)));

        string ShownAt(Vector2 pointer)
        {
            Input.MovePointer(pointer);
            Headless.Frames(3);
            // Lists the pictures that are on at the moment, in tree order, which is why the
            // expected strings depend on the order in which the parts were made.
            return string.Join(' ', node.GetAllBelow<Picture>().Select(static picture => picture.Node.Name));
        }
    }

    private static SpriteView MakeSprite(float depth = 0)
    {
        var view = Node.Create("thing").Add<SpriteView>();
        (view.Sprite, view.Node.Depth) = (new PaintedPicture("thing", 8, 8).Sprite, depth);
        return view;
    }
}
