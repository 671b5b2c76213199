namespace Zarvel.Content;

/// <summary>How finely a shape is turned into triangles.</summary>
public enum Detail
{
    /// <summary>For menus and pictures.</summary>
    Close,

    /// <summary>For the match.</summary>
    Near,

    /// <summary>From about 12 units on: no bevels, no small parts.</summary>
    Far,

    /// <summary>Only the bulk, for shadows and outlines.</summary>
    Plain,
}
