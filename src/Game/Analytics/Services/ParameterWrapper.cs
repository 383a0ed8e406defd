using MorlenConnector;

namespace ServiceWrappers;

/// <summary>One value of an analytics event: a text, a whole number or a fraction.</summary>
public sealed class ParameterWrapper
{
    public ParameterWrapper(string key, string value) => (Key, Value) = (key, value);

    public ParameterWrapper(string key, long value) => (Key, Value) = (key, value);

    public ParameterWrapper(string key, double value) => (Key, Value) = (key, value);

    public string Key { get; }

    public object Value { get; }
}

public static class ParameterWrapperExtensions
{
    /// <summary>The parameters as the service takes them.</summary>
    public static TrackVars ToParameterArray(this ParameterWrapper[] parameters) =>
        parameters.Aggregate(TrackVars.Create(), (all, parameter) => parameter.Value switch
        {
            long whole => all.Add(parameter.Key, whole),
            double fraction => all.Add(parameter.Key, fraction),
            var other => all.Add(parameter.Key, other.ToString()),
        });
}
