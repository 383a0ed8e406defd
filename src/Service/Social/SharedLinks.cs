/*
 * Turns long links into the game into short codes and back. Make stores a link under a random code
 * and answers with an address that others can reach; Open gives the link back to a game, while
 * Explain only checks that the code exists and writes a page. Both look codes up through Find.
 */
using System.Security.Cryptography;
using MorlenConnector;
using Service.Documents;
using Service.Http;
using Service.Store;
using static MorlenConnector.ShortLinks;

namespace Service.Social;

/// <summary>Short links into the game. Only a game learns what one stands for; a browser is told how to use it.</summary>
public sealed class SharedLinks(Database database, Pages pages, Doors doors)
{
    // None that is mistaken for another when it is copied by hand.
    private const string Signs = "23456789ABCDEFGHJKMNPQRSTUVWXYZ";
    /// <summary>
    /// With the 31 signs above, nine places give about 26 million million codes.
    /// </summary>
    private const int CodeLength = 9;

    public void Map(Routes routes)
    {
        routes.Add<Shorten, LinkResponse>(Make);
        routes.Add<Open, LinkResponse>((request, _) => Answer(Find(request.code ?? "") ?? throw Refused.NotFound("Link")));
    }

    public async Task Explain(HttpContext http)
    {
        if (Find($"{http.GetRouteValue("code")}") == null)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        // The first two letters of the header choose the language: "de-AT,de;q=0.9" gives "de",
        // and no header gives empty text.
        await pages.Write(http, "link", string.Concat($"{http.Request.Headers.AcceptLanguage}".Take(2)));
    }

    private static LinkResponse Answer(string link) => new() { status = CachedResponse.Fresh, link = link };

    /// <summary>
    /// Codes are made of capitals and digits, so one typed in small letters is found too.
    /// </summary>
    private string? Find(string code) => database.Read(tables => tables.ShortLinks.Find(code.ToUpperInvariant()));

    private Task<LinkResponse> Make(Shorten request, Caller caller)
    {
        if (request.link is not { Length: <= Limits.LinkLength } link || !link.StartsWith(BaseLink, StringComparison.Ordinal))
        {
            throw Refused.Bad("Only links into the game are made short.");
        }

        // Settled before the change, so nothing is stored when there is no address to hand out.
        var address = doors.AddressForOthers(caller) ?? throw new Refused(NotShared);
        return database.Change(tables =>
        {
            // The reply uses the code that Keep returns, not the one drawn here.
            var code = tables.ShortLinks.Keep(caller.Id, link, RandomNumberGenerator.GetString(Signs, CodeLength));
            tables.ShortLinks.RemoveOld(caller.Id, Limits.ShortLinks);
            return Answer($"{address}{Folder}{code}");
        });
    }
}
