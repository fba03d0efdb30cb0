namespace Tests;

public class ChaseCameraTests : RaceTest
{
    static CameraController Chase => CameraController.Instance;

    [Fact]
    public void It_glides_in_without_a_jump_then_keeps_the_player_in_the_picture_and_widens_with_speed()
    {
        Load(Quiet with { Cars = 1 });
        Host.Advance(0.1f);
        var lens = Chase.carCamera;
        for (int frame = 0; frame < 150; frame++)
        {
            var (place, forward, fieldOfView) = (lens.Position, lens.Forward, lens.FieldOfView);
            Host.Advance(0);
            Assert.InRange(Vector3.Distance(forward, lens.Forward), 0, 0.06f);
            Assert.InRange(Vector3.Distance(place, lens.Position), 0, 2);
            Assert.InRange(lens.FieldOfView - fieldOfView, -1.2f, 1.2f);
        }
        Assert.True(Chase.subscribe);
        Assert.Equal(55, lens.FieldOfView, 0.1f);

        for (int second = 0; second < 20; second++)
        {
            Host.Advance(1);
            var seen = lens.ToPicture(Player.Actor.Position);
            Assert.InRange(seen.X, 0.4f, 0.6f);
            Assert.InRange(seen.Y, 0.2f, 0.45f);
            Assert.Equal(Math.Min(70, 55 + Player.SpeedInKPH / 10), lens.FieldOfView, 0.1f);
        }
    }

    [Fact]
    public void It_locks_on_to_a_car_at_full_speed_which_then_is_the_one_that_is_heard()
    {
        Start(Quiet with { Cars = 2 }, secondsAfterStart: 10);
        Cars[1].RB.Velocity = Cars[1].RB.Forward * 70;
        Chase.SetNewTargetCar(Cars[1].Actor);
        Host.Advance(0.3f);

        Assert.True(Chase.subscribe);
        Assert.Equal([0.1f, 0.2f], Cars.Select(car => car.Object.Get<EngineSynthesiser>().MasterVolume));
        Assert.InRange(Vector3.Distance(AudioSource.Listener!.Position, Cars[1].Actor.Position), 0, 2);
    }

    [Fact]
    public void After_the_finish_it_passes_from_car_to_car_and_rests_on_the_slowest()
    {
        Start(Quiet with { Cars = 3 }, secondsAfterStart: 6);
        Player.PositioningCar.ForceFinish();
        Chase.OnRaceFinished();
        Assert.False(Chase.follow);

        Chase.PassOtherCars();
        foreach (int _ in Enumerable.Range(0, 2))
        {
            var before = Chase.TargetCar;
            Host.Advance(1.9f);
            Assert.Same(before, Chase.TargetCar);
            Host.Advance(0.15f);
            var next = Standings.First(car => !car.IsFinished);
            Assert.Same(next.Car.Actor, Chase.TargetCar);
            Assert.True(Chase.follow);
            next.PositioningCar.ForceFinish();
            next.PositioningCar.OnFinishRaceAction?.Invoke();
        }
        Standings[1].SetRaceTime(999);
        Host.Advance(2.1f);
        Assert.Same(Standings.MaxBy(car => car.TotalRaceTime)!.Car.Actor, Chase.TargetCar);
        Assert.False(Chase.follow);
    }

    [Fact]
    public void A_height_zone_gives_back_the_height_it_found()
    {
        Start(Quiet with { Cars = 1 });
        float usual = Chase.height;
        var zone = Show(new Actor { Position = Chase.Actor.Position, Components = [new CameraHeightTrigger { Size = new(10), regionHeight = 3 }] });
        Host.Advance(0.1f);
        Assert.Equal(3, Chase.height);
        Chase.height = 4;
        zone.Position += new Vector3(0, 100, 0);
        Host.Advance(0.1f);
        Assert.Equal(usual, Chase.height);
    }

    [Fact]
    public void A_shake_ends_in_real_time_and_leaves_nothing_behind()
    {
        Start(Quiet with { Cars = 1 });
        Time.Scale = 0;
        Host.Advance(0);
        var rest = Chase.carCamera.Position;
        Chase.carCamera.Get<CameraShake>().Shake(0.25f);
        Host.Advance(0.1f);
        Assert.InRange(Vector3.Distance(rest, Chase.carCamera.Position), 1e-4f, 0.3f);
        Host.Advance(0.2f);
        Assert.InRange(Vector3.Distance(rest, Chase.carCamera.Position), 0, 1e-3f);
    }
}
