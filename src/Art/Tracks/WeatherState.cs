namespace Kerbstorm;

public enum WeatherState { Rain, Dry }
