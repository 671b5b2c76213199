/*
 * Draws a looping-free sketch of the yard from a list of shots: tiles for the zones and icons for
 * the fighters. Create hangs them in a widget with a timeline, which calls ShowAt with the time;
 * that finds the two shots around it, moves the icons between them and colours the tiles.
 */
namespace Zarvel.Content;

/// <summary>A drawing of the yard in which fighters walk from shot to shot, and the zones change hands as in a match.</summary>
sealed class ZoneFilm(ZoneFilm.Shot[] shots)
{
    const float SecondsAShot = 1.3f;
    const float TileWidth = 108;
    const float Height = 220;
    const float LaneGap = 60;

    readonly Panel[] _tiles = [.. Enumerable.Range(0, Arena.ZoneCount).Select(Tile)];
    /// <summary>
    /// The first shot sets the size of each team. Later shots need at least as many positions, or
    /// Walk reads past their end.
    /// </summary>
    readonly Icon[] _blue = [.. shots[0].Blue.Select(_ => Fighter(Theme.BlueTx))];
    readonly Icon[] _red = [.. shots[0].Red.Select(_ => Fighter(Theme.RedTx))];

    public Widget Create()
    {
        var clip = new VideoClip(shots.Length * SecondsAShot);
        var timeline = new Timeline(clip.Seconds, ShowAt);
        return new Widget(At.Sized(h: Height))
        {
            _tiles, _blue, _red, timeline, new TutorialVideoAnimationSynchronizer { _videoClip = clip, _playableDirector = timeline },
        };
    }

    static Panel Tile(int zone)
    {
        var tile = new Panel(Look.Plain.Round(4), At.Centre(TileWidth - 6, Height, x: Across(zone)));
        return zone is 0 or Arena.ZoneCount - 1 ? tile.Holding(new Icon(Icons.Home, 36, Theme.Ink9, At.Top(10))) : tile;
    }

    static Icon Fighter(Colour colour) => new(Icons.Person, 48, colour) { Halo = Theme.Halo };

    /// <summary>
    /// Whole-number halving puts the middle of an odd count at 0: with 7 zones, zone 3 is at 0 and
    /// zone 0 at -324. Fighters may stand at fractions of a zone.
    /// </summary>
    static float Across(float zone) => (zone - Arena.ZoneCount / 2) * TileWidth;

    void ShowAt(float seconds)
    {
        // At 2 seconds, 2 / 1.3 is about 1.54, so shot 1 is 54% of the way to shot 2 before
        // easing. The last shot has no successor and is held; the Min also catches the very end of
        // the clip.
        var index = Math.Min((int)(seconds / SecondsAShot), shots.Length - 1);
        var (from, to) = (shots[index], shots[Math.Min(index + 1, shots.Length - 1)]);
        var share = Ease.InOutSine.At(Maths.Clamp01(seconds / SecondsAShot - index));
        Walk(_blue, from.Blue, to.Blue, share);
        Walk(_red, from.Red, to.Red, share);

        // Zones change hands halfway through the walk, 0.65 seconds into a shot. Owners needs a
        // letter for each tile.
        var owners = (share < 0.5f ? from : to).Owners;
        for (var zone = 0; zone < _tiles.Length; zone++)
            _tiles[zone].Colour = owners[zone] switch { 'B' => Theme.Blue, 'R' => Theme.Red, _ => Theme.Ink6 };
    }

    static void Walk(Icon[] team, float[] from, float[] to, float share)
    {
        // Lanes run downwards: lane 0 is at height 50, lane 1 at -10, lane 2 at -70.
        for (var lane = 0; lane < team.Length; lane++)
            team[lane].Position = new(Across(float.Lerp(from[lane], to[lane], share)), (1 - lane) * LaneGap - 10);
    }

    /// <summary>Where each fighter stands, in zones from the blue base, and a letter for each zone: B, R, or - for nobody's.</summary>
    public sealed record Shot(float[] Blue, float[] Red, string Owners);
}
