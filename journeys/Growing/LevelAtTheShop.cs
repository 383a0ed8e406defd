using Global;

namespace Journeys;

/// <summary>Robin reaches a level while looking around in the shop, and is there again when the road has closed.</summary>
public sealed class LevelAtTheShop : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 6 });
        robin.OpenShop();
        ProgressionManager.Instance.AddExp(300, UserStateUtil.Data, UserStateUtil.PublicData);
        robin.Tap("LevelUpPopup/Continue");
        robin.Wait(3);
        robin.Tap("Road/Close");
        robin.CollectUntil("the shop is back", () => !SlidesScript.IsSlideOpen && !PopupManager.IsPopupOpen && robin.Sees("ShopList") != null);
    }
}
