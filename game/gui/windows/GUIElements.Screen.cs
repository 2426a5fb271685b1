/*
 * Fits the interface to the screen and shows or hides the HUD, the bubbles over the world and the
 * disk indicator. Init calls RecalcScreenResolution before it initialises the windows, and
 * OnLateUpdate repeats it when the safe area differs from the one stored in _safe_area_applied.
 * Init ends with UpdateLanguageChangeForAllBaseGUI, which redraws the game's own content only once
 * a game has started.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The size of the screen, the HUD, and what lies over everything.
public partial class GUIElements
{
    private const float HUD_FADE_TIME = 0.2f;

    private Rect _safe_area_applied;

    /// <summary>Fits the interface to a screen of some pixels; -1 is the present one.</summary>
    public void RecalcScreenResolution(int w, int h)
    {
        if (screen_size_widget is not { } screen || screen == null) return;
        if (w == -1) w = Screen.Width;
        if (h == -1) h = Screen.Height;
        (screen.Left, screen.Right, screen.Top, screen.Bottom) = (null, null, null, null);
        var factor = ResolutionConfig.GetResolutionConfigOrNull(w, h).gui_screen_factor;
        screen.Resize((int)(factor * w), (int)(factor * h));
        // Stored on each run, so that OnLateUpdate recalculates once per change and not every
        // frame.
        _safe_area_applied = Screen.SafeArea;
        // Comes after Resize because it overwrites the width: with a factor of 0.5, a 2400 pixel
        // screen and a 100 pixel notch, 1200 units become 1200 - 200 / 2 = 1100.
        PlatformSpecific.ApplyScreenSafeZones();
        main_menu.Alive()?.ShiftMenuElementsForSmallResolution();
    }

    public void UpdateGUISizeSettings()
    {
        if (Node.GetBelow<Camera>(true) is { } camera)
            camera.HalfHeight = ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height).gui_screen_factor;
    }

    public static void UpdateLanguageChangeForAllBaseGUI()
    {
        if (me == null) return;
        if (me.options.Alive() is { is_shown: true } options) options.UpdateLocalizedLabels();
        foreach (var window in me.Node.GetAllBelow<BaseGUI>(true)) NQL.EnsureChildLabelsHasCorrectFont(window.Node, true);
        if (me.hud != null) NQL.EnsureChildLabelsHasCorrectFont(me.hud.Node, true);
        // Fonts are set even in the main menu; what follows needs a running game and its player.
        if (!MainGame.game_started) return;
        me.hud.Alive()?.Redraw();
        me.quest_list.Redraw();
        me.relation.Redraw();
        MainGame.me.player_component.Alive()?.ShowZoneAnew();
        MultiAnswerGUI.AskAnew();
        MainGame.me.player.Alive()?.components.interaction.nearest?.RedrawBubble();
    }

    public static void ChangeHUDAlpha(bool show, bool animated)
    {
        if (me.hud.Alive()?.Get<Panel>() is not { } panel) return;
        // A fade still under way is ended first, so that the new one starts from a settled alpha.
        WidgetExtensions.TryFinishAlphaTween(panel.Node);
        WidgetExtensions.ChangeAlpha(panel, panel.Alpha, show ? 1 : 0, animated ? HUD_FADE_TIME : 0);
    }

    /// <summary>All that hangs over the world.</summary>
    public static void ChangeBubblesVisibility(bool show)
    {
        EffectBubblesManager.ChangeBubblesVisibility(show);
        InteractionBubbleGUI.ChangeBubblesVisibility(show);
    }

    public void EnableHUD(bool enable)
    {
        Log.Info($"EnableHUD: {enable}");
        hud.Node.SetActive(enable);
        // HUD.Open reads this, so closing the last window does not bring back a HUD that was
        // switched off here.
        hud_enabled = enable;
    }

    /// <summary>What hangs over the world must not show through a menu.</summary>
    public static void CloseAllInGameWindows() => InteractionBubbleGUI.DestroyAll();

    public void ShowSavingStatus(bool show)
    {
        Log.Info($"ShowSavingStatus: {show}");
        if (disk_indicator == null) return;
        disk_indicator.Node.SetActive(show);
        foreach (var label in disk_indicator.Node.GetAllBelow<LocalizedLabel>(true)) label.Localize();
    }

    protected override void OnUpdate()
    {
        if (time_label != null && MainGame.me is { save: { } save }) time_label.Text = $"Time: {save.cur_time}";
    }

    protected override void OnLateUpdate()
    {
        if (screen_size_widget != null && Screen.SafeArea != _safe_area_applied) RecalcScreenResolution(-1, -1);
        overhead.Alive()?.CustomUpdate();
    }
}
