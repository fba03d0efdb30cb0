namespace Kerbstorm;

/// <summary>The effects without rules, for the filmed tutorial.</summary>
partial class CarAbilityController
{
    public void TutorialTurbo(bool activate, float power) => throw new NotImplementedException();
    public void TutorialSleep(bool activate, CarController target) => throw new NotImplementedException();
    public void TutorialSabotage(DriftAIControl target, bool active) => throw new NotImplementedException();
    public void TutorialSlowDown(float drag) => throw new NotImplementedException();
    public void TutorialRage(bool activate) => throw new NotImplementedException();
    public void TutorialShield(bool active) => throw new NotImplementedException();
    public void TutorialMine(Template mine, Actor target) => throw new NotImplementedException();
    public void TutorialSlick(Template slick, CarController target) => throw new NotImplementedException();
    public TutorialRocket TutorialRocket(Template rocket, Actor target, bool useCustomPosition, Vector3 position, bool first) => throw new NotImplementedException();
    public IEnumerator<Wait> TutorialShockwave() => throw new NotImplementedException();
    public IEnumerator<Wait> TutorialBeam(float distance) => throw new NotImplementedException();
}
