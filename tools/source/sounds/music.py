"""Plays the music that music/*.txt notes down:

    tempo 104                      quarters a minute; a bar has four
    part A
    marimba | e5 . g5 - | C . . .  a voice, its bars; each bar is divided evenly
    shaker  | x x x x              fewer bars than the part has begin again
    play A A B

A small letter is a note with its octave, a capital one a chord, x a beat, a dot a rest.
"""
import operator
import re
from functools import cache

from synth import BELL, RATE, SKIN, WOOD, Wave, noise, pluck, strike, tone

STEPS = {"c": 0, "d": 2, "e": 4, "f": 5, "g": 7, "a": 9, "b": 11}


def pitch(step):
    """In half tones above the c four octaves below the middle one."""
    return 440 * 2 ** ((step - 57) / 12)


@cache
def play(voice, step):
    if voice == "marimba":
        return strike(pitch(step), 0.55, WOOD)
    if voice == "bells":
        return strike(pitch(step), 0.9, BELL) * 0.35
    if voice == "ukulele":
        return pluck(pitch(step), 0.5) * 0.9
    if voice == "bass":
        return tone(0.5, pitch(step), attack=0.006, partials=(1, 0.35, 0.12)) * 1.1
    if voice == "horn":
        return tone(0.75, pitch(step), attack=0.03, partials=(1, 0.8, 0.6, 0.4, 0.25, 0.15, 0.08)) * 0.45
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


def perform(text):
    """What still sounds at the end sounds on at the beginning: so it goes round without a seam."""
    tempo, bars = read(text)
    bar_length = 4 * 60 / tempo * RATE
    total = [0.0] * round(bar_length * len(bars))
    for number, bar in enumerate(bars):
        for voice, tokens in bar:
            for place, token in enumerate(tokens):
                for step in [] if token == "." else steps(token):
                    start = round((number + place / len(tokens)) * bar_length)
                    samples = play(voice, step).samples
                    fitting = min(len(samples), len(total) - start)
                    total[start:start + fitting] = map(operator.add, total[start:start + fitting], samples)
                    rest = samples[fitting:]
                    total[:len(rest)] = map(operator.add, total[:len(rest)], rest)
    return Wave(total)
