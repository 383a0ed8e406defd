namespace Kov.Core.Ui;

/// <summary>Parameters of a view that can say whether they make sense.</summary>
public interface IValidatedParameters
{
    string InvalidReason { get; }

    bool IsValid();
}

public sealed class InvalidParametersException(string message, IValidatedParameters parameters) : Exception(message)
{
    public override string ToString() => $"{base.ToString()}\n ----> Parameters.InvalidReason: '{parameters.InvalidReason}' <----";
}
