namespace Kerbstorm;

/// <summary>One flag to pick, for a driver or a team.</summary>
public sealed class FlagButton : FlagTile
{
    public FlagButton() => Pressed = () => OnPressedFlagButton?.Invoke(this);

    public Action<FlagButton>? OnPressedFlagButton { get; set; }

    /// <summary>Of its country, such as "us".</summary>
    public string Code => Flag?.Name ?? "";

    public void SetFlagButton(Picture? sprite)
    {
        Flag = sprite;
        Name = Code;
    }

    public void SetAsSelected() => IsChosen = true;

    public void SetAsDeseleted() => IsChosen = false;
}
