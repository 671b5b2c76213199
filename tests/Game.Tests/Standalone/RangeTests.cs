/*
 * Sorts cells into distance bands with RangeData and reads them back by band index or by
 * magnitude. GetRangeData fills the bands in _bands, which the later calls read, so it has to come
 * first; ResetData clears them again.
 */
using Zarvel.Game.Standalone.Ranges;

namespace Zarvel.Game.Tests;

public class RangeTests
{
    static readonly (Vector3, Vector3) AlongX = (Vector3.Zero, Vector3.UnitX);

    readonly List<RangeData> _bands = RangeData.CreateRangeList(
        [new(FreeRunZone: false, 2, 1, default), new(FreeRunZone: true, 4, 2, default), new(FreeRunZone: false, 6, 3, default)])!;

    /// <summary>
    /// At 3 the met cell skips the free run band 1 and lands in band 2. A distance of 7, beyond the
    /// last limit of 6, comes out in band 0.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0)]
    [InlineData(3, 2, 1)]
    [InlineData(5, 2, 2)]
    [InlineData(7, 0, 0)]
    public void A_met_cell_passes_over_a_free_run_zone_and_a_missed_one_does_not(int distance, int bandIfMet, int bandIfMissed)
    {
        RangeData.GetRangeData(_bands, [(distance, 0, 0), (0, 0, distance)], AlongX);
        Assert.Equal((true, (distance, 0, 0)), RangeData.GetPositionFromRange(bandIfMet, _bands, true));
        Assert.Equal((true, (0, 0, distance)), RangeData.GetPositionFromRange(bandIfMissed, _bands, false));
    }

    [Fact]
    public void A_magnitude_picks_its_band_s_nearest_cell_and_a_met_one_first()
    {
        using var test = new TestApp();
        RangeData.GetRangeData(_bands, [(6, 0, 0), (5, 0, 0), (0, 0, 5), (0, 0, 4), (0, 0, 3), (0, 0, -3)], AlongX);
        // Limits are inclusive: 1 still gives band 0 and 3 gives band 2, while 3.5, past the last,
        // falls back to 0.
        float[] magnitudes = [0, 1, 1.5f, 3, 3.5f];
        Assert.Equal([0, 0, 1, 2, 0], magnitudes.Select(magnitude => RangeData.GetRangeIndex(magnitude, _bands)));
        Assert.Equal((false, default, 0), RangeData.GetPositionFromMagnitude(0.5f, 0, _bands));
        // (0, 0, 3) and (0, 0, -3) are equally near, and the one listed first wins.
        Assert.Equal((true, (0, 0, 3), 1), RangeData.GetPositionFromMagnitude(0.5f, 1, _bands));
        Assert.Equal((true, (5, 0, 0), 2), RangeData.GetPositionFromMagnitude(3, 0, _bands));

        test.Expect("cannot exeed");
        Assert.False(RangeData.GetPositionFromMagnitude(3, 3, _bands).Found);
        Assert.True(RangeData.ContainsPosition((5, 0, 0), _bands));
        RangeData.ResetData(_bands);
        Assert.False(RangeData.ContainsPosition((5, 0, 0), _bands));
    }
}
