namespace Kerbstorm;

/// <summary>Adds to the combo score of a racer.</summary>
public class ComboObserver(Racer racer)
{
    public Action<int>? OnDeltaComboValueChanged;
    public Racer racer = racer;

    public void AddComboValue(int amount)
    {
        racer.racerCurrentComboScore += amount;
        OnDeltaComboValueChanged?.Invoke(amount);
    }
}
