/*
 * Gets the ingredients and the bench, fills the slots of the bench's first preset and works until
 * the craft is over.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Puts three things together and sees what comes of it.</summary>
internal static class Mixer
{
    private const string BENCH = "mf_alchemy_craft_01";

    public static void Mix(params ReadOnlySpan<string> things)
    {
        foreach (var thing in things) Supplies.Have(thing);
        Builder.Have(BENCH);
        var bench = Senses.FindOne(BENCH);
        Hands.Use(bench);
        var slots = BaseGUI.active_gui?.Node.GetAllBelow<MixedCraftPresetGUI>() is [{ } preset, ..] ? preset.items : throw new Cannot($"{BENCH} shows nothing to mix in");
        // The order of the arguments counts: the first thing goes into the first slot. The preset
        // needs at least as many slots as there are things.
        for (var i = 0; i < things.Length; i++) Fingers.Put(things[i], slots[i].gamepad_item!);
        Fingers.Tap(Key.Return);
        Headless.Seconds(0.5f);
        Attention.GetFree();
        Hands.Work(bench, () => !bench.components.craft.is_crafting);
    }
}
