namespace Tools;

/// <summary>Something that takes a press, and a spot where the pointer gets at it.</summary>
sealed record Target(Element Element, Vector2 Spot)
{
    /// <summary>Shares of the window. A veil is touched beside the panel that covers its middle.</summary>
    static readonly Vector2[] margins = [new(.5f, .02f), new(.5f, .98f), new(.01f, .5f)];

    /// <summary>Rows of a list, and a button that was built anew, are the same to the player. A badge makes it another.</summary>
    public object Sort => field ??= (OwnersOf(Element).FirstOrDefault(), Element.GetType(), Element.Pressed?.Method, Seat, HasBadge);

    public bool HasBadge => Element.AllBelow<Badge>().Exists(badge => badge is { IsShown: true, Text: not "" });

    public Key? Shortcut => (Element as Pressable)?.Shortcut;

    int Seat => Element.Above<ScrollView>() == null ? Element.Parent!.Children.IndexOf(Element) : 0;

    public static List<Target> AllInReach() => [.. Scenes.FindAll<Element>().Select(Of).OfType<Target>()];

    /// <summary>None when it takes no press, or cannot be reached.</summary>
    public static Target? Of(Element element)
    {
        if (!element.IsShown || !Listens(element))
            return null;
        if (IsTouched(element, element.Place))
            return new(element, element.Place);
        if (element is not Backdrop)
            return null;
        var window = Canvas.Window;
        return margins
            .Select(share => new Vector2(window.Left + share.X * window.Width, window.Top + share.Y * window.Height))
            .Where(spot => IsTouched(element, spot))
            .Select(spot => new Target(element, spot))
            .FirstOrDefault();
    }

    /// <summary>Whether the pointer would touch the element there, or something in it.</summary>
    public static bool IsTouched(Element element, Vector2 spot)
    {
        if (!Canvas.Window.Contains(spot.X, spot.Y))
            return false;
        SceneObject? front = Canvas.FrontAt(spot);
        while (front != null && front != element)
            front = front.Parent;
        return front != null;
    }

    static bool Listens(Element element) =>
        element is Pressable button ? button.WouldAct : element.Pressed != null;

    /// <summary>The classes of the game that it stands in, the nearest first.</summary>
    static IEnumerable<string> OwnersOf(Element element)
    {
        for (var above = element.Parent; above != null; above = above.Parent)
            if (above.GetType().Assembly == typeof(Game).Assembly)
                yield return above.GetType().Name;
    }

    public override string ToString()
    {
        string words = (Element as Button)?.Text is { Length: > 0 } text ? text : Element.Below<Label>()?.Text ?? "";
        return $"{Element.Name} \"{words}\" in {string.Join(" in ", OwnersOf(Element).Take(2))}";
    }
}
