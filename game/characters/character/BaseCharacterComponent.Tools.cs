using Hollowmere.Engine;

namespace Hollowmere;

// The tool, weapon or torch in the character's hand.
public sealed partial class BaseCharacterComponent
{
    private const string BLADE = "blade";
    private const string ARMOUR = "armour";
    private const int TORCH = (int)ItemDefinition.ItemType.Torch;

    private SpriteView? _figure;
    private int _blade;
    private int _armour;

    /// <summary>Makes the tool in his hands look like the one that he has.</summary>
    public CharacterSkin skin { get; } = new();

    public override bool HasLateUpdate() => wgo.is_player;

    public override void LateUpdateComponent()
    {
        if (anim_state == CharAnimState.Tool) RefreshSkin();
    }

    /// <summary>After the animation has chosen its frame.</summary>
    public void RefreshSkin()
    {
        if (_figure == null) _figure = go.GetBelow<Animator>()?.Get<SpriteView>();
        if (_figure is not null) skin.Refresh(_figure);
    }

    public void SetToolGraphics(int tool)
    {
        if (player is not { spr_tool: { } display } shown) return;
        Log.Info($"SetToolGraphics {tool}");
        if (tool <= 0)
        {
            display.Sprite = null;
            SetOverheadItem(overhead_item);
        }
        else
        {
            SetWalkAnimationType(WalkAnimationType.WithTool);
            shown.spr_overhead_obj?.Node.SetActive(false);
        }
        ShowSecondHand(shown);
    }

    public void SetWeaponGraphics(int tool)
    {
        if (tool == (int)ItemDefinition.ItemType.Sword) ShowBlade();
        if (player is { spr_tool: not null } shown) ShowSecondHand(shown);
    }

    private void ShowBlade()
    {
        components.animator.SetFloat(BLADE, _blade = wgo.GetEquippedWeapon() is { } weapon ? weapon.definition?.product_tier ?? 1 : 0);
        components.animator.SetFloat(ARMOUR, _armour = wgo.GetEquippedItem(ItemDefinition.EquipmentType.BodyArmor) is null ? 0 : 1);
    }

    public void SwitchTorch()
    {
        var tool = wgo.GetCurrentItemType() == ItemDefinition.ItemType.Torch ? 0 : TORCH;
        wgo.SetCurrentItem((ItemDefinition.ItemType)tool);
        SetToolGraphics(tool);
    }

    /// <summary>Shows a worker at its work; 0 ends it. Who works is awake, also out of sight.</summary>
    public void SetWorkerToolNum(int tool_type)
    {
        go.SetActive(true);
        wgo.chunk.active_now_because_of_work = tool_type != 0;
        if (components.animator.ParamExists(WORK_TOOL_NUM)) components.animator.SetInteger(WORK_TOOL_NUM, tool_type);
    }

    public void SetNoWorkerTool() => SetWorkerToolNum(0);

    /// <summary>The number at the end of a tool's id says how well it is made.</summary>
    private static int MakeOf(Item? tool) => tool is { id: [.., >= '1' and <= '9' and var make] } ? make - '0' : 1;

    private static void ShowSecondHand(PlayerComponent shown) => shown.spr_tool_2?.Sprite = shown.spr_tool!.Sprite;
}
