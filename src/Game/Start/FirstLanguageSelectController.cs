/*
 * Greets the player in each language stepped to and, on Done, settles the choice and leads on into
 * the game. Wake ties the selector's Changed to the greeting and the button to DoneClick, which
 * starts loading the dictionary, stores the choice and lets a coroutine wait for the words before
 * anything else opens.
 */
using Game.Start;

/// <summary>A new player chooses the language of texts and words.</summary>
public sealed class FirstLanguageSelectController : SceneComponent
{
    private bool alreadyClicked;

    public required Meadow Meadow { get; init; }

    public required LanguageSelectorButton Selector { get; init; }

    public required Button Done { get; init; }

    private static GameShell Shell => GameShell.getInstance();

    public void DoneClick()
    {
        if (alreadyClicked)
        {
            return;
        }

        alreadyClicked = true;
        Done.Interactable = Selector.Previous.Interactable = Selector.Next.Interactable = false;
        Shell.LoadDictionary();
        var data = UserStateUtil.Data;
        var skipsTutorial = GameData.Instance.ProgressionSettings.SkipGameTutorialSequence;
        data.SelectedLanguageFirstTime = true;
        // Only ever sets the flag: a tutorial finished before stays finished when the setting is
        // off.
        data.CompletedGameTutorial |= skipsTutorial;
        if (skipsTutorial)
        {
            WhatsNewController.Instance.SaveDisplayedAllWhatsNewSettings();
        }

        UserStateUtil.WriteDataToDisk(data, force: true);
        // Home needs both a skipped tutorial and a username; otherwise the first playing
        // experience starts.
        Run(RunMethodWhenDictionaryIsReady(skipsTutorial && Shell.PlayerData.HasUsername()
            ? () => Stage.Scenes.Load(SceneNames.Home)
            : Shell.StartFirstPlayingExperience));
    }

    protected override void Wake()
    {
        Done.Clicked += DoneClick;
        Selector.Changed += Greet;
        Greet();
    }

    private static IEnumerable<Wait?> RunMethodWhenDictionaryIsReady(Action action)
    {
        yield return Wait.Until(() => DictionaryManager.getInstance().IsLoadingOver);
        action();
    }

    private void Greet() => Meadow.Spell(Texts.Get("first_language_greeting"));
}
