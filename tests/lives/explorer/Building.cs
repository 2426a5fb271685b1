/*
 * Puts up and moves objects through a desk's catalogue, with the walking and gathering left out.
 * Choose sets the keeper before the desk, opens the catalogue and picks a cell; Put and Move then
 * place what floats and close whatever is still open. Put doesn't report a failure, so PutAgain
 * looks for the result itself.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What a desk is for. Nobody asks where the wood comes from.</summary>
internal static class Building
{
    /// <summary>
    /// Steps in tiles, the four at distance 2 before the four at distance 4.
    /// </summary>
    private static readonly Vector2[] elsewhere = [new(2, 0), new(-2, 0), new(0, -2), new(0, 2), new(4, 0), new(-4, 0), new(0, -4), new(0, 4)];

    /// <summary>At the first place that the desk proposes.</summary>
    public static void Put(WorldGameObject desk, ObjectCraftDefinition plan)
    {
        foreach (var need in plan.needs) Senses.Keeper.AddToInventory(new Item(need));
        if (Choose(desk, plan.id)) Fingers.Tap(Key.Return);
        Attention.GetFree();
    }

    /// <summary>What was taken down comes back, and he is busy with it.</summary>
    public static void PutAgain(string id)
    {
        var plan = BuildModeLogics.GetObjectPutCraftDefinition(id) ?? throw new Cannot($"nobody builds {id}");
        Put(Senses.Find(desk => plan.builder_ids.Contains(desk.obj_id)).Find(Parish.IsOpen) ?? throw new Cannot($"no desk builds {id}"), plan);
        // The highest unique_id is taken for the newest; a building site will do too.
        var made = WorldMap.objs.FindAll(wgo => wgo != null && !wgo.is_removed && (wgo.obj_id == id || wgo.obj_id == id + ObjectDefinition.SITE)).MaxBy(static wgo => wgo.unique_id);
        Thing.GoTo(made ?? throw new Cannot($"there is no room for {id}"));
    }

    /// <summary>A few steps aside, wherever there is room first.</summary>
    public static void Move(WorldGameObject it)
    {
        // Remembered before anything moves, as the end of the method compares with it.
        var (place, zone) = (it.pos, it.GetMyWorldZone()?.id);
        var desk = Senses.Find(Parish.IsOpen).Find(desk => desk.obj_def!.zone_id == zone) ?? throw new Cannot("no desk moves it");
        if (Choose(desk, BuildModeLogics.MOVE_STRUCTURE))
        {
            Builder.PointAt(place);
            // This Return picks the object up; those in the loop try to set it down. If (2, 0) is
            // taken it goes on floating, and (-2, 0) is next.
            Fingers.Tap(Key.Return);
            foreach (var step in elsewhere)
            {
                if (FloatingWorldGameObject.cur_floating == null) break;
                Builder.PointAt(place + step * SnorvConsts.GRID_SIZE);
                Fingers.Tap(Key.Return);
            }
        }
        Questions.MustComeFree();
        if (it != null && it.pos == place) throw new Cannot("there is no room beside it");
    }

    /// <summary>
    /// False when the cell is missing or can't be crafted; the catalogue is then still open, and
    /// the caller has to get free of it.
    /// </summary>
    private static bool Choose(WorldGameObject desk, string plan)
    {
        Senses.Keeper.Node.Position = desk.pos - new Vector2(0, SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(desk.pos);
        Headless.Frames(3);
        MainGame.me.OpenBuildObjectGUI(desk);
        if (GUIElements.me.builds.items.FirstOrDefault(item => item.definition!.id == plan) is not { can_craft: true } cell) return false;
        Fingers.Choose(cell.Get<GamepadNavigationItem>()!);
        Headless.Frames(5);
        return true;
    }
}
