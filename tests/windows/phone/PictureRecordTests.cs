/*
 * Captures a diagnostic record of a running game, writes it as JSON and reads it back, so what is
 * checked is the written text and not the objects behind it. The keeper is expected as the first
 * of the sprites.
 */
using System.Text.Json;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

public sealed class PictureRecordTests : KeeperFixture
{
    [Fact]
    public void The_keeper_and_the_worlds_camera_are_written_down_as_they_are()
    {
        Keeper.components.character.control_enabled = true;
        CameraTools.letterbox!.TweenTo(0.1f, 0.1f);
        // The letterbox needs 0.1 seconds to reach 0.1, so twenty frames let it finish; the record
        // must then show between 0.09 and 0.11.
        Headless.Frames(20);
        var seen = JsonDocument.Parse(PlainJson.Write(VisualRecoveryDiagnostics.Capture([], null), indented: true)).RootElement;
        Assert.Equal((true, true, false), (seen.GetProperty("gameStarted").GetBoolean(), seen.GetProperty("playerControlEnabled").GetBoolean(), seen.GetProperty("introActive").GetBoolean()));
        Assert.Contains(seen.GetProperty("cameras").EnumerateArray().SelectMany(static camera => camera.GetProperty("effectStates").EnumerateArray()),
            static effect => effect.GetProperty("type").GetString() == "CameraLetterbox" && effect.GetProperty("amount").GetSingle() is > 0.09f and < 0.11f);
        var keeper = seen.GetProperty("sprites")[0];
        Assert.StartsWith("player", keeper.GetProperty("sprite").GetString());
        Assert.Equal(Keeper.pos.X, keeper.GetProperty("position").GetProperty("x").GetSingle(), 30f);
    }
}
