using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>A value or an error. Ask <see cref="HasError"/> before taking the value.</summary>
public sealed class MorlenResult<T>(T? result, Error? error)
{
    private bool isChecked;

    /// <summary>The error's message. One without a message doesn't count.</summary>
    public string? Error => error?.Message;

    public T Result =>
        !isChecked ? throw new InvalidOperationException("error not checked")
        : Error != null ? throw new InvalidOperationException("result has an error=" + Error)
        : result!;

    public static MorlenResult<T> CreateWithResult(T value) => new(value, null);

    public static MorlenResult<T> CreateWithError(Error error) => new(default, error);

    public static MorlenResult<T> CreateWithError(string? message) => new(default, new Error(message ?? "unknown error"));

    public bool HasError()
    {
        isChecked = true;
        return Error != null;
    }

    /// <summary>The error or its cause, whichever is of that kind.</summary>
    public TError? GetError<TError>() where TError : Error => error as TError ?? error?.Cause as TError;

    public MorlenResult<T> ThrowExceptionIfError(string mark) =>
        HasError() ? throw new InvalidOperationException($"mark={mark} failed with error {Error}") : this;

    public MorlenResult<TOther> Select<TOther>(Func<T, TOther> map) =>
        HasError() ? new(default, error) : new(map(Result), null);
}
