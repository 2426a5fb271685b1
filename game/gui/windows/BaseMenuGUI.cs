namespace Hollowmere;

/// <summary>A menu: main menu, pause menu, options, save slots.</summary>
public abstract class BaseMenuGUI : BaseEntriesGUI<MenuItemGUI>
{
    /// <summary>Gives a phone's menus the rows that only they have, and all others room for a thumb.</summary>
    public static Action<BaseMenuGUI>? AddPhoneRows { get; set; }

    public override void Init()
    {
        AddPhoneRows?.Invoke(this);
        base.Init();
    }

    protected override void InitItem(MenuItemGUI item) => item.Init(this);

    protected override bool IsVisible(MenuItemGUI item) => item.Node.Active;
}
