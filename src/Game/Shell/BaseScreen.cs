namespace Kerbstorm;

/// <summary>One of the menu's full screens.</summary>
public abstract class BaseScreen : Element;
