using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// One line of a play script. It waits for what must be there, acts, lets time pass and looks at the result.
/// Points are fractions of the window from its lower left corner.
/// </summary>
internal sealed class PlayStep
{
    /// <summary>Waits for a node of this name (or path) to be active. Too long a wait is an error.</summary>
    public string? Until;

    public Key Press, Hold, Release;
    /// <summary>Presses again and again, until there is a node of this name.</summary>
    public string? Till;

    /// <summary>The same with clicks at this point.</summary>
    public Vector2? TapTill;

    public Vector2? Move, Click, RightClick;

    /// <summary>Waits for a node of the interface by name or path, and clicks its middle, wherever it is.</summary>
    public string? ClickOn;

    public string? Type;

    /// <summary>Pushes the gamepad's left stick and leaves it there.</summary>
    public Vector2? Stick;

    /// <summary>
    /// Walks until the node <see cref="Who"/> stands at this place of the world, in tiles: with the left stick, or with
    /// W, A, S and D when the last press was one of the keyboard.
    /// </summary>
    public Vector2? Walk;
    public string Who = "player";

    /// <summary>The place to walk to is counted from this node.</summary>
    public string? Beside;

    /// <summary>Waits for a log line with this text, from this step on.</summary>
    public string? Hear;

    /// <summary>Asks the game itself for something: "story gate_meeting", "formula $buried = 3", "day 5", "hour 0.8", "stand gd_cart", "at 16 29.5".</summary>
    public string? Order;

    /// <summary>Lets some seconds pass.</summary>
    public float Wait;

    /// <summary>Keeps the picture as shots/name.png; a black one is an error.</summary>
    public string? Shot;

    /// <summary>So many pictures, one of each frame, with a sixtieth of a second between them however long they take to write.</summary>
    public int Film;

    /// <summary>
    /// Watches a scene until a log line says this: a picture of each line, question and long silence goes to the folder
    /// <see cref="Shot"/>, and questions get the answer so many lines below the first free one, or above it.
    /// </summary>
    public string? Reel;
    public int Answer;

    /// <summary>Replies to give, each as soon as it is offered.</summary>
    public List<string> Answers = [];

    /// <summary>Opens the speakers. From then on the script may go another way each time.</summary>
    public bool Aloud;

    /// <summary>The script ends here and the game goes on at its own pace: now play by hand.</summary>
    public bool HandOver;

    /// <summary>A log line with this text must have come by now.</summary>
    public string? Expect;
}
