/*
 * Lists floors 1 to 15 as copies of a hidden template. Open builds them anew each time and each
 * button reads its state from the save, so progress shows at the next opening. OnClosePressed
 * removes them again.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The floors under the churchyard: one button each, and those one has earned can be entered.</summary>
public sealed class DungeonWindowGUI : BaseGUI, IAtHand
{
    public const int MAX_DUNGEON_LEVELS = 15;
    /// <summary>
    /// The floor's number is appended to form the player's parameter, as in dungeon_unlocked_11.
    /// </summary>
    public const string DUNGEON_UNLOCKED = "dungeon_unlocked_";

    public static readonly List<int> NEED_TO_BE_UNLOCKED = [11];

    public DungeonLevelGUIItem level_item_template = null!;
    public ScrollView scroll = null!;
    public Grid grid = null!;

    private readonly List<DungeonLevelGUIItem> _items = [];

    public override void Init()
    {
        level_item_template.Node.SetActive(false);
        base.Init();
    }

    public override void Open()
    {
        base.Open();
        // Buttons may be left from a closing that didn't go through OnClosePressed; without this
        // they would double.
        RemoveGUIItems();
        for (var level = 1; level <= MAX_DUNGEON_LEVELS; level++)
        {
            var item = level_item_template.Copy(level_item_template.Node.Parent, name: $"floor {level}")!;
            item.Node.SetActive(true);
            item.SetDungeonLevel(level);
            _items.Add(item);
        }
        grid.Reposition();
        grid.RepositionLater();
        scroll.ResetPosition();
        PrintTips(can_select: true);
        if (gamepad_controller == null) return;
        CollectFocusable();
        if (shows_focus) FocusNewest();
    }

    public void RemoveGUIItems()
    {
        level_item_template.Node.SetActive(false);
        _items.RemoveAndClear();
        scroll.ResetPosition();
    }

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        RemoveGUIItems();
    }

    /// <summary>Most players come to go on where they were.</summary>
    private void FocusNewest()
    {
        // The buttons are in rising order, so the last Active one is the deepest that can be
        // entered. The floor the player is on is Selected and passed over.
        var newest = _items.FindLast(static item => item.state == DungeonLevelGUIItem.ButtonState.Active);
        if (newest != null) gamepad_controller!.SetFocusedItem(newest!.gamepad_navigation, false);
    }
}
