using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How the cells are seen, and what floats over them, while something is placed in a part of a zone.</summary>
[Shared]
public sealed class BuildingSubZoneConfiguration
{
    public static readonly BuildingSubZoneConfiguration Usual = new();

    /// <summary>The grid's depth among what lies on the ground with it.</summary>
    public float z_build_grid_sorting = 1900;

    public string build_cell_sorting_layer = "on_ground_3";

    public bool override_grid_cell_sorting_order;
    public int grid_cell_sorting_order;

    /// <summary>Where tall things stand close together, nothing hides what is being placed.</summary>
    public bool sort_floating_over_everything;
}
