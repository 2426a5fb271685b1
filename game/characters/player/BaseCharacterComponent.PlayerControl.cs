using System.Numerics;

namespace Hollowmere;

// What the player's keys make his character do.
public sealed partial class BaseCharacterComponent
{
    private void StartPlayer()
    {
    }

    private void UpdatePlayer()
    {
        if (!control_enabled || !BaseGUI.all_guis_closed || !can_be_locally_controlled)
        {
            if (movement_state != MovementState.None || movement_dir != Vector2.Zero) StopMovement();
            return;
        }
        var direction = SnorvInput.GetDirection();
        ProcessDirection(direction);
        ProcessMovement(direction);
    }
}
