/*
 * Links Kim's computer to Robin's account by a code, then removes the account and checks what is
 * left on the first computer. Both games run side by side until they leave the table, after which
 * a data folder stands for a computer: joining with Kim's folder starts Robin's account there.
 * Static state such as UserStateUtil.Data belongs to the game that was entered last, so the order
 * of calls on robin and kim decides whose data is read.
 */
using System.Numerics;
using BrastelApi;
using Engine;
using Global;
using KovCenterTool;
using MorlenConnector;

namespace Journeys;

/// <summary>
/// Robin's account comes to the computer on which Kim has played. A wrong code or a used one costs Kim nothing. Kim's game asks
/// for a restart, also while Robin plays on. When the account is removed there, it ends on Robin's own computer too.
/// </summary>
public sealed class SecondDevice : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join("Robin", new Prepared { Level = 12, Gems = 77, Coins = 880, Tickets = 9, Document = Earn });
        var (id, name) = (GameShell.getInstance().PlayerData.GetUserId(), robin.Account.PlayerName);
        // Robin's progress must be on the server before the other computer can fetch it.
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        var kim = table.Join("Kim", new Prepared { Level = 3, Gems = 5 });
        for (var i = 0; i < 50; i++)
        {
            // More writes than Robin's must not make Kim's document the newer one.
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }

        robin.OpenLinking("ShowCode");
        kim.OpenLinking("TypeCode");
        var code = robin.ReadCode();
        kim.EnterCode("aaa aaa aaa");
        kim.Until("a wrong code is refused", () => kim.Reads(Texts.Get("syncing_code_incorrect")));
        kim.Press(Key.Escape);

        // The code is typed in small letters here and still has to be accepted. Asking for the
        // warning uses it up, even though Deny follows.
        kim.EnterCode(code.ToLowerInvariant());
        kim.Until("the warning says whose account it is", () => kim.Reads("Robin, level 12"));
        kim.Tap("Deny");
        kim.EnterCode(code);
        kim.Until("a used code is refused", () => kim.Reads(Texts.Get("syncing_code_incorrect")));
        kim.Press(Key.Escape);
        // Expect enters no game itself. These values are Kim's because the Press before it did.
        kim.Expect("Kim is still Kim", UserStateUtil.Data.CurrentLevel == 3 && Purse.Gems.Amount == 5);

        robin.Enter().Press(Key.Escape);
        robin.Wait(1);
        robin.Tap("ShowCode");
        code = robin.ReadCode();
        table.Skip(TimeSpan.FromMinutes(10));
        robin.Until("the code has run out", () => robin.Reads(Texts.Get("syncing_code_expired")));
        robin.Press(Key.Escape);
        robin.Wait(1);
        // ShowCode isn't tapped again: closing the message about the old code is enough to get
        // another.
        robin.Expect("a new one takes its place", robin.ReadCode() != code);

        kim.EnterCode(robin.ReadCode());
        kim.Tap("Confirm");
        kim.Until("a restart is asked for", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.QuitRestartPopup);
        // Robin's return makes Kim's login the older one, while Kim's game is still waiting for
        // its restart.
        robin.ComeBack();
        kim.Until("Kim's game has heard that Robin plays elsewhere", () => Brastel.Instance!.QueueExecutor.Login.State == LoginState.PlayedElsewhere);
        kim.Tap(Vector2.Zero);
        kim.Wait(3);
        kim.Expect("it still asks for a restart", PopupManager.Instance!.CurrentPopupType == PopupTypes.QuitRestartPopup);
        table.Leave(kim);
        table.Leave(robin);

        var again = table.Join(dataFolder: kim.DataFolder);
        again.Until("Robin is at home here", () => again.Sees("Play") != null && Purse.Gems.Amount == 77);
        again.Expect("with account and progress", GameShell.getInstance().PlayerData.GetUserId() == id && UserStateUtil.Data is { CurrentLevel: 12, EventMatchesWon: 3 });
        again.Expect("under the same name", again.Account.PlayerName == name);
        again.Expect("and all balances", Purse.Tickets.Amount == 9 && Purse.Coins.Amount >= 880);
        // Level 12 was reached but Earn took its claim away, so exactly 1 to 11 must have come
        // across.
        again.Expect("the last rung alone is still to claim", UserStateUtil.Data.CashedOutLevels.SequenceEqual(Enumerable.Range(1, 11)));
        again.Expect("the tile style came along", UserStateUtil.Data.Unlockables.GetValueOrDefault("TileBack_Night"));

        KovCenter.DataManagement.Open(QVKovCenter.PlayerLanguage);
        again.Tap("RemoveData");
        MyData.Remove(again);
        table.Leave(again);
        // The removal takes effect when the service tidies up after these 15 days. Robin's old
        // computer joins only after that, so it meets an account that is gone.
        table.Skip(TimeSpan.FromDays(15));
        table.StartService().TidyUp().Wait();
        robin = table.Join(dataFolder: robin.DataFolder);
        // An error in the log would end the journey, so the one that a login to the removed
        // account brings is allowed beforehand.
        robin.Tolerate("unknown username");
        robin.Until("the first computer has heard of the end", () => robin.Reads("Your account has been removed, here too"));
        robin.Picture("removed");
        robin.AcceptTermsAndLanguage();
        robin.Expect("and brings nothing back", UserStateUtil.Data.CurrentLevel == 1 && GameShell.getInstance().PlayerData.GetUserId() != id);
    }

    /// <summary>
    /// Gives Robin's document marks that a fresh one and Kim's don't share, so that their arrival
    /// on the other computer can be recognised.
    /// </summary>
    private static void Earn(QvPrivateUserStateData data)
    {
        data.EventMatchesWon = 3;
        data.CashedOutLevels.Remove(12);
        data.Unlockables["TileBack_Night"] = true;
    }
}
