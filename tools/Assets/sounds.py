#!/usr/bin/env python3
"""Makes every sound of the game from the scores in scores/*.txt.

    sounds.py             all of them
    sounds.py TileDown    only the named tags

Needs fluidsynth, musescore-general-soundfont-small, vorbis-tools, python3-mido and python3-numpy.

A score lists tags, and under each tag its clips, one a line. A clip has parts that sound together, divided by "|";
notation.py says how notes are written. After a tag may stand the volume and the channel on which the game plays it,
"length", the seconds after which its clips have faded away, and "loop", the seconds after which a clip follows itself
without a seam.
"""
import json
import re
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass, field
from pathlib import Path

import numpy

import music
from instruments import RATE, play
from notation import read_part

HERE = Path(__file__).parent
SOUNDS = HERE.parent.parent / "content" / "sounds"
LANGUAGES = ["en", "sv", "de", "fr", "it", "es", "da", "no", "nl", "pt", "en-US"]

EFFECT_LOUDNESS = -18
MUSIC_LOUDNESS = -25
LOUDEST_PEAK = 10 ** (-4 / 20)


@dataclass
class Sound:
    tag: str
    volume: float = 1.0
    channel: str = "primary"
    length: float = 10
    loop: float = 0
    clips: list = field(default_factory=list)

    def file(self, index):
        words = re.findall(r"[A-Z]+(?![a-z])|[A-Z][a-z]+|[0-9]+", self.tag.replace("PvP", "Pvp"))
        name = "-".join(words).lower()
        return f"{name}-{index + 1}.ogg" if len(self.clips) > 1 else f"{name}.ogg"


def read_score(path):
    sounds = []
    for line in path.read_text().splitlines():
        if not line.strip() or line.startswith("#"):
            continue
        if not line.startswith(" "):
            tag, *settings = line.split()
            sounds.append(Sound(tag))
            for setting in settings:
                name, value = setting.split("=")
                setattr(sounds[-1], name, value if name == "channel" else float(value))
        else:
            sounds[-1].clips.append([note for part in line.split("|") for note in read_part(part)])
    return sounds


def loudness(sound, window=0.2):
    """The loudest moment, weighted as the ear hears it (ITU-R BS.1770)."""
    z = numpy.exp(-2j * numpy.pi * numpy.fft.rfftfreq(len(sound), 1 / RATE) / 48000)
    shelf = (1.53512485958697 - 2.69169618940638 * z + 1.19839281085285 * z**2) / (
        1 - 1.69065929318241 * z + 0.73248077421585 * z**2)
    rumble = (1 - 2 * z + z**2) / (1 - 1.99004745483398 * z + 0.99007225036621 * z**2)
    heard = numpy.fft.irfft(numpy.fft.rfft(sound, axis=0) * (shelf * rumble)[:, None], len(sound), axis=0)
    energy = numpy.concatenate([[0], numpy.cumsum((heard**2).sum(axis=1))])
    size = min(int(window * RATE), len(sound))
    return -0.691 + 10 * numpy.log10((energy[size:] - energy[:-size]).max() / size + 1e-12)


def finish_effect(sound, length):
    """Cuts silence, levels the loudness and leaves no click at the ends."""
    sound = sound.mean(axis=1)
    loud = numpy.flatnonzero(abs(sound) > abs(sound).max() * 0.005)
    sound = sound[loud[0]:min(loud[-1], loud[0] + round(length * RATE))]
    fade_in, fade_out = 30, len(sound) // 3
    sound[:fade_in] *= numpy.linspace(0, 1, fade_in)
    sound[-fade_out:] *= numpy.cos(numpy.linspace(0, numpy.pi / 2, fade_out)) ** 2
    sound = numpy.concatenate([numpy.zeros(RATE // 400), sound])[:, None]
    gain = 10 ** ((EFFECT_LOUDNESS - loudness(sound)) / 20)
    return sound * min(gain, LOUDEST_PEAK / abs(sound).max())


def finish_loop(sound, seconds, target):
    """Folds what still sounds after the end back onto the start, so that the clip can follow itself."""
    count = round(seconds * RATE)
    loop, rest = sound[:count].copy(), sound[count:]
    loop[:len(rest)] += rest[:count]
    gain = 10 ** ((target - loudness(loop, window=3)) / 20)
    return loop * min(gain, LOUDEST_PEAK / abs(loop).max())


def save(sound, file, quality):
    samples = (sound * 32767).round().astype("<i2").tobytes()
    subprocess.run(
        ["oggenc", "-Q", "--raw", "-B16", f"-C{sound.shape[1]}", f"-R{RATE}", f"-q{quality}", "--serial=1",
         "-o", SOUNDS / file, "-"],
        input=samples, check=True)


def make(sound, index):
    rendered = play(sound.clips[index])
    if sound.loop:
        save(finish_loop(rendered, sound.loop, EFFECT_LOUDNESS).mean(axis=1, keepdims=True), sound.file(index), 4)
    else:
        save(finish_effect(rendered, sound.length), sound.file(index), 4)


def make_music(piece):
    save(finish_loop(play(piece.notes), piece.seconds, MUSIC_LOUDNESS), piece.file, 3)


def entry(sound):
    return {"clips": [sound.file(i) for i in range(len(sound.clips))], "volume": sound.volume, "channel": sound.channel}


def write_list(area, entries):
    lines = [f"  {json.dumps(tag)}: {json.dumps(content)}" for tag, content in entries.items()]
    (SOUNDS / f"{area}.json").write_text("{\n" + ",\n".join(lines) + "\n}\n")


def main(wanted):
    SOUNDS.mkdir(exist_ok=True)
    with ThreadPoolExecutor(4) as workers:
        jobs = []
        for score in sorted(HERE.glob("scores/*.txt")):
            sounds = read_score(score)
            entries = {}
            for sound in sounds:
                # One cheer serves every language.
                codes = LANGUAGES if sound.tag.endswith("_*") else [""]
                entries |= {sound.tag.replace("*", code): entry(sound) for code in codes}
                if not wanted or sound.tag in wanted:
                    jobs += [workers.submit(make, sound, i) for i in range(len(sound.clips))]
            write_list(score.stem, entries)
        pieces = music.pieces()
        write_list("music", {
            piece.tag: {"clips": [piece.file], "volume": 1.0, "channel": "loopingSecondary"} for piece in pieces})
        jobs += [workers.submit(make_music, piece) for piece in pieces if not wanted or piece.tag in wanted]
        for job in jobs:
            job.result()


if __name__ == "__main__":
    main(set(sys.argv[1:]))
