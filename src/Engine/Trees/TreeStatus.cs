namespace Zarvel.Engine;

/// <summary>What a task answers when it is updated.</summary>
public enum TreeStatus
{
    Failure = 1,
    Success = 2,
    Running = 3,
}
