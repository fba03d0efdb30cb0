namespace Kerbstorm;

/// <summary>For those who build scenes: exchanges the looks of many models at once.</summary>
public class MassMaterialChanger : Component
{
    public List<Model> renderersToChange = [];
    public List<ReferenceMaterials> _RefMaterials = [];

    public void ChangeMaterials()
    {
        foreach (var model in renderersToChange)
        {
            var own = model.Mesh;
            foreach (var pair in _RefMaterials.Where(pair => pair.oldMat == own))
            {
                model.Mesh = pair.newMat;
                Log.Debug("im inside");
            }
        }
    }
}
