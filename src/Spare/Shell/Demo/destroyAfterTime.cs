namespace Kerbstorm;

/// <summary>Lets the amount of a demo purchase rise, and then books it.</summary>
public sealed class destroyAfterTime : Component
{
    public float speed = 60, timer = 2.8f;

    protected override void OnStarted() => After(timer, Finish);

    protected override void OnFrame() => Element.Offset -= new Vector2(0, speed * Time.Delta);

    void Finish()
    {
        var wallet = GlobalManager.instance;
        wallet.popUp.Active = false;
        wallet.AddMoney();
        Object.Destroy();
    }
}
