namespace Kerbstorm;

partial class CarAbilityController
{
    public void ImplementBeamAbility(Beam booster) => throw new NotImplementedException();
    public void ImplementSpecialBeamAbility(Beam booster, Action? success, Action? failed) => throw new NotImplementedException();
}
