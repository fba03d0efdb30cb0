namespace Kerbstorm;

/// <summary>The cars of the game, one record each.</summary>
public static class CarShapes
{
    public static readonly CarShape[] All =
    [
        // Pebble. Small as a stone from the beach and just as round.
        new("s_1", BodyKind.Closed)
        {
            Length = 3.40f, Width = 1.84f, Height = 1.60f, Nose = 0.74f, Bonnet = 1.00f, Belt = 1.00f, Deck = 1.02f, Tail = 0.90f,
            FrontAxle = 0.19f, RearAxle = 0.81f, ScreenFoot = 0.20f, RoofStart = 0.42f, RoofEnd = 0.74f, RearFoot = 0.97f, RoofWidth = 0.70f, Crown = 0.20f,
            NoseCurve = 0.26f, TailCurve = 0.24f, TailRake = 0.16f, FrontHip = 0.05f, RearHip = 0.05f, Front = Lamps.Round, Rear = Lamps.Round, Rim = 0xF7F7F2,
        },

        // Longcrate. A delivery truck, and what it delivers is mostly itself.
        new("s_14", BodyKind.Truck)
        {
            Length = 5.00f, Width = 2.04f, Height = 1.80f, Clearance = 0.34f, Nose = 0.96f, Bonnet = 1.14f, Belt = 1.16f, Deck = 0.94f, Tail = 0.94f,
            FrontAxle = 0.17f, RearAxle = 0.78f, ScreenFoot = 0.17f, RoofStart = 0.25f, RoofEnd = 0.37f, RearFoot = 0.39f, RoofWidth = 0.82f,
            WheelRadius = 0.43f, WheelWidth = 0.32f, NoseCurve = 0.10f, NoseRake = 0.02f, TailRake = 0, TailCurve = 0.0f, RearHip = 0, Flare = 0.06f,
            DarkTrim = true,
            Front = Lamps.Round, Extras = [Extra.StovePipe, Extra.BreadSign], Spokes = 6, Rim = 0xF7F7F2,
        },

        // Landslide. Nose down, tail up, stacks in the air: the whole road is its own.
        new("s_21", BodyKind.Closed)
        {
            Length = 4.70f, Width = 2.06f, Height = 1.62f, Clearance = 0.32f, Nose = 0.94f, Bonnet = 1.10f, Belt = 1.14f, Deck = 1.20f, Tail = 1.16f,
            FrontAxle = 0.20f, RearAxle = 0.78f, ScreenFoot = 0.36f, RoofStart = 0.47f, RoofEnd = 0.64f, RearFoot = 0.83f,
            WheelRadius = 0.43f, RearWheel = 1.14f, WheelWidth = 0.38f, NoseCurve = 0.06f, TailCurve = 0.04f, NoseRake = -0.10f, RearHip = 0.08f, Flare = 0.09f,
            Front = Lamps.Twin, Rear = Lamps.Block, Extras = [Extra.BullBar, Extra.Stacks, Extra.BonnetScoop], Rim = 0xE8ECF2,
        },

        // Embertail. Round back, fat hips and a tray of a tail that glows last.
        new("s_9", BodyKind.Closed)
        {
            Length = 4.25f, Width = 2.02f, Height = 1.30f, Clearance = 0.15f, Nose = 0.58f, Bonnet = 0.80f, Belt = 0.88f, Deck = 0.98f, Tail = 0.80f,
            ScreenFoot = 0.27f, RoofStart = 0.43f, RoofEnd = 0.58f, RearFoot = 0.94f, RoofWidth = 0.68f, FrontHip = 0.10f, RearHip = 0.13f, Crown = 0.07f,
            NoseCurve = 0.28f, TailCurve = 0.22f, TailRake = 0.16f, Front = Lamps.Round, Rear = Lamps.Slim, Spoiler = Spoiler.Tray, WheelWidth = 0.32f,
            Extras = [Extra.Splitter], Spokes = 10, Number = 27, Rim = 0xF5A31B,
        },

        // Static. A wedge with a sound system.
        new("s_36", BodyKind.Closed)
        {
            Length = 4.50f, Width = 2.08f, Height = 1.20f, Clearance = 0.12f, Nose = 0.40f, Bonnet = 0.72f, Belt = 0.84f, Deck = 0.98f, Tail = 0.96f,
            FrontAxle = 0.20f, RearAxle = 0.79f, ScreenFoot = 0.22f, RoofStart = 0.48f, RoofEnd = 0.60f, RearFoot = 0.76f, RoofWidth = 0.62f, Crown = 0.02f,
            FrontHip = 0.06f, RearHip = 0.04f, NoseCurve = 0.14f, NoseRake = 0.40f, TailCurve = 0.03f, TailRake = 0, Front = Lamps.Slim, Rear = Lamps.Slim,
            WheelRadius = 0.38f, WheelWidth = 0.36f, Extras = [Extra.Speakers, Extra.Whips, Extra.Splitter], Spokes = 7, Rim = 0x2B2F3C,
            Neon = 0x6CFF3A, DarkRoof = true,
        },

        // Gannet. Dives beak first.
        new("s_12", BodyKind.Pickup)
        {
            Length = 4.75f, Width = 2.06f, Height = 1.74f, Clearance = 0.38f, Nose = 0.78f, Bonnet = 1.18f, Belt = 1.18f, Deck = 1.16f, Tail = 1.20f,
            FrontAxle = 0.20f, RearAxle = 0.79f, ScreenFoot = 0.25f, RoofStart = 0.42f, RoofEnd = 0.53f, RearFoot = 0.59f, RoofWidth = 0.76f,
            WheelRadius = 0.47f, WheelWidth = 0.36f, NoseCurve = 0.38f, NoseRake = 0.16f, TailRake = 0, TailCurve = 0.02f, Flare = 0.09f, DarkTrim = true,
            Extras = [Extra.LampBar, Extra.SpareWheel], Spokes = 6, Rim = 0x3A3F4A,
        },

        // Dune King. Four wheels, no doors, one crown.
        new("s_27", BodyKind.Buggy)
        {
            Length = 3.85f, Width = 2.04f, Height = 1.74f, Clearance = 0.42f, Belt = 0.98f, FrontAxle = 0.14f, RearAxle = 0.84f,
            WheelRadius = 0.45f, RearWheel = 1.16f, WheelWidth = 0.38f, Extras = [Extra.Crown, Extra.Pennant], Rim = 0xF24B3A, Number = 8,
        },

        // Scree. Rally hatch with everything on.
        new("s_5", BodyKind.Closed)
        {
            Length = 3.95f, Width = 1.98f, Height = 1.50f, Clearance = 0.27f, Nose = 0.78f, Bonnet = 0.98f, Belt = 1.01f, Deck = 1.05f, Tail = 0.98f,
            ScreenFoot = 0.26f, RoofStart = 0.42f, RoofEnd = 0.80f, RearFoot = 0.965f, RoofWidth = 0.76f, Flare = 0.10f, WheelRadius = 0.39f, WheelWidth = 0.30f,
            Spoiler = Spoiler.HighWing, Extras = [Extra.RoofScoop, Extra.LampBar, Extra.BonnetScoop, Extra.Splitter], Spokes = 8, Number = 5, Rim = 0xFFD21F,
        },

        // Ladle. The noodle kitchen hangs its lanterns out.
        new("s_25", BodyKind.Closed)
        {
            Length = 4.30f, Width = 1.98f, Height = 1.36f, Clearance = 0.15f, Nose = 0.68f, Bonnet = 0.88f, Belt = 0.92f, Deck = 0.94f, Tail = 0.98f,
            ScreenFoot = 0.32f, RoofStart = 0.46f, RoofEnd = 0.66f, RearFoot = 0.82f, RoofWidth = 0.74f, Flare = 0.08f, RearHip = 0.05f, WheelWidth = 0.33f,
            Front = Lamps.Twin, Rear = Lamps.Twin, Spoiler = Spoiler.Duck, Extras = [Extra.Lanterns, Extra.SidePipes, Extra.Splitter], Rim = 0xFFE14A,
            Neon = 0xFF8A2A,
        },

        // Metronome. Thin, upright, on the beat.
        new("s_46", BodyKind.Formula)
        {
            Length = 4.35f, Width = 1.90f, Height = 1.02f, Clearance = 0.12f, Belt = 0.70f, FrontAxle = 0.20f, RearAxle = 0.80f, WheelRadius = 0.34f,
            RearWheel = 1.18f,
            WheelWidth = 0.36f, Spoiler = Spoiler.HighWing, Extras = [Extra.Pendulum], Spokes = 12, Number = 11, Rim = 0xE0B050,
        },

        // Eyewall. Quiet in the middle, terrible around.
        new("s_77", BodyKind.Formula)
        {
            Length = 4.95f, Width = 2.10f, Height = 1.16f, Clearance = 0.10f, Belt = 0.66f, FrontAxle = 0.21f, RearAxle = 0.83f, WheelRadius = 0.37f,
            WheelWidth = 0.40f, Spoiler = Spoiler.Biplane, Extras = [Extra.Halo, Extra.SharkFin], Spokes = 9, Number = 1, Rim = 0xFFCB1F,
        },

        // Brindle. The family is aboard, and so is its luggage.
        new("s_70", BodyKind.Closed)
        {
            Length = 4.75f, Width = 1.96f, Height = 1.48f, Clearance = 0.23f, Nose = 0.76f, Bonnet = 0.95f, Belt = 0.98f, Deck = 1.02f, Tail = 0.98f,
            FrontAxle = 0.18f, RearAxle = 0.78f, ScreenFoot = 0.26f, RoofStart = 0.39f, RoofEnd = 0.90f, RearFoot = 0.98f, RoofWidth = 0.78f,
            DarkTrim = true, Flare = 0.06f,
            WheelRadius = 0.38f, TailRake = 0.05f, Extras = [Extra.RoofRack, Extra.Luggage], Spokes = 10, Rim = 0xF3E3BE,
        },

        // Halyard. Open to the wind, dressed with flags: the island says welcome.
        new("s_72", BodyKind.Roadster)
        {
            Length = 4.15f, Width = 1.94f, Height = 1.30f, Nose = 0.66f, Bonnet = 0.86f, Belt = 0.88f, Deck = 0.94f, Tail = 0.80f,
            ScreenFoot = 0.34f, RoofStart = 0.43f, RoofEnd = 0.50f, RearFoot = 0.72f, FrontHip = 0.09f, RearHip = 0.09f, NoseCurve = 0.28f,
            TailCurve = 0.26f, TailRake = 0.20f,
            Front = Lamps.Round, Rear = Lamps.Round, Extras = [Extra.Bunting], Rim = 0xF7F7F2,
        },

        // Aureole. Wide, flat and calm under its halo.
        new("s_66", BodyKind.Closed)
        {
            Length = 4.60f, Width = 2.12f, Height = 1.13f, Clearance = 0.12f, Nose = 0.46f, Bonnet = 0.72f, Belt = 0.82f, Deck = 0.90f, Tail = 0.80f,
            FrontAxle = 0.20f, RearAxle = 0.80f, ScreenFoot = 0.17f, RoofStart = 0.36f, RoofEnd = 0.50f, RearFoot = 0.86f, RoofWidth = 0.56f, Crown = 0.07f,
            FrontHip = 0.12f, RearHip = 0.12f, NoseCurve = 0.36f, NoseRake = 0.30f, TailCurve = 0.16f, Front = Lamps.Slim, Rear = Lamps.Round,
            WheelRadius = 0.38f, WheelWidth = 0.37f, Spoiler = Spoiler.Hoop, Extras = [Extra.Splitter], Spokes = 10, Rim = 0xF5C542, Neon = 0xFFE9A0,
        },

        // Anvil. Bonnet like a table.
        new("s_51", BodyKind.Closed)
        {
            Length = 4.70f, Width = 2.08f, Height = 1.34f, Nose = 0.94f, Bonnet = 0.98f, Belt = 0.98f, Deck = 0.98f, Tail = 0.96f,
            FrontAxle = 0.20f, RearAxle = 0.78f, ScreenFoot = 0.42f, RoofStart = 0.49f, RoofEnd = 0.70f, RearFoot = 0.78f, RoofWidth = 0.78f, Crown = 0.02f,
            WheelRadius = 0.39f, RearWheel = 1.06f, WheelWidth = 0.37f, NoseCurve = 0.02f, TailCurve = 0.02f, NoseRake = -0.16f, TailRake = -0.04f,
            FrontHip = 0.01f, RearHip = 0.04f,
            Front = Lamps.Block, Rear = Lamps.Block, Extras = [Extra.Blower, Extra.SidePipes], Flare = 0.06f, Rim = 0xC9CED8,
        },

        // Lichen. Goes where the forest lets it, and the forest comes along.
        new("s_18", BodyKind.Closed)
        {
            Length = 4.15f, Width = 2.02f, Height = 1.92f, Clearance = 0.42f, Nose = 1.12f, Bonnet = 1.22f, Belt = 1.24f, Deck = 1.26f, Tail = 1.24f,
            FrontAxle = 0.19f, RearAxle = 0.80f, ScreenFoot = 0.32f, RoofStart = 0.38f, RoofEnd = 0.96f, RearFoot = 0.985f, RoofWidth = 0.86f, Crown = 0.01f,
            WheelRadius = 0.47f, WheelWidth = 0.34f, NoseCurve = 0.03f, NoseRake = -0.02f, TailRake = 0, TailCurve = 0.02f, FrontHip = 0.02f, RearHip = 0.02f,
            Flare = 0.10f, DarkTrim = true, Front = Lamps.Round, Extras = [Extra.RoofRack, Extra.Moss, Extra.SpareWheel, Extra.Snorkel], Spokes = 6, Rim = 0xF7F7F2,
        },

        // Cinder. Hot-headed: a duck tail, and a tower that gulps air for the longest burn.
        new("s_23", BodyKind.Closed)
        {
            Length = 4.05f, Width = 1.94f, Height = 1.33f, Nose = 0.64f, Bonnet = 0.86f, Belt = 0.90f, Deck = 0.98f, Tail = 0.92f,
            ScreenFoot = 0.33f, RoofStart = 0.50f, RoofEnd = 0.66f, RearFoot = 0.95f, RearHip = 0.08f, Front = Lamps.Slim, Rear = Lamps.Slim,
            Spoiler = Spoiler.Duck, Extras = [Extra.BonnetScoop, Extra.AirBox], Spokes = 6, Rim = 0x3A3F52,
        },

        // Beacon. A lighthouse that came down to the road.
        new("s_16", BodyKind.Closed)
        {
            Length = 3.60f, Width = 1.86f, Height = 1.58f, Nose = 0.80f, Bonnet = 1.00f, Belt = 1.02f, Deck = 1.04f, Tail = 1.00f,
            ScreenFoot = 0.25f, RoofStart = 0.37f, RoofEnd = 0.90f, RearFoot = 0.985f, RoofWidth = 0.80f, NoseCurve = 0.12f, TailRake = 0.03f, TailCurve = 0.06f,
            Front = Lamps.Round, Extras = [Extra.Lighthouse], Spokes = 8, Rim = 0xF7F7F2,
        },

        // Windfall. Perfect manners, long tail, apples on board.
        new("s_33", BodyKind.Closed)
        {
            Length = 4.60f, Width = 1.96f, Height = 1.34f, Nose = 0.66f, Bonnet = 0.86f, Belt = 0.90f, Deck = 0.92f, Tail = 0.78f,
            FrontAxle = 0.18f, RearAxle = 0.76f, ScreenFoot = 0.30f, RoofStart = 0.43f, RoofEnd = 0.56f, RearFoot = 0.72f, RoofWidth = 0.72f, Crown = 0.06f,
            FrontHip = 0.08f, RearHip = 0.07f, NoseCurve = 0.24f, TailCurve = 0.24f, TailRake = 0.22f, Front = Lamps.Round, Rear = Lamps.Slim,
            Extras = [Extra.AppleTree], Spokes = 12, Rim = 0xF7F7F2,
        },

        // Nightjar. Night bird with a forked tail.
        new("s_30", BodyKind.Closed)
        {
            Length = 4.60f, Width = 2.08f, Height = 1.14f, Clearance = 0.12f, Nose = 0.44f, Bonnet = 0.72f, Belt = 0.82f, Deck = 0.94f, Tail = 0.88f,
            FrontAxle = 0.20f, RearAxle = 0.78f, ScreenFoot = 0.24f, RoofStart = 0.44f, RoofEnd = 0.54f, RearFoot = 0.92f, RoofWidth = 0.58f,
            FrontHip = 0.11f, RearHip = 0.09f, NoseCurve = 0.40f, NoseRake = 0.34f, TailCurve = 0.16f, Front = Lamps.Round, Rear = Lamps.Slim,
            Spoiler = Spoiler.Gull,
            WheelRadius = 0.38f, WheelWidth = 0.36f, Extras = [Extra.Louvres, Extra.Splitter], Spokes = 7, Rim = 0x7A3BE0, Neon = 0x7A4BFF, DarkRoof = true,
        },

        // Hoarfrost. Clears the road so that it can race on it.
        new("s_40", BodyKind.Closed)
        {
            Length = 4.10f, Width = 1.98f, Height = 1.64f, Clearance = 0.34f, Nose = 0.90f, Bonnet = 1.06f, Belt = 1.10f, Deck = 1.14f, Tail = 1.10f,
            ScreenFoot = 0.27f, RoofStart = 0.40f, RoofEnd = 0.86f, RearFoot = 0.97f, RoofWidth = 0.78f, Flare = 0.10f, WheelRadius = 0.44f, WheelWidth = 0.34f,
            NoseCurve = 0.08f, NoseRake = 0, TailRake = 0.04f, DarkTrim = true, Extras = [Extra.Plough, Extra.LampBar, Extra.Stacks], Spokes = 8,
            Number = 40, Rim = 0xFF6A13,
        },

        // Skimmer. Skips over the water like a flat stone.
        new("s_44", BodyKind.Closed)
        {
            Length = 4.85f, Width = 2.00f, Height = 1.18f, Clearance = 0.12f, Nose = 0.52f, Bonnet = 0.76f, Belt = 0.82f, Deck = 0.78f, Tail = 0.66f,
            FrontAxle = 0.20f, RearAxle = 0.74f, ScreenFoot = 0.24f, RoofStart = 0.40f, RoofEnd = 0.50f, RearFoot = 0.95f, RoofWidth = 0.64f, Crown = 0.08f,
            FrontHip = 0.08f, RearHip = 0.02f, NoseCurve = 0.38f, NoseRake = 0.20f, TailCurve = 0.34f, TailRake = 0.16f, Front = Lamps.Slim,
            Rear = Lamps.Slim, Spats = true,
            Extras = [Extra.SharkFin], WheelWidth = 0.30f, Spokes = 5, Rim = 0xF7F7F2, Neon = 0x2FD1C0,
        },

        // Updraft. Flies where others brake.
        new("s_52", BodyKind.Closed)
        {
            Length = 4.40f, Width = 2.02f, Height = 1.24f, Clearance = 0.14f, Nose = 0.50f, Bonnet = 0.78f, Belt = 0.86f, Deck = 0.92f, Tail = 0.88f,
            ScreenFoot = 0.30f, RoofStart = 0.46f, RoofEnd = 0.58f, RearFoot = 0.84f, RoofWidth = 0.66f, FrontHip = 0.09f, RearHip = 0.09f,
            NoseCurve = 0.26f, NoseRake = 0.24f,
            Front = Lamps.Twin, Rear = Lamps.Slim, Spoiler = Spoiler.Biplane, WheelWidth = 0.34f, Extras = [Extra.RoofScoop, Extra.Splitter],
            Spokes = 6, Number = 52, Rim = 0x2B2F3C,
        },

        // Baritone. The longest bonnet on the island, fins for the last row, and a voice.
        new("s_58", BodyKind.Closed)
        {
            Length = 5.15f, Width = 2.04f, Height = 1.40f, Nose = 0.78f, Bonnet = 0.94f, Belt = 0.95f, Deck = 0.96f, Tail = 0.90f,
            FrontAxle = 0.17f, RearAxle = 0.77f, ScreenFoot = 0.43f, RoofStart = 0.52f, RoofEnd = 0.66f, RearFoot = 0.78f, RoofWidth = 0.74f,
            WheelRadius = 0.39f, WheelWidth = 0.33f, NoseCurve = 0.10f, NoseRake = -0.08f, TailCurve = 0.06f, TailRake = -0.06f, RearHip = 0.02f, Fins = 0.48f,
            Front = Lamps.Twin, Rear = Lamps.Twin, Extras = [Extra.Horns, Extra.SidePipes], Spokes = 14, Rim = 0xE8ECF2,
        },

        // Tightrope. Slim, with a balancing pole.
        new("s_63", BodyKind.Closed)
        {
            Length = 4.15f, Width = 1.82f, Height = 1.38f, Clearance = 0.15f, Nose = 0.66f, Bonnet = 0.88f, Belt = 0.92f, Deck = 0.98f, Tail = 0.94f,
            ScreenFoot = 0.30f, RoofStart = 0.46f, RoofEnd = 0.72f, RearFoot = 0.90f, RoofWidth = 0.72f, Flare = 0.07f, Front = Lamps.Slim, Rear = Lamps.Block,
            Spoiler = Spoiler.Pole, Extras = [Extra.Splitter, Extra.Louvres], Spokes = 5, Rim = 0xFF7FA8, Neon = 0x2FD1C0,
        },
    ];

    public static CarShape Get(string carId) => All.First(shape => shape.Id == carId);
}
