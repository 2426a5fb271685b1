using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>The main menu by parts of the safe area: buttons for thumbs in the lower middle, the version above them, and the logo above all.</summary>
public sealed class AndroidMainMenuLayout : Behaviour
{
    /// <summary>The menu has set its texts by then.</summary>
    private const int FramesToSettle = 2;

    private const float MarginDp = 12, LargestMargin = 0.1f, ButtonsDp = 172, LowestTop = 0.36f, HighestTop = 0.51f;
    private const float LargestScale = 6, LargestVersion = 2, Gap = 0.06f;

    private const string ChannelAddress = "kestrune.channel.address", ChannelIcon = "Kestrune/KestruneChannelIcon";
    private const float SmallestChannel = 0.1f, LargestChannel = 0.16f, ChannelDp = 48;

    private MainMenuGUI menu = null!;
    private Node? channel;
    private (Rect Safe, int Width, int Height) last;
    private int pendingFrames;

    public static void Begin() => BaseGUI.on_window_opened += OnWindowOpened;

    public static void OnWindowOpened(BaseGUI window)
    {
        if (window is MainMenuGUI menu) menu.Node.GetOrAdd<AndroidMainMenuLayout>().Refresh(menu);
    }

    public void Refresh(MainMenuGUI mainMenu) => (menu, pendingFrames) = (mainMenu, FramesToSettle);

    /// <summary>Where the buttons end, as a part of the height.</summary>
    public static float ButtonRegionHeight(float height, float pixelsPerDp) => Math.Clamp(pixelsPerDp * ButtonsDp / MathF.Max(height, 1), LowestTop, HighestTop);

    public static Rect Region(Rect area, float left, float bottom, float right, float top) =>
        Rect.Between(area.Min + area.Size * new Vector2(left, bottom), area.Min + area.Size * new Vector2(right, top));

    protected override void OnLateUpdate()
    {
        var now = (Screen.SafeArea, Screen.Width, Screen.Height);
        if (menu is not { is_shown: true } || (pendingFrames == 0 && now == last)) return;
        var safe = Screen.SafeArea;
        var area = safe.Grow(-MathF.Min(MarginDp * AndroidResponsiveMenus.PixelsPerDp(safe), LargestMargin * MathF.Min(safe.Width, safe.Height)));
        float top = ButtonRegionHeight(area.Height, AndroidResponsiveMenus.PixelsPerDp(area));
        bool complete = Fit(menu.buttons_table?.Node, null, Region(area, 0.22f, 0, 0.78f, top));
        complete &= FitVersion(Region(area, 0.3f, top + 0.005f, 0.7f, top + 0.05f));
        complete &= Fit(Node.GetBelow<MainMenuLogoController>()?.Node, Node.GetBelow<GameLogo>()?.Node, Region(area, 0.15f, top + Gap, 0.85f, 1));
        LayOutChannel(area);
        if (complete) (last, pendingFrames) = (now, Math.Max(0, pendingFrames - 1));
    }

    /// <summary>It leaves the desktop's corner, and is no wider than its letters.</summary>
    private bool FitVersion(Rect pixels)
    {
        if (menu.version_txt is not { } version) return false;
        (version.Right, version.Bottom, version.Overflow) = (null, null, Overflow.ResizeFreely);
        return Fit(version.Node, null, pixels, LargestVersion);
    }

    /// <summary>Leads to where players meet, from the upper left corner. Without an address in the settings there is no button.</summary>
    private void LayOutChannel(Rect area)
    {
        if (SystemBrowser.Read(Settings.Get(ChannelAddress, "")) is null || Sprites.Get(ChannelIcon) is not { } icon) return;
        if (channel is null)
        {
            channel = Node.Create("channel", Node);
            var picture = channel.Add<Picture>();
            (picture.Sprite, picture.Depth) = (icon, 1);
            picture.FitSprite();
            var button = channel.Add<Button>();
            (button.PressedColor, button.Clicked) = (NativeDialogLayout.Touched, [new(OpenChannel)]);
        }
        float side = MathF.Min(LargestChannel * area.Height, MathF.Max(SmallestChannel * area.Height, ChannelDp * AndroidResponsiveMenus.PixelsPerDp(area)));
        Fit(channel, null, new(area.X, area.Top - side, side, side));
    }

    private void OpenChannel()
    {
        if (menu.is_shown_and_top) SystemBrowser.Open(Settings.Get(ChannelAddress, ""));
    }

    /// <summary>As large as the region allows, and in its middle; only what is seen of it counts.</summary>
    private bool Fit(Node? content, Node? seen, Rect pixels, float largest = LargestScale)
    {
        if (content is null) return false;
        seen ??= content;
        var region = Node.ToUnits(pixels);
        content.LocalScale = Vector2.One;
        if (Bounds.Of(seen, Node) is not { Width: > 0, Height: > 0 } whole) return false;
        content.LocalScale = new(ScreenSpace.Sharp(MathF.Min(largest, MathF.Min(region.Width / whole.Width, region.Height / whole.Height))));
        var move = region.Center - Bounds.Of(seen, Node)!.Value.Center;
        content.LocalPosition += new Vector2(MathF.Round(move.X), MathF.Round(move.Y));
        return true;
    }
}
