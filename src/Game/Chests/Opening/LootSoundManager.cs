namespace Kerbstorm;

/// <summary>The sounds of the chest screen, on a source of their own: a skip cuts a fanfare short.</summary>
public sealed class LootSoundManager : Component
{
    public const int Turned = 0, NewCar = 1, Unveiled = 2, Dealt = 3, Opened = 4;

    static readonly string[] audioClips = ["card_turn", "car_reveal", "level_up", "card_turn", "chest_open"];

    readonly AudioSource source = new() { Group = Sound.Interface };

    protected override void OnCreated() => Object.Attach(source);

    public void PlayClip(int index)
    {
        var clip = SoundBank.Find(audioClips[index]);
        if (index != NewCar)
        {
            source.PlayOneShot(clip);
            return;
        }
        source.Clip = clip;
        source.Play();
    }

    public void Hush() => source.Stop();
}
