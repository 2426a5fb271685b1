namespace Hollowmere;

/// <summary>Moves with the world: it stands still while the game is paused.</summary>
public interface ICustomUpdateBehaviour
{
    void CustomUpdate();
}
