using System.Globalization;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere;

// What the place is worth, and what its totems do to the things around them.
public sealed partial class WorldZone
{
    /// <summary>A zone's id and its new quality.</summary>
    public static event Action<string, float>? OnQualityComputed;

    /// <summary>The player's parameter with the blessing that lies on the place.</summary>
    private string blessing => field ??= "quality_k_" + id;

    public bool HasSoulsTotemInZone() => _wgos.Exists(static wgo => wgo.obj_def?.type == ObjectDefinition.ObjType.SoulTotem);

    /// <summary>Each thing gets the effects of all totems that reach it. One that is just being placed shows its effect already.</summary>
    public void RecalculateTotems()
    {
        var placed = BuildModeLogics.floating_object;
        var (things, totems) = (With(_wgos, placed, is_totem: false), With(_totems, placed, is_totem: true));
        foreach (var totem in totems) totem.RecalculateGridShape();
        foreach (var wgo in things)
        {
            if (wgo.obj_def?.IsTotem() == true) continue;
            if (totems.Count > 0) wgo.RecalculateGridShape();
            else if (wgo.totem_effect.IsEmpty()) continue;
            var shown = wgo.show_quality_hint ? wgo.quality : 0;
            wgo.totem_effect = new GameRes();
            foreach (var totem in totems) if (totem.HasTotemInfluenceOnWGO(wgo)) wgo.totem_effect = Join(wgo.totem_effect, totem.obj_def!.totem_params);
            if (wgo.show_quality_hint && !wgo.quality.EqualsTo(shown)) wgo.RedrawBubble();
        }
    }

    /// <summary>Of two factors only what they give beyond 1 adds up.</summary>
    private static GameRes Join(GameRes effect, GameRes more)
    {
        var both = effect + more;
        if (effect.Has("quality_k") && more.Has("quality_k")) both.Sub("quality_k", 1);
        return both;
    }

    public float GetTotalQuality()
    {
        var method = definition?.calc_method ?? WorldZoneDefinition.QualityCalcMethod.Sum;
        if (method == WorldZoneDefinition.QualityCalcMethod.None) return 0;
        float quality = 0;
        foreach (var wgo in _wgos) if (wgo != null && wgo.obj_def?.ignore_counting_at_zone != true) quality += wgo.quality;
        if (method == WorldZoneDefinition.QualityCalcMethod.Average && _wgos.Count > 0) quality /= _wgos.Count;
        quality *= 1 + (MainGame.me.player.Alive()?.GetParam(blessing) ?? 0);
        OnQualityComputed?.Invoke(id, quality);
        return quality;
    }

    /// <summary>
    /// Fills the definition's pattern: "@" is the icon, "{$name:0.0}" a number of the player, "%zone" another zone's
    /// quality and "{0}" the own one.
    /// </summary>
    public string GetQualityString()
    {
        if (definition is not { } zone) return "";
        var text = zone.string_format.Replace("@", zone.quality_icon);
        text = PlayerParameter().Replace(text, static match =>
            (MainGame.me.player?.GetParam(match.Groups[1].Value) ?? 0).ToString(match.Groups[2].Value, CultureInfo.InvariantCulture));
        text = OtherZone().Replace(text, static match =>
            (GetZoneByID(match.Groups[1].Value)?.GetTotalQuality() ?? 0).ToString(CultureInfo.InvariantCulture), 1);
        return string.Format(CultureInfo.InvariantCulture, text, GetTotalQuality());
    }

    /// <summary>Shows or hides what each thing here is worth; without an answer, as the player has it.</summary>
    public void RedrawQualities(bool? show = null, bool separate_k = false)
    {
        if (definition is not { quality_icon: not "" }) return;
        foreach (var wgo in _wgos) if (wgo != null) wgo.SetQualityHint(show ?? MainGame.me.player_component?.show_wgo_qualities == true, separate_k);
    }

    private static List<WorldGameObject> With(List<WorldGameObject> members, WorldGameObject? placed, bool is_totem) =>
        placed == null || placed.obj_def?.IsTotem() != is_totem || members.Contains(placed) ? members : [.. members, placed];

    [GeneratedRegex(@"\{\$([a-zA-Z0-9_]+):([^}]+)\}")]
    private static partial Regex PlayerParameter();

    /// <summary>The last zone that the text names, such as "%church".</summary>
    [GeneratedRegex("%([a-zA-Z_]+)", RegexOptions.RightToLeft)]
    private static partial Regex OtherZone();
}
