using Base;

namespace Journeys;

/// <summary>What a player has comes back from the service after the file on the player's machine was damaged.</summary>
public sealed class DamagedSave : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the documents were merged", () => UserStateUtil.AreUserStatesMergedAndValidated);
        UserStateUtil.Data.CurrentLevel = 6;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        robin.Wait(1);

        var folder = App.Current.DataFolder;
        table.Leave(robin);
        File.Delete(Path.Combine(folder, "brastel", "userstate_private"));

        var again = table.Join(dataFolder: folder);
        again.Expect("the game starts without it", UserStateUtil.Data.CurrentLevel == 1);
        again.Until("the level is back", () => UserStateUtil.Data.CurrentLevel == 6);
    }
}
