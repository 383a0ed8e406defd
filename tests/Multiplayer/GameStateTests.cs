/*
 * Checks the game state document, the overlay that collects changes on top of it, and the result
 * type that callbacks receive. The document tests parse one shared text and compare what is
 * written back with it, character by character. The overlay test writes through the mutable views
 * and then proves that the parsed state below them is untouched.
 */
using System.Text.Json;
using MorlenConnector;
using MorlenMultiplayer;

namespace Multiplayer.Tests;

public sealed class GameStateTests
{
    /// <summary>
    /// Covers what a careless round trip would lose: nested values, a fraction, a letter outside
    /// ASCII, null beside empty, and a total of 57 moves with only one still listed. Its line
    /// breaks are for reading only and are removed before comparing.
    /// </summary>
    private const string Document =
        """
        {"gameMetadata":{"initializationUtcTimeInMilliseconds":5,"serverParameters":{"maxRounds":"5"},"clientParameters":{"EventType":"Blitz"}},
        "dictionaryState":{"Z":{"b":[1,2.5,null]},"a":"ä"},"byteState":"",
        "commandInvocationStack":{"totalInvocations":57,"invocations":[
        {"command":"resign","utcTimeInMilliSeconds":6,"dictionaryPayload":null,"bytePayload":"AQI=","participantUserId":11}]},
        "participantStates":{"states":[{"userId":11,"dictionaryState":null,"byteState":null}]}}
        """;

    [Fact]
    public void ADocumentIsWrittenAsItWasRead()
    {
        var state = JsonMultiplayerGameState.FromJson(Document);
        Assert.Equal(Document.ReplaceLineEndings(""), new JsonMultiplayerGameState(state).ToJson());
        Assert.Empty(state.State.GetByteArray());
    }

    /// <summary>
    /// Broken byte text, a list in place of an object, and the same user twice. Which of the two
    /// exception types appears depends on the damage.
    /// </summary>
    [Theory]
    [InlineData("""{"byteState":"not Base64"}""")]
    [InlineData("""{"dictionaryState":[]}""")]
    [InlineData("""{"participantStates":{"states":[{"userId":1},{"userId":1}]}}""")]
    public void ADamagedDocumentIsNotRead(string document) =>
        Assert.True(Record.Exception(() => JsonMultiplayerGameState.FromJson(document)) is JsonException or ArgumentException);

    [Fact]
    public void AnOverlayChangesNothingUnderneath()
    {
        var parsed = JsonMultiplayerGameState.FromJson(Document);
        var overlay = new MutableMultiplayerGameState(parsed);
        overlay.MutableCommandInvocationStack.AddCommandInvocation(new CommonCommandInvocation { Command = "first" });
        overlay.MutableCommandInvocationStack.AddCommandInvocation(new CommonCommandInvocation { Command = "second" });
        // Asking for an unknown participant is enough to create one, so user 3 appears after user
        // 11 from below.
        overlay.MutableParticipantStates.GetMutableParticipantState(3);
        overlay.MutableParticipantStates.GetMutableParticipantState(11).MutableState.SetByteArray([1]);
        // A payload replaces the whole generic state, so "Z" and "a" are gone from the overlay's
        // JSON.
        overlay.MutableGenericState.SetPayload(new Snake("x"));

        // 57 from below plus two added. Listing from the end gives the overlay's moves first,
        // newest first, then the one underneath.
        Assert.Equal(59, overlay.CommandInvocationStack.TotalInvocations);
        Assert.Equal(["second", "first", "resign"], overlay.CommandInvocationStack.EnumeratorFromTheEnd().Select(move => move.Command));
        Assert.Equal([11, 3], overlay.ParticipantStates.GetAllParticipantState().Select(state => state.UserId));
        Assert.Equal("""{"u_r_l_value":"x"}""", overlay.GenericState.Json);
        Assert.Equal(Document.ReplaceLineEndings(""), new JsonMultiplayerGameState(parsed).ToJson());
    }

    [Fact]
    public void AResultGivesItsValueOnlyToWhoAskedForTheError()
    {
        // Even a good result refuses its value until the error has been checked;
        // ThrowExceptionIfError counts as that check.
        var good = MorlenResult<int>.CreateWithResult(7);
        Assert.Equal("error not checked", Assert.Throws<InvalidOperationException>(() => good.Result).Message);
        Assert.Equal(7, good.ThrowExceptionIfError("mark").Result);

        // The error passes through Select and keeps its type, so the server's message can still be
        // read below.
        var bad = MorlenResult<int>.CreateWithError(new ServerError("no", "why")).Select(number => 1 / number);
        Assert.True(bad.HasError());
        Assert.StartsWith("result has an error=", Assert.Throws<InvalidOperationException>(() => bad.Result).Message);
        Assert.Equal("no", bad.GetError<ServerError>()!.ServerMessage);
        // An error without text is still an error.
        Assert.True(MorlenResult<int>.CreateWithError((string?)null).HasError());
    }

    /// <summary>
    /// Each capital starts a new part, which turns URLValue into u_r_l_value.
    /// </summary>
    [GenericPayload(NameFormatting.SnakeCase)]
    private sealed record Snake(string URLValue);
}
