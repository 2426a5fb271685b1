using Hollowmere.Engine;

namespace Hollowmere;

// How the place looks where the player is.
public partial class GameSave
{
    private const string LEAVING = "a";
    private const string ENTERING = "b";

    /// <summary>Takes the parts of a teleport's tag: "tp", the place, and whether it is entered or left.</summary>
    public void SetEnvironmentPreset(string[] parts)
    {
        if (parts[^1] == LEAVING) _environment_preset = null;
        else if (parts[^1] == ENTERING) _environment_preset = parts[1];
        ApplyCurrentEnvironmentPreset();
    }

    public void SetEnvironmentPreset(string? preset_name)
    {
        _environment_preset = preset_name;
        ApplyCurrentEnvironmentPreset();
    }

    public void ApplyCurrentEnvironmentPreset()
    {
        Log.Info($"ApplyCurrentEnvironmentPreset, id = {_environment_preset}");
        EnvironmentEngine.me?.ApplyEnvironmentPreset(string.IsNullOrEmpty(_environment_preset) ? null : EnvironmentPreset.Load(_environment_preset));
    }

    public void StoreEnvironmentPreset() => _stored_environment_preset = _environment_preset;

    public void RestoreEnvironmentPreset()
    {
        SetEnvironmentPreset(_stored_environment_preset);
        _stored_environment_preset = "";
    }
}
