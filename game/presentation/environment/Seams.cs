using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the world's day, weather and colours.</summary>
public partial class EnvironmentEngine
{
    public static void Init()
    {
    }

    public static void ResetStates()
    {
    }

    public static EnvironmentEngineData? PrepareForSave() => null;

    public static void DeserializeData(EnvironmentEngineData? loaded)
    {
    }

    public static void SetTime(float time)
    {
    }

    public static void SetEngineGlobalState(State engine_state)
    {
    }

    public static void ApplyEnvironmentPreset(EnvironmentPreset? preset)
    {
    }
}

/// <summary>Seam: how a place looks.</summary>
public partial class EnvironmentPreset
{
    public static EnvironmentPreset? Load(string id) => Resources.Load<EnvironmentPreset>("Environment presets/" + id);
}

public partial class TimeOfDay
{
    // Seam: the part of the day that has passed.
    public static float GetTimeK() => 0.5f;

    public static void SetTimeK(float k)
    {
    }

    public static SerializedTimeOfDay? ToSerialized() => null;

    public static void FromSerialized(SerializedTimeOfDay data)
    {
    }
}

/// <summary>Seam: a bank of fog.</summary>
public static partial class FogObject
{
    public static void InitFog(Node? template)
    {
    }
}
