namespace Kerbstorm;

/// <summary>
/// Shape of a car in metres. Lengthwise places run from 0 (front bumper) to 1 (rear bumper).
/// </summary>
public sealed record CarShape(string Id, BodyKind Kind)
{
    public float Length = 4.2f, Width = 1.95f, Height = 1.42f, Clearance = 0.20f;
    public float FrontAxle = 0.19f, RearAxle = 0.80f;
    public float WheelRadius = 0.37f, WheelWidth = 0.28f;
    public float RearWheel = 1;                 // rear wheels against front wheels
    public int Spokes = 5;

    public float Nose = 0.66f, Bonnet = 0.90f, Belt = 0.92f, Deck = 0.96f, Tail = 0.90f;   // heights along the top edge
    public float ScreenFoot = 0.28f, RoofStart = 0.44f, RoofEnd = 0.80f, RearFoot = 0.95f;
    public float RoofWidth = 0.74f;             // roof against body width
    public float Crown = 0.045f;                // how far the roof falls to its ends
    public float NoseCurve = 0.20f, TailCurve = 0.10f, NoseRake = 0.12f, TailRake = 0.10f;
    public float FrontHip = 0.04f, RearHip = 0.05f;   // how far the wings rise above the wheels
    public float Flare = 0.04f;                 // how far the arches stand out
    public float Fins;                          // height of tail fins
    public bool Spats;                          // covered rear wheels
    public bool DarkTrim;                       // unpainted arches and bumpers
    public Lamps Front = Lamps.Block, Rear = Lamps.Block;
    public Spoiler Spoiler = Spoiler.None;
    public Extra[] Extras = [];

    public uint Rim = 0xD9DEE8;                 // what follows stays the same under every skin
    public uint Neon;                           // light under the car at night, 0 for none
    public int Number = -1;
    public bool DarkRoof;

    public bool Has(Extra extra) => Extras.Contains(extra);

    public Vector3 HeadLamp => new(Width * 0.36f, Clearance + 0.42f, Length / 2);
    public Vector3 TailLamp => new(Width * 0.36f, Clearance + 0.55f, -Length / 2);
    public Vector3 Exhaust => new(Width * 0.24f, Clearance + 0.12f, -Length / 2 - 0.05f);

    /// <param name="wheel">Front left, front right, rear left, rear right.</param>
    public Vector3 Hub(int wheel)
    {
        bool rear = wheel > 1;
        return new(HubX(rear) * (wheel % 2 == 0 ? -1 : 1), RadiusOf(rear), (0.5f - (rear ? RearAxle : FrontAxle)) * Length);
    }

    public float RadiusOf(bool rear) => rear ? WheelRadius * RearWheel : WheelRadius;
    internal float HubX(bool rear) => Width / 2 - WheelWidth / 2 - 0.015f + (rear && Spats ? -0.09f : Flare * 0.7f);
}
