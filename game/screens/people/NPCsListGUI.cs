/*
 * Shows the people the player has met as a scrolling page, with one copy of item_prefab for each.
 * Open clears the rows of the last visit, sorts the save's list, keeps whoever passes IsListed and
 * lets each NPCItemGUI draw itself. Only then are the rows laid out and the scroll position reset,
 * because the heights are not known earlier.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Everybody whom the player has met, with their errands: a page of the game window.</summary>
public sealed class NPCsListGUI : BaseGameGUI
{
    private const string NIGHT_LABOURERS = "worker_zombie";

    public NPCItemGUI item_prefab = null!;
    public ScrollView scroll = null!;
    public SimpleUITable rows = null!;

    /// <summary>Steps of the mouse wheel.</summary>
    public float gamepad_scroll_speed = 1.5f;

    private readonly List<NPCItemGUI> _items = [];

    public override void Init()
    {
        base.Init();
        item_prefab.Node.SetActive(false);
    }

    public override void Open()
    {
        base.Open();
        _items.RemoveAndClear();
        var known = MainGame.me.save.known_npcs;
        // Called for its effect alone: the player's entry has to exist before the sort and the
        // loop, or his own errands would have no row.
        known.GetOrCreateNPC(KnownNPC.PLAYER);
        known.Sort();
        foreach (var npc in known.npcs) if (IsListed(npc.npc_id)) Add(npc);
        rows.Reposition();
        scroll.ResetPosition();
        button_tips?.Print(new GameKeyTip(GameKey.Move, "move_tip", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
    }

    public override bool OnPressedBack()
    {
        GUIElements.me.game_gui!.Hide(true);
        return true;
    }

    public override bool OnPressedUp() => Scroll(gamepad_scroll_speed);
    public override bool OnPressedDown() => Scroll(-gamepad_scroll_speed);

    /// <summary>
    /// The player passes at once, and ids that begin with NIGHT_LABOURERS are refused. Anybody else
    /// needs an ObjectDefinition with either an alias or both the NPC type and npc_in_list, so an
    /// alias is enough even when npc_in_list is false.
    /// </summary>
    public static bool IsListed(string npc_id) =>
        npc_id == KnownNPC.PLAYER
        || (!npc_id.StartsWith(NIGHT_LABOURERS, StringComparison.Ordinal)
            && GameBalance.me.GetDataOrNull<ObjectDefinition>(npc_id) is { } definition
            && (!string.IsNullOrEmpty(definition.npc_alias) || definition is { type: ObjectDefinition.ObjType.NPC, npc_in_list: true }));

    /// <summary>
    /// Draws the item before the caller lays out the rows, since Draw decides its height.
    /// </summary>
    private void Add(KnownNPC npc)
    {
        var item = item_prefab.Node.Copy(rows.Node, active: true).Get<NPCItemGUI>()!;
        item.Draw(npc);
        _items.Add(item);
    }

    private bool Scroll(float steps)
    {
        scroll.Scroll(steps);
        return true;
    }
}
