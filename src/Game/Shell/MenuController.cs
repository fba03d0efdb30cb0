namespace Kerbstorm;

public partial class MenuController : Singleton<MenuController>
{
    public BaseScreen? currentBaseScreen;

    protected override void AwakeSingleton() { }
}
