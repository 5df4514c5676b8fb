"""What the interface shows, as the director's "log shown" tells it, and where two such tellings differ."""
import re
from collections import defaultdict

CLOCK = re.compile(r'"[\d:hms ]*\d(:|[hms]\b)[\d:hms ]*"')  # it has gone on meanwhile
MOVED = 9  # pixels: arrows bob, and signs breathe
TOLD_ONCE = ("NewGoodsMark/New", "TutorialFinger(Clone)/Gesture/Hand")


def tellings(said):
    """Each holds what stands at a path: places, colours and contents. The world moves, so it is left out."""
    found = []
    for line in said.splitlines():
        if line == "shown:":
            found.append(defaultdict(list))
        elif line.startswith("shown\t"):
            _, path, place, color, content = line.split("\t")
            if place != "world" and not path.endswith(TOLD_ONCE):
                found[-1][path].append(([int(part) for part in place.split()], color, CLOCK.sub("a time", content)))
    return found


def is_alike(one, other):
    return one[1:] == other[1:] and all(abs(a - b) <= MOVED for a, b in zip(one[0], other[0]))


def differing(one, other):
    return {path for path in one.keys() | other.keys()
            if len(one[path]) != len(other[path]) or not all(map(is_alike, one[path], other[path]))}


def stale(said):
    """Of four tellings, two before and two after something was opened afresh: what differs, and stood still in each two."""
    before, later, fresh, fresher = tellings(said)
    moving = differing(before, later) | differing(fresh, fresher)
    return [f"{path} shows {later[path]}, but afresh {fresh[path]}" for path in sorted(differing(later, fresh) - moving)]
