using Global;

namespace Journeys;

/// <summary>From an empty folder through the first match to the home screen. It minds no seconds, so it also plays in a slow window.</summary>
public sealed class FirstMatch : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage();
        var pupil = new Pupil(robin);
        pupil.FollowUntil("the player is home", () => robin.Stage.Scenes.Active == SceneNames.Home);
        robin.Until("the guide goes on there", () => pupil.Step != "");
        robin.Picture("home");
        robin.Expect("with an account, and the match behind", robin.Account.PlayerName != null && UserStateUtil.Data.CompletedGameTutorial);
    }
}
