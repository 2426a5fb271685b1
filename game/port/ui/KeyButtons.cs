using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Where a desktop's window names its keys, a phone has buttons: one for each key that does what no finger can do
/// otherwise, such as getting up from sleep.
/// </summary>
[UpdateOrder(-999)]
public sealed class KeyButtons : Behaviour
{
    private const string Template = "windows/items/action";
    private const int Margin = 28, Height = 24, Gap = 8;

    private readonly List<Node> buttons = [];
    private GameKey tapped;

    public static void Begin() => ButtonTipsStr.show_buttons = static (line, tips) => line.Node.GetOrAdd<KeyButtons>().Show(tips);

    private void Show(ReadOnlySpan<GameKeyTip> tips)
    {
        foreach (var button in buttons) button.Destroy();
        buttons.Clear();
        var window = Node.GetAbove<BaseGUI>();
        foreach (var tip in tips) if (tip.is_for_all && IsMissed(tip.for_key, window)) buttons.Add(Make(tip));
        LayOut();
    }

    /// <summary>Whatever is seen can be tapped, and most windows have a cross.</summary>
    private static bool IsMissed(GameKey key, BaseGUI? window) => key switch
    {
        GameKey.Interaction => true,
        GameKey.Select => window is BuildsGUI || window?.gamepad_controller is null,
        GameKey.Back => window is not (null or BuildModeGUI) && Fingertip.FindCross((AndroidResponsiveMenus.Around(window) ?? window).Node) is null,
        GameKey.Option1 or GameKey.Option2 or GameKey.NextSubTub => window is CraftGUI,
        _ => false,
    };

    private Node Make(GameKeyTip tip)
    {
        var button = Resources.Load<Node>(Template)!.Copy(Node, active: true);
        button.Name = tip.for_key.ToString();
        var caption = button.GetBelow<Label>()!;
        caption.Get<LocalizedLabel>()?.Destroy();
        caption.Overflow = Overflow.ResizeFreely;
        caption.Text = tip.caption;
        var key = tip.for_key;
        button.Get<Button>()!.Clicked = [new Call(() => tapped = key)];
        button.Get<Widget>()!.Resize((int)caption.PrintedSize.X + Margin, Height);
        return button;
    }

    private void LayOut()
    {
        float width = buttons.Sum(static button => button.Get<Widget>()!.Width + Gap) - Gap, x = -width / 2;
        foreach (var button in buttons)
        {
            int own = button.Get<Widget>()!.Width;
            button.LocalPosition = new(MathF.Round(x + own / 2f), 0);
            x += own + Gap;
        }
    }

    /// <summary>After the devices' keys were read, and before anybody asks for them.</summary>
    protected override void OnUpdate()
    {
        if (tapped == GameKey.None) return;
        SnorvInput.Press(tapped);
        tapped = GameKey.None;
    }
}
