/*
 * Ties events of the game to the windows that show them. Listen subscribes and StopListening takes
 * the same handlers off again; the redrawing handlers go through Alive(), so a window that is gone
 * is passed over.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What has happened in the parish, and which window shows it.
public partial class GUIElements
{
    private void Listen()
    {
        BuffsLogics.changed += OnBuffsChanged;
        QuestSystem.list_changed += OnErrandsChanged;
        WorldGameObject.relation_changed += OnRelationChanged;
        GameSave.task_changed += HUDTasksGUI.ShowChange;
        DropResGameObject.taken += DropCollectGUI.OnDropCollected;
        WorldGameObject.was_paid += DropCollectGUI.OnMoneyCollected;
        PlatformSpecific.saving += ShowSavingStatus;
        GameSettings.language_changed += UpdateLanguageChangeForAllBaseGUI;
        BaseGUI.on_window_opened += OnWindowOpened;
    }

    /// <summary>
    /// Must mirror Listen line for line: a handler left on would still be called afterwards, and
    /// twice for each event after another Listen.
    /// </summary>
    private void StopListening()
    {
        BuffsLogics.changed -= OnBuffsChanged;
        QuestSystem.list_changed -= OnErrandsChanged;
        WorldGameObject.relation_changed -= OnRelationChanged;
        GameSave.task_changed -= HUDTasksGUI.ShowChange;
        DropResGameObject.taken -= DropCollectGUI.OnDropCollected;
        WorldGameObject.was_paid -= DropCollectGUI.OnMoneyCollected;
        PlatformSpecific.saving -= ShowSavingStatus;
        GameSettings.language_changed -= UpdateLanguageChangeForAllBaseGUI;
        BaseGUI.on_window_opened -= OnWindowOpened;
    }

    private void OnBuffsChanged() => buffs.Alive()?.Redraw();
    private void OnErrandsChanged()
    {
        quest_list.Alive()?.Redraw();
        hud.Alive()?.RedrawSinsIcons();
    }

    private void OnRelationChanged(WorldGameObject somebody) => relation.Alive()?.OnShownRelationBubble(somebody);
    /// <summary>
    /// This also comes for windows that stay off the stack, because BaseGUI.Open raises the event
    /// whatever add_to_opened_stack says.
    /// </summary>
    private static void OnWindowOpened(BaseGUI window) => MainGame.me.Alive()?.player_component?.OnAnyWindowOpenStopUsingTool();
}
