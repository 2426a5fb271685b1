/*
 * Brings a guest from the main menu into a host's world. Nothing is sent until the menu is shown;
 * then SetOut puts up the loading screen and makes the Wire, and OnClientConnect asks for a
 * player. Update has to be called again and again: it reads the host's messages, Receive hands
 * them to the GlobalNetworkObject, and its on_map leads to MoveIn, which builds a save and starts
 * the game. Refusal, a broken message, an ended wire or silence lead to TurnBack and the menu.
 */
using System.Text.Json;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The guest's side: from the title into the host's world, behind the loading screen.</summary>
public sealed class VisitedHost : IDisposable
{
    private const float PATIENCE = 10;

    private readonly GlobalNetworkObject _gno;
    private readonly int _port;
    private Wire? _host;
    private double _last_heard;
    private bool _has_arrived;

    public VisitedHost(GlobalNetworkObject gno, int port)
    {
        (_gno, _port) = (gno, port);
        gno.on_progress += LoadingGUI.SetProgressBar;
        gno.on_map += MoveIn;
        NQTimer.AddConditionalChecker(static () => GUIElements.me.Alive()?.main_menu.is_shown == true, null, SetOut);
    }

    public void Update()
    {
        if (!_has_arrived) AwaitWorld();
        else if (!CustomNetworkManager.is_guest) Dispose();         // he has left: his own games are none of the host's business
    }

    public void Dispose()
    {
        _host?.Dispose();
        _host = null;
    }

    /// <summary>Once the world is here, the host has nothing more to say.</summary>
    private void AwaitWorld()
    {
        // The count is taken once, so messages that come in during the loop wait for the next
        // Update. The other conditions are asked anew each round because Receive can end the wait:
        // MoveIn sets _has_arrived, TurnBack sets _host to null. Without a host, left is null and
        // the loop doesn't begin.
        for (var left = _host?.Unread; left > 0 && !_has_arrived && _host is { End: null } && _host.TryRead(out var message); left--) Receive(message);
        if (_has_arrived || _host is null) return;
        if (_host.End is { } reason) TurnBack("two_nobody", reason);
        else if (Time.Real - _last_heard > PATIENCE) TurnBack("two_nobody", "silence");
    }

    private void SetOut() => LoadingGUI.Show(() =>
    {
        GUIElements.me.main_menu.Hide(false);
        LoadingGUI.ShowProgressBar();
        OnClientConnect(new(_port));
    });

    private void OnClientConnect(Wire host)
    {
        Log.Info($"OnClientConnect, is_server = {CustomNetworkManager.is_server}");
        (_host, _last_heard) = (host, Time.Real);
        _gno.send = host.Send;
        World.FindAndRemovePlayerPrefab();
        Log.Info("ClientScene.AddPlayer");
        host.Send(GlobalNetworkObject.Write(RemoteCall.AddPlayer, static message => message.Write7BitEncodedInt(0)));
    }

    private void Receive(byte[] message)
    {
        _last_heard = Time.Real;
        try
        {
            using var arguments = new BinaryReader(new MemoryStream(message));
            var call = (RemoteCall)arguments.ReadUInt32();
            if (call == RemoteCall.Refuse) TurnBack("two_refused", "no place");
            else _gno.Receive(call, arguments);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException or ArgumentException or JsonException)
        {
            TurnBack("two_broken", error.Message);
        }
    }

    private void MoveIn(string text)
    {
        if (PlainJson.Read<SerializableGameMap>(text) is not { wgos.Count: > 0 } map) throw new InvalidDataException("the world is empty, or can't be read");
        // Ends the reading in AwaitWorld. From now on Update disposes of the wire unless is_guest
        // is set, so both have to change within this one call.
        _has_arrived = true;
        var save = new GameSave { map = map, player_position = World.player_default_pos };
        save.InitPlayersInventory();
        MainGame.me.save = save;
        Intro.need_show_first_intro = false;
        map.RestoreScene();
        _gno.CmdOnClientReceivedMap();
        CustomNetworkManager.is_guest = true;
        RunningGame.Start();
    }

    private void TurnBack(string message, string reason)
    {
        Log.Warning($"The visit ends here: {reason}");
        // Sets _host to null, so that later Updates find nothing to wait for.
        Dispose();
        _gno.ForgetTransmissions();
        LoadingGUI.Hide();
        GUIElements.me.main_menu.Open(false);
        GUIElements.me.dialog.OpenOK(message);
    }
}
