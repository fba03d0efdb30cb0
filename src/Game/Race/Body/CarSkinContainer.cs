namespace Kerbstorm;

/// <summary>Shows and hides the parts of a body that belong to one of its skins.</summary>
public class CarSkinContainer : Component
{
    public sealed record SkinObject(SceneObject skinObject, bool toggle);
    public sealed record SkinTemplate(string skinId, List<SkinObject> skinObjects);

    public List<SkinTemplate> skinTemplates = [];

    public void SetSkinTemplate(string skinId)
    {
        foreach (var part in skinTemplates.Where(template => template.skinId == skinId).SelectMany(template => template.skinObjects))
            part.skinObject.Active = part.toggle;
    }
}
