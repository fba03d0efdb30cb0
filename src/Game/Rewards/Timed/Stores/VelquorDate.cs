namespace Kerbstorm;

public static class VelquorDate
{
    public static DateTime GetStartOfThisDay() => Clock.Now.Date;
}
