/*
 * Draws one line and times its end. Draw sets the id and amount, AddMoreItems raises the amount
 * and restarts the clock, and both redraw the whole line. Once more than 3.5 seconds pass without
 * an addition, OnUpdate hands the line to DropCollectGUI.Despawn, which disables it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A line of the <see cref="DropCollectGUI"/>. It goes when nothing has been added for a while.</summary>
public sealed class DropCollectItem : Behaviour
{
    private const float LIFETIME = 3.5f;
    /// <summary>
    /// Must equal the id that DropCollectGUI.OnMoneyCollected gives its item, or money would be
    /// looked up as an ordinary item.
    /// </summary>
    [Names(Target.Item)] private const string MONEY = "money";

    public Label txt_num = null!;
    public Label txt_right = null!;

    /// <summary>Icon, name and quality.</summary>
    public BaseItemCellGUI item_icon = null!;
    public bool show_counter_if_one;
    public bool show_counter_x = true;

    public float time { get; private set; }
    public string item_id { get; private set; } = "";

    /// <summary>For money in hundredths.</summary>
    public int n { get; private set; }

    public void Draw(Item i)
    {
        (item_id, n) = (i.id, i.value);
        Redraw();
    }

    public void AddMoreItems(int amount)
    {
        (n, time) = (n + amount, 0);
        Redraw();
    }

    public void Redraw()
    {
        var is_money = item_id == MONEY;
        item_icon.Node.SetActive(!is_money);
        txt_right.Node.SetActive(is_money);
        txt_num.Text = "";
        if (is_money)
        {
            // The amount is in hundredths, so 1250 is formatted as 12.5.
            txt_right.Text = $"{NQL.L(MONEY)}  {Trading.FormatMoney(n / 100f, print_zero: true, use_spaces: false)}";
            Name("");
            return;
        }
        if (TechDefinition.TECH_POINTS.Contains(item_id))
        {
            item_icon.DrawIcon("");
            Name(NQL.L("tech_point_" + item_id));
        }
        else if (GameBalance.me.GetDataOrNull<ItemDefinition>(item_id) is { } definition)
        {
            item_icon.DrawItem(item_id, 1, init_tooltip: false);
            Name(definition.GetItemName());
        }
        else
        {
            // The line stays in the list without a count, and goes when its time is up.
            Log.Error($"Item definition not found in balance: {item_id}");
            return;
        }
        // A single item shows no number unless show_counter_if_one is set; three show as x3, or as
        // 3 without show_counter_x.
        if (n != 1 || show_counter_if_one) txt_num.Text = $"{(show_counter_x ? "x" : "")}{n}";
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        if (time > LIFETIME) DropCollectGUI.Despawn(this);
    }

    private void Name(string text)
    {
        if (item_icon.item_name is not { } label) return;
        label.Text = text;
        NQL.EnsureLabelHasCorrectFont(label, true);
    }
}
