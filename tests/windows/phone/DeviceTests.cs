/*
 * Tests what the phone version derives from its device and language: a strength tier, two
 * recognised models, names for screen shapes and translated texts. The tiers, models and shapes
 * are plain functions of their arguments. The texts depend on static state, namely the current
 * language and the table last loaded, so the order of those assignments decides each result.
 */
using Hollowmere.Engine;
using Kestrune.Port;
using Profile = Kestrune.Port.AndroidDeviceProfile;

namespace Hollowmere.Tests;

public sealed class DeviceTests : GuiFixture
{
    /// <summary>
    /// The rows mark the borders: 3000 of memory is still Medium and 2999 is Low, yet 0 gives
    /// Medium and is not treated as the smallest amount. With equal numbers Vulkan gives High,
    /// OpenGLES2 Medium and None Low.
    /// </summary>
    [Theory]
    [InlineData(8000, 50, GraphicsInterface.Vulkan, Profile.Tier.High)]
    [InlineData(8000, 50, GraphicsInterface.OpenGLES2, Profile.Tier.Medium)]
    [InlineData(0, 50, GraphicsInterface.Vulkan, Profile.Tier.Medium)]
    [InlineData(3000, 45, GraphicsInterface.OpenGLES3, Profile.Tier.Medium)]
    [InlineData(2999, 45, GraphicsInterface.OpenGLES3, Profile.Tier.Low)]
    [InlineData(8000, 25, GraphicsInterface.OpenGLES2, Profile.Tier.Low)]
    [InlineData(8000, 50, GraphicsInterface.None, Profile.Tier.Low)]
    public void Phones_are_weak_or_strong(int memory, int shaders, GraphicsInterface api, Profile.Tier tier) =>
        Assert.Equal(tier, Profile.Classify(memory, shaders, api));

    [Fact]
    public void Two_models_are_known_by_name()
    {
        // Letter case, outer spaces and a maker's name in front do not matter, but the graphics
        // interface does. For the other model a word after the number spoils the match.
        Assert.True(Profile.MatchesXiaomiAdreno650OpenGl(" Maker m2007j3sy ", "Adreno (TM) 650", GraphicsInterface.OpenGLES3));
        Assert.False(Profile.MatchesXiaomiAdreno650OpenGl("M2007J3SY", "Adreno (TM) 650", GraphicsInterface.Vulkan));
        Assert.True(Profile.MatchesRealmeC85("Maker RMX5566"));
        Assert.False(Profile.MatchesRealmeC85("RMX5566 Pro"));
        // The shapes are steps and not exact ratios: 2 is already called 19.5:9, 1.9 is 18:9, and
        // 1.2 lies below the last step.
        Assert.Equal(["21:9", "19.5:9", "18:9", "4:3", "narrow"], new[] { 2.4f, 2, 1.9f, 1.33f, 1.2f }.Select(Profile.AspectName));
    }

    [Fact]
    public void Texts_of_phones_follow_the_language_and_fall_back_to_what_the_caller_has()
    {
        NQL.cur_lng = new() { id = "de" };
        AndroidPortText.Load("en|de\r\nRotate|Drehen\r\n\r\nBack|Zurück|zu viel\r\nWork|");
        // "Back" has three cells under a header of two, so its row is dropped and the English text
        // is used. "Work" has an empty cell, which counts as a translation. "Apply" is not in the
        // table and falls back to English.
        Assert.Equal(("Drehen", "Back", "", "Apply"), (AndroidPortText.Get("Girar", "Rotate"), AndroidPortText.Get("Voltar", "Back"), AndroidPortText.Get("Trabalhar", "Work"), AndroidPortText.Get("Aplicar", "Apply")));
        NQL.cur_lng = new() { id = "pt-br" };
        // For pt-br the caller's first text is the answer, and no column is needed.
        Assert.Equal("Girar", AndroidPortText.Get("Girar", "Rotate"));
        // Loading null empties the table, so German falls back to English too.
        AndroidPortText.Load(null);
        NQL.cur_lng = new() { id = "de" };
        Assert.Equal("Rotate", AndroidPortText.Get("Girar", "Rotate"));
        // Loads the table that ships with the game, which checks its content and leaves it in
        // place of the samples.
        AndroidPortText.Load(Resources.Load<string>("Kestrune/MobileText"));
        Assert.Equal("Drehen", AndroidPortText.Get("Girar", "Rotate"));
    }
}
