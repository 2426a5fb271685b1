/*
 * Teaches PlayOrders the orders by which a play script drives a running game, such as starting a
 * story, setting the hour, moving people or filling the inventory. An order is a name with a
 * handler that gets its argument as one string and, where it wants several words, splits it at the
 * spaces itself. Teach only stores these handlers as the module loads; they reach for MainGame.me
 * when they run, so they need a game in progress. Numbers are read with the invariant culture, so
 * "0.5" means the same on a machine that writes decimals with a comma.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets a play script try out one story in a running game, at any time and place.</summary>
internal static class Workbench
{
    /// <summary>
    /// The runtime calls this by itself when the module loads, before there is a game, so game
    /// state may be read only inside the lambdas.
    /// </summary>
    [ModuleInitializer]
    internal static void Teach()
    {
        (PlayOrders.Line, PlayOrders.Question) = ("Say \"", "Showing multi-answer");
        PlayOrders.ClearTheWay = static () =>
        {
            // The pattern fails on a missing lesson as well as on a hidden one, so clearing the
            // way twice does no harm.
            if (GUIElements.me.Alive()?.tutorial is { is_shown: true } lesson) lesson.OnClosePressed();
        };
        PlayOrders.OpenWindows = static () => string.Join(", ", BaseGUI.opened_windows.Select(static window => window.Node.Name));
        PlayOrders.Teach("story", static name => GS.RunFlowScript(name, _ => Log.Info($"The story is over: {name}")));
        PlayOrders.Teach("errand", static id => MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!));
        // A text that parses to null is logged with nothing after the colon.
        PlayOrders.Teach("formula", static text => Log.Info($"{text}: {SmartExpression.ParseExpression(text)?.EvaluateFloat()}"));
        PlayOrders.Teach("stand", static gd_tag => MainGame.me.player.TeleportToGDPoint(gd_tag));
        // Takes x and y: "12 -3.5" becomes (12, -3.5). A single number throws, since the vector
        // needs two.
        PlayOrders.Teach("at", static place => MainGame.me.player_char.TeleportWithFade(new Vector2(place.Split(' ').Select(Number).ToArray())));
        PlayOrders.Teach("day", static day => MainGame.me.save.day = int.Parse(day, CultureInfo.InvariantCulture));
        PlayOrders.Teach("hour", static time => TimeOfDay.SetTimeK(Number(time)));
        PlayOrders.Teach("weather", ForceWeather);
        PlayOrders.Teach("talk", TalkTo);
        // The colon and space belong to the match, so "yes" does not pick an option whose name
        // ends in ": oh_yes". When no option fits, nothing is chosen.
        PlayOrders.Teach("reply", static id => Scenes.FindAll<MultiAnswerOptionGUI>().Find(option => option.Node.Name.EndsWith($": {id}", StringComparison.Ordinal))?.OnChosen());
        PlayOrders.Teach("bring", Bring);
        PlayOrders.Teach("give", Give);
        PlayOrders.Teach("wear", Wear);
        PlayOrders.Teach("param", SetParam);
        PlayOrders.Teach("place", static obj_id => WorldMap.SpawnWGO(MainGame.me.world_root, obj_id, MainGame.me.player.Node.Position3 + new Vector3(SnorvConsts.GRID_SIZE, 0, 0)));
        // Two phrases stand for freshly made bodies; anything else is taken as an item id, one
        // piece of it.
        PlayOrders.Teach("carry", static what => MainGame.me.player_char.SetOverheadItem(what switch
        {
            "body" => MainGame.me.save.GenerateBody(1, 3),
            "body with a soul" => MainGame.me.save.GenerateBody(1, 3, 2, 2),
            var item => new Item(item, 1),
        }));
        PlayOrders.Teach("save", static _ => PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, static _ => Log.Info("Saved by order")));
        PlayOrders.Teach("room", EnterRoom);
        PlayOrders.Teach("floor", static level => MainGame.me.TeleportToDungeonLevel(int.Parse(level, CultureInfo.InvariantCulture)));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>"3" is all of it at once, "Fog 2" one kind alone.</summary>
    private static void ForceWeather(string text)
    {
        var words = text.Split(' ');
        EnvironmentEngine.me!.weather_is_forced = true;
        // With "Fog 2" the state whose type reads Fog gets 2 and the others get 0; with "3" the
        // single word is also the last, so all of them get 3. The kind is compared by exact case.
        foreach (var state in EnvironmentEngine.me.states)
            state.forced_value = words.Length == 1 || words[0] == state.type.ToString() ? Number(words[^1]) : 0;
    }

    /// <summary>"wood 5", or only "wood".</summary>
    private static void Give(string what)
    {
        var words = what.Split(' ');
        MainGame.me.player.AddToInventory(words[0], words.Length > 1 ? int.Parse(words[1], CultureInfo.InvariantCulture) : 1);
    }

    private static void Wear(string item)
    {
        var player = MainGame.me.player;
        // The item must be in the inventory first, because the next line looks it up there by id
        // to equip it.
        player.AddToInventory(item, 1);
        player.EquipItem(player.GetItemById(item));
    }

    /// <summary>"npc_smith met 1"</summary>
    private static void SetParam(string text)
    {
        // Only exactly three words count. With more or fewer, or when nobody has that id, the
        // order passes without effect.
        if (text.Split(' ') is [var obj_id, var name, var value]) WorldMap.GetWorldGameObjectByObjId(obj_id)?.SetParam(name, Number(value));
    }

    /// <summary>Into the middle of a room of the floor below, counted from the entrance.</summary>
    private static void EnterRoom(string number)
    {
        var below = MainGame.me.dungeon_root!;
        // The index starts at 0 and must lie within the placed rooms, and a floor must already be
        // built, or this throws.
        var room = below.cur_dungeon!.main_walker.placed_rooms[int.Parse(number, CultureInfo.InvariantCulture)];
        var middle = new Vector2(room.room_interior!.room_width, room.room_interior.room_height) / 2;
        // Room coordinates are local to the floor, hence ToWorld. A room at (10, 4) that is 8 wide
        // and 6 high has its middle at (4, 3), so the player lands on local (14, 7).
        MainGame.me.player.Node.Position = below.Node.ToWorld(room.coords!.ToVector2() + middle);
        CameraTools.MoveToPos(MainGame.me.player.Node.Position);
    }

    /// <summary>"npc_priest 1 0.5": so many tiles to the right of the player and above him.</summary>
    private static void Bring(string text)
    {
        if (text.Split(' ') is [var obj_id, var x, var y] && WorldMap.GetWorldGameObjectByObjId(obj_id) is { } somebody)
            somebody.Node.Position = MainGame.me.player.pos + new Vector2(Number(x), Number(y)) * SnorvConsts.GRID_SIZE;
    }

    /// <summary>Who is one of many is called by his tag.</summary>
    private static void TalkTo(string obj_id)
    {
        // The object id is tried first and the custom tag only when that finds nobody; if both
        // fail the order ends here.
        if ((WorldMap.GetWorldGameObjectByObjId(obj_id, true) ?? WorldMap.GetWorldGameObjectByCustomTag(obj_id)) is not { } somebody) return;
        // One tile below the person, so that the two don't stand on the same spot.
        MainGame.me.player.Node.Position = somebody.pos - new Vector2(0, SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(somebody.pos);
        // Uses the word as it was given, so somebody found by tag is reported as "interact_" and
        // the tag. The quests are checked before the talk itself begins.
        MainGame.me.save.quests.CheckKeyQuests($"interact_{obj_id}");
        somebody.Interact(MainGame.me.player, true);
    }
}
