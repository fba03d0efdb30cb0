namespace Kerbstorm;

/// <summary>The perk of the player's car. It acts by itself: the button only shows when, and explains it when pressed.</summary>
public class SpecialAbilityView : Pressable
{
    public Action? _onPresedInfoButton;

    public readonly Image boosterImage, specialAbilityCooldownImage;
    public readonly Lettering coolDownText;
    public readonly Bubble infoParent;

    Sequence? coolDown;

    public SpecialAbilityView()
    {
        Size = new(84, 92);
        Pressed = OnPressedInfoButton;
        Children =
        [
            boosterImage = new Image { Top = 6, Size = new(56, 56) },
            specialAbilityCooldownImage = new Image(RaceControls.Plate) { Fill = 0, FillShape = FillShape.Bottom },
            new Label(RaceControls.Text("Perk")) { Left = 2, Right = 2, Bottom = 3, Style = Style.Tag, Colour = Tone.TextSoft },
            coolDownText = new Lettering("", Style.Heading) { Top = 12, Width = 80, Active = false },
            infoParent = new Bubble("") { Right = 0, Bottom = 120, Width = 400, Tip = new(.9f, 1), Active = false },
        ];
    }

    public Label infoText => infoParent.Label;

    public void SetSprites(Picture? picture) => boosterImage.Picture = picture;
    public void SliderFillAmount(float fill) => specialAbilityCooldownImage.Fill = fill;
    public void OnPressedInfoButton() => _onPresedInfoButton?.Invoke();

    /// <param name="time">0 or less: the perk needs no rest.</param>
    public void StartCoolDown(float time)
    {
        if (time <= 0)
        {
            StartUsedAnimation();
            return;
        }
        coolDown?.Stop();
        if (IsShown)
            coolDown = Run(Rest(time));
    }

    public void StartUsedAnimation()
    {
        Tween.StopAll(boosterImage);
        boosterImage.Tint = SKColors.White;
        boosterImage.TintTo(SKColors.Gray, .5f).BackAndForth(6);
    }

    public void SpecialAbilityViewInfoSet(string text, float time)
    {
        infoText.Text = text;
        infoParent.OpenFor(time);
    }

    IEnumerator<Wait> Rest(float time)
    {
        coolDownText.Active = true;
        for (float remaining = time; remaining > 0;)
        {
            SliderFillAmount(remaining / time);
            remaining -= Time.Delta;
            coolDownText.Write((int)remaining);
            yield return Wait.Frame;
        }
        coolDownText.Active = false;
        SliderFillAmount(0);
    }

    protected override void Draw(SKCanvas canvas) => RaceControls.Plate.Draw(canvas, Area);
}
