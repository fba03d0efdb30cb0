using static Kerbstorm.MenuWords;
using static Kerbstorm.SampleCars;

namespace Kerbstorm;

/// <summary>The guide's screens and the reveals with sample data, for the gallery.</summary>
static class GuideStudies
{
    static readonly QuickRace Race = new()
    {
        Layout = 1,
        PlayerCar = "s_9",
        Pole = 4,
        Boosters = ["sleep_1", "slick_1", "turbo_1"],
        OpponentBoosters = [],
        Screen = true,
    };

    [Pages]
    static void Define()
    {
        Add("Welcome", () => new GuideWelcome("OBLERA", "Runs the repair yard and the race radio. Dry jokes, real warmth.",
            Texts.Find("ObleraInfoSpeeches", "ObleraWelcomeSpeech_1"), Word("Guide_IAmIn")));
        Add("FirstCar", FirstCar);
        Add("Notice", Notice);
        Gallery.Add("Study/Social/LessonBox", _ => LaunchLesson());
        Gallery.Add("Study/Social/LessonHand", _ => BoosterLesson());
    }

    internal static void Add(string name, Func<Element> page) => Studies.Add($"Social/{name}", page);

    static CarChoice FirstCar()
    {
        var choice = new CarChoice([Car("s_1", livery: 3), Car("s_70", livery: 1), Car("s_23", livery: 2)], Level(1));
        choice.After(2, () => choice.Choose(0));
        return choice;
    }

    static CarUnlockReveal Scree() => new(Car("s_5"));

    static Element Notice()
    {
        var notice = new GuideNotice { Active = false };
        var page = new Element { Children = [Scree(), notice] };
        page.After(2, () =>
        {
            notice.Active = true;
            notice.Say(Oblera.Head, Texts.Find("ObleraNotifications", "ut_1"));
        });
        page.After(3.5f, () => notice.Say(Oblera.Head, Texts.Find("ObleraNotifications", "ut_2")));
        page.After(5.4f, () => notice.Hint.Active = true);
        return page;
    }

    static void LaunchLesson()
    {
        PlayerProfile.PerfectLaunchBoosterCount = 3;
        Race.Load();
        Host.Advance(2.5f);
        var box = new LessonBox(Texts.Find("RegimeScene", "TurboLaunchMessageBox"), Icons.Flame, "Space") { Top = 110 };
        box.Hint.Active = true;
        var launch = Scenes.Find<DepartureTimerBar>()!.perfectLauncStartButton;
        Teach(launch, new PointingGlove(launch.Size, 26), box);
    }

    static void BoosterLesson()
    {
        Race.Run(secondsAfterStart: 16);
        var button = GameUiController.Instance!.AllBelow<CustomAbilityView>().First(view => view.IsShown);
        Teach(button, new PointingGlove(button.Size, 28, "PRESS SLEEP", "1"), new Element());
    }

    static void Teach(Element control, PointingGlove glove, Element box)
    {
        Time.Scale = 0;
        Scenes.Current.Add(new Element { Lift = 5, Children = [new Veil { Darkness = .72f }, box] });
        glove.Lift = 6;
        control.Lift = 7;
        glove.Hand.Lift = 8;
        Scenes.Current.Add(new Element { Children = [glove] });
        glove.Place = control.Place;
        glove.Words.Offset = new(Math.Clamp(control.Place.X, 280, Canvas.Size.X - 280) - control.Place.X, 0);
    }
}
