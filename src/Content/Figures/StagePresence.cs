namespace Zarvel.Content;

/// <summary>Where a hero's model is no fighter it strikes a pose, holds its own gun unless handed another, and cannot be hit.</summary>
public sealed class StagePresence(string heroId) : Component
{
    protected override void OnStarted()
    {
        if (Get<PlayerTeamController>(In.Parents, inactive: true) is not null)
            return;

        foreach (var part in SceneObject.GetAll<BodyPart>(In.Children))
            part.Collider.Enabled = false;

        var figure = SceneObject.Need<Figure>();
        var spot = Get<StageSpot>(In.Parents);
        if (figure.Held is null)
            SceneObject.Need<WeaponContainer>(In.Children).SceneObject.Add(Models.Gun(HeroLooks.GunOf(heroId)));
        figure.StagePose = PoseLibrary.Shared.Pose(spot?.Pose ?? HeroLooks.PoseOf(heroId));
        figure.Friendly = spot?.IsFriendly() ?? true;
        figure.ShowClose();
    }
}
