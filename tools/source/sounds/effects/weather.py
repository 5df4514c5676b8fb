"""The earth, the storm and the end of the night."""
from recipe import sound, steady
from synth import noise, thump, tone


def rumble(vary, seconds, cutoff, attack):
    return noise(seconds, attack=attack).low(vary(cutoff)).low(vary(cutoff)) * 4


@sound(variants=2, loudness=3)
def Thunder(vary):
    crack = noise(0.35).high(500).low(4000) * 0.6
    return crack + rumble(vary, 2.6, 260, 0.05) + rumble(vary, 1.8, 170, 0.2).after(vary(0.7))


@sound(variants=1, loudness=-1)
def VolcanoErupts(vary):
    return thump(1.1, 45) + rumble(vary, 2.2, 380, 0.01) + noise(1.6, attack=0.2).high(900).low(3000) * 0.12


@sound(loudness=-6, loops=True)
def Earthquake(vary):
    return steady(lambda i: rumble(vary, 0.6, 210, 0.12) + tone(0.4, vary(52), attack=0.08) * 0.3, 20, 0.15)


@sound(variants=1, loudness=-9)
def NightEnd(vary):
    """The first birds."""
    calls = [tone(0.11, vary(2600), vary(3500), attack=0.02).after(at) for at in (0, 0.15, 0.3, 0.8, 0.93, 1.06, 1.19)]
    return sum(calls[1:], calls[0])
