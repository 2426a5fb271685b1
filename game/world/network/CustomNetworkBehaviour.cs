using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Actions that would have to happen in both games. They are noted while two play, and nobody passes them on yet.</summary>
public abstract class CustomNetworkBehaviour : Behaviour
{
    private List<Action>? _dlg_void;
    private List<Action<float>>? _dlg_float;
    private List<Action<WorldGameObject, float>>? _dlg_wgo_float;

    protected void NetRegisterDelegate(Action action) => Register(ref _dlg_void, action);
    protected void NetRegisterDelegate(Action<float> action) => Register(ref _dlg_float, action);
    protected void NetRegisterDelegate(Action<WorldGameObject, float> action) => Register(ref _dlg_wgo_float, action);

    private static void Register<T>(ref List<T>? list, T action) => (list ??= []).Add(action);
}
