namespace Zarvel.Game.Menus;

/// <summary>Says which tutorial an object is, for whoever looks through the scene.</summary>
public sealed class TutorialIdentifier(string id) : Component
{
    public string Id => id;
}

/// <summary>Says which place's tutorials stand below an object.</summary>
public sealed class TutorialGroup(string groupName) : Component
{
    public string GroupName => groupName;
}

/// <summary>Marks the object below which the alternatives of a branching step stand.</summary>
public sealed class TutorialBranchController : Component;
