using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The credits: to be leafed through from the main menu, or rolling at the end of the story.</summary>
public sealed class CreditsGUI : BaseGUI
{
    private const float FADE_TIME = 1;

    /// <summary>At the end of the story the picture comes slowly out of the dark.</summary>
    private const float DAWN = 4;

    private const int GAP = 10;

    /// <summary>What has played all day goes on.</summary>
    [Names(Target.Rule)] private const string LAST_MUSIC = "toadday";

    /// <summary>Holds all lines and moves.</summary>
    public Node obj = null!;
    public Widget first_line = null!;
    public Widget last_line = null!;
    public Node? black;
    public Picture? picture;

    /// <summary>The names that nobody may read before he has found them.</summary>
    public List<Node> at_the_end = [];

    /// <summary>Units a second.</summary>
    public float scroll_speed = 20;

    /// <summary>At the end of the story nobody is in a hurry.</summary>
    public float last_speed = 14;

    private float _y;
    private float _y0;
    private Vector2 _last_touch;
    private bool _scrolling;
    private bool _return_to_main_menu_on_hide;

    private static float ViewHeight => InterfaceRoot.ScreenSize.Y;

    public override void Init()
    {
        ShowNames(false);
        base.Init();
    }

    public override void Open()
    {
        _return_to_main_menu_on_hide = false;
        ShowNames(false);
        Open(false);
        if (Get<Panel>() is { } panel) WidgetExtensions.ChangeAlpha(panel, 0, 1, FADE_TIME, apply_from_before_delay: true);
        _y0 = (-ViewHeight / 2) - first_line.Node.LocalPosition.Y - GAP;
        PositionCredits(0);                         // the heading begins in the middle, with time to be read
        _scrolling = true;
        black.Alive()?.SetActive(false);
        if (shows_focus) button_tips?.Print(GameKeyTip.Back(gamepad_only: false));
    }

    /// <summary>The end of the story; closing leads back to the main menu.</summary>
    public void OpenScrolling()
    {
        _return_to_main_menu_on_hide = true;
        ShowNames(true);
        Open(false);
        PositionCredits((-ViewHeight / 2) - GAP);
        _y0 = _y;
        _scrolling = true;
        black.Alive()?.SetActive(true);
        if (picture.Alive() is { } row) WidgetExtensions.ChangeAlpha(row, 0, 1, DAWN, apply_from_before_delay: true);
        SmartAudioEngine.me?.PlayOvrMusic(LAST_MUSIC);
        GUIElements.me.ingame_menu.SetControllsActive(false);
        button_tips?.Print(GameKeyTip.Back(gamepad_only: false));
    }

    public override bool OnPressedBack()
    {
        if (_return_to_main_menu_on_hide) Hide(true);
        else GUIElements.me.main_menu.OnBackFromCredits();
        return true;
    }

    public override void OnClosePressed() => OnPressedBack();

    public override void Hide(bool play_hide_sound = true)
    {
        var return_to_main_menu = _return_to_main_menu_on_hide;
        _return_to_main_menu_on_hide = _scrolling = false;
        base.Hide(play_hide_sound);
        if (return_to_main_menu) GUIElements.me.ingame_menu.ReturnToMainMenu();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!_scrolling) return;
        if (_return_to_main_menu_on_hide || Input.Touches.Count != 1) Roll();
        else Drag(Input.Touches[0]);
        Place();
    }

    private void ShowNames(bool shown)
    {
        foreach (var line in at_the_end) line.SetActive(shown);
        obj.Get<SimpleUITable>()?.Reposition();
    }

    private void Roll()
    {
        _y += Time.UnscaledDelta * (_return_to_main_menu_on_hide ? last_speed : scroll_speed);
        if (_y > (ViewHeight / 2) + last_line.Height - last_line.Node.LocalPosition.Y) _y = _y0;
    }

    private void Drag(Touch touch)
    {
        if (touch.Phase == TouchPhase.Moved) _y += (touch.Position.Y - _last_touch.Y) * ViewHeight / Screen.Height;
        _last_touch = touch.Position;
        var lower = (ViewHeight / 2) - first_line.Height - first_line.Node.LocalPosition.Y;
        var upper = MathF.Max(lower, last_line.Height - (ViewHeight / 2) - last_line.Node.LocalPosition.Y);
        _y = Math.Clamp(_y, lower, upper);
    }

    private void PositionCredits(float first_line_y)
    {
        _y = first_line_y - first_line.Node.LocalPosition.Y;
        Place();
    }

    private void Place() => obj.LocalPosition = new(0, MathF.Round(_y));
}
