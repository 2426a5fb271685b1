/*
 * Finds a lying body with a soul in it, brings the soul out and has it heard at the ring together
 * with the organs its faults belong to. Hear fixes the order: LetOut works the glass, Mortuary
 * cuts out the organs, and Listen needs both the soul and those organs at hand. Any step that
 * fails throws Cannot and ends the deed where it stands.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whoever has still something to say is let out of his body under the glass, and heard in the ring.</summary>
internal static class Listener
{
    private const string GLASS = "soul_extractor", RING = "soul_healer";
    private const int LONGEST_TALE = 90;

    /// <summary>Somebody a day, as long as there is somebody.</summary>
    public static void Hear()
    {
        if (Senses.Find(static wgo => wgo.obj_id is GLASS or RING).Count < 2) throw new Cannot("");
        if (DropsList.me.drops.Find(static drop => drop != null && !drop.is_collected && FindSoul(drop.res) is not null) is not { } guest) throw new Cannot("");
        var soul = FindSoul(guest.res)!;
        Sexton.PutDown();
        Hands.Lift(guest);
        // Each fault in the soul names one organ. The list is read while the soul is still in the
        // body, and serves twice: for the cutting and for the ring.
        var organs = soul.inventory.Select(static fault => SinItem.GetOrganIdBySin(fault.id)).ToArray();
        LetOut();
        Mortuary.TakeOut(organs);
        // TakeOut ends with the body in his arms, so he has to lay it down before he can turn to
        // the ring.
        Sexton.PutDown();
        Listen(organs);
    }

    private static Item? FindSoul(Item guest) => guest.GetItemOfType(ItemDefinition.ItemType.SoulBodyPart);

    /// <summary>
    /// Two buttons with work between them. Press closes the window each time, so it is opened anew
    /// for the second button.
    /// </summary>
    private static void LetOut()
    {
        var glass = Senses.FindOne(GLASS);
        Hands.PutInto(glass);
        Press("let out");
        Hands.Work(glass, () => !glass.components.craft.is_crafting);
        Press("off the table");

        void Press(string button)
        {
            Hands.Use(glass);
            var window = GUIElements.me.soul_extractor_gui!;
            if (!Headless.Until(() => window.is_shown, 1)) throw new Cannot("the glass doesn't open");
            Fingers.Choose(window.Node.GetAllBelow<GamepadNavigationItem>().Find(item => item.Node.Name == button)!);
            Headless.Seconds(0.5f);
            Attention.GetFree();
        }
    }

    private static void Listen(string[] organs)
    {
        var soul = Senses.Keeper.data.inventory.Find(static item => item.definition is { type: ItemDefinition.ItemType.Soul }) ?? throw new Cannot("nobody has come out");
        var ring = Senses.FindOne(RING);
        Hands.Use(ring);
        var window = GUIElements.me.soul_healer_gui!;
        if (!Headless.Until(() => window.is_shown, 1)) throw new Cannot("the ring doesn't open");
        Fingers.Put(soul.id, window.soul_healing_widget.next_to_focus!);
        foreach (var organ in organs)
            Fingers.Put(organ, window.Node.GetAllBelow<SinItem>().Find(sin => sin.GetOrganId() == organ)?.item_cell_gui.gamepad_item ?? throw new Cannot($"the ring doesn't know what {organ} knows"));
        if (!window.soul_healing_widget.is_heal_button_interactive) throw new Cannot($"{soul.id} isn't understood yet");
        // The same property as for the soul above, read again now that soul and organs are in.
        Fingers.Choose(window.soul_healing_widget.next_to_focus!);
        // He waits 90 seconds at most, and goes on even if the ring is still busy.
        Headless.Until(() => !ring.components.craft.is_crafting, LONGEST_TALE);
        Headless.Seconds(2);
        Attention.GetFree();
    }
}
