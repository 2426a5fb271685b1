using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>
/// A scene waits until the screen is clear, no other one is played and the player has ended his talk, and then takes his
/// hands off the game. <see cref="SceneEnds"/> gives back all that the story has taken; so does the story's end, whichever it is.
/// </summary>
public sealed class SceneBegins : MyFlowNode
{
    private FlowOutput _next = null!;

    protected override void RegisterPorts()
    {
        _next = Exit();
        Enter(() => Unless(() => is_stage_taken, ASK_AGAIN, Begin));
    }

    private void Begin()
    {
        if (cfs is { } story)
        {
            Conversation.EndOther(story);
            story.borrowed.RememberControl();
        }
        GS.SetPlayerEnable(false, true);
        MainGame.me.player_char?.ShowOverheadItem(false);
        _next.Fire();
    }
}

/// <summary>Waits until a scene could begin. What is asked next, such as where the keeper is, still holds when it does.</summary>
public sealed class StageIsFree : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        Enter(() => Unless(() => is_stage_taken, ASK_AGAIN, next.Fire));
    }
}

/// <summary>The night goes by while somebody sits there. The clock stands in a scene, so the day has to be ended.</summary>
public sealed class NightPasses : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var time = In<float>("Time");
        Do(() => EnvironmentEngine.me?.BeginNextDay(time));
    }
}

public sealed class SceneEnds : MyFlowNode
{
    protected override void RegisterPorts() => Do(() =>
    {
        if (cfs is { } story) story.borrowed.GiveBack();
        else GS.SetPlayerEnable(true, true);
        MainGame.me.player_char?.RedrawCurrentInteractiveHint();            // what he stands before may have changed
    });
}

/// <summary>Somebody is simply there, wherever he was. After the scene he is back. Who isn't in the parish just now, as the carter in the evening, is left out.</summary>
public sealed class PlaceSomebody : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (who, place) = (In<WorldGameObject>("WGO"), In<Node>("Place"));
        Do(() =>
        {
            if (who.Connected && who.Value.Alive() is null) return;
            if (WGOParamOrSelf(who) is not { } placed || place.Value.Alive() is not { } there) return;
            cfs?.borrowed.RememberPlaceOf(placed);
            if (placed.components.character is { enabled: true } character) character.StopMovement();
            placed.Node.SetActive(true);
            if (there.Get<GDPoint>() is { } point) placed.TeleportToGDPoint(point.gd_tag);
            else placed.Node.Position = there.Position;
        });
    }
}

/// <summary>Whoever is needed and is asleep, at an inn or at the other end of the parish comes out of the nearest door.</summary>
public sealed class Fetch : MyFlowNode
{
    private const float NEAR = 14 * SnorvConsts.GRID_SIZE;

    protected override void RegisterPorts()
    {
        var (who, whom) = (In<WorldGameObject>("WGO"), In<WorldGameObject>("WGO to follow"));
        Do(() =>
        {
            if (WGOParamOrSelf(who) is not { } needed || whom.Value.Alive() is not { } waiting || Vector2.Distance(needed.pos, waiting.pos) < NEAR) return;
            var doors = Hollowmere.Engine.Scenes.FindAll<Doorway>();
            if (doors.MinBy(door => Vector2.DistanceSquared(door.doorstep, waiting.pos)) is not { } nearest) return;
            var place = Vector2.Distance(nearest.doorstep, waiting.pos) < NEAR ? nearest.doorstep : waiting.pos + new Vector2(NEAR / 2, 0);
            if (needed.components.character is { enabled: true } character) character.StopMovement();
            needed.Node.SetActive(true);
            needed.Node.Position = AStarTools.NearestFree(place, false) ?? place;
            needed.chunk.RecalculateChunk();
        });
    }
}

/// <summary>Turns to somebody, but never quite away from us: who talks to a person behind him is seen from the side.</summary>
public sealed class TurnTo : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (who, whom) = (In<WorldGameObject>("WGO"), In<WorldGameObject>("Partner"));
        Do(() =>
        {
            if (WGOParamOrSelf(who)?.components.character is not { enabled: true } character || whom.Value.Alive() is not { } partner) return;
            character.LookAt(partner);
            if (character.anim_direction == Direction.Up) character.LookAt(partner.pos.X < character.tf.Position.X ? Direction.Left : Direction.Right);
        });
    }
}

/// <summary>The camera comes close to two who talk, or to one. While it is dark it is there at once.</summary>
public sealed class CloseUp : MyFlowNode
{
    private static readonly Vector2 FACES = new(0, SnorvConsts.GRID_SIZE * 0.6f);

    protected override void RegisterPorts()
    {
        var (first, last) = (In<Node>("First"), In<Node>("Last"));
        Do(() =>
        {
            if (cfs is not { } story || first.Value.Alive() is not { } one || last.Value.Alive() is not { } other) return;
            var middle = Node.Create("~ close-up", MainGame.me.world_root);
            middle.Position = (one.Position + other.Position) / 2 + FACES;
            (story.borrowed.has_camera, var at_once) = (true, story.borrowed.is_dark);
            story.borrowed.RememberThing(middle.Name, middle);
            CameraTools.CameraFlyTo(middle, null, at_once ? 0 : 1, close: true);
        });
    }
}

/// <summary>Something that belongs to the scene and to no inventory: bowls on a table, candles in the grass. It goes with the scene.</summary>
public sealed class SetOut : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (thing, place) = (In<string>("Thing").Naming(Target.Stage), In<Node>("Place"));
        Do(() =>
        {
            if (place.Value.Alive() is not { } there || Resources.Load<Node>($"stage/{thing.Value}")?.Copy(MainGame.me.world_root, active: true) is not { } copy) return;
            copy.Position = there.Position;
            cfs?.borrowed.RememberThing(thing.Value ?? "", copy);
        });
    }
}

/// <summary>A place that belongs to the look of an object, by its name. Of several it is the first on which no labourer stands.</summary>
public sealed class PlaceAt : MyFlowNode
{
    private const float TAKEN = SnorvConsts.GRID_SIZE * 0.4f;

    protected override void RegisterPorts()
    {
        var (target, name) = (In<WorldGameObject>("WGO"), In<string>("Name"));
        Out("Place", () => WGOParamOrSelf(target)?.Node.GetAllBelow<GDPoint>(true).Where(place => place.Node.Name == name.Value).MinBy(IsTaken));
    }

    private static bool IsTaken(GDPoint place) => WorldMap.objs.Any(one => one != null && one.IsWorker() && Vector2.Distance(one.pos, place.Node.Position) < TAKEN);
}

public sealed class ClearAway : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var thing = In<string>("Thing").Naming(Target.Stage);
        Do(() => cfs?.borrowed.ClearAway(thing.Value ?? ""));
    }
}

/// <summary>The sky has a part, too: so much rain, wind and fog, from 0 to 5, until the scene is over.</summary>
public sealed class SceneWeather : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (rain, wind, fog) = (In<float>("rain"), In<float>("wind"), In<float>("fog"));
        Do(() =>
        {
            if (cfs is not { } story || EnvironmentEngine.me is not { } sky) return;
            foreach (var state in sky.states)
            {
                state.forced_value = state.type switch { SmartWeatherState.WeatherType.Rain => rain, SmartWeatherState.WeatherType.Wind => wind, SmartWeatherState.WeatherType.Fog => fog, _ => 0 };
                state.SetValueImmediate(state.forced_value);
            }
            story.borrowed.sky_was_held ??= sky.weather_is_forced;
            sky.weather_is_forced = true;
        });
    }
}

/// <summary>The scene's own music, over that of the place.</summary>
public sealed class SceneMusic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var music = In<string>("Music").Naming(Target.Music);
        Do(() => cfs?.borrowed.Play(music));
    }
}

/// <summary>Tells another graph, and goes on when that is over. "{name}" in its texts stands for what it was given.</summary>
public sealed class CallStory : MyFlowNode
{
    public Dictionary<string, string> given = [];

    protected override void RegisterPorts()
    {
        var script = In<string>("script").Naming(Target.Script);
        var next = Exit();
        Enter(() =>
        {
            if (CustomFlowScript.GetGraph(script) is not { } graph)
            {
                next.Fire();
                return;
            }
            var filled = given.ToDictionary(static pair => pair.Key, pair => Owner.FillIn(pair.Value));
            var parent = cfs is { is_global: false } ? Owner.Node.Parent : GS.global_scripts;
            var called = CustomFlowScript.Create(parent, graph, cfs is not { is_global: false }, _ => next.Fire(), script, filled);
            called.current_interractor = cfs?.current_interractor;
            cfs?.borrowed.RememberCall(called);
        });
    }
}

/// <summary>One of two ways, by a formula.</summary>
public sealed class FormulaHolds : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var formula = In<string>("formula").Naming(Target.Formula);
        var (no, yes) = (Exit("No"), Exit("Yes"));
        Enter(() => (SmartExpression.Of(formula)?.EvaluateBoolean(wgo) == true ? yes : no).Fire());
    }
}

public sealed class DoFormula : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var formula = In<string>("formula").Naming(Target.Formula);
        Do(() => SmartExpression.Of(formula)?.Evaluate(wgo));
    }
}
