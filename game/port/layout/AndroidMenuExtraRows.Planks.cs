using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// What is pressed in a menu is an oak plank, and on a phone it is as high as a thumb is wide.
public static partial class AndroidMenuExtraRows
{
    private const int PlankWidth = 160, PlankHeight = 32;

    /// <summary>The planks of a menu grow, and the frame with them.</summary>
    private static void RaisePlanks(BaseMenuGUI menu)
    {
        int growth = 0;
        foreach (var item in menu.Node.GetAllBelow<MenuItemGUI>(true)) growth += Enlarge(item.Node);
        if (menu.Node.Find("frame")?.Get<Widget>() is { } frame) frame.Resize(PlankWidth + 40, frame.Height + growth);
        Move("buttons", growth / 2);
        Move("tips", -growth / 2);

        void Move(string part, int by)
        {
            if (menu.Node.Find(part) is { } node) node.LocalPosition += new Vector2(0, by);
        }
    }

    /// <summary>By how much the plank is higher than before.</summary>
    private static int Enlarge(Node plank)
    {
        if (plank.Get<Widget>() is not { } widget) return 0;
        int before = widget.Height;
        MakeBoard(plank, "ui_card");
        MakeBoard(plank.Find("frame"), "ui_card_hot");
        plank.Get<MenuItemGUI>()!.pressed_sprite = Sprites.Get("ui_card_pressed");
        return PlankHeight - before;
    }

    private static void MakeBoard(Node? plank, string look)
    {
        if (plank?.Get<Picture>() is not { } picture) return;
        picture.Sprite = Sprites.Get(look);
        picture.Resize(PlankWidth, PlankHeight);
    }
}
