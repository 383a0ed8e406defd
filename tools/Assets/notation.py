"""Reads notes written as text.

    marimba @80 !70 C5 E5+G5 . C6:4

An instrument and its notes: @80 makes a step 80 ms long, !70 sets how hard the notes are struck, "+" joins notes to a
chord, "." is a rest, ":4" holds a note for four steps, "C4>C6" glides, and "|" may stand between bars.
"""
import re
from dataclasses import dataclass


@dataclass
class Note:
    instrument: str
    start: float
    length: float
    pitch: int
    end_pitch: int
    velocity: int


def read_part(text):
    instrument, *tokens = text.replace("|", " ").split()
    step, velocity, now = 0.1, 80, 0.0
    notes = []
    for token in tokens:
        if token.startswith("@"):
            step = float(token[1:]) / 1000
        elif token.startswith("!"):
            velocity = int(token[1:])
        else:
            pitches, _, steps = token.partition(":")
            length = step * float(steps or 1)
            for pitch in pitches.split("+") if pitches != "." else []:
                start, _, end = pitch.partition(">")
                notes.append(Note(instrument, now, length, read_pitch(start), read_pitch(end or start), velocity))
            now += length
    return notes


def read_pitch(name):
    letter, accidental, octave = re.fullmatch(r"([A-G])([#b]?)(\d)", name).groups()
    return "C D EF G A B".index(letter) + {"#": 1, "b": -1, "": 0}[accidental] + 12 * (int(octave) + 1)
