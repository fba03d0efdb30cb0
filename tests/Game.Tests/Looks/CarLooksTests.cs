namespace Tests;

public class CarLooksTests : RaceTest
{
    static FXController Effects => FXController.Instance;

    [Theory]
    [InlineData(true, "2", 2)]
    [InlineData(true, "99", 0)]
    [InlineData(true, "-1", 0)]
    [InlineData(true, "red", 0)]
    [InlineData(false, "2", 2)]
    public void A_car_on_show_wears_its_colour_and_the_first_skin_and_colour_for_unknown_ones(bool isSkinKnown, string colour, int expected)
    {
        var preset = GameData.FindCar("s_1")!;
        var skin = preset.carSkins[0];
        var car = preset.CarTemplate.Make();
        car.SetCarSkin(preset.carSkins[1], preset, new());
        car.SetCarSkinPlayerCarData(isSkinKnown ? skin : null, preset, new("s_1") { currentColorId = colour }, isMenuScene: true);
        Host.Advance(1.1f);

        Assert.Same(Assert.Single(car.CarSkinParent.Children), car.BaseView);
        Assert.Same(CarModel.Of("s_1", skin.skin, preset.carColors[expected].colorPreset.color).Mesh, car.BaseView!.Mesh);
        Assert.False(car.Object.Get<Collider>().Enabled);
    }

    [Fact]
    public void A_skin_with_colours_of_its_own_keeps_them()
    {
        var (car, skin) = GameData.AllAvailableCars.SelectMany(car => car.carSkins.Select(skin => (car, skin))).First(pair => !pair.skin.isColorable);
        Assert.Same(CarModel.Of(car.CarID, skin.skin).Mesh, CarBodyModel.Of(car, skin, colour: 3).Mesh);
    }

    [Fact]
    public void Each_look_goes_off_by_itself_and_an_unwatched_race_builds_no_car()
    {
        Start(Quiet with { Cars = 1, PlayerCar = "s_63" });
        var unseen = new CarSkin { skin = new() { Main = new(0xFF123456) } }; // no other test has built it
        Player.SetCarSkin(unseen, GameData.FindCar("s_63")!, new());
        Host.Advance(1.1f);
        var looks = Player.Object.Below<MeshEffectsController>()!;
        Vector3 Hue() => Vector3.Normalize(Player.Body!.Aura);

        looks.SetRageEffect(true);
        looks.SetRageEffect(true);
        looks.SetPerfectEffect(true);
        looks.SetRageEffect(false);
        Assert.InRange(Vector3.Distance(Vector3.Normalize(looks.perfectMaterial), Hue()), 0, 1e-4f);
        Assert.Equal((false, true), (looks.rageEffects[0].IsPlaying, looks.perfectEffects[0].IsPlaying));

        looks.SetPerfectEffect(false);
        looks.SetPerfectEffect(false);
        Assert.Equal(default, Player.Body!.Aura);
        Assert.False(Player.Body.Mesh!.IsPrepared);
    }

    [Fact]
    public void Skid_marks_come_back_once_they_have_faded_and_sparks_run_out()
    {
        Show(FXController.Make());
        Host.Advance(0);
        var mark = Effects.GetTrail(new(1, 2, 3));
        Effects.SetFreeTrail(mark);
        Host.Advance(mark.Seconds - 0.1f);
        Assert.True(mark.IsShown);
        Assert.NotSame(mark, Effects.GetTrail(default));
        Host.Advance(0.2f);
        Assert.Same(mark, Effects.GetTrail(default));

        var sparks = Enumerable.Range(0, 101).Select(_ => Effects.GetHitParticleFromPool()).ToList();
        Assert.Equal(100, sparks.OfType<Particles>().Distinct().Count());
        Effects.AddHitParticleToPoll(sparks[7]!);
        Assert.Same(sparks[7], Effects.GetHitParticleFromPool());
    }

    [Fact]
    public void A_skid_mark_goes_along_with_its_wheel_and_stays_behind_when_the_skid_ends()
    {
        Start(Quiet with { Cars = 1 }, secondsAfterStart: 5);
        Player.RB.Velocity -= Player.RB.Right * 18;
        Host.Advance(0.06f);
        var wheel = Player.Wheels.First(wheel => wheel.Trail != null);
        var mark = wheel.Trail!;
        var onCar = Player.Actor.ToLocal(wheel.Trail!.Position);
        Host.Advance(0.15f);
        Assert.InRange(Vector3.Distance(onCar, Player.Actor.ToLocal(mark.Position)), 0, 0.01f);

        PlayUntil(() => wheel.Trail == null, 5);
        var end = mark.Position;
        Host.Advance(0.5f);
        Assert.Equal((end, true), (mark.Position, mark.IsShown));
    }

    [Fact]
    public void The_scenery_of_a_race_is_let_go_when_the_next_one_runs()
    {
        var old = SceneryOfARaceWithSmoke();
        Start(Quiet with { Cars = 1, Screen = true });
        GC.Collect();
        Assert.False(old.IsAlive); // and with it, all it holds on the graphics card

        static WeakReference SceneryOfARaceWithSmoke()
        {
            Start(Quiet with { Track = "DuneReach", Screen = true }, secondsAfterStart: 4);
            return new(Scenes.Find<Land>());
        }
    }

    [Fact]
    public void The_body_leans_away_from_a_bend()
    {
        Start(Quiet with { Cars = 1 }, secondsAfterStart: 5);
        Player.RB.Velocity -= Player.RB.Right * 8; // as in a right-hand bend
        Host.Advance(0.06f);
        Assert.InRange(Player.Body!.Roll, 1, 6);
    }

    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(2.5f, true)]
    public void A_tyre_barrier_comes_to_rest_only_when_a_car_knocked_it_far(float metres, bool rests)
    {
        var tyres = new RigidBody { UsesGravity = false, Drag = 20 };
        Show(new Actor { Components = [tyres, new BoxCollider(), new TireBarrier()] });
        var car = Show(new Actor { Tag = Tags.Car, Position = new(0, 0, -1.2f), Components = [new RigidBody { UsesGravity = false, Velocity = new(0, 0, 2) }, new BoxCollider()] });
        Host.Advance(0.3f);
        car.Destroy();
        tyres.Position = new(metres, 0, 0);
        tyres.Velocity = default;
        Host.Advance(4.9f);
        Assert.False(tyres.Kinematic);
        Host.Advance(0.3f);
        Assert.Equal(rests, tyres.Kinematic);
    }
}
