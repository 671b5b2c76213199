using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>An interpolated line for <see cref="Log"/> that is only put together when the log keeps such lines.</summary>
[InterpolatedStringHandler]
public ref struct InfoText
{
    DefaultInterpolatedStringHandler _text;

    public InfoText(int literalLength, int formattedCount, out bool wanted)
    {
        wanted = App.Current.Log.KeepsInfo;
        if (wanted)
            _text = new(literalLength, formattedCount);
    }

    public void AppendLiteral(string literal) => _text.AppendLiteral(literal);

    public void AppendFormatted<T>(T value, string? format = null) => _text.AppendFormatted(value, format);

    internal string Finish() => _text.ToStringAndClear();
}
