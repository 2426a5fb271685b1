/*
 * Starts a conversation and answers it by the given wishes. Being free right after Hands.Use means
 * that no talk began, so it tries up to four times before it throws Cannot.
 */
namespace Hollowmere.Tests;

/// <summary>Goes to somebody and talks.</summary>
internal static class Company
{
    public static void Talk(string who, params ReadOnlySpan<string> wishes) => Talk(Senses.FindOne(who), wishes);

    public static void Talk(WorldGameObject who, params ReadOnlySpan<string> wishes)
    {
        for (var attempt = 0; attempt < 4; attempt++)
        {
            Hands.Use(who);                             // he may have walked on
            if (Senses.IsFree) continue;
            Attention.GetFree(wishes);
            return;
        }
        throw new Cannot($"{who.obj_id} doesn't talk at {who.grid_pos}");
    }
}
