"""The two pieces of background music. Both follow themselves without a seam."""
import random
from dataclasses import dataclass

from notation import read_part

CHORDS = {
    "C": "C2 E3 G3 A3 D4", "Am": "A2 E3 G3 C4 E4", "F": "F2 E3 G3 A3 C4", "G": "G2 F3 A3 C4 D4",
    "Em": "E2 D3 G3 B3 D4", "Dm": "D2 F3 A3 C4 D4",
    "C-": "C3 E3 G3 C4 E4", "F-": "F2 F3 A3 C4 F4", "G-": "G2 D3 G3 B3 D4", "Am-": "A2 E3 A3 C4 E4", "Dm-": "D3 F3 A3 D4 F4",
}


@dataclass
class Piece:
    tag: str
    file: str
    seconds: float
    notes: list


def accompany(instrument, chords, beat, velocity, pattern):
    """Plays a pattern over each chord, which lasts a bar. "0" is the bass, "1" to "4" are the notes above it."""
    notes = []
    for bar, chord in enumerate(chords.split()):
        names = CHORDS[chord].split()
        tokens = []
        for token in pattern.split():
            places, _, steps = token.partition(":")
            pitches = places if places == "." else "+".join(names[int(place)] for place in places)
            tokens.append(f"{pitches}:{steps or 1}")
        part = read_part(f"{instrument} @{beat * 500} !{velocity} {' '.join(tokens)}")
        for note in part:
            note.start += bar * beat * 4
        notes += part
    return notes


def by_hand(notes, seed):
    """Nobody plays every note alike."""
    chance = random.Random(seed)
    for note in notes:
        note.start = max(0, note.start + chance.gauss(0, 0.006))
        note.velocity = max(1, min(127, note.velocity + chance.randint(-6, 6)))
    return notes


def shifted(notes, seconds):
    for note in notes:
        note.start += seconds
    return notes


def match_music():
    """Calm and sparse, to think by. Every second section leaves the ear alone or brings another voice."""
    beat = 60 / 76
    section = 8 * 4 * beat
    verse = """
        .:2 G4 A4 C5:4 | .:4 E5:2 D5:2 | C5:4 A4:4 | G4:6 .:2 | .:2 G4 A4 C5:2 D5:2 | E5:4 G5:2 E5:2 | D5:3 C5 A4:4 | D5:6 .:2
    """
    middle = """
        A4:2 C5:2 E5:4 | D5:2 B4:2 G4:4 | F4:2 A4:2 C5:3 D5 | D5:6 .:2 | A4:2 C5:2 G5:4 | E5:3 D5 B4:4 | C5:2 E5:2 D5:2 C5:2 | A4:2 G4:6
    """
    evening = """
        A4:3 C5 D5:4 | .:2 D5:2 C5:2 A4:2 | B4:4 G4:4 | C5:3 E5 A4:4 | .:2 C5:2 A4:2 G4:2 | B4:4 D5:4 | D5:2 C5:2 A4:2 F4:2 | G4:6 .:2
    """
    last = """
        .:4 E5:2 G5:2 | A5:4 G5:2 E5:2 | C5:4 D5:2 E5:2 | D5:6 .:2 | .:2 G4 A4 C5:4 | .:2 E5:2 D5:2 C5:2 | A4:4 C5:4 | G4:6 .:2
    """
    sections = [
        ("C Am F G C Am F G", "1234:3 .:2 234:3", ". 1 2 3 4 3 2 3", f"vibraphone !84 {verse}"),
        ("F Em Dm G F Em Am G", "1234:3 .:2 234:3", ". 1 2 3 4 3 2 3", f"kalimba !86 {middle}"),
        ("Am F C G Am Em F G", "", "1:2 3 4:2 2:3", None),
        ("Dm G Em Am F Em Dm G", "134:8", ". 2 . 3 . 4 . 3", f"flute !44 {evening}"),
        ("Am Em F C Dm Am F G", "", "1 2 4:3 3:3", None),
        ("C Am F G C Am F G", "1234:3 .:2 234:3", ". 1 2 3 4 3 2 3", f"vibraphone !80 {last}"),
    ]
    notes = []
    for number, (chords, keys, harp, tune) in enumerate(sections):
        part = accompany("pad", chords, beat, 40, "134:8")
        part += accompany("bass", chords, beat, 52, "0:5 0:3" if keys else "0:8")
        part += accompany("harp", chords, beat, 40, harp)
        if keys:
            part += accompany("keys", chords, beat, 40, keys)
        if tune:
            instrument, rest = tune.split(maxsplit=1)
            part += read_part(f"{instrument} @{beat * 500} {rest}")
        notes += shifted(part, number * section)
    return Piece("MatchMusic", "match-music.ogg", len(sections) * section, by_hand(notes, 1))


def home_music():
    """Sunny and light on its feet."""
    beat = 60 / 100
    verse_chords = "C- F- C- G- Am- F- G- C-"
    chords = f"{verse_chords} {verse_chords} F- C- F- C- Dm- Am- G- G- {verse_chords}"
    verse = """
        E5:2 G5:2 E5 D5 C5:2 | A4:2 C5:4 .:2 | E5:2 G5:2 A5 G5 E5:2 | D5:6 .:2
        C5:2 E5:2 D5 C5 A4:2 | A4:2 C5:2 F5:2 E5:2 | D5:3 E5 D5:2 B4:2 | C5:6 .:2
    """
    answer = """
        .:2 G5 E5 G5:2 A5:2 | A5 G5 F5:2 C5:4 | .:2 G5 E5 G5:2 C6:2 | B5:2 G5:4 .:2
        A5:3 G5 E5:4 | F5:3 E5 C5:4 | D5 E5 F5:2 D5:2 G5:2 | E5:2 C5:4 .:2
    """
    middle = """
        A5:3 G5 A5:2 C6:2 | G5:6 .:2 | A5:3 G5 F5:2 A5:2 | G5:4 E5:4
        F5:3 E5 D5:2 F5:2 | E5:4 C5:4 | D5:2 E5:2 F5:2 D5:2 | G5:6 .:2
    """
    rests = ".:64"
    notes = accompany("guitar", chords, beat, 52, "1 3 2 4 3 4 2 3")
    notes += accompany("pizzicato", chords, beat, 78, "0:4 0:2 2:2")
    notes += accompany("strings", chords, beat, 30, "234:8")
    notes += accompany("shaker", chords, beat, 30, "0 0 0 0 0 0 0 0")
    notes += read_part(f"marimba @{beat * 500} !72 {verse} {rests} {rests} {verse}")
    notes += read_part(f"kalimba @{beat * 500} !88 {rests} {answer}")
    notes += read_part(f"flute @{beat * 500} !44 {rests} {rests} {middle}")
    notes += read_part(f"celesta @{beat * 500} !50 {rests} {rests} {rests} {answer}")
    return Piece("HomeMusic", "home-music.ogg", 32 * 4 * beat, by_hand(notes, 2))


def pieces():
    return [match_music(), home_music()]
