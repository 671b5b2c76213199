namespace Zarvel.Game.Network;

/// <summary>A call to the backend as something that a routine can wait for.</summary>
public sealed class PlayFabCall<ResponseType>
{
    public ResponseType? Resopnse { get; private set; }
    public BackendError? Error { get; private set; }
    public bool Complete { get; private set; }
    public bool Success { get; private set; }

    public void SetResult(ResponseType response) => (Complete, Success, Resopnse) = (true, true, response);

    public void SetError(BackendError error) => (Complete, Success, Error) = (true, false, error);

    public IEnumerator<Wait> WaitForComplete()
    {
        while (!Complete)
            yield return Wait.Frame;
    }
}
