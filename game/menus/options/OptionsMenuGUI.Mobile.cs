namespace Hollowmere;

/// <summary>What a phone's options offer in place of the picture's settings, and their further pages within the same window.</summary>
public interface IPhoneOptions
{
    void ShowMainPage();
    void ShowControls();

    /// <summary>The main page speaks another language from now on.</summary>
    void Translate();

    /// <summary>From a page to the one that has led there. False on the main page.</summary>
    bool GoBack();
}

public sealed partial class OptionsMenuGUI
{
    /// <summary>Null on the desktop.</summary>
    public IPhoneOptions? phone { get; set; }

    /// <summary>A phone has a page for them, and the desktop a window.</summary>
    public void OpenControls()
    {
        if (phone is null)
        {
            GUIElements.me.controls.Open();
            return;
        }
        Open();
        phone.ShowControls();
    }

    /// <summary>A phone's rows lie in two columns, other ones on each page: the focus goes through them in their order.</summary>
    protected override void LinkEnds(MenuItemGUI? first, MenuItemGUI? last)
    {
        if (phone is not null) LinkInOrder();
        base.LinkEnds(first, last);
    }

    private void LinkInOrder()
    {
        GamepadNavigationItem? above = null;
        foreach (var item in items)
        {
            if (!IsVisible(item)) continue;
            var entry = item.gamepad_item;
            above?.SetCustomDirectionItem(entry, Direction.Down);
            entry.SetCustomDirectionItem(above, Direction.Up);
            entry.SetCustomDirectionItem(entry, Direction.Left);            // these change the row's value
            entry.SetCustomDirectionItem(entry, Direction.Right);
            above = entry;
        }
    }
}
