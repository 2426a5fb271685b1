using Hollowmere.Engine;

namespace Hollowmere;

// Seam: windows that the shell opens and that are still to be built.
public partial class GUIElements
{
    public ResourceBasedCraftGUI? resource_based_craft;
    public MixedCraftGUI? mixed_craft;

    /// <summary>The same as a tab of the craft window.</summary>
    public MixedCraftGUI? mixed_craft_tabbed;
    public PrayCraftGUI? pray_craft;
    public BodyCraftGUI? body_craft;
    public BodyStorageGUI? body_storage;
    public AutopsyGUI? autopsy;
    public RatCellGUI? rat_cell_gui;
    public SoulExtractorGUI? soul_extractor_gui;
    public SoulHealerGUI? soul_healer_gui;
    public ResurrectionGUI? resurrection_gui;
    public OrganEnhancerGUI? organ_enhancer_gui;
}

/// <summary>Seam: takes souls out.</summary>
public partial class SoulExtractorGUI : BaseGUI
{
    public void Open(WorldGameObject wgo) => Open();
}

/// <summary>Seam: heals souls.</summary>
public partial class SoulHealerGUI : BaseGUI
{
    public void Open(WorldGameObject wgo) => Open();
}

