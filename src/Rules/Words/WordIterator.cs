/// <summary>Lists every word of a graph once: by first letter, and longer words before those they begin with.</summary>
public sealed class WordIterator(DAWGDictionary dictionary)
{
    private readonly Queue<string> m_buffer = new();
    private int m_offsetPointer = 1;

    public bool HasNext()
    {
        if (m_buffer.Count == 0)
        {
            Iterate();
        }

        return m_buffer.Count > 0;
    }

    public string? Next() => HasNext() ? m_buffer.Dequeue() : null;

    /// <summary>Takes up the words of the next first letter.</summary>
    public void Iterate()
    {
        if (m_offsetPointer > 1 && dictionary.isEndList(m_offsetPointer - 1))
        {
            return;
        }

        Explore(m_offsetPointer, "");
        m_offsetPointer++;
    }

    private void Explore(int node, string beginning)
    {
        var word = beginning + (char)dictionary.readChar(node);
        var child = dictionary.getOffset(node);
        if (child != 0)
        {
            Explore(child, word);
            while (!dictionary.isEndList(child))
            {
                Explore(++child, word);
            }
        }

        if (dictionary.isEndWord(node))
        {
            m_buffer.Enqueue(word);
        }
    }
}
