using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Explains one thing on a page: <c>GUIElements.me.tutorial.Open("tut_1")</c>. The pages are the window's children, a
/// name in brackets is none. The player remembers which ones he has seen.
/// </summary>
public sealed class TutorialGUI : PageGUI
{
    /// <summary>The page of the keys, for the gamepad and for the keyboard. Who asks for the first gets the one for his device.</summary>
    public const string CONTROLS = "controls", CONTROLS_PC = "controls_pc";

    private const string WAS_SHOWN = "tut_shown_";

    /// <summary>What a page needs beside its text, and how far below it the keys stand.</summary>
    private const int NOT_FOR_TEXT = 100;
    private const int LEAST_HEIGHT = 190;
    private const int TO_THE_KEYS = 15;

    /// <summary>Seconds. Who was pressing on through somebody's words hasn't seen yet that a lesson has come.</summary>
    private const float TIME_TO_NOTICE = 2.5f;

    private readonly List<Node> _children = [];

    public IReadOnlyList<Node> pages => _children;

    public static bool WasShown(string id) => MainGame.me.player.Alive()?.GetParamInt(WAS_SHOWN + id) == 1;

    public override void Init()
    {
        Node.SetActive(false);
        base.Init();
        _children.Clear();
        for (var i = 0; i < Node.ChildCount; i++) if (!Node.Child(i).Name.StartsWith('(')) _children.Add(Node.Child(i));
    }

    public void Open(string id, Action? on_closed = null) => TakeTurn(() =>
    {
        if (id == CONTROLS && !SnorvInput.gamepad_active) id = CONTROLS_PC;
        Log.Info($"Open tutorial window id = {id}");
        foreach (var page in _children) page.SetActive(page.Name == id);
        Open();
        Sounds.PlaySound("page_turn");
        SetOnHide(on_closed, call_only_one_time: true);
        MainGame.me.player.SetParam(WAS_SHOWN + id, 1);
        FitPage();
        UpdateAllAnchors();
        button_tips?.Print(GameKeyTip.Select("ok", gamepad_only: false));
    });

    public override bool OnPressedSelect() => Conversation.WasHurriedWithin(TIME_TO_NOTICE) || base.OnPressedSelect();
    protected override bool OnPressedInteraction() => Conversation.WasHurriedWithin(TIME_TO_NOTICE) || base.OnPressedInteraction();

    /// <summary>Some lessons are longer than others, and all are in another language.</summary>
    private void FitPage()
    {
        if (_children.Find(static page => page.ActiveSelf) is not { } page || page.Get<Widget>() is not { } paper) return;
        if (page.Find("text")?.Get<Label>() is { } text) paper.Height = Math.Max(LEAST_HEIGHT, text.Height + NOT_FOR_TEXT);
        button_tips?.Node.LocalPosition = new(0, -paper.Height / 2 - TO_THE_KEYS);
    }
}
