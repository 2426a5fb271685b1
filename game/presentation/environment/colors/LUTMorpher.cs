/*
 * Blends between colour tables by moving the effect's Amount between 0, where From is seen, and 1,
 * where To is. Requests go through Ask, which starts a change or, while one runs, keeps the
 * request; OnUpdate moves the blend and takes up the kept request at its end. The main table is
 * still remembered under an override and comes back when the override is set to null.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Leads the picture softly from one colour table to the next. The two sides of the effect take turns.</summary>
public sealed class LUTMorpher : Behaviour
{
    private const float DEFAULT_SPEED = 0.2f;

    [Runtime] public ColorGrading lut = null!;

    /// <summary>In whole changes a second.</summary>
    public float speed = DEFAULT_SPEED;

    /// <summary>
    /// 1 while the blend moves towards To, -1 towards From, 0 at rest.
    /// </summary>
    private int _cur_morph_dir;
    private Texture? _lut_tx;
    private Texture? _lut_override_tx;
    private bool _lut_override;
    private Texture? _next_lut_tx;
    /// <summary>
    /// Has its own flag because null is also a table that can be asked for.
    /// </summary>
    private bool _next_lut;

    public void SetMainLUT(Texture? texture, float morph_speed)
    {
        Log.Info(FormattableString.Invariant($"SetMainLUT, texture = {NameOf(texture)}, morph_speed = {morph_speed}"));
        if (ReferenceEquals(texture, _lut_tx) && !_lut_override) return;
        _lut_tx = texture;
        speed = morph_speed;
        if (!_lut_override) Ask(texture);
    }

    /// <summary>Comes before the place's own table until it is taken back.</summary>
    public void SetOverrideLUT(Texture? texture, float morph_speed)
    {
        Log.Info(FormattableString.Invariant($"SetOverrideLUT, texture = {NameOf(texture)}, morph_speed = {morph_speed}"));
        _lut_override_tx = texture;
        _lut_override = texture != null;
        speed = morph_speed;
        Ask(_lut_override_tx ?? _lut_tx);
    }

    protected override void OnUpdate()
    {
        if (_cur_morph_dir == 0) return;
        var blend = lut.Amount + (speed * Time.Delta * _cur_morph_dir);
        lut.Amount = Math.Clamp(blend, 0, 1);
        // Tests the unclamped sum, so a step past either end finishes the change too.
        if (blend is > 0 and < 1) return;
        _cur_morph_dir = 0;
        if (!_next_lut) return;
        _next_lut = false;
        Ask(_next_lut_tx);
    }

    private void Ask(Texture? texture)
    {
        // There is one waiting place, so a later request replaces an earlier one. At rest, the
        // change heads for the side that is not seen: Amount 1 gives -1.
        if (_cur_morph_dir != 0) (_next_lut_tx, _next_lut) = (texture, true);
        else StartMorph(texture, lut.Amount > 0.5f ? -1 : 1);
    }

    private void StartMorph(Texture? texture, int dir)
    {
        Log.Info($"StartMorph {NameOf(texture)}, dir = {dir}");
        _cur_morph_dir = dir;
        // Only the unseen side is replaced; loading the other would make the picture jump.
        if (dir < 0) lut.From = texture;
        else lut.To = texture;
    }

    private static string NameOf(Texture? texture) => texture is null ? "null" : Path.GetFileNameWithoutExtension(texture.Path);
}
