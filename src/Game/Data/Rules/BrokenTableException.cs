namespace Kerbstorm;

/// <summary>A table does not keep a rule of <see cref="ContentRules"/>. The game goes on with it.</summary>
public sealed class BrokenTableException(string rule) : Exception(rule);
