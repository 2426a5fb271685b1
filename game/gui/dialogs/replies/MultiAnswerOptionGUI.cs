/*
 * Draws one reply as a text between small price, lock and reward pieces, and settles it when it is
 * chosen. MultiAnswerGUI copies the template and calls Show, which fills the pieces, arranges them
 * in a row and starts the fade-in. A pointer press must first pass MultiAnswerGUI.TakesPress,
 * while the navigation item calls back directly; both end in OnChosen, which pays, rewards and
 * then reports the id to MultiAnswerGUI.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One reply to choose, with what it costs, needs and gives.</summary>
public sealed class MultiAnswerOptionGUI : Behaviour
{
    private const int DETAILED_OPTION_WIDTH = 190;
    private const float GROWING_TIME = 0.1f;
    /// <summary>
    /// The alpha that the fade-in must have reached before OnChosen accepts the reply.
    /// </summary>
    private const float SEEN_ENOUGH = 0.5f;
    private const int CHIP_GAP = 5;
    private const int CHIP_HEIGHT = 16;

    public Label label = null!;
    public Picture back = null!;

    /// <summary>Copied for everything that a reply asks for.</summary>
    public MultiAnswerPrice price = null!;
    public MultiAnswerPrice reward = null!;
    public int mouse_delta_size = 4;
    public int gamepad_delta_size = 8;
    public Color mouse_focus_color = Color.White;
    public Color gamepad_focus_color = Color.White;
    public Color color_disabled = Color.White;
    public Color color_text_normal = Color.Black;
    public Color color_text_not_enough = Color.Black;

    private readonly List<MultiAnswerPrice> _prices = [];
    private MultiAnswerGUI _answer_gui = null!;
    private AnswerVisualData _answer_data = null!;
    private Color _default_color;
    private int _start_size;

    /// <summary>He can pay for it, and has not taken it yet.</summary>
    public bool can_be_picked { get; private set; } = true;

    public string id => _answer_data.id;

    /// <summary>
    /// True without linked data, and also when each price is null or Empty. MultiAnswerGUI uses it
    /// to keep the first focus off replies that cost something.
    /// </summary>
    public bool is_free => !(_answer_data.link_to_answer_data is { } data && data.GetPrices().Any(static price => price is { res_type: not SmartRes.ResType.Empty }));

    private Widget _widget => Get<Widget>()!;

    public void Show(AnswerVisualData answer, int width, bool detailed, MultiAnswerGUI answer_gui, float anim_time, float anim_delay)
    {
        (_answer_data, _answer_gui, can_be_picked) = (answer, answer_gui, answer.can_be_picked);
        label.Text = answer.translation;
        label.Color = can_be_picked ? color_text_normal : color_disabled;
        DrawPrices();
        var has_reward = reward.Draw(answer.icon_reward, answer.icon_reward_quality, answer.n_reward > 1 ? $"×{answer.n_reward}" : "", color_text_normal);
        // One detailed reply widens the whole set: a text width of 150 becomes 190, while 220
        // stays.
        Arrange(has_reward, detailed ? Math.Max(width, DETAILED_OPTION_WIDTH) : width);
        (_default_color, _start_size) = (back.Color, back.Width);
        Get<GamepadNavigationItem>()!.SetCallbacks(OnFocused, OnUnfocused, OnChosen);
        WidgetExtensions.ChangeAlpha(_widget, 0.01f, 1, anim_time, null, anim_delay, true);
    }

    public void FinishAnimation()
    {
        // The tween has to end first, or it would go on writing its own alpha over the 1.
        Tweens.Kill(_widget, WidgetExtensions.ALPHA_TWEEN);
        _widget.Alpha = 1;
    }

    /// <summary>The player pays, gets what was promised, and only then is the reply heard. It can be taken once.</summary>
    public void OnChosen()
    {
        if (!can_be_picked || _widget.Alpha < SEEN_ENOUGH)
        {
            Log.Info($"Reply option can't be clicked, can_be_picked = {can_be_picked}");
            // Asks the data and not the property, so a reply already taken, or pressed too early
            // in its fade-in, is refused without the sound.
            if (!_answer_data.can_be_picked) Sounds.PlaySound("failure");
            return;
        }
        SnorvInput.ClearAllKeysDown();
        // Set before paying and reporting, so that a further call in the meantime is refused above
        // and nothing is paid twice.
        can_be_picked = false;
        if (_answer_data.link_to_answer_data is { } data) Settle(data);
        _answer_gui.OnChosen(_answer_data.id);
        Sounds.OnGUIClick();
    }

    public void OnFocused()
    {
        back.Color = BaseGUI.for_gamepad ? gamepad_focus_color : mouse_focus_color;
        Grow(_start_size + (BaseGUI.for_gamepad ? gamepad_delta_size : mouse_delta_size));
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    public void OnUnfocused()
    {
        back.Color = _default_color;
        Grow(_start_size);
    }

    // Called by the template for the pointer.
    public void OnMouseOver()
    {
        if (TooltipsManager.pointer_moves) _answer_gui.Focus(this);         // one that appears under a resting mouse is not meant
    }

    public void OnMousePressed()
    {
        // While the replies still appear, a press only finishes their animation, and a hurried one
        // is swallowed; TakesPress returns false for both.
        if (_answer_gui.TakesPress()) OnChosen();
    }

    private static void Settle(AnswerData data)
    {
        var player = MainGame.me.player;
        foreach (var paid in data.GetPrices()) player.RemoveSmartRes(paid);
        if (data.HasAnyReward()) player.ReceiveSmartRes(data.d_reward!, MultiAnswerGUI.talker_wgo);
    }

    private void DrawPrices()
    {
        _prices.Clear();
        price.Node.SetActive(false);
        // A MultipleAnswerVisualData shows only its parts; any other answer shows its own price
        // and lock first.
        if (_answer_data is not MultipleAnswerVisualData) DrawPrice(_answer_data);
        foreach (var part in _answer_data.answer_visual_datas) DrawPrice(part);
    }

    private void DrawPrice(AnswerVisualData part)
    {
        var color = part.inside_price_is_red ? color_text_not_enough : color_text_normal;
        // The prepared text is used only for a price in red; otherwise a number appears from 2
        // upwards, so a single piece is just its icon.
        var text = part.inside_price_is_red && part.price_txt != "" ? part.price_txt : part.n_price > 1 ? $"{part.n_price}" : "";
        Add(WithoutSign(part.icon_price), part.icon_price_quality, text, color);
        Add(WithoutSign(part.icon_lock), part.icon_lock_quality, part.n_lock > 1 ? $"{part.n_lock}" : "", color)?.MarkAsLock(part.can_be_picked);
    }

    private MultiAnswerPrice? Add(string icon, string quality_icon, string text, Color color)
    {
        // No icon means no piece, and the null lets the caller skip MarkAsLock.
        if (icon == "") return null;
        var shown = price.Node.Copy(Node).Get<MultiAnswerPrice>()!;
        shown.Draw(icon, quality_icon, text, color);
        _prices.Add(shown);
        return shown;
    }

    /// <summary>What is paid or needed has no plus before it, as what is given has.</summary>
    private static string WithoutSign(string icon) => icon is [':', _, ..] ? $":{icon[2..]}" : icon;

    /// <summary>What the reply asks for stands before its text, what it gives behind it.</summary>
    private void Arrange(bool has_reward, int width)
    {
        List<MultiAnswerPrice> chips = has_reward ? [.. _prices, reward] : _prices;
        foreach (var chip in chips) chip.Arrange();
        // The text gets what the pieces leave: in a width of 190, pieces of 20 and 30 take 25 and
        // 35 with their gaps, and 130 remain.
        label.Width = width - chips.Sum(static chip => chip.Get<Widget>()!.Width + CHIP_GAP);
        // The height used below depends on the width just set, so the text is laid out in between.
        label.SetText();
        var height = Math.Max(label.Height, chips.Count == 0 ? 0 : CHIP_HEIGHT);
        // The height is rounded up to an even number: 17 becomes 18, 16 stays.
        _widget.Resize(width, (height + 1) / 2 * 2);
        var x = _widget.Area.X;
        foreach (var chip in _prices) Put(chip.Get<Widget>()!);
        Put(label);
        if (has_reward) Put(reward.Get<Widget>()!);
        Box.UpdateAllAnchors(Node);

        void Put(Widget piece)
        {
            // Taking off the piece's own left offset puts its left edge at x: with x at -95 and an
            // offset of -10, the position is -85.
            piece.Node.LocalPosition = new(x - piece.Area.X, 0);
            x += piece.Width + CHIP_GAP;
        }
    }

    private void Grow(int width) => WidgetExtensions.ChangeSize(back, new(width, back.Height), GROWING_TIME);
}
