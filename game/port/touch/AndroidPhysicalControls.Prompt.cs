using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// "Press a button": the next one belongs to the question, and the game hears nothing meanwhile. The question ends by an
// answer, by Escape, its own button, another window, a lost focus, and after a while by itself.
public static partial class AndroidPhysicalControls
{
    private const double Patience = 15;
    private const Key LastKey = (Key)322;

    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Distinct().Where(static key => key is > Key.None and <= LastKey).Order()];

    private static Action<Key>? receiveKey;
    private static Action<GamePadButton>? receiveButton;
    private static DialogGUI? prompt;
    private static double deadline;
    private static int armedFrame;

    public static void PromptForKey(DialogGUI dialog, string message, string cancel, Action<Key> receive) => Ask(dialog, message, cancel, receive, null);

    public static void PromptForButton(DialogGUI dialog, string message, string cancel, Action<GamePadButton> receive) => Ask(dialog, message, cancel, null, receive);

    /// <summary>True while the question takes all input.</summary>
    public static bool RouteCapture(GamePadController controller)
    {
        if (prompt is null) return false;
        if (prompt.Alive() is not { is_shown_and_top: true })
        {
            ForgetPrompt();
            return false;
        }
        if (Input.WasPressed(Key.Escape) || Time.UnscaledNow >= deadline) ClosePrompt();
        else if (Time.Frame > armedFrame) Listen(controller);
        return true;
    }

    /// <summary>The player looks at something else.</summary>
    public static void ClosePrompt()
    {
        var dialog = prompt.Alive();
        ForgetPrompt();
        dialog?.Hide();
    }

    private static void Ask(DialogGUI dialog, string message, string cancel, Action<Key>? key, Action<GamePadButton>? button)
    {
        (prompt, receiveKey, receiveButton) = (dialog, key, button);
        (armedFrame, deadline) = (Time.Frame + 1, Time.UnscaledNow + Patience);        // the press that asks is no answer
        dialog.Open(message, cancel, ForgetPrompt, key_1: GameKey.None, key_2: GameKey.Back);
    }

    private static void Listen(GamePadController controller)
    {
        if (receiveButton is { } take && controller.TryGetPhysicalButtonDown(out var button) && IsPadButton(button))
        {
            ClosePrompt();
            take(button);
        }
        else if (receiveKey is { } takeKey && Input.Touches.Count == 0 && Array.Find(Keys, Input.WasPressed) is not Key.None and var key)
        {
            ClosePrompt();
            takeKey(key);
        }
    }

    private static void ForgetPrompt() => (prompt, receiveKey, receiveButton) = (null, null, null);
}
