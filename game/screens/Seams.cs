using Hollowmere.Engine;

namespace Hollowmere;

// Seam: windows that the shell opens and that are still to be built.
public partial class GUIElements
{
    public SoulExtractorGUI? soul_extractor_gui;
    public SoulHealerGUI? soul_healer_gui;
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

