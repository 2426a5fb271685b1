using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The labourers' table. Whoever is fresh enough is asked whether he would like to get up again, and keeps to his answer.</summary>
public sealed class ResurrectionGUI : StationGUI
{
    [Names(Target.Craft)] private const string CRAFT = "zombie_craft";
    private const string ANSWER = "shall_we";
    private const float NO = 1, YES = 2, SAYS_NO = 1 / 3f;

    public UniversalObjectInfoGUI? _universal_info;
    public BodyPanelGUI body_panel = null!;
    public List<BaseItemCellGUI> needs = [];
    public Button resurrect_btn = null!;
    public Button remove_body_button = null!;
    public Label cant_resurrect_txt = null!;

    private Item? _body;

    private static CraftDefinition craft => GameBalance.me.GetData<CraftDefinition>(CRAFT)!;

    public override void Init()
    {
        GamepadSelectableButton.Bind(resurrect_btn, OnPressedResurrect, PrintTips);
        GamepadSelectableButton.Bind(remove_body_button, DropBody, PrintTips);
        base.Init();
    }

    public override void Open(WorldGameObject craft_obj)
    {
        if (is_shown) return;
        (station, _body) = (craft_obj, craft_obj.GetBodyFromInventory());
        _universal_info.Alive()?.Draw(craft_obj.GetUniversalObjectInfo());
        Open();
        body_panel.Draw(_body);
        var things = craft_obj.GetMultiInventory(include_toolbelt: true);
        BaseItemCellGUI.DrawIngredients(needs, _body is null ? [] : craft.needs, things);
        foreach (var cell in needs) cell.InitTooltips();
        cant_resurrect_txt.Text = _body is null ? "" : FindObjection(_body);
        resurrect_btn.Usable = CanCraftZombie();
        remove_body_button.Node.SetActive(_body is not null);
        remove_body_button.Usable = _body is not null && !GlobalCraftControlGUI.is_global_control_active;
        if (!FocusWhenDrawn()) PrintTips(false);
    }

    public bool CanCraftZombie() =>
        _body is not null && FindObjection(_body) == ""
        && station.Alive()?.GetMultiInventory(include_toolbelt: true).IsEnoughItems(craft.needs, MultiInventory.DestinationType.AllFromFirst) == true;

    /// <summary>The craft takes no time: its story is the scene in which he gets up, and would wait for this window to go.</summary>
    public void OnPressedResurrect()
    {
        if (!CanCraftZombie()) return;
        Hide(true);
        station!.components.craft.CraftAsPlayer(craft);
    }

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
    }

    private static string FindObjection(Item body) =>
        body.durability < SnorvConsts.ZOMBIE_RESURRECT_PERCENTAGE ? NQL.L("resurrect_too_late")
        : Ask(body) == NO ? NQL.L("resurrect_says_no") : "";

    /// <summary>Who still has something on his mind says no one time in three; he is asked only once.</summary>
    private static float Ask(Item body)
    {
        if (body.GetParam(ANSWER) == 0)
        {
            var has_faults = body.inventory.Exists(static part => part.definition is { type: ItemDefinition.ItemType.Soul or ItemDefinition.ItemType.SoulBodyPart });
            body.SetParam(ANSWER, has_faults && Chance.Draw < SAYS_NO ? NO : YES);
        }
        return body.GetParam(ANSWER);
    }
}
