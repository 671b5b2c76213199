namespace Zarvel.Game.Core;

/// <summary>A component on a screen's root that follows the screen's states.</summary>
public interface IActivityEvents
{
    void OnStart();

    void OnResume();

    void OnPause();

    void OnFinish();
}

/// <summary>A component on a screen's root that hears the ends of its transitions.</summary>
public interface IActivityFadeEvents
{
    void OnFadeInComplete();

    void OnFadedOutComplete();
}

/// <summary>A component on a screen's root that hears the back request.</summary>
public interface IActivityBackEvents
{
    void OnBack();
}
