/*
 * Adds a body to the resource craft window and lets its skulls limit the choice of balm. Open
 * fetches the body before the base window opens; Redraw judges the selected balm and stores the
 * verdict, which CanCraft joins with the base's own conditions. A new choice therefore counts only
 * after Redraw, which OnResourcePickerClosed calls. FindObjection supplies both the verdict and
 * the words shown for it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The balming table: a balm is chosen like any other thing, but it must do its guest some good.</summary>
public sealed class BodyCraftGUI : ResourceBasedCraftGUI, IStationWindow
{
    private const string RED = "(rskull)";
    private const string WHITE = "(skull)";

    public BodyPanelGUI body_panel = null!;
    public GamepadSelectableButton? remove_body_button;

    private Item? _body;
    private bool _can_start_craft;

    public override void Init()
    {
        base.Init();
        remove_body_button?.Init();
        remove_body_button?.SetCallbacks(DropBody);
    }

    public void Open(WorldGameObject wgo)
    {
        if (is_shown) return;
        // Fetched before the base opens, so that a Redraw during opening already finds it.
        _body = wgo.GetBodyFromInventory();
        _body?.SetInventorySize(BodyDefinition.BODY_SIZE);
        Open(wgo, CraftDefinition.CraftType.ResourcesBasedCraft);
    }

    public override bool CanCraft() => _can_start_craft && base.CanCraft();

    public override void Redraw()
    {
        // Set before the base redraws, so that CanCraft answers for the present choice if asked
        // meanwhile. No body or no balm gives false.
        _can_start_craft = _body is not null && selected_item is { } balm && FindObjection(balm) == "";
        base.Redraw();
        body_panel.Draw(_body);
        remove_body_button?.Node.SetActive(_body is not null);
        remove_body_button?.SetEnabled(_body is not null && !GlobalCraftControlGUI.is_global_control_active);
        if (label_resourse_hint != null) label_resourse_hint.Text = Describe();
    }

    public override void OnResourcePickerClosed(Item? item)
    {
        base.OnResourcePickerClosed(item);
        Redraw();
        FocusOnChoice();
    }

    /// <summary>Takes the guest off the table.</summary>
    public void DropBody()
    {
        // Asks the station for the body again instead of relying on _body.
        if (GlobalCraftControlGUI.is_global_control_active || craftery_wgo.Alive()?.GetBodyFromInventory() is not { } body) return;
        craftery_wgo!.GiveItemToPlayersHands(body);
        Hide(false);
    }

    private string Describe()
    {
        if (selected_item is not { } balm) return NQL.L("pick_embalming");
        var effect = $"{NQL.L("embalming_effect")} {balm.GetItemBodyModificators()}";
        // Without a body only the effect is told; the check also protects FindObjection, which
        // needs _body.
        return _body is not null && FindObjection(balm) is { Length: > 0 } objection ? $"{effect}\n{objection}" : effect;
    }

    /// <summary>Why this balm can't be rubbed in; empty when it can.</summary>
    private string FindObjection(Item balm)
    {
        if (_body!.inventory.Exists(part => part.id == balm.id)) return NQL.L("embalm_already_applied");
        _body.GetBodySkulls(out var red, out var white, out _);
        // A negative value uses skulls up: a balm of -2 needs 2 red ones, so with 1 the test 1 < 2
        // objects. A balm that adds skulls passes. White is tested the same way below.
        if (red < -balm.GetRedSkullsValue()) return NQL.L("embalm_not_enough", RED);
        return white < -balm.GetWhiteSkullsValue() ? NQL.L("embalm_not_enough", WHITE) : "";
    }
}
