using Hollowmere.Engine;

namespace Hollowmere;

// Inside and outside, and the looks of places.
public sealed partial class EnvironmentEngine
{
    private const string INSIDE = "inside";
    private const float USUAL_MORPH_SPEED = 4;

    /// <summary>Colours of the place, and of the hour.</summary>
    [Runtime] public LUTMorpher? lut;
    [Runtime] public ColorGrading? lut_effect_timeofday;

    private LUTController? _lut_controller;
    private EnvironmentPreset? _inside;

    /// <summary>None outdoors.</summary>
    public static EnvironmentPreset? cur_preset { get; private set; }

    public void SetEngineGlobalState(State engine_state)
    {
        if (data is null)
        {
            Log.Error("Data of EnvironmentEngine is null");
            return;
        }
        data.state = engine_state;
        UpdateCurEnvironmentPreset();
    }

    public void StoreEnvironmentEngineState() => data!.stored_state = (int)data.state;

    public void RestoreEnvironmentEngineState()
    {
        if (data!.stored_state == EnvironmentEngineData.NOTHING_STORED) return;
        data.state = (State)data.stored_state;
        data.stored_state = EnvironmentEngineData.NOTHING_STORED;
    }

    /// <summary>Through a door, "tp_cellar_b", into its place, or back outside, "tp_cellar_a".</summary>
    public void ChangeEnvironment(string teleport_tag)
    {
        Log.Info($"Change Environment, teleport_tag = {teleport_tag}");
        var parts = teleport_tag.Split('_');
        if (parts is ["tp", _, _, ..]) MainGame.me.save.SetEnvironmentPreset(parts);
        else Log.Error($"Unknown teleport_tag format: {teleport_tag}");
    }

    /// <summary>Out of a room by no door: a story has set the player down under the sky.</summary>
    public void ComeOutside()
    {
        SetEngineGlobalState(State.RealTime);
        MainGame.me.save.SetEnvironmentPreset((string?)null);
    }

    public void ApplyEnvironmentPreset(EnvironmentPreset? preset)
    {
        var morph_speed = preset?.lut_morph_speed ?? USUAL_MORPH_SPEED;
        var shows_hour = preset is not { disable_timeofday_lut: true };
        if (preset?.name.Contains("_none_") == true) preset = null;
        cur_preset = preset;
        lut.Alive()?.SetMainLUT(preset?.lut, morph_speed);
        lut_effect_timeofday.Alive()?.Enabled = shows_hour;
        UpdateCurEnvironmentPreset();
        TimeOfDay.Update();
    }

    private void UpdateCurEnvironmentPreset()
    {
        switch (data?.state)
        {
            case State.Inside when cur_preset is null && _inside != null: ApplyEnvironmentPreset(_inside); break;
            case State.RealTime when cur_preset is { name: INSIDE }: ApplyEnvironmentPreset(null); break;
        }
    }

    /// <summary>The effects lie on the world's camera for the whole run; a new game finds them there.</summary>
    private void InitColors()
    {
        _inside = EnvironmentPreset.Load(INSIDE);
        var camera = MainGame.me.Node;
        MainGame.grain_fx_component = camera.Get<FilmGrain>();
        lut_effect_timeofday ??= camera.Add<ColorGrading>();
        if (lut == null) (lut = Node.GetOrAdd<LUTMorpher>()).lut = camera.Add<ColorGrading>();
        if (_lut_controller == null) (_lut_controller = camera.GetOrAdd<LUTController>()).InitLUTController();
    }
}
