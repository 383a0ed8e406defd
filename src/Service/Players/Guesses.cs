using Service.Http;

namespace Service.Players;

/// <summary>Keeps guessing one kind of secret hopeless, and leaves all other ways into an account open meanwhile.</summary>
public sealed class Guesses(Allowance allowance)
{
    private readonly Dictionary<string, Credit> byOrigin = [];

    /// <summary>Counts one, or refuses it.</summary>
    public void Count(Caller caller)
    {
        lock (byOrigin)
        {
            var credit = byOrigin.GetValueOrDefault(caller.Origin) ?? (byOrigin[caller.Origin] = new Credit(allowance));
            if (credit.Wait > TimeSpan.Zero)
            {
                throw new Refused(Refused.TooManyRequests);
            }

            credit.Spend(1);
        }
    }

    public void TidyUp()
    {
        lock (byOrigin)
        {
            foreach (var origin in byOrigin.Keys.Where(origin => byOrigin[origin].IsWhole))
            {
                byOrigin.Remove(origin);
            }
        }
    }
}
