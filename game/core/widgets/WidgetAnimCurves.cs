using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The curves by which all windows fade, grow, slide and change colour.</summary>
public sealed class WidgetAnimCurves : Behaviour
{
    private static WidgetAnimCurves? _instance;

    public Curve color = Straight();
    public Curve alpha = Straight();
    public Curve size = Straight();
    public Curve position = Straight();

    public static WidgetAnimCurves me => _instance.Alive() ?? SingletonGameObjects.FindOrCreate<WidgetAnimCurves>();

    protected override void OnWake() => _instance = this;

    private static Curve Straight() => new([0, 0], [1, 1]);
}
