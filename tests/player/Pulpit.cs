/*
 * Gets hold of the sermon first, then opens the pulpit, and throws Cannot unless its window shows
 * within a second.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Chooses a sermon and preaches it.</summary>
internal static class Pulpit
{
    public static void Preach(string sermon)
    {
        Supplies.Have(sermon);
        Hands.Use(Senses.FindOne("church_pulpit"));
        if (!Headless.Until(static () => GUIElements.me.pray_craft is { is_shown: true }, 1)) throw new Cannot("the pulpit is shut");
        Workshop.Choose(sermon);
    }
}
