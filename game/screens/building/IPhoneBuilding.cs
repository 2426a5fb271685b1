using System.Numerics;

namespace Hollowmere;

/// <summary>What a phone adds to building: buttons for what is done, and a cursor that a finger drags. On the desktop there is none.</summary>
public interface IPhoneBuilding
{
    /// <summary>A finger leads the cursor just now; otherwise the camera stays where it is.</summary>
    bool CanPanBuildCamera { get; }

    /// <summary>Presses of these buttons wait until somebody asks.</summary>
    bool ConsumeConfirm();
    bool ConsumeCancel();
    bool ConsumeRotate();

    /// <summary>In the world: a finger goes on from there.</summary>
    void BeginAt(Vector2 place);

    void SetBuildAvailability(bool allowed, bool rotation);
    Vector2 UpdateBuildCursor(Vector2 pointer);
}
