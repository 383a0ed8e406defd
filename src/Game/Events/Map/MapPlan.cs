namespace Game.Maps;

/// <summary>Where the rounds of a map lie: from its upper left corner, y down, the goal first.</summary>
public sealed class MapPlan(MapEventConfiguration map)
{
    public const float Middle = Stage.Width / 2;

    private const float Aside = 180;
    private const float GoalY = 500;
    private const float Step = 290;
    private const float StepToGoal = 400;

    public int GoalIndex => map.RoundConfigurations.Count - 1;

    public float Height => Math.Max(Stage.Height, YOf(-1) + 190);

    /// <summary>1 for the left, for which all is drawn; -1 for the right, its mirror image.</summary>
    public static int SideOf(NodeLocation location) => location == NodeLocation.Right ? -1 : 1;

    public static float XOf(NodeLocation location) => location is NodeLocation.Left or NodeLocation.Right
        ? Middle - SideOf(location) * Aside
        : Middle;

    /// <param name="round">-1 is the start.</param>
    public NodeLocation LocationOf(int round) =>
        round < 0 ? NodeLocation.Start : map.RoundConfigurations.ElementAtOrDefault(round)?.NodeLocation ?? NodeLocation.None;

    public float YOf(int round) => round >= GoalIndex ? GoalY : GoalY + StepToGoal + (GoalIndex - 1 - round) * Step;
}
