namespace Kerbstorm;

/// <summary>The guide before her yard, with one thing to say and one button.</summary>
public abstract class GuideSpeechView : Popup
{
    protected GuideWelcome Fill(BossAsset guide, SpechAsset speech, string answerKey, Action answered, string title = "")
    {
        string name = guide.NameInCapitals;
        string about = Texts.FindOrNull("Bosses", $"{guide.bossName}_Personality") ?? guide.bossInfoData.personality;
        var face = Add(new GuideWelcome(name, about, SpechLabel.WordsOf(speech.spechDatas[0]), MenuWords.Word(answerKey), title));
        face.Answer.Pressed = answered;
        return face;
    }

    protected override void OnShown() => Cue.Play("window_show");
}
