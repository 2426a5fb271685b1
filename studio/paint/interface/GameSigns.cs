/*
 * Registers the signs of the game's windows under the names by which they are looked up. The
 * album's Sign takes a function that draws on a Picture handed to it, while Add takes one that
 * returns a finished sprite; Small builds such a sprite, 14 pixels wide, from a drawing of icon
 * size. Medal gives days, buffs, bags and branches their shared ground, and must run before the
 * sign that lies on it. Each Push is closed by a Pop, so that turns and scales don't leak into
 * later strokes.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Pictures that windows look up by what they show: days, tabs, branches of knowledge, portraits, marks.</summary>
internal static class GameSigns
{
    public static void List(Album album)
    {
        Days(album);
        // Signs drawn for a full icon are scaled by .62 to fit the medal: the star reaches 12 from
        // the centre, which becomes 7.4, inside the coloured field of 8.8.
        foreach (var (branch, ramp, draw) in ((int, Ramp, Action<Picture>)[])[(1, Red, p => ToolIcons.Hammer(p, Metal, Wood)), (2, Green, p => ToolIcons.Shovel(p, Metal, Wood)), (3, Slate, p => Star(p, Gold)), (4, Plum, p => BodyIcons.Skull(p, Bone)), (5, Gold, p => { p.Fill(Rect(-7, -8, 12, 17, 2), Wood, 4, 2.6f); p.Line("M5 -4 Q11 -4 10 1 Q9 5 5 4", Wood, 3.4f, 2.4f); p.Part().Fill(Rect(-8, -11, 14, 5, 2), Bone, 5, 4); }), (6, Coal, SevenPanes)])
            album.Sign($"i_tbranch_{branch}", p => { Medal(p, ramp); p.Part().Push(0, 0, 0, .62f, .62f); draw(p); p.Pop(); });

        album.Sign("i_additem", p => { p.Fill(Rect(-2, -8, 4, 16, 1), Bone, 4.6f, 3); p.Fill(Rect(-8, -2, 16, 4, 1), Bone, 4.6f, 3); });
        album.Sign("i_b_hammer", p => ToolIcons.Hammer(p, Metal, Wood));
        // One arrow, drawn from the centre up, is turned by 0, 90, 180 and 270 degrees; Pop sets
        // the frame straight before the next turn.
        album.Sign("i_b_desk", p => { for (int turn = 0; turn < 360; turn += 90) { p.Push(0, 0, turn); p.Fill("M-1.4 0 L-1.4 -6 L-5 -6 L0 -12 L5 -6 L1.4 -6 L1.4 0Z", Gold, 4, 3.4f); p.Pop(); } });
        album.Sign("i_b_remove", p => { p.Line(Red, 3.4f, 4, -7, -7, 7, 7); p.Line(Red, 3.4f, 4, 7, -7, -7, 7); });
        album.Sign("i_lock", p => { p.Line("M-5 -2 L-5 -6 Q-5 -11 0 -11 Q5 -11 5 -6 L5 -2", Metal, 3.4f, 2.4f); p.Part().Fill(Rect(-8, -3, 16, 13, 2), Gold, 4, 2.2f); p.Dot(-1, 1, 3, 3, Wood, 0); p.Dot(0, 4, 1, 3, Wood, 0); });

        album.Sign("i_insertion_button_pseudoitem", p => { p.Line("M0 -10 L0 1 M-5 -3 L0 2 L5 -3", Gold, 4, 3); p.Part().Fill("M-10 2 L-6 2 L-4 6 L4 6 L6 2 L10 2 L9 10 L-9 10Z", Wood, 3.8f, 2.2f); });

        Buffs(album);
        Marks(album);
        Equipped(album);
        CraftTabs(album);
        Portraits(album);
        // The 0 is part of the text, so the names run from 01 to 07; a number of two digits would
        // come out as 010.
        foreach (var (name, ramp) in ((int, Ramp)[])[(1, Plum), (2, Green), (3, Water), (4, Red), (5, Wood), (6, Gold), (7, Slate)])
            album.Add($"char_wndw_bag_inventory_bag_i_0{name}", () => Small(p => { Medal(p, ramp); }));
    }

    /// <summary>The church window, with the pane that is missing.</summary>
    private static void SevenPanes(Picture p)
    {
        for (var pane = 0; pane < 7; pane++)
        {
            // Taking off a quarter turn puts pane 0 at the top, at (0, -10), since y grows
            // downwards.
            var turn = (pane * MathF.Tau / 7) - (MathF.PI / 2);
            // Pane 0 is the missing one, dark on the dark medal. The other six take turns, gold
            // for odd and red for even, so no neighbours match. Centres lie about 8.7 apart, more
            // than the 7.2 that two panes need.
            p.Ball(10 * MathF.Cos(turn), 10 * MathF.Sin(turn), 3.6f, 3.6f, pane == 0 ? Coal : pane % 2 == 0 ? Red : Gold, 5, 3.4f);
        }
    }

    /// <summary>Each day of the week has its sign; six of them make the round.</summary>
    private static void Days(Album album)
    {
        (Ramp Ramp, Action<Picture> Draw)[] days =
        [
            (Gold, p => p.Ball(0, 0, 5, 5, Gold, 5, 3.4f)),                                                                    // sun
            (Slate, p => { p.Ball(0, 0, 5.4f, 5.4f, Bone, 5, 4); p.Fill(Oval(3, -1.4f, 4.4f, 4.4f), Slate, 2); }),             // moon
            (Red, p => { p.Fill("M-1.4 6 L-1.4 -4 L0 -7 L1.4 -4 L1.4 6Z", Metal, 5); p.Fill(Rect(-4, 2, 8, 2), Gold, 4); }),   // sword
            (Green, p => { p.Fill("M0 7 Q-8 0 0 -7 Q8 0 0 7Z", Green, 5, 4); p.Line(Leaf, 2, 1, 0, 6, 0, -4); }),             // leaf
            (Plum, p => { p.Fill("M-6 5 L-6 -3 L-3 0 L0 -5 L3 0 L6 -3 L6 5Z", Gold, 5, 3.4f); }),                             // crown
            (Coal, p => { p.Push(0, 0, 0, .62f, .62f); BodyIcons.Skull(p, Bone); p.Pop(); }),                                  // skull
        ];
        // The place in the array is the number in the name, from day_0 to day_5, whereas DaySigns
        // counts from 1. Moving an entry gives its sign to another day.
        for (int i = 0; i < days.Length; i++)
        {
            var (ramp, draw) = days[i];
            album.Sign($"day_{i}", p => { Medal(p, ramp); draw(p.Part()); });
        }
    }

    /// <summary>What the player feels.</summary>
    private static void Buffs(Album album)
    {
        // These drawings are already small enough for the medal, so they get no common scale as
        // the branches do; the skull brings its own of .6.
        foreach (var (name, ramp, draw) in ((string, Ramp, Action<Picture>)[])
        [
            ("fed", Green, p => { p.Push(0, 0, -18); p.Round(Rect(-7, -4, 14, 8, 4), Gold, 4.6f, 2); foreach (int x in (int[])[-3, 1]) p.Line(Gold, 1.6f, 1.4f, x, 2, x + 2, -2); p.Pop(); }),
            ("tipsy", Clay, p => { p.Fill(Rect(-5, -3, 8, 9, 1), Gold, 4, 2.6f); p.Line("M3 -1 Q7 -1 7 2 Q6 4 3 4", Gold, 3, 1.5f); p.Fill(Rect(-6, -6, 10, 4, 2), Bone, 5); }),
            ("vigour", Red, p => p.Fill("M2 -7 L-5 1 L-1 1 L-2 7 L5 -2 L1 -2Z", Gold, 5, 3.6f)),
            ("tired", Slate, p => p.Line("M-5 -5 L1 -5 L-5 2 L1 2 M2 1 L6 1 L2 6 L6 6", Bone, 5, 1.7f)),
            ("patience", Water, p => { p.Fill(Rect(-1.4f, -7, 3, 14), Gold, 5, 3.6f); p.Fill(Rect(-5, -4, 10, 3), Gold, 5, 3.8f); }),
            ("skull", Coal, p => { p.Push(0, 0, 0, .6f, .6f); BodyIcons.Skull(p, Bone); p.Pop(); }),
        ])
            album.Sign("b_buff_" + name, p => { Medal(p, ramp); draw(p.Part()); });
    }

    private static void Medal(Picture p, Ramp ramp)
    {
        p.Ball(0, 0, 11, 11, Gold, 4.6f, 2);
        // The field has a radius of 8.8 on a ball of 11, which leaves a gold rim of 2.2.
        p.Part().Fill(Oval(0, 0, 8.8f, 8.8f), ramp, 2.4f, 1.4f);
    }

    private static void Star(Picture p, Ramp ramp) =>
        p.Fill("M0 -12 L3.4 -4 L12 -3.4 L5.4 2 L7.6 11 L0 6 L-7.6 11 L-5.4 2 L-12 -3.4 L-3.4 -4Z", ramp, 5, 3);

    private static Sprite Small(Action<Picture> draw)
    {
        var p = new Picture(14, 14, 7, 7);
        // At .52 a sign that reaches 12 from the centre comes to 6.2, within the 7 pixels on each
        // side of the middle.
        p.Push(0, 0, 0, .52f, .52f);
        draw(p);
        p.Pop();
        return p.Bake();
    }

    /// <summary>Little signs that float over heads or stand beside names.</summary>
    private static void Marks(Album album)
    {
        // The uneven spelling, with one capital I, belongs to the keys; tidy it only together with
        // whatever asks for them.
        foreach (var (name, ramp) in ((string, Ramp)[])[("icon_quest_mark_small", Gold), ("Icon_quest_mark_small_blue", Water), ("quest_marker_violet", Plum), ("dlc_quest_mrk", Red)])
        {
            album.Add(name, () =>
            {
                // The origin is at row 16 of 18 and the mark is drawn upwards from it, so its
                // foot, not its middle, lies at the origin.
                var p = new Picture(12, 18, 6, 16);
                p.Fill("M-2.6 -14 L2.6 -14 L1.6 -5 L-1.6 -5Z", ramp, 4.6f, 3.2f);
                p.Fill(Rect(-2, -3, 4, 3.4f, 1), ramp, 4, 3);
                return p.Bake();
            });
        }
        // side tells where the arrow lies, not where it points: unturned it reaches from -3 to 10,
        // mostly below the centre, with its tip up. The other three are the same path turned.
        foreach (var (side, turn) in ((string, int)[])[("down", 0), ("left", 90), ("up", 180), ("right", 270)])
        {
            album.Add("dock_arrow_" + side, () =>
            {
                var p = new Picture(28, 28, 14, 14);
                p.Push(0, 0, turn);
                p.Fill("M0 -3 L7 4 L3 4 L3 10 L-3 10 L-3 4 L-7 4Z", Gold, 5, 3.8f);
                p.Pop();
                return p.Bake();
            });
        }
        album.Add("techpoint_drop_smile", () => Small(p => Smile(p, Gold)));
        album.Add("techpoint_drop_smile_not_enough", () => Small(p => Smile(p, Stone)));
        // The origin (7, 12) is just under the tip of the tail. The pale box at row 9 opens the
        // outline between the bubble and its tail, so it must come after the dark ones.
        album.Add("bubble_talk", () => new Sprite(15, 13, 7, 12).Box(2, 0, 11, 10, Wood[0]).Box(1, 1, 13, 8, Wood[0]).Box(5, 10, 4, 1, Wood[0]).Box(6, 11, 2, 1, Wood[0])
            .Box(2, 1, 11, 8, Bone[5]).Box(6, 9, 2, 1, Bone[5]).Box(4, 4, 2, 2, Wood[1]).Box(7, 4, 2, 2, Wood[1]).Box(10, 4, 2, 2, Wood[1]));
    }

    private static void Smile(Picture p, Ramp ramp)
    {
        p.Ball(0, 0, 11, 11, ramp, 5, 3);
        p.Fill(Rect(-5, -5, 3, 5), Wood, 0);
        p.Fill(Rect(2, -5, 3, 5), Wood, 0);
        p.Line("M-5 4 Q0 8 5 4", Wood, 0, 2);
    }

    /// <summary>Marks a cell whose tool is in use.</summary>
    private static void Equipped(Album album)
    {
        foreach (var (name, draw) in ((string, Action<Picture>)[])
        [
            ("axe", p => ToolIcons.Axe(p, Metal, Wood)), ("pickaxe", p => ToolIcons.Pickaxe(p, Metal, Wood)), ("shovel", p => ToolIcons.Shovel(p, Metal, Wood)),
            ("sword", p => ToolIcons.Sword(p, Metal, Wood)), ("hammer", p => ToolIcons.Hammer(p, Metal, Wood)), ("fishingrod", p => ToolIcons.Rod(p, Metal, Wood)),
            ("headarmor", ToolIcons.Cap), ("bodyarmor", ToolIcons.Armour),
        ])
            album.Add($"icon_{name}_equipped", () => Small(draw));
    }

    /// <summary>What the recipes of a workstation are sorted by.</summary>
    private static void CraftTabs(Album album)
    {
        // The drawings are made at full icon size and shrunk by Small: planks 22 wide end up about
        // 11 pixels wide.
        foreach (var (name, draw) in ((string, Action<Picture>)[])
        [
            ("timber", p => { p.Planks(Rect(-11, -8, 22, 7, 1), Wood, 4, 2); p.Part().Planks(Rect(-11, 2, 22, 7, 1), Wood, 3.4f, 2); }),
            ("tools", p => ToolIcons.Hammer(p, Metal, Wood)),
            ("graves", p => { p.Fill(Rect(-3, -12, 6, 24, 1), Stone, 4.4f, 3); p.Fill(Rect(-9, -6, 18, 6, 1), Stone, 4.4f, 3); }),
            ("church", p => Star(p, Gold)),
            ("parts", p => { p.Ball(0, 0, 11, 11, Metal, 4.6f, 3); p.Part().Fill(Oval(0, 0, 4.4f, 4.4f), Wood, 1); }),
            ("arms", p => ToolIcons.Sword(p, Metal, Wood)),
            ("other", p => { p.Ball(-7, 0, 3.4f, 3.4f, Bone, 5, 3.4f); p.Ball(1, 0, 3.4f, 3.4f, Bone, 5, 3.4f); p.Ball(9, 0, 3.4f, 3.4f, Bone, 5, 3.4f); }),
            ("custom_alch", p => Flasks.Flask(p, Plum)),
        ])
            album.Add($"tab_{name}", () => Small(draw));
    }

    /// <summary>Head and shoulders, large enough to read a face.</summary>
    private static void Portraits(Album album)
    {
        album.Add("char_player", () => Portrait.Paint(Cast.Player));
        album.Add("000_hed_down", () => Portrait.Paint(Cast.Player));
        // Each entry pairs the id used in the name with the key of a look. The look is read from
        // Parish.People when the portrait is painted, so it must be there by then.
        foreach (var (id, look) in Parish.WithPortraits) album.Add("char_" + id, () => Portrait.Paint(Parish.People[look]));
        album.Add("char_npc_tavern_barman", Portrait.Dolly);
    }
}
