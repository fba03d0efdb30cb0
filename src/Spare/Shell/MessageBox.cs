namespace Kerbstorm;

/// <summary>A sentence with one or two buttons. Enter applies, Escape cancels.</summary>
public sealed class MessageBox : Prompt
{
    public readonly Button ApplyButton, CancelButton;
    public Action? ApplyAction, CancelAction;

    public MessageBox() : base("", "", null, default, hasCross: false)
    {
        ApplyButton = AddButton("", ButtonKind.Primary, OnApply);
        CancelButton = AddButton("", ButtonKind.Second, OnCancel);
        CancelButton.Shortcut = Key.Escape;
    }

    public static MessageBox Show(string message) =>
        Show(message, null, null, Texts.Find(MainMenuUI.Table, "Apply"), Texts.Find(MainMenuUI.Table, "Ok"));

    public static MessageBox Show(string message, Action? apply, Action? cancel, string applyText, string cancelText)
    {
        var box = Template.Find(B.ResourcesSettings.MessageBox)!.Make<MessageBox>();
        box.Init(message, apply, cancel, applyText, cancelText);
        box.Open();
        return box;
    }

    public void Init(string message, Action? apply, Action? cancel, string applyText, string cancelText)
    {
        Message.Text = message;
        ApplyButton.Text = applyText;
        ApplyButton.Active = apply != null;
        CancelButton.Text = cancelText;
        ApplyAction = apply;
        CancelAction = cancel;
    }

    public void OnApply()
    {
        ApplyAction.SafeInvoke();
        Close();
    }

    public void OnCancel()
    {
        CancelAction.SafeInvoke();
        Close();
    }
}
