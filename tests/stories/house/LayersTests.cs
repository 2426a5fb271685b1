/*
 * Compares the references found in the compiled game with the table of layers in ARCHITECTURE.md
 * and fails on each that points upward. ReadTable turns the table into pairs of folder and height,
 * and References supplies the pairs of files. A reference passes if its target stands at the same
 * height or lower, or if the list of exceptions names the file and the type.
 */
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The table of layers in ARCHITECTURE.md is true: a file uses its own layer and those below.</summary>
public sealed partial class LayersTests
{
    /// <summary>Who may, whose members, and why.</summary>
    private static readonly (string From, string[] Names, string Why)[] exceptions =
    [
        ("gui/windows/GUIElements.cs", ["FishingGUI", "PorterStationGUI", "PrayCraftGUI", "PrayReportGUI", "SoulContainerGUI", "SoulExtractorGUI", "SoulHealerGUI", "TavernEventReportGUI", "TimeMachineGUI"], "everybody reaches a window by its field"),
        ("gui/windows/GUIElements.Crafts.cs", ["PorterStationGUI", "PrayCraftGUI"], "two of them are asked for by name"),
        ("save/GameSave.cs", ["PlayersTavernEngine", "RefugeeCampData"], "the save keeps what they remember"),
        ("save/migrations/SaveRepairs.Camp.cs", ["RefugeesCampEngine"], "the camp knows who lives where"),
        ("screens/inventory/InventoryPanelGUI.Widgets.cs", ["RefugeesCampEngine"], "the purse shows a debt that the camp knows"),
        ("menus/saves/SaveSlotsMenuGUI.Loading.cs", ["RunningGame"], "the choice of a slot starts its game"),
        ("world/bubbles/BubbleWidgetDataContainer.cs", ["Alignment"], "a bubble's line says where it stands"),
        ("world/objects/life/WorldGameObject.Speech.cs", ["MultiAnswerResult", "SpeechBubbleType"], "whoever talks says how"),
        ("world/running/IWindows.cs", ["MultiAnswerResult", "SpeechBubbleType"], "and that is handed on to the windows"),
    ];

    [Fact]
    public void No_file_reaches_into_a_layer_above_its_own()
    {
        var layers = ReadTable();
        // The longest matching folder wins, so a row for "world/objects" would beat one for
        // "world". A file in a folder without a row makes MaxBy throw, and the test fails.
        int Find(string file) => layers.Where(layer => file.StartsWith(layer.Room + "/", StringComparison.Ordinal)).MaxBy(static layer => layer.Room.Length).Height;
        // Files directly in the game's root have no slash and are left out on both sides.
        var upward = new References().All.Where(one => one.From.Contains('/') && one.To.Contains('/') && Find(one.From) < Find(one.To) && !IsException(one.From, one.Name))
            .Select(static one => $"{one.From} → {one.Name} ({one.To})").Order(StringComparer.Ordinal).ToList();
        Assert.True(upward.Count == 0, $"{upward.Count} references upward:\n" + string.Join('\n', upward));
    }

    /// <summary>
    /// The name comes as "Type.Member" or as "Type", and only the type's part is compared.
    /// </summary>
    private static bool IsException(string from, string name) => Array.Exists(exceptions, one => one.From == from && one.Names.Contains(name.Split('.')[0]));

    /// <summary>Rows of layers, the highest first, each with its rooms.</summary>
    private static List<(string Room, int Height)> ReadTable()
    {
        // Skip(2) drops the heading and the line beneath it. Reversing gives the lowest row index
        // 0, so a greater height means a higher layer.
        var rows = File.ReadLines(Path.Combine(Resources.Root, "..", "ARCHITECTURE.md")).SkipWhile(static line => !line.StartsWith("| Layer |", StringComparison.Ordinal)).Skip(2).TakeWhile(static line => line.StartsWith('|')).Reverse().ToList();
        Assert.NotEmpty(rows);
        return [.. rows.SelectMany(static (row, height) => Room().Matches(row).Select(match => (match.Groups[1].Value, height)))];
    }

    [GeneratedRegex("`([^`]+)`")]
    private static partial Regex Room();
}
