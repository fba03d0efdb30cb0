namespace Kerbstorm;

/// <summary>The bubble over one car. That of a boss always shows its head; any other is seen only while it holds an emoji.</summary>
public class BossIndicator : Element
{
    const float EmojiSeconds = 3, Tip = 16;
    const float FullSizeWithin = 22, SmallestScale = .55f; // metres from the camera

    public CarController car = null!;
    /// <summary>Metres above the car.</summary>
    public float ekstraY = 2.1f;
    public readonly Image bossHeadImage, emojiImage;
    public readonly Element arrowImage;
    public bool isBossCarIndicator;

    Tween? coming;

    public BossIndicator()
    {
        Size = new(84, 84 + Tip);
        Pivot = new(.5f, 1);
        Add(arrowImage = new Image(new Sticker("marker bubble", Bubble))
        {
            Pivot = new(.5f, 1),
            Components = [new PopIn()],
            Children =
            [
                bossHeadImage = new Image { Top = 8, Size = new(68, 68) },
                emojiImage = new Image { Top = 12, Size = new(60, 60) },
            ]
        });
    }

    public void SetNormalRacerIndicator(CarController racer) => Set(racer, isBoss: false);

    public void SetBossRacerIndicator(CarController racer, BossAsset boss)
    {
        bossHeadImage.Picture = boss.headSprite;
        Set(racer, isBoss: true);
    }

    void Set(CarController racer, bool isBoss)
    {
        car = racer;
        isBossCarIndicator = isBoss;
        Rest();
    }

    public void UpdatePosition()
    {
        if (!arrowImage.Active)
            return;
        var over = car.Actor.Position + Vector3.UnitY * ekstraY;
        var place = Camera.Main?.ToCanvas(over);
        Opacity = place == null ? 0 : 1;
        if (place == null)
            return;
        Scale = new(Math.Clamp(FullSizeWithin / Vector3.Distance(Camera.Main!.Position, over), SmallestScale, 1));
        Place = place.Value;
    }

    /// <summary>Delayed calls instead of a routine: a pause hides the marker, and would leave the emoji standing for good.</summary>
    public void OnShowEmoji(EmojiType emoji, float delay = 0)
    {
        coming?.Stop();
        coming = After(delay, () =>
        {
            emojiImage.Picture = GameData.GetEmojiSprite((int)emoji);
            bossHeadImage.Active = false;
            emojiImage.Active = true;
            arrowImage.Active = true;
            coming = After(EmojiSeconds, Rest);
        });
    }

    void Rest()
    {
        arrowImage.Active = isBossCarIndicator;
        bossHeadImage.Active = isBossCarIndicator;
        emojiImage.Active = false;
    }

    static void Bubble(SKCanvas canvas, SKRect area)
    {
        float radius = area.Width / 2, foot = area.Bottom - Tip - 8;
        canvas.DrawCircle(radius, radius, radius + 3, Brush.Fill(Tone.Ink));
        Brush.Facet(canvas, 2, Tone.Ink, radius - 20, foot, radius + 20, foot, radius, area.Bottom + 5);
        canvas.DrawCircle(radius, radius, radius - 1, Brush.Fill(Tone.Paper));
        Brush.Facet(canvas, 1, Tone.Paper, radius - 16, foot - 2, radius + 16, foot - 2, radius, area.Bottom - 2);
    }
}
