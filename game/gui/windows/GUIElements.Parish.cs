/*
 * Answers the rest of the game through IWindows, which finds the living instance by the delegate
 * set in the static constructor. The explicit members pass questions, hints, bubbles and speech on
 * to the windows and report their state; those that go through Alive() do nothing, or answer false
 * or null, when their window is gone. OpenByKey, OpenMenuByKey and SwitchTabsByKey work the other
 * way round: they read the keys pressed and open windows or pages from them.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What the parish asks of the interface.
public partial class GUIElements : IWindows
{
    /// <summary>A world without windows doesn't search itself for them.</summary>
    static GUIElements() => IWindows.find = static () => _instance.Alive();

    Widget? IWindows.screen => screen_size_widget.Alive();
    bool IWindows.is_loading => LoadingGUI.is_shown;
    bool IWindows.is_waiting => waiting_gui.Alive() is { is_resting: true } || sleep_gui.Alive() is { is_resting: true };
    /// <summary>
    /// Null also while only waiting_gui rests, so is_waiting can be true without a sleeper.
    /// </summary>
    Node? IWindows.sleeper => sleep_gui.Alive() is { is_resting: true } night ? night.head : null;
    bool IWindows.is_trading => vendor.Alive() is { is_shown: true };
    bool IWindows.has_answers => MultiAnswerGUI.HasVisibleChoices;
    bool IWindows.is_anybody_speaking => SpeechBubbleGUI.all.Count > 0;
    Rect? IWindows.hint_place => InteractionBubbleGUI.FindHint();
    Color IWindows.factor_color => InteractionBubbleGUI.quality_k_color;

    void IWindows.ShowProgress(float loaded) => LoadingGUI.SetProgressBar(loaded);
    void IWindows.ShowHint(DropResGameObject drop) => DropResHint.Show(drop);
    void IWindows.HideHint(DropResGameObject drop) => DropResHint.Remove(drop);
    void IWindows.FlyPoint(Vector3 from, string letter) => TechPointsDrop.Drop(from, letter, null);

    void IWindows.OpenGrave(WorldGameObject its) => grave.Alive()?.Open(its);
    void IWindows.OpenChest(WorldGameObject its) => chest.Alive()?.Open(its);
    void IWindows.OpenBuildDesk(WorldGameObject desk) => MainGame.me.UseBuildDesk(desk);

    void IWindows.Ask(string question, Action yes, Action? closed) => dialog.OpenYesNo(question, yes, on_hide: closed);

    void IWindows.Tell(string text, Action? read, string details, string item_id) => dialog.OpenOK(text, read, details, subject: item_id);

    /// <summary>Whoever is told what became of him has other worries than what he found before.</summary>
    void IWindows.TellTale(string picture, string text, Action read)
    {
        DropCollectGUI.Clear();
        dialog.OpenTale(picture, text, read);
    }

    void IWindows.LeaveWhatIsAtHand()
    {
        GlobalCraftControlGUI.is_global_control_active = false;         // or its list comes back when a station's window closes
        // FindAll makes a list of its own, which is needed because Hide removes windows from
        // opened_windows during the loop. AsEnumerable picks the Reverse that returns a sequence
        // instead of the list's own, which returns nothing. The windows go from the top down,
        // without the closing sound.
        foreach (var window in BaseGUI.opened_windows.FindAll(static window => window is IAtHand).AsEnumerable().Reverse()) window.Hide(false);
    }

    void IWindows.ShowRelation(WorldGameObject somebody) => relation.Alive()?.Open(somebody);
    void IWindows.HideRelation() => relation.Alive()?.Hide();

    void IWindows.ShowHUD(bool show, bool animated)
    {
        ChangeHUDAlpha(show, animated);
        ChangeBubblesVisibility(show);
        // What is overhead needs a started game as well, so show alone does not bring it up.
        overhead.Alive()?.Node.SetActive(show && MainGame.game_started);
    }

    void IWindows.ShowBubbles(bool show) => ChangeBubblesVisibility(show);
    bool IWindows.HasBubble(WorldGameObject owner) => InteractionBubbleGUI.GetBubble(owner.unique_id) is not null;
    void IWindows.RemoveBubble(long owner) => InteractionBubbleGUI.RemoveBubble(owner);

    /// <summary>
    /// True if the owner has a bubble afterwards. Empty lines remove it and give false, a bubble
    /// already there is redrawn and gives true, and a new one depends on whether Show returned
    /// something.
    /// </summary>
    bool IWindows.DrawBubble(WorldGameObject owner, BubbleWidgetDataContainer lines)
    {
        if (!lines.has_data) InteractionBubbleGUI.RemoveBubble(owner);
        else if (InteractionBubbleGUI.GetBubble(owner.unique_id) is { } shown) shown.Redraw();
        else return InteractionBubbleGUI.Show(owner, lines) is not null;
        return lines.has_data;
    }

    /// <summary>Whoever presses again and again still reads to its end what the keeper says to himself.</summary>
    void IWindows.ShowMessage(WorldGameObject speaker, string text, Node place, NQCommons.VoidDelegate? on_disappeared, bool to_left, SpeechBubbleGUI.SpeechBubbleType type, bool as_player, int voice)
    {
        // Only a remark nobody waits for may be dropped. With on_disappeared given, the message is
        // passed on even if it repeats, because the caller counts on being called back.
        if (as_player && on_disappeared is null && SpeechBubbleGUI.IsRemarking(speaker.unique_id, text)) return;
        SpeechBubbleGUI.ShowMessage(speaker.unique_id, text, place, on_disappeared, to_left, true, type, as_player, voice, speaker.Node);
    }

    void IWindows.ShowAnswers(List<AnswerVisualData> answers, Node place, MultiAnswerGUI.MultiAnswerResult on_chosen, bool to_left, NQCommons.VoidDelegate? on_disappeared, WorldGameObject? talker) =>
        MultiAnswerGUI.ShowAnswers(answers, place, on_chosen, to_left, on_disappeared, talker);

    void IWindows.HideAnswers() => MultiAnswerGUI.HideAnyctive();
    bool IWindows.IsSpeaking(long speaker) => SpeechBubbleGUI.all.ContainsKey(speaker);
    void IWindows.Silence(long speaker) => SpeechBubbleGUI.Silence(speaker);

    /// <summary>The game window, at one of its pages or where it was left.</summary>
    public bool OpenByKey()
    {
        if (LoadingGUI.is_shown) return false;          // the game is only coming, or already going
        // The game window's key goes first, then the menu's, and either ends the call with true;
        // the tab keys are read only when neither was pressed.
        if (SnorvInput.GetKeyDown(GameKey.GameGUI) && game_gui is { } window)
        {
            window.Open();
            return true;
        }
        if (OpenMenuByKey()) return true;
        foreach (var (key, tab) in GameGUI.TAB_KEYS)
        {
            if (SnorvInput.GetKeyDown(key)) game_gui.Alive()?.OpenAtTab(tab);
        }
        return false;
    }

    public bool OpenMenuByKey()
    {
        if (LoadingGUI.is_shown || !SnorvInput.GetKeyDown(GameKey.IngameMenu)) return false;
        // The press is cleared before the menu opens, or the menu, on top by then, could take the
        // same press as one of its own keys.
        SnorvInput.ClearAllKeysDown();
        ingame_menu.Open();
        return true;
    }

    /// <summary>The game window pauses the world, so whoever moves the world reads its hotkeys.</summary>
    void IWindows.SwitchTabsByKey()
    {
        // While the window is closed, OpenByKey reads the same TAB_KEYS and opens it at the page;
        // here it is already shown and gets the key together with the tab.
        if (game_gui is not { is_shown: true } window) return;
        foreach (var (key, tab) in GameGUI.TAB_KEYS)
        {
            if (SnorvInput.GetKeyDown(key)) window.OnTabKey(key, tab);
        }
    }
}
