using Engine;
using Global;

namespace Journeys;

/// <summary>
/// Robin's game stays open on the desktop, and Robin plays on the laptop. Whichever is touched next goes on with all that was
/// earned on the other.
/// </summary>
public sealed class TwoWindows : Journey
{
    public override void Play(Table table)
    {
        var desktop = table.Join(prepared: new() { Level = 5, Gems = 50, Tickets = 20, Coins = 500 });
        desktop.Wait(2);
        var laptop = table.Join(dataFolder: table.CopyData(desktop));
        laptop.Until("the laptop is at home", () => laptop.Sees("Play") != null && UserStateUtil.AreUserStatesMergedAndValidated);
        UserStateUtil.InOneWrite(() =>
        {
            ProgressionManager.Instance.AddExp(2000, UserStateUtil.Data, UserStateUtil.PublicData);
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        });
        var level = UserStateUtil.Data.CurrentLevel;
        laptop.Wait(2);
        desktop.Enter();
        desktop.Expect("stands", desktop.Stage.IsCovered);
        table.Skip(TimeSpan.FromHours(15));
        desktop.Wait(10);
        desktop.Expect($"still level 5", UserStateUtil.Data.CurrentLevel == 5);
        desktop.ComeBack();
        desktop.Until("home", () => desktop.Sees("Play") != null);
        desktop.Wait(3);
        desktop.Expect($"level {level} is there: {UserStateUtil.Data.CurrentLevel}", UserStateUtil.Data.CurrentLevel == level);
        laptop.Enter();
        laptop.Expect("stands", laptop.Stage.IsCovered);
    }
}
