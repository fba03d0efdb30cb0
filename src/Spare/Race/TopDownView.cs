namespace Kerbstorm;

public class TopDownView() : CameraView(distance: 30, height: 40, rotationDamping: 0, heightDamping: 3);
