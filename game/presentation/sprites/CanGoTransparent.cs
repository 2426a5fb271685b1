using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lets the player be seen behind a tree or a house, whom he can talk with, and guests, logs and crates that lie there: it
/// pales while it covers them.
/// </summary>
public sealed class CanGoTransparent : Behaviour
{
    private const float FADING = 0.25f;
    private const float ART_PIXEL = 2;

    /// <summary>What has to be seen of him, above his feet.</summary>
    private const float CHEST = 45;
    private const float HAT = 80;

    /// <summary>So high is what lies on the ground.</summary>
    private const float LYING = 24;

    private const float LOOKS_AGAIN = 0.4f;

    /// <summary>So far inside the picture's sides he must stand to count as hidden: half of him may well be.</summary>
    private const float EDGE = 12;

    /// <summary>So much of the picture always stays.</summary>
    public float least = 0.5f;

    /// <summary>The part of its height that is only a trunk, and how wide it is in tiles.</summary>
    public float trunk;
    public float trunk_width = 0.6f;

    private float _alpha = 1;
    private bool _hides;
    private bool _hides_other;
    private float _until_look;
    private List<SpriteView>? _sprites;
    private SpriteView? _picture;

    public void SetAlpha(float a)
    {
        Tweens.Kill(this);
        _sprites ??= Node.GetAllBelow<SpriteView>();
        Tween.Value(this, _alpha, Math.Max(a, least), FADING, static (part, now) => part.Show(now));
    }

    protected override void OnUpdate()
    {
        if (MainGame.me is not { } game) return;
        if ((_until_look -= Time.Delta) < 0) (_until_look, _hides_other) = (LOOKS_AGAIN, HidesPartner(game) || HidesBurden());
        if ((_hides_other || Hides(game.player_pos, CHEST, HAT)) == _hides) return;
        _hides = !_hides;
        SetAlpha(_hides ? least : 1);
    }

    /// <summary>Once the tree falls it is solid again.</summary>
    protected override void OnDisable()
    {
        Tweens.Kill(this);
        if (_hides) Show(1);
        _hides = false;
    }

    private bool HidesPartner(MainGame game) =>
        game.player.Alive()?.components.interaction.nearest is { } partner && partner.obj_def?.IsCharacter() == true && Hides(partner.pos3, CHEST, HAT);

    private bool HidesBurden()
    {
        foreach (var drop in DropsList.me.drops)
            if (drop != null && drop is { is_big: true, is_collected: false } && Hides(drop.pos, LYING, LYING)) return true;
        return false;
    }

    private bool Hides(Vector3 place, float middle, float top)
    {
        if (place.Z <= Node.Depth || (_picture.Alive() ?? (_picture = FindPicture()))?.Sprite is not { } sprite) return false;
        var (aside, up, area) = ((place.X - Node.Position.X) / Node.LocalScale.X, place.Y - Node.Position.Y, sprite.Area);
        if (up + middle > area.Top * ART_PIXEL) return false;
        if (Math.Abs(aside) < trunk_width * SnorvConsts.GRID_SIZE / 2) return true;
        return aside > area.X * ART_PIXEL + EDGE && aside < area.Right * ART_PIXEL - EDGE && up + top > area.Height * trunk * ART_PIXEL;
    }

    /// <summary>Where an object has variations, the one that is shown lies below it.</summary>
    private SpriteView? FindPicture() => Get<SpriteView>() ?? Node.GetAllBelow<SpriteView>().MaxBy(static view => view.Sprite?.Area.Height ?? 0);

    private void Show(float now)
    {
        _alpha = now;
        foreach (var sprite in _sprites!) sprite.Alpha = now;
    }
}
