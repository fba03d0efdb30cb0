namespace Kerbstorm;

/// <summary>One look and the one that replaces it. Colours live in the meshes, so a material is a mesh.</summary>
public record ReferenceMaterials(Mesh oldMat, Mesh newMat);
