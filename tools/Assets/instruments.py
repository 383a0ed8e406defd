"""Turns notes into sound: most are played on a free soundfont, wood, pops and whooshes are made here."""
import subprocess
import tempfile
from pathlib import Path

import mido
import numpy

RATE = 44100
SOUNDFONT = "/usr/share/sounds/sf3/MuseScore_General.sf3"
TAIL = 3.0

PROGRAMS = {
    "keys": 4, "celesta": 8, "glockenspiel": 9, "musicbox": 10, "vibraphone": 11, "marimba": 12, "guitar": 24,
    "bass": 32, "pizzicato": 45, "harp": 46, "timpani": 47, "strings": 49, "trumpet": 56, "horn": 60, "flute": 73,
    "pad": 89, "kalimba": 108,
}
DRUMS = {"cymbal": 57, "triangle": 81, "shaker": 82}


def play(notes):
    """Renders the notes to stereo, with room for their last echo."""
    end = max(note.start + note.length for note in notes) + TAIL
    sound = numpy.zeros((int(end * RATE) + 1, 2))
    made_here = [note for note in notes if note.instrument in MAKERS]
    played = [note for note in notes if note.instrument not in MAKERS]
    if played:
        rendered = _play_soundfont(played, end)[:len(sound)]
        sound[:len(rendered)] += rendered
    for note in made_here:
        made = MAKERS[note.instrument](note) * (note.velocity / 127) ** 1.5
        start = int(note.start * RATE)
        made = made[:len(sound) - start]
        sound[start:start + len(made)] += made[:, None]
    return sound


def _play_soundfont(notes, end):
    song = mido.MidiFile(ticks_per_beat=1000)
    track = mido.MidiTrack()
    song.tracks.append(track)
    track.append(mido.MetaMessage("set_tempo", tempo=1_000_000))

    free_channels = iter(channel for channel in range(16) if channel != 9)
    channels = {}
    events = []
    for note in notes:
        if note.instrument in DRUMS:
            channel, pitch = 9, DRUMS[note.instrument]
        else:
            if note.instrument not in channels:
                channels[note.instrument] = next(free_channels)
                track.append(mido.Message(
                    "program_change", channel=channels[note.instrument], program=PROGRAMS[note.instrument]))
            channel, pitch = channels[note.instrument], note.pitch
        events.append((note.start, mido.Message("note_on", channel=channel, note=pitch, velocity=note.velocity)))
        events.append((note.start + note.length, mido.Message("note_off", channel=channel, note=pitch)))

    now = 0
    for time, message in sorted(events, key=lambda event: (event[0], event[1].type == "note_on")):
        ticks = round(time * 1000)
        track.append(message.copy(time=ticks - now))
        now = ticks
    track.append(mido.MetaMessage("end_of_track", time=round(end * 1000) - now))

    with tempfile.TemporaryDirectory() as folder:
        score, sound = Path(folder, "score.mid"), Path(folder, "sound.raw")
        song.save(score)
        subprocess.run(
            ["fluidsynth", "-niq", "-g", "0.5", "-r", str(RATE), "-T", "raw", "-O", "float", "-F", sound,
             "-o", "synth.chorus.active=0", "-o", "synth.reverb.room-size=0.35", "-o", "synth.reverb.level=0.35",
             "-o", "synth.dynamic-sample-loading=1", SOUNDFONT, score],
            check=True, stdout=subprocess.DEVNULL)
        return numpy.fromfile(sound, dtype=numpy.float32).reshape(-1, 2).astype(float)


def _hertz(pitch):
    return 440 * 2 ** ((pitch - 69) / 12)


def _knock(note):
    """A wooden tile set down on wood: a few quickly fading tones and the touch itself."""
    time = numpy.arange(int(0.16 * RATE)) / RATE
    base = _hertz(note.pitch)
    sound = sum(
        level * numpy.sin(2 * numpy.pi * base * ratio * time) * numpy.exp(-time / fade)
        for ratio, level, fade in [(1, 1, 0.030), (1.62, 0.55, 0.018), (2.71, 0.35, 0.010), (4.4, 0.18, 0.005)])
    touch = numpy.random.default_rng(note.pitch).normal(size=len(time)) * numpy.exp(-time / 0.0025) * 0.12
    return 0.17 * (sound + touch) * numpy.minimum(time / 0.0008, 1)


def _pop(note):
    """A bubble: one round tone that glides while it fades."""
    length = max(note.length, 0.05)
    time = numpy.arange(int(length * RATE)) / RATE
    pitch = note.pitch + (note.end_pitch - note.pitch) * (time / length) ** 0.7
    phase = 2 * numpy.pi * numpy.cumsum(_hertz(pitch)) / RATE
    envelope = numpy.minimum(time / 0.004, 1) * numpy.exp(-3.5 * time / length) * (1 - time / length)
    return 0.25 * (numpy.sin(phase) + 0.15 * numpy.sin(2 * phase)) * envelope


def _whoosh(note):
    """Soft air that moves from one pitch to another: bands of noise that swell one after the other."""
    count = int(note.length * RATE)
    time = numpy.linspace(0, 1, count)
    spectrum = numpy.fft.rfft(numpy.random.default_rng(note.pitch).normal(size=count))
    octaves = numpy.log2(numpy.maximum(numpy.fft.rfftfreq(count, 1 / RATE), 1))
    sound = numpy.zeros(count)
    bands = 14
    for band in range(bands):
        share = band / (bands - 1)
        centre = numpy.log2(_hertz(note.pitch + (note.end_pitch - note.pitch) * share))
        noise = numpy.fft.irfft(spectrum * numpy.exp(-((octaves - centre) / 0.45) ** 2), count)
        sound += noise / (numpy.std(noise) + 1e-9) * numpy.exp(-((time - 0.15 - 0.7 * share) / 0.16) ** 2)
    return 0.018 * sound * numpy.sin(numpy.pi * time) ** 1.2


MAKERS = {"knock": _knock, "pop": _pop, "whoosh": _whoosh}
