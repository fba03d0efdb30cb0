namespace Kerbstorm;

public sealed class EndGameResultObleraNotification : Element
{
    public void SetObleraNotification(string text) => Add(new SpokenLine(Oblera.Head, text));

    public void AnimateSpeech() { }
}
