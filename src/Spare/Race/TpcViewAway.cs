namespace Kerbstorm;

public class TpcViewAway() : CameraView(distance: 40, height: 40, rotationDamping: 1, heightDamping: 1);
