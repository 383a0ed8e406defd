/*
 * Answers a request for one rating, which the store finds by owner type, owner id, template and
 * namespace together.
 */
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>How well players play, by which they find their equals. Everybody starts in the middle.</summary>
public sealed class Ratings(Database database)
{
    public const double Start = 1000;

    public void Map(Routes routes) => routes.Add<RequestGetRanking, RankingResponse>(Read);

    /// <summary>
    /// A part missing from the request is looked up as an empty text but sent back as null. Where
    /// no rating is stored, the answer is Start, and nothing is written.
    /// </summary>
    private RankingResponse Read(RequestGetRanking request, Caller caller) => database.Read(tables => new RankingResponse
    {
        status = CachedResponse.Fresh,
        Ranking = new Ranking
        {
            applicationId = People.ApplicationId,
            ownerType = request.ownerType,
            ownerId = request.ownerId,
            templateName = request.templateName,
            rankingNamespace = request.rankingNamespace,
            rating = tables.Ratings.Read(
                request.ownerType ?? "", request.ownerId ?? "", request.templateName ?? "", request.rankingNamespace ?? "") ?? Start,
        },
    });
}
