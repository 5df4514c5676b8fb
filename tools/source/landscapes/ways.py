"""How the little scenes of a land pass: seconds, the x and y that they reach in even steps, their order among the hills, and whether they roll.

Far hills are 3, middle ones 4 and near ones 5: what has the same order passes before them."""


def flight(y, order=4):
    return 20, (400, 1240), (y, y - 28, y - 12, y - 44, y - 28, y - 60), order, False


def sail(left, right, y, order=4, seconds=22):
    return seconds, (left, right), (y, y), order, False


def hover(left, right, y):
    return 14, (left, left + (right - left) * 0.4, left + (right - left) * 0.55, right), (y, y - 12, y + 8, y - 10, y), 4, False


def rise(left, right, y, order=4):
    return 26, (left, right), (y, y * 0.5, y * 0.24), order, False


def fall(left, right, top, bottom):
    return 1.4, (left, right), (top, bottom), 2, False


def throw(x, y, reach):
    return 3, (x, x + reach), (y, y - 140, y - 190, y - 150, y - 20, y + 240), 3, False


def roll(left, right, y):
    return 8, (left, right), (y, y - 18, y, y - 12, y, y - 20, y, y - 10, y), 5, True
