namespace Hollowmere;

/// <summary>The window in which the keyboard gets other keys.</summary>
public sealed class ControlsWindowGUI : BaseMenuGUI
{
    private ControlsGUI _page = null!;

    public override void Init()
    {
        _page = Node.GetBelow<ControlsGUI>(true)!;
        base.Init();
    }

    public void OnPressedReset() => _page.ResetKeyBindings();

    /// <summary>While a line waits for its key, going back only means that line.</summary>
    public override bool OnPressedBack()
    {
        if (!_page.is_rebinding) OnClosePressed();
        else if (SnorvInput.gamepad_active) _page.CancelRebinding();
        return true;
    }

    public void OnBackBtnClicked() => OnClosePressed();
}
