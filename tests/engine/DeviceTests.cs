/*
 * Checks which language is taken from the locale variables, with a lookup function in place of the
 * real environment.
 */
namespace Hollowmere.Engine.Tests;

public class DeviceTests
{
    /// <summary>
    /// An empty variable counts as unset; country, encoding and modifier are cut off. "C" is set
    /// and means English, so the Russian below it isn't asked.
    /// </summary>
    [Theory]
    [InlineData(null, null, "pt_BR.UTF-8", "pt")]
    [InlineData("", "de_AT@euro", "en_US.UTF-8", "de")]
    [InlineData("ja", "de_DE", "ru_RU", "ja")]
    [InlineData("C.UTF-8", null, "ru_RU", "en")]
    [InlineData(null, null, null, "en")]
    public void The_language_is_that_of_the_first_locale_that_is_set(string? all, string? messages, string? general, string language) =>
        Assert.Equal(language, Device.LanguageOf(name => name switch { "LC_ALL" => all, "LC_MESSAGES" => messages, _ => general }));
}
