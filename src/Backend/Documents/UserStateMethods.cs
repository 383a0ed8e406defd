/*
 * Keeps a fixed set of documents in step with the service, in one batch each way. At login it
 * reads the copies, hands each to its document to merge, and writes back those that answer
 * WriteLocalState. Writing on demand takes the same path through Write, which tells each document
 * what was sent and what has arrived. Copies find their document by type and namespace, so no two
 * documents should share both.
 */
using Base;
using MorlenConnector;

namespace BrastelApi.UserState;

/// <summary>Brings the player's documents together with the service's copies at each login, and writes them on demand.</summary>
public class UserStateMethods(params IUserStatePersistedData[] documents) : BrastelMethods<UserRequests>
{
    private const string Tag = "UserState";

    public override void OnLogin(LoginResult loginResult)
    {
        if (documents.Length == 0)
        {
            Utils.LogWarning(Tag, "No user state reads requested on login");
            return;
        }

        // What still waits to be written is older than what the merge will write.
        QueueExecutor.Withdraw<RequestWriteUserStateBatched>();
        var player = UserMethods.GetUserId();
        RequestReadUserStatesBatched(documents.Select(document => new UserStateRequestData(player, document.Type, document.GetNamespace())))
            .Then(copies => Write(UpdateLocalData(copies)))
            .Catch(error => Utils.LogError(Tag, error));
    }

    public override void OnLogout(bool clearPersistence)
    {
        // Otherwise the documents stay in memory and on disk, and the next login merges the
        // service's copies into them.
        if (clearPersistence)
        {
            foreach (var document in documents)
            {
                document.ClearMemoryAndFile();
            }
        }
    }

    /// <summary>Reads the service's copies, also of other players, and changes nothing here.</summary>
    public Promise<List<UserStateResponseData>> RequestReadUserStatesBatched(IEnumerable<UserStateRequestData> requests)
    {
        var batch = requests.Select(request =>
        {
            Utils.Log(Tag, "Will read type: " + request.Type.ToStringValue() + NamespaceText(request.Namespace));
            // The last argument is the data, which a read leaves null; Write fills it.
            return new UserStateRequestElement(request.RequestedUserId, request.Type.ToStringValue(), request.Namespace, null);
        }).ToList();
        return Requests.ReadUserStateBatched(batch).Select(ParseServerResponse).Catch(error => Utils.LogError(Tag, error));
    }

    /// <summary>
    /// Takes the given documents as they are, without checking that they belong to this module's
    /// set, which is all that a login merges.
    /// </summary>
    public Promise<List<UserStateResponseData>> RequestWritePlayerUserStatesBatched(params IUserStatePersistedData[] changed) => Write(changed);

    public Promise<List<UserStateResponseData>> RequestWriteAllPlayerUserStatesBatched() => Write(documents);

    /// <summary>The document of exactly this class.</summary>
    public T? GetPersistedData<T>() where T : class, IUserStatePersistedData
    {
        var found = documents.FirstOrDefault(document => document.GetType() == typeof(T));
        if (found == null)
        {
            Utils.LogError(Tag, "PersistedData T not found!");
        }

        return (T?)found;
    }

    private static string NamespaceText(string? name) => string.IsNullOrWhiteSpace(name) ? "" : " with namespace: " + name;

    /// <summary>
    /// A missing reply or batch gives an empty list, so the merge has nothing to do and nothing is
    /// written.
    /// </summary>
    private static List<UserStateResponseData> ParseServerResponse(UserStateBatchResponse? reply) =>
        [.. (reply?.BatchedResponse ?? []).Select(element => new UserStateResponseData(
            element.RequestedUserId, element.Type.ToUserStateType(), element.Namespace, element.Data))];

    /// <summary>Merges the service's copies and returns the documents that must go back to it.</summary>
    private List<IUserStatePersistedData> UpdateLocalData(List<UserStateResponseData> copies)
    {
        var changed = new List<IUserStatePersistedData>();

        // In the order in which the documents were given, whatever the reply's is: a later one may rely on an earlier.
        var own = copies.Where(copy => copy.RequestedUserId == UserMethods.GetUserId());
        // A type without a document has index -1, so it comes first and is then logged as not
        // found. Documents of one type share an index, and since OrderBy is stable, their copies
        // keep the reply's order.
        foreach (var copy in own.OrderBy(copy => Array.FindIndex(documents, known => known.Type == copy.Type)))
        {
            var name = copy.Type + NamespaceText(copy.Namespace);
            Utils.Log(Tag, "Attempting to update local data for type: " + name);
            // GetNamespace gives null for a blank namespace, so a copy without one has to be
            // compared as null; an empty text would match no document.
            var document = documents.FirstOrDefault(known =>
                known.Type == copy.Type && known.GetNamespace() == (copy.HasNamespace ? copy.Namespace : null));
            if (document == null)
            {
                Utils.LogError(Tag, "Didn't find local data for type: " + name);
                continue;
            }

            // Only logged, without skipping: the document must still hear that the service has no
            // copy, so that it can ask for its local one to be written.
            if (string.IsNullOrEmpty(copy.DataStr))
            {
                Utils.Log(Tag, "No server data set for type: " + name);
            }

            if (document.UpdateFromServerData(copy.DataStr) == ServerAction.WriteLocalState)
            {
                Utils.Log(Tag, "Updates made to local data for type: " + name);
                changed.Add(document);
            }
            else
            {
                Utils.Log(Tag, "No updates made to local data for type: " + name);
            }
        }

        return changed;
    }

    private Promise<List<UserStateResponseData>> Write(IReadOnlyCollection<IUserStatePersistedData> changed)
    {
        // Often the case after a login that changed nothing; it answers with an empty list and
        // sends no request.
        if (changed.Count == 0)
        {
            return Promise<List<UserStateResponseData>>.Resolved([]);
        }

        var player = UserMethods.GetUserId();
        var batch = new List<UserStateRequestElement>();
        // Holds each text until the answer comes, because the document may change in the meantime
        // and NoteArrived must name what was really sent.
        var sent = new List<(IUserStatePersistedData Document, string Data)>();
        foreach (var document in changed)
        {
            var type = document.Type.ToStringValue();
            // This type can't be written from here, so it is left out while the other documents
            // still go.
            if (document.Type == UserStateType.PublicClientRead)
            {
                Utils.LogError(Tag, "Cannot write type: " + type);
                continue;
            }

            Utils.Log(Tag, "Will write type: " + type + NamespaceText(document.GetNamespace()));
            var data = document.GetDataString();
            // Must come before the request: if the answer gets lost, the document still knows that
            // the service may hold this text.
            document.NoteSent(data);
            sent.Add((document, data));
            batch.Add(new UserStateRequestElement(player, type, document.GetNamespace(), data));
        }

        // NoteArrived runs only when the request succeeds; after a failure the documents have just
        // the note that the text was sent.
        return Requests.WriteUserStateBatched(batch)
            .Then(_ => sent.ForEach(each => each.Document.NoteArrived(each.Data)))
            .Select(ParseServerResponse)
            .Catch(error => Utils.LogError(Tag, error));
    }
}
