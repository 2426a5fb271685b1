/*
 * Two nodes for small signs of life: one picks a remark for an object, the other may put out a lit
 * window by a door at night. Each gets its object through WGOParamOrSelf and fires exactly one of
 * its two exits per entry.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Finds something that the script's object could say just now.</summary>
public sealed class Flow_GetRemark : MyFlowNode
{
    private string _text = "";

    protected override void RegisterPorts()
    {
        var speaker = In<WorldGameObject>("WGO");
        var (found, none) = (Exit("Found"), Exit("None"));
        Out("text", () => _text);
        Enter(() =>
        {
            // A missing speaker and a missing remark both clear the text, so an older remark is
            // not read again.
            _text = WGOParamOrSelf(speaker) is { } who ? Remarks.Pick(who) ?? "" : "";
            (_text == "" ? none : found).Fire();
        });
    }
}

/// <summary>Whoever still has a light in the window after dark may put it out, and be nobody.</summary>
public sealed class LightGoesOut : MyFlowNode
{
    private static readonly Vector2 _wall = new(0, 0.5f * SnorvConsts.GRID_SIZE);
    private static readonly List<Collider> _hits = [];

    protected override void RegisterPorts()
    {
        var door = In<WorldGameObject>("WGO");
        var (next, dark) = (Exit(), Exit("Dark"));
        Enter(() =>
        {
            // Tested from left to right: the lot is drawn only at night, and walls are searched
            // only if it falls on 0.
            var window = WGOParamOrSelf(door) is { } knocked && Occasions.Holds("any", knocked) && TimeOfDay.is_night && Chance.Range(0, 2) == 0 ? FindWindow(knocked) : null;
            window?.PutOut();
            (window is null ? next : dark).Fire();
        });
    }

    private static DynamicSprite? FindWindow(WorldGameObject door)
    {
        Physics.OverlapPoint(door.pos + _wall, _hits, SnorvConsts.WALLS_MASK, triggers: false);
        foreach (var wall in _hits) if (wall.Node.GetBelow<DynamicSprite>() is { is_lit: true } window) return window;
        return null;
    }
}
