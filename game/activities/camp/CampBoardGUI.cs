using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The Hearth Board of Ferring Field: how they are, what lies in the larder, and who lives here.</summary>
public sealed class CampBoardGUI : BaseGUI, IStationWindow
{
    private const float A_DAY = 1;
    [Names(Target.Object)] private const string DESK = "refugee_builddesk";

    public CampQualityWidget quality = null!;
    public Label? larder;
    public Label? field;
    public Label? people;

    public override void Init()
    {
        quality.Init();
        base.Init();
    }

    public void Open(WorldGameObject board)
    {
        Open();
        quality.Open(new Inventory(board.data, NQL.L("camp_happiness")), for_gamepad, 1, 0, null);
        if (larder != null) larder.Text = DescribeLarder();
        if (field != null) field.Text = DescribeField();
        if (people != null) people.Text = NQL.List(RefugeesCampEngine.GetSpawnedRefugeeList().Select(static who => NQL.L(who.obj_id)));
        CollectFocusable();
        button_tips?.Print(GameKeyTip.Close(gamepad_only: false));
        MainGame.SetPausedMode(true);
    }

    public override void Hide(bool play_hide_sound = true)
    {
        var was_open = is_shown;
        base.Hide(play_hide_sound);
        if (was_open) MainGame.SetPausedMode(false);
    }

    public override bool OnPressedSelect() => CloseWhenSeen();

    /// <summary>What keeps them from being happier, as long as anything does.</summary>
    private static string DescribeField()
    {
        var worth = (int)MathF.Floor(WorldZone.GetZoneByID(RefugeesCampEngine.CAMP_ZONE)?.GetTotalQuality() ?? 0);
        if (worth >= RefugeesCampEngine.MAX_REFUGEE_CAMP_QUALITY) return NQL.L("camp_field_full");
        return NQL.L(MainGame.me.FindPlans(DESK).Count > 0 ? "camp_field_line" : "camp_field_waits", worth, RefugeesCampEngine.MAX_REFUGEE_CAMP_QUALITY);
    }

    /// <summary>In water and meals: how much of tomorrow is there already, and what each of them will do to their mood.</summary>
    private static string DescribeLarder()
    {
        if (RefugeesCampEngine.refugees_count == 0) return "";
        var meal = RefugeesCampEngine.PredictRefugeeFeeding(A_DAY);
        return NQL.L("camp_larder_line", Percent(meal.water_satiety_coeff), Change(meal.water_satiety_coeff), Percent(meal.energy_satiety_coeff), Change(meal.energy_satiety_coeff));

        static string Percent(float share) => $"{Math.Min(100, (int)MathF.Floor(share * 100))}%";
        static string Change(float share) => CampQualityWidget.DescribeChange(RefugeesCampEngine.GetHappinessFrom(share, A_DAY) * RefugeesCampEngine.refugees_count);
    }
}
