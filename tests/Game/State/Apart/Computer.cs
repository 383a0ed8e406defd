using Base;
using BrastelApi.UserState;

namespace Game.Tests.State.Apart;

/// <summary>One of a player's computers: the real documents, and a line on which requests wait, get lost and arrive unheard.</summary>
internal sealed class Computer(Account account, string folder, Disk disk)
{
    private readonly Queue<(IUserStatePersistedData Document, string Data)> waiting = [];
    private PlayerDocuments documents = new(disk);

    public Disk Disk => disk;

    /// <summary>Nobody plays on a computer that has never had the account's documents.</summary>
    public bool CanPlay => documents.Private.IsSet() && documents.Public.IsSet();

    public Computer SitDown()
    {
        App.Current.DataFolder = folder;
        World.Current.Set(documents);
        return this;
    }

    public void Restart()
    {
        (documents, disk.WritesLeft) = (new(disk), null);
        waiting.Clear();
        SitDown();
    }

    public void LogIn()
    {
        waiting.Clear();
        account.PlayedOn = this;
        foreach (var document in new IUserStatePersistedData[] { documents.Private, documents.Public })
        {
            if (document.UpdateFromServerData(account.Documents.GetValueOrDefault(document.Type)) == ServerAction.WriteLocalState)
            {
                Send(document);
            }
        }
    }

    public void Do(Action<QvPrivateUserStateData> deed) => Do(documents.Private, account.Due, deed);

    public void Do(Action<QvPublicUserStateData> deed) => Do(documents.Public, account.PublicDue, deed);

    /// <summary>The first request that waits reaches the service.</summary>
    /// <param name="isHeard">Else it is sent again, as nobody knows that it has arrived.</param>
    public void Deliver(bool isHeard)
    {
        if (account.PlayedOn != this)
        {
            waiting.Clear();
            documents.Private.LogOut(isCleared: false);
            documents.Public.LogOut(isCleared: false);
        }
        else if (waiting.TryPeek(out var first))
        {
            account.Documents[first.Document.Type] = first.Data;
            if (isHeard)
            {
                waiting.Dequeue();
                first.Document.NoteArrived(first.Data);
            }
        }
    }

    public void LogInAndDeliverAll()
    {
        LogIn();
        while (waiting.Count > 0)
        {
            Deliver(isHeard: true);
        }
    }

    private void Do<T>(PlayerDocument<T> document, T due, Action<T> deed) where T : CountedDocument, new()
    {
        deed(document.Data);
        document.Write(document.Data);
        deed(due);
        if (document.IsMergedAndValidated)
        {
            Send(document);
        }
    }

    private void Send(IUserStatePersistedData document)
    {
        var data = document.GetDataString();
        document.NoteSent(data);
        waiting.Enqueue((document, data));
    }
}
