namespace Kerbstorm;

public delegate void TutorialEventHandler(Actor hit);
