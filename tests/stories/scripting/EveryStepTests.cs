/*
 * Runs each FlowNode type of the game's assembly with empty ports, on a stage made by hand instead
 * of a started game. The constructor sets up the static state that steps reach for, and Dispose
 * takes it away again. Exceptions are found by their text in the log, through Listen.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Runs each kind of step once. One that is told nothing says so, and the story goes on.</summary>
public sealed class EveryStepTests : InterfaceFixture
{
    private readonly List<string> exceptions = [];

    public EveryStepTests()
    {
        // Must come before MakePerson, which looks up each person's definition in the balance.
        GameBalance.LoadGameBalance();
        var player = MakePerson("player");
        var stage = Node.Create("stage");
        stage.SetActive(false);
        MainGame.me = stage.Add<MainGame>();
        (MainGame.me.player, MainGame.me.save) = (player, new GameSave());
        MainGame.me.world_cam = Node.Create("camera").Add<Camera>();
        player.is_player = true;
        player.components.character.control_enabled = true;
        MainGame.me.player_char = player.components.character;
        FlowScriptEngine.SetEnabled(true);
        Log.Written += Listen;
    }

    /// <summary>
    /// The game and the balance are static and would otherwise be left to the next test.
    /// </summary>
    public override void Dispose()
    {
        Log.Written -= Listen;
        base.Dispose();
        MainGame.me = null!;
        GameBalance.Unload();
    }

    [Fact]
    public void No_step_breaks_when_it_is_told_nothing()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        foreach (var type in ContentTypes.Of<FlowNode>().Where(static t => t.Assembly == typeof(GS).Assembly))
        {
            var file = Path.Combine(folder, type.Name + ".yaml");
            // An "end" follows the step, so the story is over as soon as the step goes on.
            File.WriteAllText(file, $"start: [!{type.FullName} {{}}, end]");
            CustomFlowScript.Create(MakePerson("npc_priest").Node, FlowGraph.Read(file), false, null, type.Name);
            Headless.Frames(2);
            // Windows left open by one step would still be there for the next.
            foreach (var window in BaseGUI.opened_windows.ToArray()) window.Hide(false);
        }
        // Further frames for what the last steps have left running.
        Headless.Frames(10);
        Assert.True(exceptions.Count == 0, string.Join('\n', exceptions));
    }

    /// <summary>
    /// The definition is null for an id that the balance doesn't know.
    /// </summary>
    private static WorldGameObject MakePerson(string id)
    {
        var made = Node.Create(id).Add<WorldGameObject>();
        (made.obj_id, made.obj_def) = (id, GameBalance.me.GetDataOrNull<ObjectDefinition>(id));
        return made;
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (text.Contains("Exception", StringComparison.Ordinal)) exceptions.Add($"{text} {stack?.Split('\n').FirstOrDefault()}");
    }
}
