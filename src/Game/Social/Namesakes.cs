namespace Game.Social;

/// <summary>Players of one name, whom a list would show alike.</summary>
internal static class Namesakes
{
    /// <summary>Adds their numbers to their names.</summary>
    public static void TellApart(IEnumerable<DisplayUser> listed)
    {
        var byName = listed.Where(user => user.Tag != null).ToLookup(user => user.NameBeforeTag);
        foreach (var user in byName.Where(same => same.DistinctBy(user => user.ID).Count() > 1).SelectMany(same => same))
        {
            user.DisplayName = $"{user.NameBeforeTag} #{user.Tag}";
        }
    }
}
