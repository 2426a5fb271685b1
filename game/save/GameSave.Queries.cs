/*
 * Answers small questions about the save and makes small updates: the day, the player's condition,
 * zones, works and the toolbar. Health, sins and the tutorial are read from the live player, the
 * rest mostly from the save's own fields. The toolbar methods share equipped_items and ignore an
 * index outside it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class GameSave
{
    private const int DAYS_IN_WEEK = 6;
    private const float SINFUL = 100;

    /// <summary>Whole seconds of the engine's clock.</summary>
    public int cur_time => (int)Time.Now;

    public int day_of_week => GetDayOfWeek(day);

    /// <summary>
    /// Days from zero up give 0 to 5: day 5 is 5, day 6 is 0, day 7 is 1. SeventhDay.WEEKDAY
    /// therefore never comes out.
    /// </summary>
    public static int GetDayOfWeek(int day) => day % DAYS_IN_WEEK;

    public float GetHPPercentage() => MainGame.me.player.data.hp / max_hp;
    /// <summary>
    /// The argument is an index into Sins.SIN_NAMES, and exactly 100 already counts.
    /// </summary>
    public bool GetSinState(int sin) => MainGame.me.player.GetParam(Sins.SIN_NAMES[sin]) >= SINFUL;
    /// <summary>
    /// When Alive() gives null, the comparison is false.
    /// </summary>
    public bool IsInTutorial() => MainGame.me.player.Alive()?.GetParam("in_tutorial") >= 1;

    /// <summary>The player works with what the belt holds, never with a tool of the save.</summary>
    public ItemDefinition? GetToolForAction(ItemDefinition.ItemType item_type) => null;

    public void OnEnteredWorldZone(WorldZone z)
    {
        if (known_world_zones.Contains(z.id)) return;
        known_world_zones.Add(z.id);
        achievements.CheckKeyQuests("newzone_" + z.id);
    }

    /// <summary>The toolbar slot with the item, or -1.</summary>
    public int GetEquippedIndex(string item_id) => Array.IndexOf(equipped_items, item_id);

    /// <summary>
    /// A free slot may hold null or ""; callers get "" for both, and for an index out of range.
    /// </summary>
    public string GetEquippedItem(int index) => index >= 0 && index < equipped_items.Length ? equipped_items[index] ?? "" : "";

    /// <summary>Each id has one slot.</summary>
    public void SetToolbarEquipped(string item_id, int toolbar_index)
    {
        // Checked before UnEquip, so a bad index leaves the item in its old slot.
        if (toolbar_index < 0 || toolbar_index >= equipped_items.Length) return;
        UnEquip(item_id);
        equipped_items[toolbar_index] = item_id;
    }

    public void UnEquip(string item_id)
    {
        for (var i = 0; i < equipped_items.Length; i++) if (equipped_items[i] == item_id) equipped_items[i] = "";
    }

    public void UnEquip(int toolbar_index)
    {
        if (toolbar_index >= 0 && toolbar_index < equipped_items.Length) equipped_items[toolbar_index] = "";
    }

    public void OnMetNPC(string npc_id) => known_npcs.GetOrCreateNPC(npc_id);
    public bool IsWorldZoneKnown(string id) => known_world_zones.Contains(id);

    /// <summary>Some work has to be learnt first.</summary>
    public bool IsWorkAvailible(ObjectDefinition work_obj) =>
        !work_obj.need_unlock_work || unlocked_works.Contains(work_obj.object_groups is [{ } group, ..] ? group.id : "");
}
