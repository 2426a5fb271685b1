using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What a running story has taken from the player and from the world: his control, the light, the camera, people from
/// their places, an answer. A story that ends in whatever way gives all of it back.
/// </summary>
public sealed class Borrowed
{
    private const float LOOK_AGAIN = 1;
    private const string POSE = "pose";

    /// <summary>Stories within stories share the control; the last one returns it.</summary>
    private static readonly HashSet<Borrowed> _holding_control = [];

    private readonly List<(WorldGameObject Who, Vector2 Home, string GDPoint)> _people = [];
    private readonly List<(WorldGameObject Who, string Parameter)> _poses = [];
    private readonly List<(string Name, Node Thing)> _things = [];
    private readonly List<CustomFlowScript> _called = [];
    private string _music = "";

    public bool asks;
    public bool is_dark;
    public bool has_camera;
    public bool has_filters;

    /// <summary>Whether the sky was held already when the scene took it; null while the scene has none.</summary>
    public bool? sky_was_held;

    public static bool is_control_taken => _holding_control.Count > 0;

    /// <summary>Whether another story has the keeper's attention; those that it has called are part of it.</summary>
    public static bool IsTakenByOther(CustomFlowScript story)
    {
        foreach (var scene in _holding_control) if (scene.IsForeignTo(story)) return true;
        return false;
    }

    /// <summary>Whether the story plays a scene, or is part of one.</summary>
    public static bool IsTakenBy(CustomFlowScript? story)
    {
        foreach (var scene in _holding_control) if (!scene.IsForeignTo(story)) return true;
        return false;
    }

    /// <summary>Whoever plays in a scene is sent nowhere by the stories of his own day.</summary>
    public static bool IsOnStage(WorldGameObject who, CustomFlowScript? story)
    {
        foreach (var scene in _holding_control) if (scene.IsForeignTo(story) && scene._people.Exists(known => ReferenceEquals(known.Who, who))) return true;
        return false;
    }

    public static void ForgetAll() => _holding_control.Clear();

    public void RememberControl() => _holding_control.Add(this);

    /// <summary>The story has given control back by itself.</summary>
    public void ForgetControl() => _holding_control.Remove(this);

    public void RememberPlaceOf(WorldGameObject who)
    {
        if (!who.is_player && !_people.Exists(known => ReferenceEquals(known.Who, who))) _people.Add((who, who.pos, who.cur_gd_point));
    }

    /// <summary>Nobody goes on sitting, or holding a bowl, when the scene is over.</summary>
    public void RememberPose(WorldGameObject who, string parameter) => _poses.Add((who, parameter));

    public void RememberThing(string name, Node thing) => _things.Add((name, thing));

    public void ClearAway(string name)
    {
        foreach (var (known, thing) in _things) if (known == name) thing.Alive()?.Destroy();
        _things.RemoveAll(known => known.Name == name);
    }

    /// <summary>A scene has one piece of music at a time.</summary>
    public void Play(string music)
    {
        if (_music != "") SmartAudioEngine.me?.WithdrawOvrMusic(_music, force_immediate: true);
        _music = music;
        if (_music != "") SmartAudioEngine.me?.PlayOvrMusic(_music);
    }

    public void RememberCall(CustomFlowScript called) => _called.Add(called);

    public bool has_waiting_call => _called.Exists(static called => called != null && called.is_waiting);

    public bool HasCalled(CustomFlowScript story) => _called.Exists(called => ReferenceEquals(called, story) || called != null && called.borrowed.HasCalled(story));

    private bool IsForeignTo(CustomFlowScript? story) => story == null || (!ReferenceEquals(story.borrowed, this) && !HasCalled(story));

    public void GiveBack()
    {
        foreach (var script in _called) script.Alive()?.Abandon();
        _called.Clear();
        if (asks) MainGame.me.player.Alive()?.WithdrawMultianswer();
        asks = false;
        foreach (var (who, parameter) in _poses) if (who != null) Release(who, parameter);
        _poses.Clear();
        ReturnPeople();
        Play("");
        foreach (var (_, thing) in _things) thing.Alive()?.Destroy();
        _things.Clear();
        if (is_dark) CameraTools.Lighten();
        if (has_camera) CameraTools.ReturnCamera();
        if (has_filters) CameraTools.RemoveFilters();
        if (sky_was_held is { } held) EnvironmentEngine.me?.weather_is_forced = held;
        sky_was_held = null;
        is_dark = has_camera = has_filters = false;
        if (_holding_control.Remove(this) && _holding_control.Count == 0 && MainGame.me.player.Alive() != null) GS.SetPlayerEnable(true, true);
    }

    /// <summary>On the day that no number counts nobody gets up because a scene is over.</summary>
    private static void Release(WorldGameObject who, string parameter)
    {
        foreach (var animator in who.Node.GetAllBelow<Animator>(true))
        {
            if (!animator.Has(parameter)) continue;
            if (parameter == POSE && !who.is_player && SeventhDay.is_on) who.components.character.SetIdleAnimation(animator.GetInt(POSE));
            animator.SetInt(parameter, 0);
        }
    }

    /// <summary>
    /// Nobody vanishes or appears before the player's eyes: he goes back when nobody looks, unless his day leads him on. On the day
    /// that no number counts all stay where it has brought them.
    /// </summary>
    private void ReturnPeople()
    {
        if (SeventhDay.is_on) _people.Clear();
        foreach (var (who, home, gd_point) in _people) if (who != null) Return(who, who.pos, home, gd_point, at_once: is_dark);
        _people.Clear();
    }

    private static void Return(WorldGameObject who, Vector2 left_at, Vector2 home, string gd_point, bool at_once)
    {
        if (who == null || Vector2.Distance(who.pos, left_at) > SnorvConsts.GRID_SIZE) return;
        if (IsSeen(home) || (!at_once && IsSeen(who.pos)))
        {
            NQTimer.AddTimer(LOOK_AGAIN, () => Return(who, left_at, home, gd_point, at_once: false));
            return;
        }
        who.components.character.StopMovement();
        who.Node.Position = home;
        who.cur_gd_point = gd_point;
        who.chunk.RecalculateChunk();
    }

    private static bool IsSeen(Vector2 place) => MainGame.me.world_cam.Alive() is { } camera && camera.Sight.Contains(place);
}
