namespace Kerbstorm;

public class ImminuePerk : Perk
{
    public List<string> idOfBoosters = [];

    public override void HandleUsed() => throw new NotImplementedException();
}
