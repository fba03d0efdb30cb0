namespace Kerbstorm;

/// <summary>Pictures for the bodies of cars.</summary>
public class TextureDatas : Asset
{
    public List<Picture> carTextures = [];
}
