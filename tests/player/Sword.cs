/*
 * Clears one dungeon floor by walking, turning and striking through key presses. Clear arms him,
 * goes down, fights until the save calls the floor completed, and then empties the chests.
 * FightThrough checks weapon, health and energy before each fight and hands the nearest foe to
 * Fight, which may come back with the foe still alive. Giving up is a Cannot, so Loot is reached
 * only on a completed floor.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Goes down to the floors and fights there, until the way on is free or he has had enough.</summary>
internal static class Sword
{
    private const float REACH = 1.1f * SnorvConsts.GRID_SIZE;
    /// <summary>
    /// One limit for three decisions: below it he drinks a potion, breaks off a fight, and gives up
    /// the floor if the potion didn't help enough.
    /// </summary>
    private const float LEAST_HEALTH = 35;
    /// <summary>
    /// Each blow counts as 0.4, so one fight has about 63 blows. The time spent walking to the foe
    /// isn't counted.
    /// </summary>
    private const float LONGEST_FIGHT = 25;
    private const int MOST_FIGHTS = 40;

    private static TextureDrawer Floor => MainGame.me.dungeon_root!;

    public static bool IsOnFloor => Floor.dungeon_is_loaded_now;

    public static void Clear(int level)
    {
        var floor = MainGame.me.save.dungeons;
        if (floor.GetSavedDungeon(level).is_completed) return;
        Armoury.Prepare();
        Sexton.PutDown();
        GoDown(level);
        FightThrough(level);
        Loot();
    }

    private static void FightThrough(int level)
    {
        var floor = MainGame.me.save.dungeons;
        for (var blows = 0; !floor.GetSavedDungeon(level).is_completed; blows++)
        {
            // Asked before each fight, since a sword can give out in the last one.
            if (Senses.Keeper.GetEquippedWeapon() is null) Armoury.Draw();
            if (blows > MOST_FIGHTS) throw new Cannot($"floor {level} never gets empty");
            if (Senses.Keeper.hp < LEAST_HEALTH && Senses.Has("potion_health") > 0) Pantry.Use("potion_health");
            if (Senses.Keeper.hp < LEAST_HEALTH || Senses.Keeper.energy < 10) throw new Cannot($"floor {level} is too much for today: health {Senses.Keeper.hp:0}, energy {Senses.Keeper.energy:0}");
            // Sorted anew each time, because he and the foes have moved. Mobs that are gone may
            // still be in the list and are left out.
            var foes = Floor.spawned_mobs!.Where(static mob => mob != null && !mob.is_removed).OrderBy(static mob => Vector2.DistanceSquared(mob.pos, Senses.Keeper.pos)).ToList();
            // Without this the loop would have nobody to fight and the floor would still not be
            // completed.
            if (foes.Count == 0) throw new Cannot($"nobody is left on floor {level}, and it isn't done");
            Log.Info($"{foes.Count} are left, the nearest is {foes[0].obj_id} ({foes[0].hp:0}); health {Senses.Keeper.hp:0}, sword {Senses.Keeper.GetEquippedWeapon()?.id}");
            Fight(foes[0]);
        }
    }

    /// <summary>Somebody meant to come back for it.</summary>
    private static void Loot()
    {
        foreach (var chest in Senses.Find(static wgo => wgo.obj_id.StartsWith("chest_") && Feet.CanReach(wgo.pos)))
        {
            try { Hands.Work(chest); }
            catch (Cannot why) { Log.Info(why.Message); }
        }
    }

    public static void GoDown(int level)
    {
        // Already on the right floor, he needn't look for the hatch.
        if (Floor.dungeon_is_loaded_now && Floor.cur_dungeon_preset?.dungeon_level == level) return;
        var window = GUIElements.me.dungeon_window;
        Sexton.PutDown();
        for (var i = 0; i < 6; i++)
        {
            // Using the hatch may put something into his hands instead. Then he lays it down and
            // tries again, up to six times.
            Hands.Use(Senses.FindOne("under_hatch"));
            if (Senses.Carried == "") break;
            Sexton.PutDown();                           // somebody lay before the hatch
        }
        // The first time there is something to look at and to read.
        Headless.Until(() => window.is_shown || !Senses.IsFree && Attention.GetFree(), 5);
        if (!window.is_shown) throw new Cannot("the hatch shows no floors");
        if (window.Node.GetAllBelow<DungeonLevelGUIItem>().Find(item => item.dungeon_level == level && item.state == DungeonLevelGUIItem.ButtonState.Active) is not { } item) throw new Cannot($"floor {level} is shut");
        Fingers.Choose(item.gamepad_navigation);
        Headless.Seconds(3);
        Attention.GetFree();
    }

    private static void Fight(WorldGameObject foe)
    {
        for (var passed = 0f; passed < LONGEST_FIGHT && foe != null && !foe.is_removed && Senses.Keeper.hp >= LEAST_HEALTH; passed += 0.4f)
        {
            // The walk stops as soon as the foe is within reach or gone, which is why foe is
            // compared with null again below.
            if (Vector2.Distance(foe.pos, Senses.Keeper.pos) > REACH) Feet.GoTo(foe.pos, () => foe == null || Vector2.Distance(foe.pos, Senses.Keeper.pos) < REACH);
            if (!BaseGUI.all_guis_closed) Attention.GetFree();          // a sword that has given up says so
            if (foe == null) return;
            var way = foe.pos - Senses.Keeper.pos;
            // He faces along the longer axis: a foe at (3, -2) means D, one at (1, -2) means S.
            // Equal distances go up or down. The key is held for two frames so that he turns
            // before he strikes.
            Input.Hold(MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X > 0 ? Key.D : Key.A : way.Y > 0 ? Key.W : Key.S);
            Headless.Frames(2);
            Fingers.Tap(Key.Space);
            // All four are let go, so it needn't be remembered which one was held.
            foreach (var key in (ReadOnlySpan<Key>)[Key.W, Key.A, Key.S, Key.D]) Input.Release(key);
            Headless.Seconds(0.3f);
        }
    }
}
