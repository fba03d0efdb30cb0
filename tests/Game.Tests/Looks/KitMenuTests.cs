namespace Tests;

public class KitMenuTests : GameTest
{
    [Fact]
    public void The_player_leafs_back_to_the_last_car_paints_it_and_chooses_it()
    {
        new QuickRace().Fill();
        var menu = Show(new SelectCarMenuUI(Show(new Actor())));
        var camera = Show(new Camera { Effects = { Blur = 0.5f } });
        camera.Attach(new CameraInMainMenu { PositionInSelectCarMenu = new() { Position = new(0, 2, -6) } });
        Pointer.Tap(Show(new MainMenuUI(menu, new BestResultsUI(), new BestResultsUI()) { Active = true }).StartGameButton);
        Host.Advance(1.2f);
        Scenes.Find<MainMenuUI>()!.Close();
        Host.Advance(.4f);
        Assert.Equal((new Vector3(0, 2, -6), 0f), (camera.Position, camera.Effects.Blur));

        CarPreset? chosen = null;
        menu.OnSelectCarAction = car => chosen = car;
        foreach (var button in new Func<Element>[] { () => menu.PreviousButton, () => menu.ColorTab, () => menu.CarSetColorPanel.Colors[1], () => menu.SelectButton })
        {
            Pointer.Tap(button());
            Host.Advance(1);
        }

        var last = WorldLoading.AvailableCars[^1];
        Assert.Same(last, chosen);
        Assert.Same(last, WorldLoading.PlayerCar);
        Assert.Equal(last.GetPower / WorldLoading.AvailableCars.Max(car => car.GetPower), menu.CarParammsPanel.PowerSlider.Value, 0.001f);
        Assert.Same(CarModel.Of(last.CarID, last.carSkins[0].skin, last.AvailibleColors[1].Color).Mesh, Assert.Single(menu.CarPosition.AllBelow<Model>()).Mesh);
    }
}
