namespace Tests;

public class DeviceTests
{
    [Theory]
    [InlineData("de_DE.UTF-8", "de", "de")]
    [InlineData("pt-BR", "pt", "br")]
    [InlineData("zh-Hans-CN", "zh", "cn")]
    [InlineData("sr_RS@latin", "sr", "rs")]
    [InlineData("en-GB-de-AT", "en", "at")] // English menus in Austria
    [InlineData("es-419", "es", "us")]      // Latin America is no country
    [InlineData("", "en", "us")]
    public void Language_and_country_are_read_from_any_system_s_name(string name, string language, string country) =>
        Assert.Equal(new SystemLocale(language, country), SystemLocale.Parse(name));
}
