/*
 * Turns a list of checked variables into one event and sends it. AssertVariable makes a variable
 * and marks it when a rule fails. EvaluateAndSubmitEvent gathers the values, a hash over them and
 * the marks in a TrackVars, and SubmitEvent asks ShouldTrackEvent before it hands them to Reports.
 * An invalid value doesn't stop an event; a setting can.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using BrastelApi;
using Game.Analytics;
using MorlenConnector;

namespace Kov.Core.Tracking;

/// <summary>Checks the values of tracking events, and sends those events that the service hasn't switched off.</summary>
public static class TrackingMethods
{
    private const int HashBytes = 16;

    /// <summary>
    /// Debug builds normally have the JIT optimizer switched off, and this attribute shows it;
    /// their events carry debugBuild.
    /// </summary>
    private static readonly bool IsDevelopmentBuild =
        Attribute.GetCustomAttribute(typeof(TrackingMethods).Assembly, typeof(DebuggableAttribute))
            is DebuggableAttribute { IsJITOptimizerDisabled: true };

    public static TrackedVariable AssertVariable<T>(string key, IEnumerable<IAssertion<T>> assertions, T value)
    {
        // With no rules the variable is valid, as All is true for an empty set.
        var variable = new TrackedVariable(key, value) { dataValid = assertions.All(rule => rule.Assert(value)) };
        if (!variable.dataValid)
        {
            Log.Warning($"Tracked variable {key} contains invalid data: {value}");
        }

        return variable;
    }

    public static void EvaluateAndSubmitEvent(string eventName, IReadOnlyList<TrackedVariable> trackedVariable)
    {
        var values = TrackVars.Create();
        var hash = new byte[HashBytes];
        foreach (var variable in trackedVariable)
        {
            values.Add(variable.key, variable.value);
            // Each step hashes the last 16 bytes with the next text, key before value, so two
            // variables take four steps and another order gives another hash.
            hash = Append(Append(hash, variable.key), variable.value);
        }

        // Added after the loop, so the 32 hex digits cover neither themselves nor the marks below.
        values.Add("core_hash", Convert.ToHexStringLower(hash));
        if (trackedVariable.Where(variable => !variable.dataValid).Select(variable => variable.key).ToList() is [_, ..] invalid)
        {
            values.Add("dataValid", false).Add("invalidVariables", string.Join(',', invalid));
        }

        if (IsDevelopmentBuild)
        {
            values.Add("debugBuild", true);
        }

        SubmitEvent(eventName, values);
    }

    public static void SubmitEvent(string eventName, TrackVars trackVars)
    {
        if (ShouldTrackEvent(eventName))
        {
            DebugEvent(eventName, trackVars);
            Reports.Current.Send(ReportChannel.EventLog, eventName, trackVars);
        }
        else
        {
            Log.Info($"Tracking event {eventName} is disabled on Dravot and will not be sent.");
        }
    }

    /// <summary>
    /// Events go out by default: without Brastel, without its settings, or with no setting for the
    /// name. Only a setting that is present and inactive stops one.
    /// </summary>
    public static bool ShouldTrackEvent(string eventToTrack) =>
        Brastel.Instance?.Get<TrackingSettingsMethods>() is not { } settings
        || !settings.HasTrackingSetting(eventToTrack)
        || settings.GetTrackingActive(eventToTrack);

    [Conditional("CORE_LOGS")]
    public static void DebugEvent(string eventName, TrackVars trackVars)
    {
        var pairs = string.Concat(trackVars.BackingMap.Select(pair => $"\"{pair.Key}\" has value \"{pair.Value}\". "));
        // The map holds texts, so the mark is compared with False as .NET writes a bool, capital
        // included.
        if (trackVars.BackingMap.GetValueOrDefault("dataValid") == "False")
        {
            LogErrorFormat("{0}: {1}", eventName, pairs);
        }
        else
        {
            LogFormat("{0}: {1}", eventName, pairs);
        }
    }

    [Conditional("CORE_LOGS")]
    public static void LogFormat(string message, params object[] args) => Log.Info("[TrackingMethods] " + string.Format(message, args));

    [Conditional("CORE_LOGS")]
    public static void LogErrorFormat(string message, params object[] args) =>
        Log.Error("[TrackingMethods] " + string.Format(message, args));

    /// <summary>A missing text counts as an empty one.</summary>
    private static byte[] Append(byte[] hash, string? text) =>
        SHA256.HashData([.. hash, .. Encoding.UTF8.GetBytes(text ?? "")])[..HashBytes];
}
