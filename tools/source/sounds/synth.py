"""Sounds as sums of simple ones: strike(220, 0.2, WOOD) + noise(0.05).low(2000) * 0.5"""
import math
import operator
import random
from array import array

RATE = 44100
ROOM_SECONDS = 0.7  # until it has lost 60 dB

# What a struck thing is made of: its partials as (times the pitch, level, share of the whole length). Beams and plates have many
# that lie close together and fit no scale; with few of them they would be a xylophone.
WOOD = [(1, 0.6, 0.85), (1.43, 0.7, 0.85), (1.91, 0.8, 0.75), (2.57, 0.7, 0.6), (3.22, 0.6, 0.5), (4.36, 0.5, 0.4), (5.87, 0.35, 0.3), (8.1, 0.25, 0.2)]
STONE = [(1, 0.7, 0.9), (1.47, 0.9, 0.8), (2.09, 0.8, 0.65), (2.63, 0.7, 0.55), (3.17, 0.6, 0.45), (4.61, 0.45, 0.3), (6.9, 0.3, 0.2)]
METAL = [(1, 0.8, 0.9), (1.37, 0.8, 0.7), (1.83, 0.9, 0.9), (2.32, 0.8, 0.9), (2.71, 0.6, 0.6), (3.56, 0.7, 0.8), (4.25, 0.6, 0.7), (5.43, 0.45, 0.55),
         (6.63, 0.4, 0.5), (9.38, 0.25, 0.3)]
BELL = [(1, 1, 1), (2, 0.25, 0.7), (3.01, 0.18, 0.5), (5.42, 0.12, 0.2)]
SKIN = [(1, 1, 1), (1.59, 0.7, 0.6), (2.14, 0.5, 0.5), (2.92, 0.3, 0.4)]

# What a stickman's mouth rings at.
VOWELS = {"a": (880, 1450, 2900), "o": (560, 1000, 2700), "u": (400, 850, 2500), "e": (600, 2000, 2900), "i": (360, 2500, 3300)}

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

    def through(self, body, end=None):
        """As a body colours it that rings at these pitches; meanwhile it may turn into another, as a mouth does."""
        blown = self.samples + array("d", bytes(8 * round(0.04 * RATE)))  # it still rings when nothing drives it any more
        total = array("d", bytes(8 * len(blown)))
        for level, (start, goal) in zip((1, 0.8, 0.45, 0.3), zip(body, end or body)):
            pitch, glide = 2 * math.pi * start / RATE, (goal / start) ** (1 / len(blown))
            keep = math.exp(-math.pi * (60 + start * 0.06) / RATE)
            gain, decay = level * (1 - keep), -keep * keep
            last = before = 0.0
            for i, sample in enumerate(blown):
                last, before = gain * sample + 2 * keep * math.cos(pitch) * last + decay * before, last
                total[i] += last
                pitch *= glide
        return Wave(total)

    def in_room(self, level=0.09):
        """All that happens is heard in one soft room: eight ways around it, which feed each other, each round duller and fainter."""
        ways = [array("d", bytes(8 * length)) for length in (331, 439, 557, 683, 821, 967, 1123, 1291)]
        places, dull = [0] * 8, [0.0] * 8
        lengths = [len(way) for way in ways]
        keeps = [0.001 ** (length / RATE / ROOM_SECONDS) for length in lengths]
        wet = array("d")
        for sample in (Wave(self.samples).high(260) + silence(len(self.samples) / RATE + ROOM_SECONDS)).samples:
            heard = [way[place] for way, place in zip(ways, places)]
            shared = sum(heard) / 4
            wet.append(heard[0] - heard[1] + heard[2] - heard[3] + heard[4] - heard[5] + heard[6] - heard[7])
            for i in range(8):
                dull[i] += ((heard[i] - shared) * keeps[i] - dull[i]) * 0.75
                ways[i][places[i]] = dull[i] + sample
                places[i] = (places[i] + 1) % lengths[i]
        return (self + Wave(wet) * level).until_silence()

    def until_silence(self):
        """Ends, softly, where it can hardly be heard any more."""
        faintest = max(map(abs, self.samples)) / 130
        end = next(i for i in range(len(self.samples), 0, -1) if abs(self.samples[i - 1]) > faintest)
        fade = round(0.05 * RATE)
        return Wave(sample * min(1, (end - i) / fade) for i, sample in enumerate(self.samples[:end]))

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


def held(seconds, attack):
    """Rises during the attack and sinks after a third, as a voice does."""
    count = round(seconds * RATE)
    return (min(1.0, i / (attack * RATE), (count - i) * 1.5 / count) for i in range(count))


def tone(seconds, pitch, end=None, attack=0.002, partials=(1,), shape=swell):
    """Glides to the end pitch, if there is one. The partials are the levels of the pitch, twice the pitch, and so on."""
    glide = ((end or pitch) / pitch) ** (1 / (seconds * RATE))
    turn, phase, samples = 2 * math.pi * pitch / RATE, 0.0, array("d")
    for level in shape(seconds, attack):
        samples.append(level * sum(part * math.sin(phase * (i + 1)) for i, part in enumerate(partials)))
        phase += turn
        turn *= glide
    return Wave(samples)


def strike(pitch, seconds, material):
    """No two blows land on the same place, so each wakes other partials. High ones are soft: there an ear tires first."""
    parts = [tone(seconds * length, pitch * times) * (level * (chance.uniform(0.6, 1.3) if i else 1) / (1 + (pitch * times / 2600) ** 2))
             for i, (times, level, length) in enumerate(material) if pitch * times < 16000]
    return sum(parts[1:], parts[0])


def thump(seconds, pitch):
    """A dull blow. It begins five times as high and falls within 20 ms: that is what a phone can play of it."""
    turn, phase, above, samples = 2 * math.pi * pitch / RATE, 0.0, 4.0, array("d")
    fall = 0.02 ** (1 / (0.02 * RATE))
    for level in swell(seconds, 0.001):
        samples.append(level * math.sin(phase))
        phase += turn * (1 + above)
        above *= fall
    return Wave(samples)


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
