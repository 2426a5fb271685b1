using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What the parish asks of whoever shows it to the player: <see cref="me"/> is the interface, and there is none before it is
/// loaded. What has only happened is an event where it happens, and the windows listen.
/// </summary>
public interface IWindows
{
    /// <summary>The interface says where it is found.</summary>
    internal static Func<IWindows?> find = static () => null;

    static IWindows? me => find();

    /// <summary>The size of the screen in units.</summary>
    Widget? screen { get; }

    /// <summary>Fits the interface to a screen of some pixels.</summary>
    void RecalcScreenResolution(int width, int height);

    /// <summary>The picture still belongs to what is being loaded.</summary>
    bool is_loading { get; }

    /// <summary>From 0 to 1, on the bar that hides the loading.</summary>
    void ShowProgress(float loaded);

    /// <summary>He has lain or sat down until something happens.</summary>
    bool is_waiting { get; }

    /// <summary>His head in the picture that is seen of the night; null while nobody sleeps.</summary>
    Node? sleeper { get; }
    bool is_trading { get; }

    /// <summary>For factors behind the quality.</summary>
    Color factor_color { get; }

    void OpenCraftGUI(WorldGameObject station);
    void OpenGrave(WorldGameObject grave);
    void OpenChest(WorldGameObject chest);
    void OpenBuildDesk(WorldGameObject desk);

    /// <summary>True when a key has opened something.</summary>
    bool OpenByKey();
    bool OpenMenuByKey();
    void SwitchTabsByKey();

    void Tell(string text, Action? read = null, string details = "", string item_id = "");

    void Ask(string question, Action yes, Action? closed = null);

    /// <summary>A text below a picture, on the whole screen.</summary>
    void TellTale(string picture, string text, Action read);

    /// <summary>He has nothing before him any more: no station, no trade, no rod.</summary>
    void LeaveWhatIsAtHand();
    void ShowRelation(WorldGameObject somebody);
    void HideRelation();

    /// <summary>What lies over the world, as a whole.</summary>
    void ShowHUD(bool show, bool animated);

    /// <summary>All that hangs over things and people: hints, and texts that rise.</summary>
    void ShowBubbles(bool show);

    /// <summary>True while the object has a bubble with something in it.</summary>
    bool DrawBubble(WorldGameObject owner, BubbleWidgetDataContainer lines);
    bool HasBubble(WorldGameObject owner);

    /// <summary>Where the screen tells what the player can do with what he stands before.</summary>
    Rect? hint_place { get; }
    void RemoveBubble(long owner);

    /// <summary>Who it is that lies there.</summary>
    void ShowHint(DropResGameObject drop);
    void HideHint(DropResGameObject drop);

    /// <summary>Sends a point on its way to its counter.</summary>
    void FlyPoint(Vector3 from, string letter);

    void ShowMessage(WorldGameObject speaker, string text, Node place, NQCommons.VoidDelegate? on_disappeared, bool to_left, SpeechBubbleGUI.SpeechBubbleType type, bool as_player, int voice);
    void ShowAnswers(List<AnswerVisualData> answers, Node place, MultiAnswerGUI.MultiAnswerResult on_chosen, bool to_left, NQCommons.VoidDelegate? on_disappeared, WorldGameObject? talker);
    void HideAnswers();
    bool has_answers { get; }
    bool IsSpeaking(long speaker);
    bool is_anybody_speaking { get; }
    void Silence(long speaker);
}
