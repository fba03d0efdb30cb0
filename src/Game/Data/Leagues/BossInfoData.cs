namespace Kerbstorm;

public class BossInfoData
{
    public string from = "";
    public string age = "";
    public string personality = "";
}
