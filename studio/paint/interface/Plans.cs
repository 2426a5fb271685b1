namespace Hollowmere.Studio.Paint;

/// <summary>What can be built, painted anew from its own picture: small for the signs of what one learns, larger for the catalogue.</summary>
internal static class Plans
{
    private const int SignSize = 22, CatalogueSize = 42;

    /// <summary>The buildings and how they look in the world.</summary>
    private static readonly (string Building, string Look)[] All =
    [
        ("grave_place", "grave_pit"), ("mf_crematorium", "crematorium"), ("shrine_willow", "standing_stone_1"), ("church_candle", "candelabrum"), ("church_pew", "pew"), ("church_font", "font"), ("grave_lantern", "lantern_post"),
        ("working_table", "workbench"), ("mf_box_stuff", "chest_closed"), ("mf_timber_1", "timber_pile"), ("mf_stones_1", "stone_cut"), ("mf_ore_1_complete", "ore_iron_1"),
        ("furnace", "furnace"), ("anvil", "anvil"), ("stone_cutter", "stonecutter"), ("well_pump", "well_pump"),
        ("garden_empty", "garden_bed"), ("compost_heap", "compost_heap"), ("bush_berry_garden", "bush_berry_1"), ("tree_apple_garden", "tree_apple_ripe"),
        ("study_desk", "writing_desk"), ("alembic", "alembic_bench"), ("mf_alchemy_craft_01", "alchemy_bench"),
        ("study_bench", "embalming_table"), ("rat_cell", "rat_cage"), ("soul_workbench", "organ_bench"), ("soul_extractor", "soul_extractor"), ("soul_extractor_2", "soul_extractor_2"), ("soul_extractor_3", "soul_extractor_3"), ("soul_healer", "soul_healer"), ("soul_container", "soul_shelf"), ("church_banner", "church_banner"), ("zombie_crafting_table", "labourers_table"), ("mf_balsamation_1", "balm_table"), ("mf_balsamation_2", "balm_table_marble"), ("corpse_fridge_1", "cold_vault"), ("corpse_bed_1", "corpse_pallet"),
        ("porter_station", "porter_post"),
        ("tavern_table", "table_round"), ("tavern_kitchen", "inn_kitchen"), ("tavern_oven", "inn_oven"), ("brew_vat", "brew_vat"), ("tavern_cellar_rack_2", "cellar_rack"),
        ("refugee_tent_1", "sail_tent_2"), ("refugee_tent_2", "sail_tent_3"), ("refugee_tent_3", "sail_tent_4"), ("refugee_tent_4", "sail_tent_1"), ("refugee_camp_hive", "beehive"),
        ("refugee_camp_garden_bed_1", "crop_cabbage_3"), ("refugee_camp_garden_bed_2", "crop_onion_3"), ("refugee_camp_garden_bed_3", "crop_carrot_3"),
        ("camp_bench", "pew"), ("camp_swing", "swing"), ("camp_shrine", "willow_shrine_small"),
    ];

    /// <summary>What stands for a desk's place at the top of its catalogue.</summary>
    private static readonly (string Desk, string Look)[] Places =
    [
        ("dizezoviv", "grave_stone_cross"), ("mf_wood", "timber_pile"), ("home", "house_player"), ("garden", "crop_cabbage_3"), ("morgue", "embalming_table"), ("church", "font"),
        ("souls", "soul_extractor"), ("players_tavern", "table_round"), ("players_tavern_cellar", "cellar_rack"), ("refugee", "sail_tent_2"),
    ];

    public static void List(Album album)
    {
        foreach (var (desk, look) in Places) album.Add($"i_z_{desk}_builddesk", () => Draw(look, SignSize));
        foreach (var (building, look) in All)
        {
            album.Add("i_b_" + building, () => Draw(look, SignSize));
            album.Add("plan_" + building, () => Draw(look, CatalogueSize));
        }
    }

    private static Sprite Draw(string look, int size)
    {
        var whole = Catalogue.Paint(look);
        float scale = Math.Min(1, size / (float)Math.Max(whole.Width, whole.Height));
        return Picture.Reduced(scale, () => Catalogue.Paint(look));
    }
}
