/// <summary>What a link into the game asks for. The names are the words in the links.</summary>
public enum DynamicLinkTypes
{
    Invite = 0,
    Challenge = 1,
    Event = 2,
    Slide = 3,
    Promo = 4,
    Tile = 5,
    TileFamily = 6,
    InstantsOnlyBlockInvite = 7,
}
