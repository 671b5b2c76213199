using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Lets an app be heard. The clips are rendered beside the game's start; without a sound device the game stays silent.</summary>
public sealed unsafe class Loudspeaker : IDisposable
{
    const int BitsASample = 32;

    static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1);

    // The device calls back with nothing but its buffer, and a process has one device.
    static Mixer? _mixer;

    readonly AudioStream? _stream;

    public Loudspeaker(App app)
    {
        QuietenAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Console.Error.WriteLine("No sound device was found, so the game runs without sound.");
            return;
        }

        _stream = Raylib.LoadAudioStream(Mixer.Rate, BitsASample, channels: 2);
        Raylib.SetAudioStreamCallback(_stream.Value, &Fill);
        Raylib.PlayAudioStream(_stream.Value);
        Task.Run(() => new Mixer(new ClipBank(GameSounds.Library)))
            .ContinueWith(rendered => app.RunOnMainThread(() => Sounds.Current.Mixer = _mixer = rendered.GetAwaiter().GetResult()));
    }

    public void Dispose()
    {
        if (_stream is not { } stream)
            return;

        // If the sound server has ended or begun anew since the start, the library waits for the old one for ever.
        if (OperatingSystem.IsLinux())
            Task.Run(Close).Wait(LongestGoodbye);
        else
            Close();
        _mixer = null;

        void Close()
        {
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }
    }

    /// <summary>Linux's sound library prints dozens of lines about every device that it looks for in vain.</summary>
    static void QuietenAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore()
        {
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint count)
    {
        var frames = new Span<Vector2>(buffer, (int)count);
        frames.Clear();
        try
        {
            _mixer?.Fill(frames);
        }
        catch (Exception error)
        {
            // An exception that left this thread would end the whole game.
            _mixer = null;
            Console.Error.WriteLine($"The sound has stopped: {error}");
        }
    }
}
