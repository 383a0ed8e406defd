/*
 * Turns a card with two sides and checks that the side facing the player is the active one and the
 * single object under the hand.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public class TwoSidedTests
{
    /// <summary>
    /// Past a quarter turn the back shows, so 80 gives the front and 100 the back. Half turns about
    /// both axes cancel out.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "front")]
    [InlineData(0, 80, "front")]
    [InlineData(0, 100, "back")]
    [InlineData(200, 0, "back")]
    [InlineData(180, 180, "front")]
    public void A_card_shows_the_side_that_is_turned_to_the_player(float x, float y, string seen)
    {
        using var world = new TestStage();
        var (front, back) = (Side("front"), Side("back"));
        var card = world.Add(new SceneObject("Card", Box.Sized(100, 100)) { new TwoSided { Front = front, Back = back }, front, back });
        card.Box.Turn = new Vector3(x, y, 30);
        world.Steps();
        Assert.Equal(seen, Assert.Single(world.Stage.Input.Under(Vector2.Zero)).Name);
        Assert.True((front.Active ? front : back).Box.ShowsFront);
    }

    private static SceneObject Side(string name) => new(name) { new Panel { Fill = SKColors.White } };
}
