using System.Net.Sockets;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Two games on one machine: "HOLLOWMERE_TWO=host" lets a guest in, "HOLLOWMERE_TWO=guest" visits him. The guest gets a copy
/// of the host's world and walks about in it; what either does afterwards stays in his own. Without the variable no socket
/// is opened.
/// </summary>
public sealed partial class CustomNetworkManager : Behaviour
{
    private const string WANTED = "HOLLOWMERE_TWO", HOST = "host", GUEST = "guest";
    private const int PORT = 27155;

    /// <summary>The host's own place among those who are connected.</summary>
    private const int LOCAL_HOST_ID = -1, GUEST_ID = 1;

    public static CustomNetworkManager me = null!;

    /// <summary>This game has let somebody in.</summary>
    public static bool is_server;

    private static bool _server_started;
    private static GlobalNetworkObject? _gno;

    private Action? _update;
    private IDisposable? _side;

    public static void Begin()
    {
        var wanted = Environment.GetEnvironmentVariable(WANTED) ?? "";
        if (wanted is not ("" or HOST or GUEST)) Log.Warning($"{WANTED}={wanted} is neither {HOST} nor {GUEST}");
        if (Scenes.Find<GameDebugConfiguration>() is { } configuration) is_running = configuration.multiplayer |= wanted is HOST or GUEST;
        if (!is_running || wanted is not (HOST or GUEST) || me != null) return;
        var manager = SingletonGameObjects.FindOrCreate<CustomNetworkManager>();
        if (wanted == HOST) manager.Host();
        else manager.Visit();
    }

    public static bool IsLocalPlayer(int host_id) => host_id == LOCAL_HOST_ID;

    protected override void OnWake()
    {
        Log.Info("CustomNetworkManager awake");
        me = this;
        if (_gno == null) _gno = Node.Create(nameof(GlobalNetworkObject), Node).Add<GlobalNetworkObject>();
    }

    protected override void OnUpdate() => _update?.Invoke();

    protected override void OnDestroy() => _side?.Dispose();

    private void Host()
    {
        try
        {
            var host = new HostedGuest(_gno!, PORT) { on_connect = static () => OnServerConnect(GUEST_ID) };
            (_side, _update) = (host, host.Update);
            OnServerConnect(LOCAL_HOST_ID);
        }
        catch (SocketException error)
        {
            Log.Exception(error, "another game is the host already");
        }
    }

    private void Visit()
    {
        _gno!.Init(is_server: false);
        var visit = new VisitedHost(_gno, PORT);
        (_side, _update) = (visit, visit.Update);
    }

    /// <summary>The role is that of the process, whoever connected last.</summary>
    private static void OnServerConnect(int host_id)
    {
        is_server = true;
        Log.Info($"OnServerConnect, conn.hostId = {host_id}, _server_started = {_server_started}");
        if (!_server_started) _gno!.Init(is_server: true);
        _server_started |= IsLocalPlayer(host_id);
    }
}
