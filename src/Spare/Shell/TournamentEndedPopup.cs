using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>Says that a tournament is over.</summary>
public sealed class TournamentEndedPopup : Prompt
{
    public TournamentEndedPopup() : base(Word("Tournament_Title"), "", Showpieces.Bell, Tone.Epic)
    {
        Stays = true;
        Message.Literal = true;
        AddButton(Word("Ok"), ButtonKind.Primary, OnPressedOk);
    }

    public void SetTournamentEndedPopup(string? name) =>
        Message.Text = name == null ? Word("Tournament_EndedUnnamed") : Texts.Fill(Word("Tournament_EndedNamed"), name);

    public void OnPressedOk() => Close();
}
