using System.Globalization;
using Base;
using Engine;

/// <summary>Shows the day on which its object appeared, in the words of the player's machine.</summary>
public sealed class CurrentDateText : SceneComponent
{
    protected internal override void Start() =>
        Object.Get<Text>()!.Content = Clock.Current.UtcNow.ToString("D", CultureInfo.CurrentUICulture);
}
