"""Plays the music that music/*.txt notes down, on recorded instruments:

    tempo 104                      quarters a minute; a bar has four
    part A
    marimba | e5 . g5 - | C . . .  a voice, its bars; each bar is divided evenly
    shaker  | x x x x              fewer bars than the part has begin again
    part A2 like A                 the voices that follow stand in place of A's, or beside them
    force   | 0.7 | 0.8 | 0.9 | 1  how hard all play in a bar, 1 if nothing is said
    play A A2
    once 1                         a jingle: it ends, and is an effect, so many decibels louder than most

A small letter is a note with its octave, a capital one a chord, x a beat. At a dot what sounds goes on, at a dash it ends. The
beats are louder than what lies between them, and no player is quite even.
"""
import math
import pathlib
import random
import re
import subprocess
import tempfile
from array import array

from synth import RATE, Wave

INSTRUMENTS = "/usr/share/sounds/sf2/FluidR3_GM.sf2"
STEPS = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}
TICKS = 960  # in a quarter
SECONDS_AFTER = 6  # until the last note has died away
DRUMS = 9  # their channel; there a key is an instrument

# Each voice is played by one or several: the number of an instrument, how many half tones higher, and its decibels. A phone gives
# nothing below some 400 Hz, so the deep ones have a companion whom it does give.
VOICES = {
    "marimba": [(12, 0, 0)],
    "bells": [(9, 0, 1)],
    "ukulele": [(24, 12, -7)],
    "harp": [(46, 0, -3)],
    "flute": [(73, 0, -7)],
    "clarinet": [(71, 0, -9)],
    "horn": [(60, 0, -3)],
    "strings": [(48, 0, -9), (48, 12, -11)],
    "bass": [(32, 0, -4), (27, 0, -6)],
}
BEATS = {
    "drum": [(43, 0), (61, -8)],
    "stick": [(76, 1), (37, 1)],
    "shaker": [(70, -5)],
}
SWELLING = ("strings", "horn")


def steps(token):
    """The keys of a note or of a chord, which lies around the middle c."""
    name, sharp, rest = re.fullmatch("([a-gA-G])(#?)(m|[0-9]|)", token).groups()
    root = STEPS[name.lower()] + len(sharp)
    if name.islower():
        return [root + 12 * int(rest) + 12]
    return [(root + up - 7) % 12 + 55 for up in (0, 3 if rest else 4, 7)]


def louder(text):
    """How much louder than an effect a jingle is; None of music that goes round."""
    once = re.search("^once (.*)$", text, re.MULTILINE)
    return float(once[1]) if once else None


def read(text):
    """The tempo, and all bars in their order: each a dictionary of the voices' tokens."""
    parts, tempo, bars = {}, 0, []
    for line in filter(None, map(str.strip, text.splitlines())):
        word, *rest = line.split()
        if word == "tempo":
            tempo = float(rest[0])
        elif word == "once":
            continue
        elif word == "part":
            part = parts[rest[0]] = dict(parts[rest[2]]) if len(rest) > 1 else {}
        elif word == "play":
            for name in rest:
                length = max(map(len, parts[name].values()))
                bars += [{voice: own[i % len(own)] for voice, own in parts[name].items()} for i in range(length)]
        else:
            part[word] = [bar.split() for bar in line.split("|")[1:]]
    return tempo, bars


def force(bars, time):
    """How hard a note is played. Of a bar's four beats the first is the loudest, then the third."""
    beat = time % 1 * 4
    return float(bars[int(time)].get("force", "1")[0]) * (0.72 if beat % 1 else (1, 0.84, 0.92, 0.84)[round(beat)])


def notes(bars, voice):
    """When each begins and ends, in bars, and what it is."""
    heard = [(number + place / len(bar.get(voice, "-")), token) for number, bar in enumerate(bars)
             for place, token in enumerate(bar.get(voice, "-")) if token != "."]
    for (start, token), (following, _) in zip(heard, heard[1:] + [(len(bars), "-")]):
        if token != "-":
            yield start, min(following, start + 1), token


def play(bars, hand):
    """What the players do, as (tick, message)."""
    voices = sorted({voice for bar in bars for voice in bar})
    players = [(voice, *player) for voice in voices for player in VOICES.get(voice, [])]
    channels = [channel for channel in range(16) if channel != DRUMS]
    for channel, (voice, instrument, higher, decibels) in zip(channels, players, strict=False):
        yield 0, bytes([0xC0 | channel, instrument])
        yield 0, bytes([0xB0 | channel, 7, round(110 * 10 ** (decibels / 40))])
        for start, end, token in notes(bars, voice):
            begin, length = round((start * 4) * TICKS + hand.uniform(0, 12)), (end - start) * 4 * TICKS
            loud = round(100 * force(bars, start) * hand.uniform(0.92, 1.08))
            for key in steps(token):
                yield begin, bytes([0x90 | channel, key + higher, loud])
                yield begin + round(length - min(30, length * 0.06)), bytes([0x80 | channel, key + higher, 0])
            for i in range(9 if voice in SWELLING else 0):
                yield begin + round(length * i / 9), bytes([0xB0 | channel, 11, round(75 + 50 * math.sin(math.pi * (i + 1) / 10))])
    for voice in voices:
        for start, _, _ in notes(bars, voice) if voice in BEATS else []:
            begin, loud = round(start * 4 * TICKS + hand.uniform(0, 12)), force(bars, start) * hand.uniform(0.92, 1.08)
            for key, decibels in BEATS[voice]:
                yield begin, bytes([0x90 | DRUMS, key, round(110 * loud * 10 ** (decibels / 40))])


def written(tempo, length, messages):
    """As a MIDI file."""
    def number(value):
        return (number(value >> 7)[:-1] + bytes([(value >> 7 & 127) | 128]) if value > 127 else b"") + bytes([value & 127])

    track, now = b"\0\xff\x51\3" + round(60e6 / tempo).to_bytes(3, "big"), 0
    for tick, message in sorted(messages, key=lambda each: each[0]):
        track, now = track + number(tick - now) + message, tick
    track += number(length - now) + b"\xff\x2f\0"
    return b"MThd\0\0\0\6\0\0\0\1" + TICKS.to_bytes(2, "big") + b"MTrk" + len(track).to_bytes(4, "big") + track


def perform(text):
    """What still sounds at the end of music sounds on at its beginning: so it goes round without a seam."""
    tempo, bars = read(text)
    after = round(SECONDS_AFTER * tempo / 60 * TICKS)
    with tempfile.TemporaryDirectory() as folder:
        score, sound = pathlib.Path(folder, "score.mid"), pathlib.Path(folder, "sound.raw")
        score.write_bytes(written(tempo, len(bars) * 4 * TICKS + after, play(bars, random.Random(text))))
        subprocess.run(["fluidsynth", "-niq", "-r", str(RATE), "-g", "0.4", "-C", "0", "-o", "synth.reverb.room-size=0.5", "-o",
                        "synth.reverb.level=0.5", "-T", "raw", "-O", "float", "-F", sound, INSTRUMENTS, score], check=True)
        both = array("f", sound.read_bytes())
    heard = [(left + right) / 2 for left, right in zip(both[::2], both[1::2])]
    if louder(text) is not None:
        return Wave(heard).until_silence()
    length = round(len(bars) * 4 * 60 / tempo * RATE)
    for i, sample in enumerate(heard[length:2 * length]):
        heard[i] += sample
    return Wave(heard[:length])
