/*
 * Picks a command by the number and exact spelling of the arguments and returns its result as the
 * exit code; anything else prints the usage and gives 2.
 */
using Words;

return args switch
{
    ["build"] => BuildCommand.Run(),
    ["check", var language] => CheckCommand.Run(language),
    ["match", var seed, var language] => MatchCommand.Run(seed, language),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("""
        build             makes the shipped word data from the plain lists
        check LANG        reads words, one a line, and prints those that a player may lay
        match SEED LANG   prints the bonus squares and the letters that this seed gives both players
        """);
    return 2;
}
