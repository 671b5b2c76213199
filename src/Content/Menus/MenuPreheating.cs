namespace Zarvel.Content;

/// <summary>Makes the menu's triangles on other threads while the splash shows, or its first picture would have to wait for them.</summary>
public static class MenuPreheating
{
    /// <summary>
    /// Everything is made once and shared, so whoever asks too early just waits for it, and gets its error if it has one.
    /// </summary>
    public static void Begin()
    {
        if (!App.Current.Setup.HasWindow)
            return;

        Task.Run(() => MakeRoom("client"));
        Task.Run(() => MakeRoom("base-room"));
        Task.Run(() => Parallel.ForEach(Values.Get<HeroList>().Heroes.Where(hero => hero.UnlockedByDefault), hero => MakeHero(hero.Id)));
    }

    static void MakeRoom(string name)
    {
        foreach (var room in Room.Named(name).WithIncluded().Where(room => room.Boxes.Length > 0))
            _ = room.Picture;
    }

    static void MakeHero(string id)
    {
        foreach (var detail in (Detail[])[Detail.Close, Detail.Plain])
        {
            Make(ShapeLibrary.Hero(id).Mesh(detail));
            foreach (var group in ShapeLibrary.Thing(HeroLooks.GunOf(id)).Groups)
                Make(group.Mesh(detail));
        }
    }

    static void Make(Mesh mesh) => _ = mesh.Bounds;
}
