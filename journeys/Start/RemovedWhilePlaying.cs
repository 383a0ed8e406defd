using Base;
using Engine;
using Global;

namespace Journeys;

/// <summary>The removal that a player asked for falls due while the game is open: it asks for a restart, and then somebody new begins.</summary>
public sealed class RemovedWhilePlaying : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 6, Scene = Table.EmptyScene });
        MyData.Open(robin, "RemoveData");
        MyData.Remove(robin);
        robin.Tolerate("unknown username");
        table.Skip(TimeSpan.FromDays(15));
        table.StartService().TidyUp().Wait();
        robin.Until("the game asks for a restart", () => robin.Reads(Texts.Get("popup_restart_desc")), 120);
        robin.Expect("and offers no new account yet", robin.Sees("AcceptTerms") == null && !App.Current.QuitAsked);

        table.Leave(robin);
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.AcceptTermsAndLanguage();
        robin.Expect("somebody new begins", UserStateUtil.Data.CurrentLevel == 1);
    }
}
