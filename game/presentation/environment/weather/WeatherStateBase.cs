using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of a weather line: from its start it pulls one kind of weather towards a value. Times are game days.</summary>
public partial class WeatherStateBase
{
    public float t_start;

    /// <summary>How long it takes to reach its full strength.</summary>
    public float t_atk;

    public SmartWeatherState.WeatherType type;
    public float value;

    /// <summary>Only the name is saved; the texture is loaded by it. Protected, since a save leaves out a base's private fields.</summary>
    [Content] protected string _lut_texture_name = "";

    private Texture? _lut_texture;
    private string _cached_lut_texture_name = "";

    public string lut_texture_name
    {
        get => _lut_texture_name;
        set => _lut_texture_name = value;
    }

    public Texture? lut_texture
    {
        get
        {
            if (_cached_lut_texture_name == _lut_texture_name) return _lut_texture;
            _cached_lut_texture_name = _lut_texture_name;
            return _lut_texture = _lut_texture_name == "" ? null : Resources.Load<Texture>(_lut_texture_name);
        }
    }

    public override string ToString() => FormattableString.Invariant($"{type}={value}({t_atk})");
}
