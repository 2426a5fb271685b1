/*
 * Draws the controls over the game, once per call of Draw: layout first, then artwork, then either
 * the fishing buttons or joystick, action buttons and wheel. The rectangles drawn are the ones
 * that FindControl tests, and Held decides which buttons look pressed. Artwork is loaded at the
 * first draw that gets that far, and each picture has its own fallback. Colours pass through Fade,
 * which applies the opacity from the layout settings.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

// How the controls look. Each picture that is missing has a plainer one to stand in for it.
public sealed partial class AndroidGameplayControls
{
    public const string ActionAtlas = "Kestrune/QH2Touch/Controles-Unificados-v14", GlyphAtlas = "Kestrune/QH2Touch/Action-Glyphs-RC43",
        JoystickAtlas = "Kestrune/QH2Touch/Joystick-QH2", PlainAtlas = "Kestrune/TouchHud";

    private const float AtRest = 0.84f, ThumbTravel = 0.22f, SmallPause = 0.65f, Sunk = 0.94f;

    /// <summary>
    /// Indexed by Control, like Artwork below and the buttons themselves; a new action needs an
    /// entry in both.
    /// </summary>
    private static readonly ControlArt[] ApprovedActionTiles = [new(32, 246, 41), new(462, 674, 41), new(892, 1105, 41), new(1322, 1535, 41), new(32, 246, 244)];

    /// <summary>The same buttons in the plainer atlas.</summary>
    private static readonly Rect[] Artwork = [new(1409, 84, 287, 281), new(78, 524, 287, 285), new(522, 524, 287, 285), new(965, 84, 287, 281), new(989, 546, 242, 247)];

    private bool artLoaded;
    private Texture? atlas, actionAtlas, actionGlyphAtlas, joystickAtlas;
    private BitmapFont? font;

    public static ControlArt ControlTile(int index) => ApprovedActionTiles[index];

    /// <summary>They lie over everything, so they wait until there is something to play.</summary>
    private static bool IsCovered => LoadingGUI.is_shown || CameraTools.is_fading || MainGame.me.world_cam.Alive() is not { Veil.A: 0 };

    public void Draw()
    {
        // Fishing is enough without visible. A world camera that is gone counts as covered, just
        // like one whose veil is not fully clear.
        if (!visible && !fishing || !SnorvInput.touch_controls_active || IsCovered) return;
        SetLayout(Screen.SafeArea);
        LoadArt();
        Overlay.Begin();
        if (fishing) DrawFishingControls();
        else
        {
            // A floating joystick has no place until a thumb gives it one, so it shows only while
            // a finger steers.
            if (!AndroidControlLayout.FloatingJoystick || movementFinger != None) DrawJoystick();
            for (int i = 0; i < buttons.Length; i++) if (available[i]) DrawButton(i, buttons[i], Held.Contains(Actions[i]));
            wheel.Draw();
        }
        Overlay.End();
    }

    /// <summary>
    /// Opacity is multiplied, not replaced: 0.84 at a layout opacity of 0.5 gives 0.42. Without r,
    /// g and b a picture keeps its own colours.
    /// </summary>
    internal static Color Fade(float opacity, float r = 1, float g = 1, float b = 1) => new(r, g, b, opacity * AndroidControlLayout.Opacity);

    private void LoadArt()
    {
        if (artLoaded) return;
        // Set first, so missing artwork is not asked for on every draw. Each atlas may stay null;
        // the drawing methods check for that.
        artLoaded = true;
        atlas = Resources.Load<Texture>(PlainAtlas);
        actionAtlas = Resources.Load<Texture>(ActionAtlas);
        actionGlyphAtlas = Resources.Load<Texture>(GlyphAtlas);
        joystickAtlas = Resources.Load<Texture>(JoystickAtlas);
        if (atlas is null) Log.Warning("Kestrune touch HUD artwork is unavailable");
    }

    /// <summary>
    /// Tries the action atlas, then the plain one, then a filled square with a label. Only the
    /// picture changes with the state; the touch area in buttons stays the same.
    /// </summary>
    private void DrawButton(int index, Rect place, bool pressed)
    {
        if (actionAtlas is not null)
        {
            // The glyph atlas is cut with the same tile coordinates, so its layout must match that
            // of the action atlas.
            var texture = index == (int)Control.Work && actionGlyphAtlas is not null ? actionGlyphAtlas : actionAtlas;
            // Keeps the tile's proportions: the width fills the button, and the height may differ
            // from that of the square place.
            var size = new Vector2(place.Width, place.Width * ControlArt.Height / ControlArt.Width);
            ControlArt.Draw(texture, ApprovedActionTiles[index].Piece(pressed), Rect.Around(place.Center, size), Fade(pressed ? 1 : AtRest));
        }
        else if (atlas is not null)
        {
            // On a button 100 wide, Pause is drawn at 65, and at about 61 while pressed.
            float side = place.Width * (index == (int)Control.Pause ? SmallPause : 1) * (pressed ? Sunk : 1);
            ControlArt.Draw(atlas, Artwork[index], Rect.Around(place.Center, new(side)), pressed ? Fade(1, 1, 0.86f, 0.66f) : Fade(0.92f));
        }
        else
        {
            Overlay.Fill(place, pressed ? Fade(0.95f, 0.85f, 0.56f, 0.2f) : Fade(0.85f, 0.37f, 0.27f, 0.17f));
            Write(AndroidControlLayoutEditor.ControlLabel(index), place.Center);
        }
    }

    private void DrawJoystick()
    {
        bool moves = movementFinger != None;
        var ring = moves ? joystick : fixedJoystick;
        // Steer limits Direction to a length of 1, so the thumb moves at most 0.22 of the ring: 44
        // on a ring of 200.
        var thumb = Rect.Around(ring.Center + ring.Size * Direction * ThumbTravel, ring.Size * AndroidControlLayout.JoystickThumbScale);
        var color = Fade(moves ? 1 : AtRest);
        if (joystickAtlas is { } art)
        {
            ControlArt.Draw(art, Piece(art, AndroidControlLayout.JoystickRingUv), ring, color);
            ControlArt.Draw(art, Piece(art, AndroidControlLayout.JoystickThumbUv), thumb, color);
        }
        else
        {
            Overlay.Fill(ring, Fade(0.4f, 0.37f, 0.27f, 0.17f));
            Overlay.Fill(thumb, color);
        }
    }

    /// <summary>Parts of a texture are counted from below, its pixels from above.</summary>
    internal static Rect Piece(Texture art, Rect part) => new(part.X * art.Width, (1 - part.Top) * art.Height, part.Width * art.Width, part.Height * art.Height);

    /// <summary>In the letters of the language.</summary>
    private void Write(string text, Vector2 middle)
    {
        string name = NQL.CUSTOM_FONTS.TryGetValue(NQL.ActiveLocale, out var own) ? own.filename : "ui_fonts/small_font_bold";
        // Compared at each label, so a change of language brings its font with the next one. If
        // none loads, the text is left out.
        if (font?.Name != name) font = Resources.Load<BitmapFont>(name);
        if (font is not null) Overlay.Write(text, font, middle, Fade(1));
    }
}
