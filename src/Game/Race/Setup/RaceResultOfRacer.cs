namespace Kerbstorm;

public class RaceResultOfRacer
{
    public int finishPole;
    public int startPole;
    public float gainedXp;
    public int gainedCoin;
}
