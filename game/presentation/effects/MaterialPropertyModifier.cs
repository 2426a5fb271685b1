using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Gives the sprites beside it shader values of their own; they are asked for whenever somebody comes to see them.</summary>
public abstract class MaterialPropertyModifier : Behaviour, IWatchSight
{
    public delegate void PropertyModifier(ref Vector4 block);

    public abstract void UpdateRenderer();

    void IWatchSight.OnSeen(bool seen)
    {
        if (seen) UpdateRenderer();
    }

    /// <summary>Values that the modifier leaves alone are gone.</summary>
    public static void DoUpdateRenderer(SpriteView? r, PropertyModifier? modify_delegate)
    {
        if (r == null) return;
        var block = Vector4.Zero;
        modify_delegate?.Invoke(ref block);
        r.Values = block;
    }
}
