/*
 * Keeps the strings by which scenes are known and their templates found; SceneMusic compares the
 * active scene with Home and Match, whose values differ from their constants' names.
 */
namespace Global;

/// <summary>A scene's look is the template <c>SceneNames.Folder + name</c>.</summary>
public static class SceneNames
{
    public const string Folder = "Scenes/";

    public const string Loading = "Loading";
    public const string Start = "Global";
    public const string FirstLanguageSelect = "FirstLanguageSelect";
    public const string GuessTheWord = "GuessTheWord";
    public const string Home = "Default";
    public const string MatchIntro = "MatchIntro";
    public const string Match = "MatchMain";
    public const string TileMatch = "RuruVezeGameScene";
}
