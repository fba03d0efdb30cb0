namespace Kerbstorm;

/// <summary>Marks a static method that adds pages to the <see cref="Gallery"/>. That is all it takes to be found.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class PagesAttribute : Attribute;
