namespace Kerbstorm;

/// <summary>For developers: a button that blows bodies away from the actor on which this sits.</summary>
public class ExplosionTest : Component
{
    public float explosionForce = 100, explosionRadius = 20;
    public List<RigidBody> rigidbodies = [];

    Button? button;

    protected override void OnShown() => button = Scenes.Current.Add(new Button("Explosion") { Pressed = ImplementExplosion });
    protected override void OnHidden() => button?.Destroy();

    public void ImplementExplosion()
    {
        foreach (var body in rigidbodies)
            body.AddExplosion(explosionForce, ((Actor)Object).Position, explosionRadius);
    }
}
