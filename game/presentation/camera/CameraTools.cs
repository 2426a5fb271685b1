using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the world camera's ways.</summary>
public static partial class CameraTools
{
    public static void Init()
    {
    }

    public static void ReCache()
    {
    }

    public static void MoveToPos(Vector2 pos)
    {
        if (MainGame.me.world_cam is { } camera) camera.Node.Position = pos;
    }

    public static void AddToCameraTargets(Node transform, bool remove_others = true, float duration = 0.7f)
    {
        if (MainGame.me.world_cam is { } camera) camera.Node.GetOrAdd<CameraFollower>().target = transform;
    }

    public static void RemoveFromCameraTargets(Node transform, float duration = 0.7f)
    {
        if (MainGame.me.world_cam?.Get<CameraFollower>() is { } follower && follower.target == transform) follower.target = null;
    }

    public static void PlayCinematics(WorldGameObject wgo, float ease_in, float hold, NQCommons.VoidDelegate? on_ended = null)
    {
    }

    public static void StopCinematics()
    {
    }

    public static void TweenLetterbox(bool show)
    {
    }
}
