using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>A box with the player's name. It stores nothing: names are changed in the profile.</summary>
public sealed class ChangeNickName : Singleton<ChangeNickName>
{
    const string AskedKey = "nn";

    public readonly Prompt Holder = new(Word("Name_Title"), Word("Name_Hint"), null, Tone.Second) { Stays = true, Active = false };
    public readonly InputBox InputField = new();

    public ChangeNickName()
    {
        Holder.AddPiece(InputField);
        Holder.AddButton(Word("Name_Confirm"), ButtonKind.Primary, OnApplyNickname);
        Holder.AddButton(Word("Cancel"), ButtonKind.Second, OnCancel);
    }

    public void Show()
    {
        InputField.Text = PlayerProfile.RealName;
        Holder.Open();
    }

    public void OnApplyNickname() => Holder.Close();

    public void OnCancel() => Holder.Close();

    protected override void AwakeSingleton()
    {
        Object.Add(Holder);
        if (!Preferences.Has(AskedKey))
            Show();
    }
}
