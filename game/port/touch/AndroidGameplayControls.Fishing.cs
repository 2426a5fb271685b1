/*
 * Gives fishing its own pair of buttons, driven by fishingState, which FindContext refreshes. That
 * state selects the key of the action button and its label, while the exit is always Back.
 * FindControl and IsAvailable use the same FishingAction, so what is drawn and what a finger can
 * press change together. Draw sets the layout and loads the artwork before it calls in here.
 */
using Hollowmere;
using Hollowmere.Engine;
using FishingState = Hollowmere.FishingGUI.FishingState;

namespace Kestrune.Port;

// Whoever fishes has two buttons of his own: one for the fish, and one to leave.
public sealed partial class AndroidGameplayControls
{
    private const string FishingLesson = "tut_fish";

    private static readonly ControlArt FishingExitTile = new(892, 1105, 244), FishingActionTile = new(32, 246, 444);

    private Rect fishingButton, fishingExit;
    private FishingState fishingState;

    /// <summary>
    /// While true, Draw and FindControl leave the ordinary buttons aside, even if some are marked
    /// available.
    /// </summary>
    private bool fishing => fishingState != FishingState.None;

    /// <summary>The lesson speaks of the button that comes after it.</summary>
    private static bool IsFishingTaught => GUIElements.me.Alive()?.tutorial.Alive()?.Node.Find(FishingLesson) is { Active: true };

    /// <summary>Fish are caught by another button than all else.</summary>
    private GameKey FishingAction => fishingState switch
    {
        FishingState.BaitChoosing or FishingState.DistanceChoosing => GameKey.Interaction,
        FishingState.WaitingForBite or FishingState.WaitingForPulling or FishingState.Pulling => GameKey.MiniGameAction,
        _ => GameKey.None,
    };

    private void DrawFishingControls()
    {
        DrawFishingButton(fishingExit, GameKey.Back, FishingExitTile, AndroidPortText.Get("Sair", "Exit"));
        // In a state without an action only the exit is drawn, and FindControl yields no key for
        // the other place.
        if (FishingAction != GameKey.None) DrawFishingButton(fishingButton, FishingAction, FishingActionTile, FishingLabel(fishingState));
    }

    /// <summary>
    /// Finer than the key: WaitingForPulling and Pulling both press MiniGameAction but read
    /// differently.
    /// </summary>
    private static string FishingLabel(FishingState state) => state switch
    {
        FishingState.None or FishingState.BaitChoosing or FishingState.DistanceChoosing => AndroidPortText.Get("Lançar", "Cast"),
        FishingState.WaitingForPulling => AndroidPortText.Get("Fisgar", "Hook fish"),
        _ => AndroidPortText.Get("Recolher", "Reel in"),
    };

    private void DrawFishingButton(Rect place, GameKey key, ControlArt tile, string label)
    {
        bool pressed = Held.Contains(key);
        var color = Fade(pressed ? 1 : 0.92f);
        if (actionAtlas is not null) ControlArt.Draw(actionAtlas, tile.Piece(pressed), place, color);
        else Overlay.Fill(place, Fade(0.85f, 0.37f, 0.27f, 0.17f));
        // Centred below the button, as Y grows upwards: with place.Y at 200 and a height of 100,
        // the text sits at 185.
        Write(label, new(place.Center.X, place.Y - place.Height * 0.15f));
    }
}
