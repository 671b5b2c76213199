namespace Zarvel.Content;

/// <summary>Joins rings of vertices that were added one after the other.</summary>
static class Stitching
{
    /// <param name="closed">Also joins the last ring to the first.</param>
    public static void Stitch(this MeshBuilder mesh, int first, int rings, int around, bool closed)
    {
        for (var ring = 0; ring < (closed ? rings : rings - 1); ring++)
        {
            var below = first + (ring * around);
            var above = first + ((ring + 1) % rings * around);
            for (var side = 0; side < around; side++)
                mesh.Quad(below + side, below + ((side + 1) % around), above + ((side + 1) % around), above + side);
        }
    }
}
