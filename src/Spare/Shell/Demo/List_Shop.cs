namespace Kerbstorm;

/// <summary>One row of the demo shop.</summary>
public sealed record List_Shop(string name, List<Products_List> productslist);
