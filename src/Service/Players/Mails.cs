using System.Globalization;
using Service.Files;
using Service.Store;

namespace Service.Players;

public sealed record MailText(string Subject, string Text);

/// <param name="Code">Opens an account on another device.</param>
/// <param name="DataCopy">Comes with the locked file.</param>
/// <param name="Removal">Is the last word to somebody who wanted to be forgotten.</param>
public sealed record MailTexts(
    Dictionary<string, MailText> Code, Dictionary<string, MailText> DataCopy, Dictionary<string, MailText> Removal)
{
    public static MailTexts Read(string text)
    {
        var read = ContentJson.Read<MailTexts>(text);
        return new[] { read.Code, read.DataCopy, read.Removal }.All(languages => languages.ContainsKey("en"))
            ? read
            : throw ContentJson.Bad(text, "en", "There must be an English one of each.");
    }
}

/// <summary>Writes to players in their language, or else in English.</summary>
public sealed class Mails(Outbox outbox, ContentFile<MailTexts> texts)
{
    public void SendCode(Player owner, string code, TimeSpan life)
    {
        var (subject, text) = In(owner.Locale, texts.Current.Code);
        var minutes = life.TotalMinutes.ToString(CultureInfo.InvariantCulture);
        outbox.Send(owner.Id, owner.Email!, subject, text.Replace("{minutes}", minutes).Replace("{code}", code));
    }

    public void SendDataCopy(Player owner, string to, byte[] archive)
    {
        var (subject, text) = In(owner.Locale, texts.Current.DataCopy);
        outbox.Send(owner.Id, to, subject, text, archive);
    }

    public void SendFarewell(string to, string? language)
    {
        var (subject, text) = In(language, texts.Current.Removal);
        outbox.Send(null, to, subject, text);
    }

    private static MailText In(string? language, Dictionary<string, MailText> mail) =>
        mail.GetValueOrDefault(language ?? "") ?? mail["en"];
}
