"""Plays the music that music/*.txt notes down:

    tempo 104                      quarters a minute; a bar has four
    part A
    marimba | e5 . g5 - | C . . .  a voice, its bars; each bar is divided evenly
    shaker  | x x x x              fewer bars than the part has begin again
    play A A B

A small letter is a note with its octave, a capital one a chord, x a beat, a dot a rest. The beats are louder than what lies
between them, and no player is quite even.
"""
import math
import operator
import random
import re
from functools import cache

from synth import BELL, RATE, SKIN, WOOD, Wave, noise, pluck, strike, tone

STEPS = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}


def pitch(step):
    """In half tones above the c four octaves below the middle one."""
    return 440 * 2 ** ((step - 57) / 12)


def bowed(pitch, seconds=2.7):
    """Three players, never quite in tune: it swells, and lasts a little longer than a bar."""
    samples = []
    for i in range(round(seconds * RATE)):
        time = i / RATE
        level = min(1, time / 0.4, (seconds - time) / 0.6)
        samples.append(level * sum(math.sin(2 * math.pi * pitch * part * detune * time) / part**1.5 for part in (1, 2, 3) for detune in (0.996, 1, 1.005)))
    return Wave(samples)


@cache
def play(voice, step):
    if voice == "marimba":
        return strike(pitch(step), 0.8, WOOD)
    if voice == "bells":
        return strike(pitch(step), 0.9, BELL) * 0.35
    if voice == "ukulele":
        return pluck(pitch(step), 0.9) * 0.8
    if voice == "bass":
        return tone(0.8, pitch(step), attack=0.006, partials=(1, 0.55, 0.3, 0.15)) * 0.9
    if voice == "horn":
        return tone(0.75, pitch(step), attack=0.03, partials=(1, 0.8, 0.6, 0.4, 0.25, 0.15, 0.08)) * 0.45
    if voice == "strings":
        return bowed(pitch(step)) * 0.07
    if voice == "drum":
        return tone(0.14, 130, 55) * 1.2 + strike(110, 0.06, SKIN) * 0.3
    if voice == "stick":
        return strike(1100, 0.05, WOOD) * 0.3 + noise(0.07).high(1500) * 0.3
    if voice == "shaker":
        return noise(0.06, attack=0.012).high(5000) * 0.3
    raise ValueError(f"no voice is called {voice}")


def steps(token):
    """The half tones of a note or of a chord, which lies around the middle c."""
    if token == "x":
        return [0]
    name, sharp, rest = re.fullmatch("([a-gA-G])(#?)(m|[0-9]|)", token).groups()
    root = STEPS[name.lower()] + len(sharp)
    if name.islower():
        return [root + 12 * int(rest)]
    return [(root + up - 7) % 12 + 43 for up in (0, 3 if rest else 4, 7)]


def read(text):
    """The tempo, and all bars in their order: each a list of (voice, tokens)."""
    parts, tempo, bars = {}, 0, []
    for line in filter(None, map(str.strip, text.splitlines())):
        word, *rest = line.split()
        if word == "tempo":
            tempo = float(rest[0])
        elif word == "part":
            part = parts[rest[0]] = []
        elif word == "play":
            for name in rest:
                length = max(len(voice_bars) for _, voice_bars in parts[name])
                bars += [[(voice, voice_bars[i % len(voice_bars)]) for voice, voice_bars in parts[name]] for i in range(length)]
        else:
            part.append((word, [bar.split() for bar in line.split("|")[1:]]))
    return tempo, bars


def accent(place, count):
    """Of a bar's four beats the first is the loudest, then the third."""
    beat = place * 4 / count
    return 0.72 if beat % 1 else (1, 0.84, 0.92, 0.84)[round(beat)]


def in_a_hall(total):
    """With echoes that go round as the music does."""
    dull = list(Wave(total).low(3000).samples)
    for delay, level in ((0.029, 0.16), (0.047, -0.14), (0.071, 0.12), (0.113, -0.1), (0.167, 0.08), (0.241, 0.06)):
        shift = round(delay * RATE)
        total = list(map(operator.add, total, (sample * level for sample in dull[-shift:] + dull[:-shift])))
    return Wave(total)


def perform(text):
    """What still sounds at the end sounds on at the beginning: so it goes round without a seam."""
    tempo, bars = read(text)
    bar_length = 4 * 60 / tempo * RATE
    total = [0.0] * round(bar_length * len(bars))
    hand = random.Random(text)
    for number, bar in enumerate(bars):
        for voice, tokens in bar:
            for place, token in enumerate(tokens):
                for step in [] if token == "." else steps(token):
                    start = round((number + place / len(tokens)) * bar_length + hand.uniform(0, 0.007) * RATE)
                    samples = (play(voice, step) * (accent(place, len(tokens)) * hand.uniform(0.92, 1.08))).samples
                    fitting = min(len(samples), len(total) - start)
                    total[start:start + fitting] = map(operator.add, total[start:start + fitting], samples)
                    rest = samples[fitting:]
                    total[:len(rest)] = map(operator.add, total[:len(rest)], rest)
    return in_a_hall(total)
