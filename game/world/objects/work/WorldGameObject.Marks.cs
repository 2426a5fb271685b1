/*
 * Changes how the object is shown during building and puts it back afterwards. A mark is a child
 * node that is made once and then switched on and off. The removable state moves the object below
 * a group and renumbers its sprites, while the other state gives it a sorting group of its own;
 * each has a flag that makes a second start or cancel harmless.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How an object looks while the player builds: marked for removal, or carried above everything.
public partial class WorldGameObject
{
    private const string OVER_EVERYTHING = "over everything";

    private WGOMark? _mark;
    private WGOMark.MarkType _mark_type;
    private bool _is_marked_removable;
    private bool _is_sort_over_everything;
    /// <summary>
    /// One field serves both states: whichever begins last writes it, and MoveBack returns the
    /// object there.
    /// </summary>
    private Node? _stored_parent_tf;

    public void ShowMark(WGOMark.MarkType mark_type)
    {
        // Loaded at the first call only; if that fails, the mark type stays as it was.
        if (_mark == null) _mark = Resources.Load<Node>("wgo mark")?.Copy(Node).Get<WGOMark>();
        if (_mark == null) return;
        _mark.Node.SetActive(true);
        _mark_type = mark_type;
        _mark.Draw(mark_type);
    }

    public void RemoveMark()
    {
        if (_mark_type == WGOMark.MarkType.None) return;
        _mark.Alive()?.Node.SetActive(false);
        _mark_type = WGOMark.MarkType.None;
    }

    /// <summary>All that can be removed hangs below one group, which covers the darkened rest.</summary>
    public void MarkObjectAsCanBeRemoved(Node group)
    {
        if (_is_marked_removable) return;
        _is_marked_removable = true;
        MoveAside(group);
        foreach (var view in Node.GetAllBelow<SpriteView>(inactiveToo: true))
        {
            view.Node.GetOrAdd<WGOSpriteInCanBeRemovedMode>().sorting_order = view.Order;
            // A greater depth gives a lower order: 12.4 becomes -12, and 30 becomes -30. The old
            // order must be stored first, since this overwrites it.
            view.Order = -(int)MathF.Round(view.Node.Depth);
        }
    }

    public void CancelCanBeRemoved()
    {
        if (!_is_marked_removable) return;
        _is_marked_removable = false;
        MoveBack();
        // Goes by the stored records, so a sprite added after the marking keeps its order.
        foreach (var before in Node.GetAllBelow<WGOSpriteInCanBeRemovedMode>(inactiveToo: true))
        {
            before.Get<SpriteView>()!.Order = before.sorting_order;
            before.Destroy();
        }
    }

    public void SetSortOverEverything()
    {
        if (_is_sort_over_everything) return;
        _is_sort_over_everything = true;
        _stored_parent_tf = Node.Parent;
        var group = Node.GetOrAdd<SortingGroup>();
        (group.Layer, group.Enabled) = (SortingLayer.Named(OVER_EVERYTHING), true);
        Redraw();
    }

    public void CancelSortOverEverything()
    {
        if (!_is_sort_over_everything) return;
        _is_sort_over_everything = false;
        if (Node.Get<SortingGroup>() is { } group)
        {
            group.Enabled = false;
            group.Destroy();
        }
        MoveBack();
    }

    private void MoveAside(Node group)
    {
        _stored_parent_tf = Node.Parent;
        Node.SetParent(group);
        Redraw();
    }

    /// <summary>To the old parent, or into the world when that is gone.</summary>
    private void MoveBack()
    {
        Node.SetParent(_stored_parent_tf.Alive() ?? MainGame.me.world_root);
        Redraw();
    }
}
