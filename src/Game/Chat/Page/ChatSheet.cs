using MatchMain;

namespace Global.ChatSystem.UI;

/// <summary>A small sheet over the chat. Its corner, a click beside it and Escape close it.</summary>
public abstract class ChatSheet : Sheet, ITakesEscape
{
    public bool Escaped()
    {
        Close();
        return true;
    }

    protected override void Wake()
    {
        Paper.Close.Clicked += Close;
        Ground.Clicked += Close;
    }
}
