using System.Security.Cryptography;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// Disks fail in many ways. Whatever happens to a slot's files, the newest whole game of them is loaded, untouched, and the
/// player reads when it isn't the last one. HOLLOWMERE_SAVES names a folder of saves to damage, HOLLOWMERE_DAMAGED how often.
/// </summary>
public sealed class DamagedSavesTests : NewGameFixture
{
    private const int SEED = 20261225;

    private static readonly string? folder = Environment.GetEnvironmentVariable("HOLLOWMERE_SAVES");
    private static readonly int times = Asked.For("HOLLOWMERE_DAMAGED", 150);

    private readonly Random _random = new(SEED);
    private readonly List<string> _told = [];

    [Fact]
    public void A_damaged_slot_gives_its_newest_whole_game_and_says_so()
    {
        var games = folder is null ? Play() : [.. Directory.GetFiles(folder, "*.dat*").Order(StringComparer.Ordinal).Select(File.ReadAllBytes)];
        GUIElements.me.saves.StopPlayingGame();
        var known = games.ConvertAll(static game => Describe(GameSave.FromBinary(game)!));
        var files = new SaveFiles(UserData.Folder, "9");
        var slot = new SaveSlotData { filename_no_extension = "9" };
        Log.Written += Listen;
        for (var i = 0; i < times; i++)
        {
            var whole = new string?[files.Candidates.Length];
            for (var place = 0; place < whole.Length; place++) whole[place] = Lay(files.Candidates[place], games, known, is_newest: place == 0);
            _told.Clear();
            string? loaded = null;
            PlatformSpecific.LoadGame(slot, save => loaded = Describe(save));
            Headless.Frames(3);
            var newest = Array.FindIndex(whole, static game => game is not null);
            Assert.True(loaded == (newest < 0 ? null : whole[newest]), $"{i} of {SEED}: {string.Join(", ", whole.Select(static game => game is null ? "damaged" : "whole"))}, but loaded {loaded ?? "nothing"}");
            Assert.True(newest == 0 || (newest < 0 ? GUIElements.me.dialog.is_shown : _told.Count == 1), $"{i} of {SEED}: nobody told the player");
            if (GUIElements.me.dialog.is_shown) GUIElements.me.dialog.Hide();
        }
        Log.Written -= Listen;
    }

    /// <summary>Whatever an older game has saved can be played on in this one, and nothing of it waits for a better copy.</summary>
    [Fact]
    public void Games_of_every_age_go_on()
    {
        var trouble = new List<string>();
        foreach (var file in folder is null ? [] : Directory.GetFiles(folder, "*.dat*"))
        {
            GUIElements.me.saves.StopPlayingGame();
            Errors.Clear();
            File.Copy(file, new SaveFiles(UserData.Folder, "9").data, true);
            GUIElements.me.saves.OnSelectSlotPressed(new() { filename_no_extension = "9" });
            WaitForGame();
            if (MainGame.me.save.map.set_aside_count + UnknownItems.Count() is > 0 and var count) trouble.Add($"{file}: {count} things are unknown");
            trouble.AddRange(Errors.Select(error => $"{file}: {error}"));
            if (GUIElements.me.dialog.is_shown) GUIElements.me.dialog.Hide();
        }
        Assert.True(trouble.Count == 0, string.Join('\n', trouble));
    }

    /// <summary>The first evening, an hour later, and with full pockets.</summary>
    private static List<byte[]> Play()
    {
        List<byte[]> games = [Save()];
        Headless.Seconds(20);
        games.Add(Save());
        Keeper.AddToInventory("stick", 12);
        WorldMap.GetWorldGameObjectByObjId("mf_box_stuff")!.AddToInventory("wood", 3);
        games.Add(Save());
        return games;
    }

    private static byte[] Save()
    {
        MainGame.me.save.PrepareForSave();
        return MainGame.me.save.ToBinary();
    }

    private static string Describe(GameSave save) => Convert.ToHexString(SHA256.HashData(SmartSerializer.Serialize(save)))[..16];

    /// <summary>A file of the slot: missing, whole or damaged. Tells which game can be had from it.</summary>
    private string? Lay(string path, List<byte[]> games, List<string> known, bool is_newest)
    {
        File.Delete(path);
        var chosen = _random.Next(games.Count);
        if (!is_newest && _random.Next(4) == 0) return null;
        var game = games[chosen];
        var bytes = is_newest || _random.Next(2) == 0 ? Damage(game, games[_random.Next(games.Count)]) : game;
        File.WriteAllBytes(path, bytes);
        return bytes.AsSpan().SequenceEqual(game) ? known[chosen] : null;
    }

    private byte[] Damage(byte[] game, byte[] other)
    {
        byte[] bytes = [.. game];
        for (var hits = _random.Next(1, 4); hits > 0 && bytes.Length > 16; hits--)
        {
            var (at, size) = (_random.Next(bytes.Length), 1 << _random.Next(17));
            var hit = bytes.AsSpan(at, Math.Min(size, bytes.Length - at));
            switch (_random.Next(8))
            {
                case 0: bytes = bytes[..at]; break;                                         // the disk was full
                case 1: bytes = [.. bytes[..at], .. bytes[(at + hit.Length)..]]; break;     // a hole
                case 2: hit.Clear(); break;
                case 3: bytes.AsSpan(at).Clear(); break;                                    // the machine lost its power
                case 4: bytes[at] ^= (byte)(1 << _random.Next(8)); break;
                case 5: _random.NextBytes(hit); break;
                case 6: bytes.AsSpan(_random.Next(bytes.Length - hit.Length + 1), hit.Length).CopyTo(hit); break;
                default: other.AsSpan(0, Math.Min(at, other.Length)).CopyTo(bytes); break;    // half of this one, half of that
            }
        }
        return bytes;
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (text.StartsWith("The player will read", StringComparison.Ordinal)) _told.Add(text);
    }
}
