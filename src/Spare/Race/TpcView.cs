namespace Kerbstorm;

public class TpcView() : CameraView(distance: 20, height: 20, rotationDamping: 1, heightDamping: 1);
