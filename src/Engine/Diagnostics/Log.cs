namespace Zarvel.Engine;

/// <summary>Writes to the running app's <see cref="LogBook"/>.</summary>
public static class Log
{
    public static void Info(string text, object? context = null) => App.Current.Log.Write(LogLevel.Info, text, context);

    public static void Info(ref InfoText text, object? context = null) => Info(text.Finish(), context);

    public static void Warning(string text, object? context = null) => App.Current.Log.Write(LogLevel.Warning, text, context);

    public static void Error(string text, object? context = null) => App.Current.Log.Write(LogLevel.Error, text, context);

    public static void Exception(Exception error, object? context = null) =>
        App.Current.Log.Write(LogLevel.Exception, error.Message, context, error);

    /// <summary>Runs a callback whose failure must not keep the caller from going on.</summary>
    public static void Guard(Action? callback, object? context = null)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception error)
        {
            Exception(error, context);
        }
    }
}
