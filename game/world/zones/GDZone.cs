using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// An area that plays sounds and music, changes the light or starts a script when the player comes, leaves, or leaves to
/// one side. Unlike a <see cref="WorldZone"/> it knows nothing of the things in it.
/// </summary>
public sealed partial class GDZone : Behaviour, ITriggerListener
{
    /// <summary>Who leaves farther than half of this from where he came in has crossed the zone.</summary>
    private const float COLLIDER_MIN_SIZE = 100;

    public GDZoneEvent? on_enter;
    public GDZoneEvent? on_exit;
    public GDZoneEvent? on_crossed_to_right;
    public GDZoneEvent? on_crossed_to_left;

    /// <summary>The scenes call the way down the screen "up", and the way up "down".</summary>
    public GDZoneEvent? on_crossed_to_up;
    public GDZoneEvent? on_crossed_to_down;

    public List<string> sound_loops = [];

    private Vector2 _enter_point;

    /// <summary>The player who came in. A stopped game leaves nobody behind.</summary>
    private WorldGameObject? _guest;

    private bool _is_player_inside => _guest != null;

    /// <summary>Each part may be missing.</summary>
    public sealed class GDZoneEvent
    {
        public FlowGraph? flow_script;
        public EnvironmentPreset? environment_preset;
        public string ovr_music = "";
    }

    public static void ExecuteEvent(GDZoneEvent? e)
    {
        if (e?.flow_script is { } script) CustomFlowScript.Create(MainGame.me.world_root, script, is_global: true, null, null);
        if (e?.environment_preset is { } preset) EnvironmentEngine.me?.ApplyEnvironmentPreset(preset);
    }

    void ITriggerListener.OnTriggerEnter(Collider other)
    {
        if (_is_player_inside || FindPlayer(other) is not { } player) return;
        _guest = player;
        _enter_point = player.Node.Position;
        Log.Info($"GDZone.OnTriggerEnter2D {Node.Name}, obj = {player.Node.Name}");
        if (on_enter is { environment_preset: not null } && WorldMap.IsIndoors(player.pos)) EnvironmentEngine.me?.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        ExecuteEvent(on_enter);
        if (on_enter is { ovr_music: not "" and var music }) SmartAudioEngine.me?.PlayOvrMusic(music);
        foreach (var sound in sound_loops) SmartAudioEngine.me?.PlaySoundWithFade(sound);
    }

    void ITriggerListener.OnTriggerExit(Collider other)
    {
        if (!_is_player_inside || FindPlayer(other) is not { } player) return;
        _guest = null;
        var way = player.Node.Position - _enter_point;
        Log.Info($"GDZone.OnTriggerExit2D {Node.Name}, obj = {player.Node.Name}, diff_vector = {way}");
        if (on_enter is { environment_preset: not null } && !WorldMap.IsIndoors(player.pos)) EnvironmentEngine.me?.ComeOutside();
        ExecuteEvent(on_exit);
        if (on_enter is { ovr_music: not "" and var music }) SmartAudioEngine.me?.StopOvrMusic(music);
        foreach (var crossed in FindCrossed(way)) ExecuteEvent(crossed);
        foreach (var sound in sound_loops) SmartAudioEngine.me?.StopSoundWithFade(sound);
    }

    /// <summary>A slanting way can be two.</summary>
    public IEnumerable<GDZoneEvent?> FindCrossed(Vector2 way)
    {
        if (2 * way.X > COLLIDER_MIN_SIZE) yield return on_crossed_to_right;
        if (2 * way.X < -COLLIDER_MIN_SIZE) yield return on_crossed_to_left;
        if (2 * way.Y > COLLIDER_MIN_SIZE) yield return on_crossed_to_down;
        if (2 * way.Y < -COLLIDER_MIN_SIZE) yield return on_crossed_to_up;
    }

    /// <summary>A visitor's figure changes nothing for the host.</summary>
    private static WorldGameObject? FindPlayer(Collider other) =>
        other.Node.GetAbove<WorldGameObject>() is { is_player: true, components.character.can_be_locally_controlled: true } player ? player : null;
}
