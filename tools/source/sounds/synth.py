"""Sounds as sums of simple ones: strike(220, 0.2, WOOD) + noise(0.05).low(2000) * 0.5"""
import math
import operator
import random
from array import array

RATE = 44100

# What a struck thing is made of: its partials as (times the pitch, level, share of the whole length).
WOOD = [(1, 1, 1), (2.76, 0.45, 0.5), (5.4, 0.2, 0.25)]
STONE = [(1, 1, 1), (1.47, 0.8, 0.8), (2.09, 0.6, 0.6), (3.17, 0.5, 0.45), (4.61, 0.3, 0.3)]
METAL = [(1, 1, 1), (2.32, 0.7, 0.9), (4.25, 0.5, 0.7), (6.63, 0.3, 0.5), (9.38, 0.2, 0.3)]
BELL = [(1, 1, 1), (2, 0.25, 0.7), (3.01, 0.18, 0.5), (5.42, 0.12, 0.2)]
SKIN = [(1, 1, 1), (1.59, 0.5, 0.6), (2.3, 0.3, 0.4)]

chance = random.Random(0)  # of all noise; each variant of a sound begins with its own


class Wave:
    def __init__(self, samples):
        self.samples = array("d", samples)

    def __add__(self, other):
        short, long = sorted((self.samples, other.samples), key=len)
        return Wave(list(map(operator.add, short, long)) + list(long[len(short):]))

    def __mul__(self, factor):
        return Wave(sample * factor for sample in self.samples)

    def after(self, seconds):
        return Wave([0.0] * round(seconds * RATE) + list(self.samples))

    def low(self, cutoff):
        """Only what lies below the cutoff: duller."""
        return self._filtered(cutoff, lambda cosine: ((1 - cosine) / 2, 1 - cosine, (1 - cosine) / 2))

    def high(self, cutoff):
        """Only what lies above the cutoff: thinner."""
        return self._filtered(cutoff, lambda cosine: ((1 + cosine) / 2, -1 - cosine, (1 + cosine) / 2))

    def closing(self, start, end):
        """As low, with a cutoff that falls: a bang is bright at first, and then rumbles."""
        fall = (end / start) ** (1 / len(self.samples))
        follows = 2 * math.pi * start / RATE
        first = second = 0.0
        result = array("d")
        for sample in self.samples:
            share = follows / (1 + follows)
            first += (sample - first) * share
            second += (first - second) * share
            follows *= fall
            result.append(second)
        return Wave(result)

    def driven(self, drive):
        """Too loud for what it comes out of: fuller, and rougher."""
        peak = max(map(abs, self.samples)) or 1
        return Wave(math.tanh(sample / peak * drive) * peak for sample in self.samples)

    def echoing(self, level=0.3, seconds=0.5):
        """From walls and hills around, duller each time."""
        echoes = [0.0] * round(seconds * RATE)
        total = array("d", list(self.samples) + echoes)
        for delay, share in ((0.031, 1), (0.047, -0.8), (0.073, 0.7), (0.109, -0.5), (0.157, 0.4), (0.223, 0.25)):
            if delay > seconds:
                break
            start = round(delay * RATE)
            for i, sample in enumerate(self.low(2600 - 8000 * delay).samples, start):
                if i >= len(total):
                    break
                total[i] += sample * share * level
        end = next(i for i in range(len(total), 0, -1) if abs(total[i - 1]) > 0.002)
        return Wave(total[:end])

    def with_overtones(self):
        """A phone gives nothing below some 400 Hz: there the ear knows a deep tone by its overtones. The sound is taken twice in a
        row, so that one that goes round still does."""
        deep = Wave(self.samples * 2).low(260)
        peak = max(map(abs, deep.samples)) or 1
        bent = Wave(math.tanh(7 * sample / peak + 0.6) * peak for sample in deep.samples).high(380).low(2400)
        return self + Wave(bent.samples[len(self.samples):]) * 1.8

    def _filtered(self, cutoff, weights):
        angle = 2 * math.pi * cutoff / RATE
        slope = math.sin(angle) / math.sqrt(2)
        now, last, before = (weight / (1 + slope) for weight in weights(math.cos(angle)))
        back, further = -2 * math.cos(angle) / (1 + slope), (1 - slope) / (1 + slope)
        in1 = in2 = out1 = out2 = 0.0
        result = array("d")
        for sample in self.samples:
            out = now * sample + last * in1 + before * in2 - back * out1 - further * out2
            in1, in2, out1, out2 = sample, in1, out, out1
            result.append(out)
        return Wave(result)


def swell(seconds, attack):
    """Rises during the attack, then dies away: a thousandth is left at the end."""
    fall = 0.001 ** (1 / (seconds * RATE))
    level = 1.0
    for i in range(round(seconds * RATE)):
        yield level * min(1.0, i / (attack * RATE))
        level *= fall


def tone(seconds, pitch, end=None, attack=0.002, partials=(1,)):
    """Glides to the end pitch, if there is one. The partials are the levels of the pitch, twice the pitch, and so on."""
    glide = ((end or pitch) / pitch) ** (1 / (seconds * RATE))
    turn, phase, samples = 2 * math.pi * pitch / RATE, 0.0, array("d")
    for level in swell(seconds, attack):
        samples.append(level * sum(part * math.sin(phase * (i + 1)) for i, part in enumerate(partials)))
        phase += turn
        turn *= glide
    return Wave(samples)


def strike(pitch, seconds, material):
    parts = [tone(seconds * length, pitch * times) * level for times, level, length in material if pitch * times < 16000]
    return sum(parts[1:], parts[0])


def noise(seconds, attack=0.001):
    return Wave(level * chance.uniform(-1, 1) for level in swell(seconds, attack))


def silence(seconds):
    return Wave([0.0] * round(seconds * RATE))


def pluck(pitch, seconds):
    """A string: its shape runs round and grows duller. It begins where the shape crosses zero, or it would click."""
    length = round(RATE / pitch + 0.5)
    shape = [(i / length + 0.1) % 1 for i in range(length)]
    string = [min(share / 0.2, (1 - share) / 0.8) - 0.5 for share in shape]
    keep = 0.001 ** (1 / (seconds * pitch))
    samples = array("d")
    while len(samples) < seconds * RATE:
        samples.extend(string)
        string = [(a + b) / 2 * keep for a, b in zip(string, string[1:] + string[:1])]
    return Wave(samples[: round(seconds * RATE)])
