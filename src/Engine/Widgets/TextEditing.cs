using System.Globalization;

namespace Engine;

/// <summary>A line of text while a person writes it: caret, selection, and what keys do to them.</summary>
public sealed class TextEditing
{
    private readonly Stack<(string Text, int Caret)> earlier = new();
    private string text = "";

    // Behind the last letter typed: what follows there belongs to the same word, and is undone with it.
    private int wordEnd = -1;

    /// <summary>Any change by keys; setting the text doesn't count.</summary>
    public event Action? Changed;

    public string Text
    {
        get => text;
        set
        {
            text = value ?? "";
            earlier.Clear();
            Caret = Anchor = text.Length;
            wordEnd = -1;
        }
    }

    public int Caret { get; private set; }

    /// <summary>Where the selection began; the same as the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>The most characters as a person counts them; 0 allows any number.</summary>
    public int Limit { get; set; }

    /// <summary>Gets the text, the place and the character typed there, and returns what to write, or '\0' for nothing.</summary>
    public Func<string, int, char, char>? Filter { get; set; }

    /// <summary>It can be selected and copied, and keys change nothing.</summary>
    public bool IsReadOnly { get; set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => text[Start..End];

    /// <summary>Writes over the selection, as far as filter and limit allow.</summary>
    public void Write(string typed)
    {
        var before = (text, Caret);
        var (start, end) = (Start, End);
        var result = text[..start];
        var rest = text[end..];
        var elements = StringInfo.GetTextElementEnumerator(typed.ReplaceLineEndings(" "));
        while (elements.MoveNext())
        {
            var allowed = Allowed(result, elements.GetTextElement());
            if (allowed != "" && (Limit <= 0 || Length(result + allowed + rest) <= Limit))
            {
                result += allowed;
            }
        }

        var goesOn = start == end && start == wordEnd && typed.Length == 1 && typed != " ";
        Replace(before, result + rest, result.Length, goesOn);
        wordEnd = Caret;
    }

    /// <summary>Removes the selection, else the character or word before or after the caret.</summary>
    public void Remove(bool forward, bool word)
    {
        var before = (text, Caret);
        if (Start == End)
        {
            Anchor = Step(Caret, forward, word);
        }

        Replace(before, text[..Start] + text[End..], Start);
        wordEnd = -1;
    }

    /// <summary>Moves the caret by a character or word; with "select" the selection grows or shrinks.</summary>
    public void Move(bool forward, bool word, bool select)
    {
        var next = !select && Start != End ? (forward ? End : Start) : Step(Caret, forward, word);
        MoveTo(next, select);
    }

    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, text.Length);
        Anchor = select ? Anchor : Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, text.Length);

    public void SelectWord(int place)
    {
        Anchor = Step(Math.Min(place + 1, text.Length), forward: false, word: true);
        Caret = Step(Anchor, forward: true, word: true);
        while (Caret > Anchor && text[Caret - 1] == ' ')
        {
            Caret--;
        }
    }

    public void Undo()
    {
        if (earlier.TryPop(out var before))
        {
            (text, Caret) = before;
            Anchor = Caret;
            wordEnd = -1;
            Changed?.Invoke();
        }
    }

    private static int Length(string words) => new StringInfo(words).LengthInTextElements;

    private string Allowed(string before, string element)
    {
        if (element.Length == 1 && char.IsControl(element[0]))
        {
            return "";
        }

        if (Filter == null)
        {
            return element;
        }

        var allowed = "";
        foreach (var character in element)
        {
            var kept = Filter(before + allowed, before.Length + allowed.Length, character);
            allowed += kept == '\0' ? "" : kept;
        }

        return allowed;
    }

    private void Replace((string Text, int Caret) before, string next, int caret, bool goesOn = false)
    {
        if (IsReadOnly)
        {
            return;
        }

        Caret = Anchor = caret;
        if (next != text)
        {
            if (!goesOn)
            {
                earlier.Push(before);
            }

            text = next;
            Changed?.Invoke();
        }
    }

    private int Step(int from, bool forward, bool word)
    {
        var place = One(from, forward);
        while (word && place > 0 && place < text.Length && !(text[place - 1] == ' ' && text[place] != ' '))
        {
            place = One(place, forward);
        }

        return place;
    }

    private int One(int from, bool forward)
    {
        if (forward)
        {
            return from >= text.Length ? text.Length : from + StringInfo.GetNextTextElementLength(text, from);
        }

        var starts = StringInfo.ParseCombiningCharacters(text);
        return Array.FindLast(starts, start => start < from) is var found && from > 0 ? found : 0;
    }
}
