/*
 * Draws whatever body it is given, or the lack of one, and keeps no reference to it, so a changed
 * body must be drawn again by the caller. Draw sets the picture and name, then the counts, and
 * last feeds the skull bar. DrawWorker finds a worker's body and goes through Draw too, while
 * ShowGone changes only picture and description.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A body as all windows show it: picture, name and skulls.</summary>
public sealed class BodyPanelGUI : Behaviour
{
    private const string BODY_ICON = "i_body";

    public Label? txt_body;
    public Label? txt_description;
    public Label? white_skulls;
    public Label? red_skulls;
    public Node? skull_labels_back;
    public Picture? spr_body;
    public BodyPanelSkullBarGUI? skull_bar;

    /// <summary>A larger picture of its own, with a guest, with a household (its heads end the name) and with nobody.</summary>
    public string picture = "";
    public string picture_of_bones = "";
    public string picture_of_nobody = "";

    /// <summary>Holds the buttons that take the body out.</summary>
    public Node? btn_remove_body;
    public Node? no_body_go;
    public GamepadNavigationItem? button_item;

    public void Draw(Item? body)
    {
        spr_body!.Node.SetActive(true);
        skull_bar.Alive()?.Node.SetActive(body is not null);
        // Runs before the branch on a missing body, so that removal is switched off in that case
        // as well.
        AllowRemoval(body is not null && !GlobalCraftControlGUI.is_global_control_active);
        if (txt_description != null) txt_description.Text = "";
        txt_body!.Node.SetActive(true);
        if (body is null)
        {
            // Hidden here and shown again by ShowCounts with the next body.
            skull_labels_back?.SetActive(false);
            txt_body.Text = NQL.L("txt_no_body");
            Show(picture_of_nobody != "" ? picture_of_nobody : BODY_ICON);
            skull_bar.Alive()?.NoBodyRedraw();
            return;
        }
        Name(body);
        body.GetBodySkulls(out var negative, out var positive, out _);
        ShowCounts(negative, positive);
        // Fails for a missing bar as well as a destroyed one; the panel is then complete without
        // it.
        if (skull_bar is not { IsDestroyed: false } bar) return;
        (bar.negative, bar.positive, bar.durability) = (negative, positive, body.durability);
        // The bar works out its row from the three fields set just above, so they must come first.
        bar.Redraw();
    }

    /// <summary>Whoever has got up again is only named.</summary>
    public void ShowGone(string line)
    {
        Show(picture_of_nobody);
        if (txt_description != null) txt_description.Text = line;
    }

    public void DrawWorker(WorldGameObject? worker, string no_worker_string)
    {
        var is_worker = worker?.IsWorker() == true;
        // A worker's body is reached through its ground item; anyone else is drawn as no body.
        Draw(is_worker ? worker!.worker?.GetOnGroundItem() : null);
        // Must follow Draw, which has just written the general text for no body into the same
        // label.
        if (!is_worker) txt_body!.Text = "\n\n" + NQL.L(no_worker_string);
        no_body_go?.SetActive(!is_worker);
    }

    private void Name(Item body)
    {
        var worker = body.is_worker ? body.worker : null;
        // A household gets its own picture where the window names one: "bones" with a q_plus of 3
        // gives "bones_3". Otherwise the common picture is used.
        var large = body.definition is { is_bones: true } household && picture_of_bones != "" ? $"{picture_of_bones}_{household.q_plus}" : picture;
        if (worker is not null) Show(LabourerLook.FaceOf(worker));
        else Show(large != "" ? large : body.GetIcon());
        // A sub_name takes precedence over the id, and the description is looked up under the same
        // key as the name.
        var who = body.sub_name != "" ? body.sub_name : body.id;        // a household has an id of its own
        txt_body!.Text = worker?.Describe() ?? NQL.L(who);
        if (txt_description != null) txt_description.Text = NQL.Describe(who);
    }

    private void Show(string icon) => Show(EasySpritesCollection.GetSprite(icon));

    private void Show(Sprite? look)
    {
        spr_body!.Sprite = look;
        spr_body.FitSprite();
    }

    private void ShowCounts(int negative, int positive)
    {
        // On a phone the labels are neither filled nor shown.
        if (skull_labels_back is null || HostProfile.IsPhone) return;
        skull_labels_back.SetActive(true);
        if (red_skulls != null) red_skulls.Text = negative.ToString(CultureInfo.InvariantCulture);
        if (white_skulls != null) white_skulls.Text = positive.ToString(CultureInfo.InvariantCulture);
    }

    private void AllowRemoval(bool allowed)
    {
        if (btn_remove_body is not { } holder) return;
        // The holder's own hit area and the buttons below it are switched together, so neither
        // still reacts when removal is barred.
        if (holder.Get<HitArea>() is { } area) area.Enabled = allowed;
        foreach (var button in holder.GetAllBelow<Button>(true)) button.Usable = allowed;
    }
}
