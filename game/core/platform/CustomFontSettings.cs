/*
 * Swaps a list of look values onto the label, table or widget beside it, and puts the earlier
 * values back on request. Apply and Restore both take a snapshot first, if there is none yet, and
 * then write one list through SetCustomParam. The snapshot is taken once and kept, so repeated
 * calls to Apply never overwrite it with changed values.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What has to look different on a label or a widget while the language has a font of its own.</summary>
public sealed class CustomFontSettings : Behaviour
{
    /// <summary>
    /// The two colours and LineSpacing need a Label beside this component, SimpleUITableOffset a
    /// SimpleUITable, and the anchors a Widget that has that side.
    /// </summary>
    public enum CustomParameter
    {
        Color = 0,
        EffectColor = 1,
        TopAnchor = 2,
        BottomAnchor = 3,
        SimpleUITableOffset = 4,
        LineSpacing = 5,
    }

    /// <summary>
    /// The two colour parameters use only color, the others only v.
    /// </summary>
    public sealed class CustomParameterSetting
    {
        public CustomParameter param;
        public Color color;
        public float v;
    }

    public List<CustomParameterSetting> pars = [];

    /// <summary>
    /// Null until the first Apply or Restore. It covers the parameters listed in pars at that
    /// moment; entries added later are applied but not restored.
    /// </summary>
    private List<CustomParameterSetting>? _original_pars;

    public void Apply()
    {
        CheckCache();
        foreach (var setting in pars) SetCustomParam(setting);
    }

    /// <summary>
    /// When called before any Apply, it notes the present values and writes the same ones back.
    /// </summary>
    public void Restore()
    {
        CheckCache();
        foreach (var setting in _original_pars!) SetCustomParam(setting);
    }

    /// <summary>Notes the values that were there before the first change.</summary>
    private void CheckCache() => _original_pars ??= pars.ConvertAll(setting => ReadCustomParam(setting.param));

    private CustomParameterSetting ReadCustomParam(CustomParameter param)
    {
        var setting = new CustomParameterSetting { param = param };
        switch (param)
        {
            case CustomParameter.Color: setting.color = Get<Label>()!.Color; break;
            case CustomParameter.EffectColor: setting.color = Get<Label>()!.EffectColor; break;
            case CustomParameter.SimpleUITableOffset: setting.v = Get<SimpleUITable>()!.offset; break;
            case CustomParameter.LineSpacing: setting.v = Get<Label>()!.SpacingY; break;
            default: setting.v = SideOf(param).Offset; break;
        }
        return setting;
    }

    private void SetCustomParam(CustomParameterSetting setting)
    {
        switch (setting.param)
        {
            case CustomParameter.Color: Get<Label>()!.Color = setting.color; break;
            case CustomParameter.EffectColor: Get<Label>()!.EffectColor = setting.color; break;
            // The cast drops the fraction, so 2.7 becomes 2; the line spacing and the anchors do
            // the same.
            case CustomParameter.SimpleUITableOffset: Get<SimpleUITable>()!.offset = (int)setting.v; break;
            case CustomParameter.LineSpacing: Get<Label>()!.SpacingY = (int)setting.v; break;
            default:
                SideOf(setting.param).Offset = (int)setting.v;
                // Runs after each anchor entry, so a list with both top and bottom updates the
                // anchors twice.
                Get<Widget>()!.UpdateAnchors();
                break;
        }
    }

    /// <summary>
    /// Reading and writing both send what their switches don't name here, so a new parameter
    /// without a case of its own throws.
    /// </summary>
    private Side SideOf(CustomParameter param) => param switch
    {
        CustomParameter.TopAnchor => Get<Widget>()!.Top!,
        CustomParameter.BottomAnchor => Get<Widget>()!.Bottom!,
        _ => throw new ArgumentOutOfRangeException(nameof(param), param, null),
    };
}
