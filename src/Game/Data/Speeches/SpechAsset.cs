namespace Kerbstorm;

public class SpechAsset : Asset
{
    public List<SpechData> spechDatas = [];
}
