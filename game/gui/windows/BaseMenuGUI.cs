using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A menu: main menu, pause menu, options, save slots.</summary>
public abstract class BaseMenuGUI : BaseEntriesGUI<MenuItemGUI>
{
    // The options' phone pages show other entries each time, so the old ends must be cut loose first.
    private MenuItemGUI? firstMobileOption;
    private MenuItemGUI? lastMobileOption;

    /// <summary>Seam: rows that only a phone's menus have.</summary>
    public static Action<BaseMenuGUI>? AddPhoneRows { get; set; }

    private bool has_mobile_pages => HostProfile.IsPhone && this is OptionsMenuGUI;

    public override void Init()
    {
        AddPhoneRows?.Invoke(this);
        base.Init();
    }

    protected override void InitItem(MenuItemGUI item) => item.Init(this);

    protected override bool IsVisible(MenuItemGUI item) => item.Node.Active;

    protected override void LinkEnds(MenuItemGUI? first, MenuItemGUI? last)
    {
        if (has_mobile_pages)
        {
            firstMobileOption.Alive()?.gamepad_item.SetCustomDirectionItem(null, Direction.Up);
            lastMobileOption.Alive()?.gamepad_item.SetCustomDirectionItem(null, Direction.Down);
            (firstMobileOption, lastMobileOption) = (first, last);
        }
        base.LinkEnds(first, last);
    }
}
