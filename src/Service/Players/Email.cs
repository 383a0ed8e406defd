using System.Net.Mail;
using MorlenConnector;
using Service.Http;

namespace Service.Players;

public static class Email
{
    /// <summary>The address in the one form in which it is kept and compared.</summary>
    public static string Check(string? wanted)
    {
        var email = (wanted ?? "").Trim().ToLowerInvariant();
        return email.Length <= Limits.ProfileText && MailAddress.TryCreate(email, out var address) && address.Address == email
            ? email
            : throw new Refused(ServerError.INVALID_EMAIL_FORMAT);
    }
}
