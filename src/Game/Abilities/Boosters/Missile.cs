namespace Kerbstorm;

public class Missile : Booster
{
    public override void ImplementAbility() => throw new NotImplementedException();
    public override IEnumerator<Wait> SetTimer() => throw new NotImplementedException();
    public override void ShowAbility() => throw new NotImplementedException();
    public override void BreakShowAbility() => throw new NotImplementedException();
    public override string GetInfoText() => throw new NotImplementedException();
    public override bool ShouldAiUseAbility() => throw new NotImplementedException();
    public override void ImplementSpecialAbility() => throw new NotImplementedException();
}
