namespace Zarvel.Content;

/// <summary>What is solid about a kind of thing.</summary>
public enum KindClass
{
    /// <summary>Nothing.</summary>
    Scenery,

    /// <summary>Its whole box, and fighters hide behind it.</summary>
    Cover,

    /// <summary>A cover that can be shot to pieces.</summary>
    Crate,

    /// <summary>Its whole box.</summary>
    Wall,

    /// <summary>Each of its pieces.</summary>
    Pieces,
}
