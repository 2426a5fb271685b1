/*
 * Describes the present picture as plain data, without changing it or keeping anything between
 * calls. Capture looks up player, intro and black overlay, has CaptureSprites walk the nodes below
 * the intro and the player, and adds the cameras and the fog to one Snapshot. The two Describe
 * overloads turn a camera, and then the effects running on it, into records. Whatever is absent
 * appears as false, zero, an empty text or null, so a capture is possible outside a game, too.
 */
using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

public sealed partial class VisualRecoveryDiagnostics
{
    /// <summary>
    /// The roots may be empty and the intro null, as they are when the intro scene is not loaded.
    /// Comparing with true turns a missing character into false.
    /// </summary>
    public static Snapshot Capture(IReadOnlyList<Node> introRoots, Intro? intro)
    {
        var player = MainGame.me.Alive()?.player.Alive();
        var character = player?.components.character;
        var overlay = GUIElements.me.Alive()?.black_background.Alive();
        // Only a running animator counts. With one that stands still, introTime and introState are
        // both 0, just as without an intro.
        var animator = intro?.animator.Alive() is { Running: true } running ? running : null;
        var sprites = new List<SpriteState>();
        // Only sprites below the intro's roots and below the player are listed, so a sprite
        // elsewhere in the world is not in the record.
        foreach (var root in introRoots) CaptureSprites(root, sprites);
        if (player is not null) CaptureSprites(player.Node, sprites);
        return new()
        {
            version = ProjectTools.ApplicationVersion,
            utc = DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture),
            graphicsApi = Device.Interface.ToString(),
            graphicsDevice = Device.GraphicsName,
            nearestObject = player?.components.interaction.nearest?.obj_id ?? "",
            playerControlEnabled = character?.control_enabled == true,
            playerLocallyControlled = character?.can_be_locally_controlled == true,
            workTargetAvailable = character?.HasContextualWorkTarget == true,
            carryingItem = character?.has_overhead == true,
            gameStarted = MainGame.game_started,
            introActive = intro is { Node.Active: true },
            blackOverlayActive = overlay is { Node.Active: true },
            overlayAlpha = overlay?.Alpha ?? 0,
            introTime = animator?.Progress ?? 0,
            introState = animator is null ? 0 : SmartSerializer.GetStableHashCode(animator.State),
            cameras = [.. Camera.All.Select(Describe)],
            sprites = [.. sprites],
            activeMenu = BaseGUI.active_gui?.window_type_name ?? "",
            fog = CaptureFog(),
        };
    }

    /// <summary>
    /// Adds to the caller's list and does not clear it, so that several roots can be gathered in
    /// one.
    /// </summary>
    public static void CaptureSprites(Node root, List<SpriteState> sprites)
    {
        foreach (var view in root.GetAllBelow<SpriteView>(true))
        {
            // The bounds are flat: the centre borrows its third coordinate from the node's depth,
            // and the size has 0 there.
            var (node, bounds) = (view.Node, view.Bounds);
            // The parent's name goes in front, as in "hero/body", to tell apart nodes of the same
            // name. A view without a shader is listed under the name of the plain one.
            sprites.Add(new()
            {
                name = node.Parent is { } parent ? $"{parent.Name}/{node.Name}" : node.Name,
                sprite = view.Sprite?.Name ?? "",
                shader = (view.Shader ?? Shader.Plain).Name,
                shaderSupported = true,
                active = node.Active,
                enabled = view.Enabled,
                layer = node.Layer,
                sortingOrder = view.Order,
                position = node.Position3,
                center = new(bounds.Center, node.Depth),
                size = new(bounds.Size, 0),
                color = [view.Tint.R, view.Tint.G, view.Tint.B, view.Tint.A],
            });
        }
    }

    /// <summary>The fog is an effect of the world's camera; there is none before the first foggy day.</summary>
    public static FogState? CaptureFog() => MainGame.me.Alive()?.Get<FogFx>() is not { } fog ? null
        : new() { active = fog.Running, shaderSupported = true, shader = fog.Shader?.Name ?? "", amount = fog.amount };

    /// <summary>
    /// A texture "art/moon.png" of 256 by 128 gives "moon 256x128"; none gives an empty text.
    /// </summary>
    public static string TextureLabel(Texture? texture) =>
        texture is null ? "" : $"{Path.GetFileNameWithoutExtension(texture.Path)} {texture.Width}x{texture.Height}";

    /// <summary>
    /// A camera without a target draws to the back buffer. Its size is half the height of the view,
    /// not the whole.
    /// </summary>
    private static CameraState Describe(Camera camera)
    {
        // Both effect lists are made from this one, so a behaviour that does not run is in
        // neither.
        var running = camera.Node.Behaviours.Where(static one => one.Running).ToList();
        var (place, target) = (camera.Viewport, camera.Target);
        // OfType drops the nulls that Describe returns for unknown behaviours. So effectStates can
        // be shorter than effects, and the two must not be matched by position.
        return new()
        {
            name = camera.Node.Name,
            output = target is null ? "Backbuffer" : $"picture {target.Width}x{target.Height} RGBA32",
            depth = camera.Order,
            size = camera.HalfHeight,
            mask = (int)camera.Layers,
            position = camera.Node.Position3,
            viewport = [place.X, place.Y, place.Width, place.Height],
            effects = [.. running.Select(static one => one.GetType().FullName!)],
            effectStates = [.. running.Select(Describe).OfType<EffectState>()],
        };
    }

    /// <summary>
    /// A new effect needs a case here before its amount is recorded; until then only its type name
    /// appears among the effects. Fields that a case does not set keep their defaults.
    /// </summary>
    private static EffectState? Describe(Behaviour effect) => effect switch
    {
        CameraLetterbox bars => new() { type = nameof(CameraLetterbox), amount = bars.amount },
        ColorGrading moods => new() { type = nameof(ColorGrading), amount = moods.Amount, texture = TextureLabel(moods.From), blendTexture = TextureLabel(moods.To) },
        FilmGrain grain => new() { type = nameof(FilmGrain), amount = grain.Intensity, shader = grain.Shader?.Name ?? "" },
        _ => null,
    };
}
