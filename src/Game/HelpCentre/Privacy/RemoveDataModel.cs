using Kov.Core.Utils;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>Asks for the end of the player's data, and remembers on this machine when it is due.</summary>
public sealed class RemoveDataModel(IPrivacyManager privacyManager, IPersistence persistence, IDateTime clock)
{
    public const string DataRemovalProcessingTimeLabel = "DataRemovalProcessingTime";
    public const byte DataRemovalGracePeriodInDays = 14;

    public RemoveDataModel(IPrivacyManager privacyManager)
        : this(privacyManager, new FilePersistence(Path.Combine(App.Current.DataFolder, KovCenter.Tag), LocalStore.Key), new DateTimeCore())
    {
    }

    /// <summary>A removal was asked for, and its time has come.</summary>
    public bool IsDue => GetDataRemovalProcessingTime() <= clock.UtcNow;

    /// <summary>The time is kept only when the service has agreed.</summary>
    /// <param name="answered">Hears whether it has.</param>
    public void RequestDataRemoval(string? email, Action<bool>? answered = null) => privacyManager.RequestDataRemoval(
        answer =>
        {
            if (answer is { Success: true, DataRemovalStatus: { } status })
            {
                UpdateDataRemovalProcessingTime(status.timeCreated);
            }

            answered?.Invoke(answer.Success);
        },
        email);

    /// <param name="created">When it was asked for, in milliseconds since 1970.</param>
    public void UpdateDataRemovalProcessingTime(long created) =>
        persistence.Put(DataRemovalProcessingTimeLabel, DateTime.UnixEpoch.AddMilliseconds(created).AddDays(DataRemovalGracePeriodInDays));

    public void CancelDataRemoval(Action<bool>? answered = null) => privacyManager.CancelDataRemoval(answer =>
    {
        if (answer.Success)
        {
            Forget();
        }

        answered?.Invoke(answer.Success);
    });

    /// <summary>The service has done it.</summary>
    public void HasCome() => persistence.Put(DataRemovalProcessingTimeLabel, clock.UtcNow);

    public void Forget() => persistence.Remove(DataRemovalProcessingTimeLabel);

    public DateTime GetDataRemovalProcessingTime() =>
        persistence.Get(DataRemovalProcessingTimeLabel, clock.UtcNow.AddDays(DataRemovalGracePeriodInDays));

    public byte GetNumberOfDaysRemaining()
    {
        var seconds = GetDataRemovalProcessingTime().Ticks / TimeSpan.TicksPerSecond - clock.UtcNow.Ticks / TimeSpan.TicksPerSecond;
        return (byte)Math.Clamp(Math.Ceiling(seconds / (double)TimeSpan.SecondsPerDay), 0, DataRemovalGracePeriodInDays);
    }
}
