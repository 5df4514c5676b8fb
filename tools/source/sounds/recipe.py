"""What recipes are written with. A recipe is a function named like its sound, in any file of effects/; vary(200) is
about 200, a little different in each variant."""
from synth import RATE, VOWELS, WOOD, Wave, chance, held, noise, pluck, silence, strike, thump, tone

recipes = {}


def sound(variants=1, loudness=0, loops=False, dry=False):
    """So many variants, and so many decibels louder than the rest. One that loops is made with steady(). All others are heard in a
    room, but for the dry ones: buttons, and what something waits for the end of."""
    def add(recipe):
        if recipe.__name__ in recipes:
            raise SystemExit(f"There are two recipes for {recipe.__name__}.")
        recipes[recipe.__name__] = (recipe, variants, loudness, loops, dry)
        return recipe
    return add


def cracks(vary, count, pitch, material, spread):
    """Splinters that snap in no order, ever fainter."""
    total, time = silence(0), 0.0
    for i in range(count):
        edge = vary(pitch * 1.45, 0.5)
        snap = strike(edge, vary(0.07, 0.5), material) + noise(vary(0.03, 0.5)).closing(9000, edge) * 1.2
        total, time = total + snap.after(time) * vary(0.8**i, 0.4), time + vary(spread, 0.8)
    return total


def blow(vary, pitch, seconds, material, hardness=1):
    """Something hard meets a thing of this material: it rings in two places, the blow is heard itself, and splinters fly."""
    rings = strike(vary(pitch, 0.15), seconds, material) + strike(vary(pitch * 1.65, 0.2), seconds * 0.6, material) * vary(0.6, 0.4)
    meeting = noise(0.012).high(1200) * 0.8 + noise(0.09).closing(vary(7000, 0.3), pitch * 2) * 2.2
    return rings * 0.7 + meeting * hardness + cracks(vary, 3, pitch * 4, material, 0.025).after(0.012) * 0.2 * hardness


def creak(vary, seconds, slips, faster, body, end=None):
    """Wood or rope under load: it sticks, and slips so many times a second, at the end so many times faster."""
    pulls, time = [0.0] * round(seconds * RATE), 0.0
    while time < seconds:
        force, start = vary(1, 0.6) * min(1, 4 - 4 * time / seconds), int(time * RATE)
        pulls[start:start + 90] = [force * 0.96**i * (noisy + 0.5) for i, noisy in enumerate(noise(90 / RATE).samples)]
        time += vary(1 / (slips * faster ** (time / seconds)), 0.45)
    rubbing = Wave(pulls[:round(seconds * RATE)])
    return rubbing.through(body, end) * 6 + rubbing.high(1500) * 0.15


def string(vary, pitch):
    """A bow's string that is let go, and the wood that it slaps."""
    slap = noise(0.03).closing(9000, 900) * 0.9 + strike(vary(pitch * 2.3, 0.15), 0.07, WOOD) * 0.3
    return slap + pluck(vary(pitch, 0.12), 0.11).through((pitch * 2.6, pitch * 4.7, pitch * 7.7)) * 1.8


def voice(vary, seconds, pitch, end, vowels):
    """A stickman's voice, which goes from one vowel to another."""
    throat = tone(seconds, pitch, end, 0.02, [1 / part**0.7 for part in range(1, 15)], held) + noise(seconds, 0.02) * 0.15
    return throat.high(320).through(*([vary(ring, 0.06) for ring in VOWELS[vowel]] for vowel in vowels)) * 0.4


def bang(vary, seconds, pitch, brightness=5500):
    """Of powder: a crack, a thump that a chest would feel, the roar, which grows dull, and a rumble that rolls away."""
    crack = noise(0.018).high(1500) * 0.9 + noise(0.05).closing(12000, 900)
    roar = noise(seconds * 0.7).closing(vary(brightness), pitch * 2)
    rumble = noise(seconds * 1.3, 0.04).closing(vary(pitch * 6), pitch * 1.5)
    return crack + thump(seconds * 0.5, vary(pitch * 0.6)).driven(2) * 0.7 + roar * 2.2 + rumble * 2


def rising(notes, gap, play):
    """A little tune, or a row of like sounds; never quite even, or it would be a clockwork."""
    played = [play(pitch).after(gap * i + chance.uniform(0, min(0.02, gap * 0.2))) for i, pitch in enumerate(notes)]
    return sum(played[1:], played[0])


def steady(play, count, gap):
    """A turn of so many like sounds that goes round: what still sounds at its end sounds on at its beginning."""
    turn = [0.0] * round(count * gap * RATE)
    for i in range(count):
        for place, sample in enumerate(play(i).samples, round(i * gap * RATE)):
            turn[place % len(turn)] += sample
    return Wave(turn)
