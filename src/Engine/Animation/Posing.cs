namespace Zarvel.Engine;

/// <summary>Advances an app's animators once a frame, after everything has moved.</summary>
sealed class Posing
{
    // Clip events may switch animators on and off.
    readonly List<Animator> _due = [];

    public Posing() => App.Current.On(Stage.Poses, Step);

    void Step()
    {
        var seconds = Time.Delta;
        _due.AddRange(Scenes.Live<Animator>());
        foreach (var animator in _due)
        {
            try
            {
                animator.Advance(seconds * animator.Speed);
            }
            catch (Exception error)
            {
                Log.Exception(error, animator);
            }
        }

        _due.Clear();
    }
}
