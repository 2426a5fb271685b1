/*
 * Gives GUIElements the windows for souls, each of which may be absent.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public SoulExtractorGUI? soul_extractor_gui;
    public SoulHealerGUI? soul_healer_gui;
    public SoulContainerGUI? soul_container_gui;
}
