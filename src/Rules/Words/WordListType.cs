namespace Global;

public enum WordListType
{
    /// <summary>Every word that a player may lay.</summary>
    primary = 0,

    /// <summary>Everyday words, for the bot.</summary>
    bot = 1,

    dailyChallenge = 2,
}
