/*
 * Clears the on-the-way mark of an NPC that bears it but isn't moving, and teleports a donkey to
 * STABLE. The player's donkey parameter is reset later, by OnAfterAllInits, which learns of it
 * through a static flag and so must run after the UnstuckWGO calls.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Frees characters that a save caught on a way whose script is gone.</summary>
public static partial class SaveGameFixer
{
    private const string ON_THE_WAY = "on_the_way_now";
    private const string STABLE = WorldMap.STOCK;

    private static bool _need_reset_donkey_flag;

    public static void UnstuckWGO(WorldGameObject wgo)
    {
        if (wgo.obj_def?.IsNPC() != true || wgo.IsMoving() || wgo.GetParamInt(ON_THE_WAY) != 1) return;
        wgo.SetParam(ON_THE_WAY, 0);
        if (wgo.obj_id.Contains("donkey"))
        {
            _need_reset_donkey_flag = true;
            wgo.TeleportToGDPoint(STABLE);
        }
        Log.Info($"Fixing stuck {wgo.Node.Name}");
    }

    public static void OnAfterAllInits()
    {
        if (!_need_reset_donkey_flag) return;
        // The flag is static and outlives a loaded game, so it is cleared for the next one.
        _need_reset_donkey_flag = false;
        MainGame.me.player.SetParam("donkey_on_scene", 0);
    }
}
