namespace Hollowmere;

// A number of the player's, tokens on the Hearth Board for its whole part, and a bar for the rest. The place's quality is its limit.
public static partial class RefugeesCampEngine
{
    public const string CAMP_HAPPINESS_RES_NAME = "cur_refugee_happiness";

    private const string TOKEN = DropResGameObject.HAPPINESS;
    private const string BAR = "refugee_current_progress_bar";
    private const string SLOTS = "refugee_available_slots";
    private const string PARADISE = "dlc_refugees_paradise";

    private static float? _last_quality;

    public enum UpdateHappinessItemsMode
    {
        /// <summary>The tokens on the board decide, and the number follows them.</summary>
        ItemUpdatesGameRes = 0,
        GameResUpdatesItem = 1,
    }

    /// <summary>Until the place is reckoned up after loading, the board remembers it.</summary>
    public static float camp_zone_quality => _last_quality ?? slots;

    private static float happiness
    {
        get => MainGame.me.player.GetParam(CAMP_HAPPINESS_RES_NAME);
        set => MainGame.me.player.SetParam(CAMP_HAPPINESS_RES_NAME, value);
    }

    private static int slots => camp_progress_object?.GetParamInt(SLOTS) ?? 0;

    public static int GetTotalHappiness() => (int)MathF.Floor(happiness);
    public static float GetCampHappinessProgress() => happiness - MathF.Floor(happiness);

    public static void UpdateRefugeeCampValues(float happiness_delta = 0, UpdateHappinessItemsMode mode = UpdateHappinessItemsMode.ItemUpdatesGameRes)
    {
        if (camp_progress_object is not { } board) return;
        if (mode == UpdateHappinessItemsMode.ItemUpdatesGameRes) board.SetParam(SLOTS, MathF.Round(camp_zone_quality));
        happiness = Math.Clamp(happiness + happiness_delta, 0, Math.Max(0, slots));
        if (mode == UpdateHappinessItemsMode.ItemUpdatesGameRes) FollowTokens(board);
        else SetTokens(board, GetTotalHappiness());
        UpdateCampProgressObjectBar();
    }

    public static void UpdateCampProgressObjectBar()
    {
        if (camp_progress_object is not { } board) return;
        board.SetParam(BAR, GetCampHappinessProgress());
        board.Node.GetBelow<MaskProgressBar>(inactiveToo: true)?.UpdateBar();
    }

    /// <summary>Asked for by many windows, so it acts only on changes.</summary>
    private static void WorldZoneComputed(string world_zone_id, float world_zone_quality)
    {
        if (!camp.is_camp_living || world_zone_id != CAMP_ZONE || _last_quality == world_zone_quality) return;
        _last_quality = world_zone_quality;
        UpdateRefugeeCampValues();
        if (world_zone_quality.EqualsTo(MAX_REFUGEE_CAMP_QUALITY)) MainGame.me.save.quests.CheckKeyQuests(PARADISE);
    }

    private static void FollowTokens(WorldGameObject board)
    {
        if (board.data.GetItemsCount(TOKEN) > slots) SetTokens(board, slots);
        happiness = Math.Clamp(happiness + board.data.GetItemsCount(TOKEN) - GetTotalHappiness(), 0, Math.Max(0, slots));
    }

    private static void SetTokens(WorldGameObject board, int count)
    {
        var missing = count - board.data.GetItemsCount(TOKEN);
        if (missing > 0) board.data.AddItem(TOKEN, missing);
        else if (missing < 0) board.data.RemoveItem(TOKEN, -missing);
    }
}
