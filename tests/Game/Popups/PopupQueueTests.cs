using Engine;
using Global;

namespace Game.Tests.Popups;

public class PopupQueueTests
{
    [Fact]
    public void Shows()
    {
        using var game = new TestGame();
        PopupManager.Instance!.ShowGenericPopup("Hello", "Title", false);
        game.Steps(30);
        Assert.Equal(PopupTypes.GenericMessage, PopupManager.Instance.CurrentPopupType);
        Assert.Empty(game.Errors);
    }
}
