using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The technology points. New ones fly to their counter and are counted when they arrive.</summary>
public sealed class HUDTechPointsBar : Behaviour
{
    private const float LIT_TIME = 0.6f;

    private static readonly string[] _kinds = ["r", "g", "b"];
    private static readonly Color _gold = new(0.96f, 0.78f, 0.35f);
    private static readonly Color _outline = new(0.165f, 0.102f, 0.153f);

    /// <summary>One for each kind.</summary>
    public List<Label> counters = [];

    private readonly int[] _shown = [-1, -1, -1];

    /// <summary>The middle of the screen for what has no counter.</summary>
    public Vector2 GetTechPointsCounterPosition(string tech_type) =>
        Array.IndexOf(_kinds, tech_type) is >= 0 and var kind ? counters[kind].Node.ToWorld(new(8, 0)) : Vector2.Zero;

    /// <summary>Writes only what has changed; a counter that has grown lights up.</summary>
    public void RedrawPoints()
    {
        if (MainGame.me.player.Alive() is not { } player) return;
        for (var i = 0; i < _kinds.Length; i++)
        {
            var amount = (int)MathF.Round(player.GetParam(_kinds[i]));
            if (_shown[i] == amount) continue;
            if (_shown[i] >= 0 && amount > _shown[i]) Light(counters[i]);
            _shown[i] = amount;
            counters[i].Text = $"({_kinds[i]}){amount}";
        }
    }

    private static void Light(Label counter) =>
        Tween.Value(counter, 1f, 0f, LIT_TIME, static (label, lit) => label.EffectColor = Color.Lerp(_outline, _gold, lit));
}
