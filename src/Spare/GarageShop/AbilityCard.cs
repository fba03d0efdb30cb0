namespace Kerbstorm;

/// <summary>A booster on a plain card with its description. The garage's list has its own cards.</summary>
public sealed class AbilityCard : Pressable
{
    readonly Image abilityImage = new() { Top = 28, Size = new(130, 130) };
    readonly Label abilityNameText = new() { Left = 16, Right = 16, Top = 168, Style = Style.Heading };
    readonly Label aboutAbilityText = new() { Left = 20, Right = 20, Top = 216, Wraps = true, Style = Style.Body };
    readonly Label abilityUnclockedText = new() { Left = 16, Right = 16, Bottom = 22, Style = Style.Label, Active = false };

    public AbilityCard()
    {
        Size = new(400, 400);
        Pressed = () => OnPressedToCard?.Invoke(this);
        Children = [new Plate(Surface.Panel), abilityImage, abilityNameText, aboutAbilityText, abilityUnclockedText];
    }

    public Action<AbilityCard>? OnPressedToCard { get; set; }

    public void SetAbilityViewCard(PlayerBoosterData booster)
    {
        var preset = GameData.FindBooster(booster.boosterID)!;
        abilityImage.Picture = preset.abilitySprite;
        abilityNameText.Text = preset.Title;
        aboutAbilityText.Text = Texts.Find("Abilities", preset.AbilityName);
    }

    public void AbilityUnlockedText(int level)
    {
        abilityUnclockedText.Text = Texts.Fill(MenuWords.Word("Garage_ReachLevelTitle"), level);
        abilityUnclockedText.Active = true;
        abilityImage.Tint = SKColors.Gray;
    }
}
