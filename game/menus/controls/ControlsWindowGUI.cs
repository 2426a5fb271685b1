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

    public override void Open()
    {
        base.Open();
        UpdatTip(true);
    }

    public override bool OnPressedBack()
    {
        if (_page.is_rebinding) _page.CancelRebinding();
        else OnClosePressed();
        return true;
    }

    public void OnBackBtnClicked() => OnClosePressed();

    /// <summary>While a line waits for its key, the keyboard belongs to that line. Only a gamepad has a key for going back.</summary>
    protected override void OnUpdate()
    {
        if (!_page.is_rebinding || SnorvInput.gamepad_active) base.OnUpdate();
    }
}
