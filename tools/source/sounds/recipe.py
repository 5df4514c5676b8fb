"""What recipes are written with. A recipe is a function named like its sound, in any file of effects/; vary(200) is
about 200, a little different in each variant."""
from synth import RATE, Wave, noise, strike, tone

recipes = {}


def sound(variants=1, loudness=0, loops=False):
    """So many variants, and so many decibels louder than the rest. One that loops is made with steady()."""
    def add(recipe):
        if recipe.__name__ in recipes:
            raise SystemExit(f"There are two recipes for {recipe.__name__}.")
        recipes[recipe.__name__] = (recipe, variants, loudness, loops)
        return recipe
    return add


def cracks(vary, count, pitch, material, spread):
    """Splinters that snap one after another."""
    def snap(i):
        edge = pitch * (1 + i % 3 * 0.4)
        return strike(vary(edge, 0.2), vary(0.07, 0.4), material) + noise(vary(0.03, 0.5)).closing(9000, edge) * 1.2

    snaps = [snap(i).after(vary(spread * i, 0.3)) * 0.8**i for i in range(count)]
    return sum(snaps[1:], snaps[0])


def bang(vary, seconds, pitch, brightness=5500):
    """Of powder: a crack, its roar, which grows dull, and a thump that a chest would feel."""
    roar = noise(seconds).closing(vary(brightness), pitch * 0.8)
    thump = tone(seconds * 0.5, vary(pitch * 1.3), pitch * 0.3).driven(2.5)
    return noise(0.025).high(1500) * 0.5 + roar * 3 + thump * 0.9


def rising(notes, gap, play):
    """A little tune."""
    played = [play(pitch).after(gap * i) for i, pitch in enumerate(notes)]
    return sum(played[1:], played[0])


def steady(play, count, gap):
    """A turn of so many like sounds that goes round: what still sounds at its end sounds on at its beginning."""
    turn = [0.0] * round(count * gap * RATE)
    for i in range(count):
        for place, sample in enumerate(play(i).samples, round(i * gap * RATE)):
            turn[place % len(turn)] += sample
    return Wave(turn)
