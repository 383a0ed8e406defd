namespace Global;

/// <summary>The languages that a word list exists for. Stored as numbers, and combined into sets of languages.</summary>
[Flags]
public enum DictionaryCode
{
    en = 1,
    sv = 2,
    fr = 4,
    de = 8,
    it = 16,
    es = 32,
    da = 64,
    no = 128,
    nl = 256,
    pt = 512,
}
