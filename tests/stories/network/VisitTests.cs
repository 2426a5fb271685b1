/*
 * Plays both ends of a visit one after the other, since the game's state is static and cannot be
 * host and guest at once. HearTheHost lets a bare Wire knock at the running game and records what
 * it is told, and Visit then returns to the title and plays those messages to the same game as a
 * guest. Await drives it all: it runs the frames and the Update kept in side until a condition
 * holds. Whatever has to be closed goes through Keep and is disposed at the end.
 */
using System.Diagnostics;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A visit over a real line. A process holds one game, so that is first the host's and then the guest's, and the test is the other end.</summary>
public sealed class VisitTests : NewGameFixture
{
    private const string KEEPSAKE = "left_by_the_host";

    /// <summary>Of the world, and of its size; then come its fragments.</summary>
    private const int ANNOUNCEMENTS = 2;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly List<IDisposable> opened = [];
    /// <summary>
    /// The Update of the end that the game plays at the moment. OpenTheDoor and Visit replace it,
    /// and Await calls it before each frame.
    /// </summary>
    private Action? side;

    private static List<PlayerComponent> Figures => MainGame.me.world_root.GetAllBelow<PlayerComponent>().FindAll(static figure => !figure.is_local_player);

    public override void Dispose()
    {
        opened.ForEach(static one => one.Dispose());
        // This is static and would otherwise make the next test's game a guest too.
        CustomNetworkManager.is_guest = false;
        base.Dispose();
    }

    [Fact]
    public void A_guest_comes_looks_about_leaves_and_has_a_game_of_his_own_again()
    {
        // Put down before the world is sent, so finding it later proves that the guest stands in
        // the host's world.
        WorldMap.SpawnWGO(MainGame.me.world_root, "twigs", Keeper.pos + new Vector2(0, 300), KEEPSAKE);
        // The argument is evaluated first, so the host's messages are all recorded before Visit
        // leaves his game.
        var host = Visit(HearTheHost());
        Await(static () => MainGame.game_started);
        Headless.Seconds(3);
        Assert.True(CustomNetworkManager.is_guest);
        Assert.NotNull(WorldMap.GetWorldGameObjectByCustomTag(KEEPSAKE));
        // A guest's game must not be written to a slot. After he has left and begun his own, the
        // same call has to give a slot again.
        Assert.Null(Save());

        Tap(Key.Escape);
        Fingers.Choose(GUIElements.me.ingame_menu.Node.GetAllBelow<GamepadNavigationItem>().Single(static item => item.Node.Name == "leave"));
        Await(() => host.End is not null);
        Headless.Seconds(2);
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
        Assert.Null(WorldMap.GetWorldGameObjectByCustomTag(KEEPSAKE, ignore_not_found_error: true));
        Assert.NotEmpty(MainGame.me.save.quests.GetCurrentQuests());
        Assert.NotNull(Save());
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_guests_figure_changes_neither_place_nor_light_for_the_host()
    {
        Knock(OpenTheDoor(out _));
        Await(static () => Figures.Count == 1);
        var (place, light) = (MainGame.me.player_component!.current_zone, EnvironmentEngine.cur_preset);
        // The guest's figure is moved to the church. The host's own zone, light and music must
        // stay as they were noted before.
        Figures[0].Node.Position = WorldZone.GetZoneByID("church")!.Node.Position;
        Headless.Seconds(3);
        Assert.Equal((place, light, 1), (MainGame.me.player_component.current_zone, EnvironmentEngine.cur_preset, Audio.Playlist("music").CurrentVolume));
    }

    /// <summary>
    /// One world is an empty object and the other breaks off in the middle of its text.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("{ \"_wgos\": [")]
    public void Who_is_sent_no_world_is_back_at_the_title(string map)
    {
        var messages = new List<byte[]>();
        var sender = Speaker(is_server: true);
        // The messages go into a list instead of a line, and the frames below give the speaker
        // time to send them.
        sender.send = messages.Add;
        sender.SendMapFromServerToClients(map);
        Headless.Frames(5);
        Visit(messages);
        // Waiting ends also if the game wrongly starts, so that the assertion below tells the
        // outcome at once instead of after the whole patience.
        Await(static () => GUIElements.me.dialog.is_shown || MainGame.game_started);
        Assert.Equal((false, false, true), (MainGame.game_started, CustomNetworkManager.is_guest, GUIElements.me.main_menu.is_shown));
    }

    /// <summary>As the host: all that a guest is told, from his coming to his going.</summary>
    private List<byte[]> HearTheHost()
    {
        var (guest, messages, fragments, is_sent) = (Knock(OpenTheDoor(out var speaker)), new List<byte[]>(), 0, false);
        speaker.OnDataFragmentSent += (_, _) => fragments++;
        speaker.OnDataComepletelySent += (_, _) => is_sent = true;
        Await(() =>
        {
            while (guest.TryRead(out var message)) messages.Add(message);
            // Sending may be finished before everything has come through the line. With 3
            // fragments sent, 5 messages must have been read.
            return is_sent && messages.Count == ANNOUNCEMENTS + fragments;
        });
        // The guest's figure has to appear beside the keeper, 0.8 to 1.5 grid cells away.
        Assert.InRange(Vector2.Distance(Assert.Single(Figures).Node.Position, Keeper.pos) / SnorvConsts.GRID_SIZE, 0.8f, 1.5f);
        guest.Dispose();
        Await(static () => Figures.Count == 0);
        return messages;
    }

    /// <summary>As the guest, from the title, at a host who says this.</summary>
    private Wire Visit(List<byte[]> messages)
    {
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        var door = Keep(new WireListener(0));
        side = Keep(new VisitedHost(Speaker(is_server: false), door.Port)).Update;
        Wire? host = null;
        // Accept is asked again in each round until it gives a line, and the first one is kept.
        Await(() => (host ??= door.Accept()) is not null);
        messages.ForEach(Keep(host!).Send);
        return host!;
    }

    private int OpenTheDoor(out GlobalNetworkObject speaker)
    {
        var host = Keep(new HostedGuest(speaker = Speaker(is_server: true), 0) { on_connect = static () => { } });
        side = host.Update;
        return host.door_port;
    }

    private Wire Knock(int port)
    {
        var guest = Keep(new Wire(port));
        guest.Send(GlobalNetworkObject.Write(RemoteCall.AddPlayer, static message => message.Write7BitEncodedInt(0)));
        return guest;
    }

    private static GlobalNetworkObject Speaker(bool is_server)
    {
        var made = Node.Create("gno").Add<GlobalNetworkObject>();
        made.Init(is_server);
        return made;
    }

    /// <summary>
    /// Gives null unless the game hands a slot to the callback within one second of game time.
    /// </summary>
    private static SaveSlotData? Save()
    {
        SaveSlotData? written = null;
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, slot => written = slot);
        Headless.Seconds(1);
        return written;
    }

    /// <summary>The line has threads of its own, which know nothing of the game's clock.</summary>
    private void Await(Func<bool> has_come)
    {
        // Asks the condition first, then lets the network and one frame run. The patience is real
        // time, and the short sleep leaves the line's threads room to work.
        for (var watch = Stopwatch.StartNew(); !has_come(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed < Patience, "It doesn't come.");
            side?.Invoke();
            Headless.Frames(1);
        }
    }

    private T Keep<T>(T one) where T : IDisposable
    {
        opened.Add(one);
        return one;
    }
}
