"""The lands of the castle's episodes, in the colours that they have on the map.

Places are pixels of a drawing 2240 wide; a screen of 16:9 shows 320 to 1920, the tower stands at 560, the road lies at y = 785.
"horizon" stands on the far hills and "shore" on the middle ones: x, scale, drawing. "life" passes by: drawing and way."""
import sights as s
from shapes import at, castle, cottage, windmill


def built(house, wall, roof, dark):
    return house({"wall": (wall, s.darker(wall)), "roof": roof, "far": (dark,) * 3, "middle": (dark,) * 3})


def village(wall, roof, window):
    return [(x, size, built(cottage, wall, roof, window)) for x, size in ((735, 0.8), (785, 1), (838, 0.75), (1490, 0.7), (1530, 0.85))]


AUTUMN = dict(
    sky=("#e39a5c", "#f6cf94", "#fdeec2"), sun="#fff6d8", cloud=("#fff3dc", "#f5d6b0"), bank="#fce8c4", peaks=("#c9a0a0", "#f0d4b0", "#a07888"), range="peaks",
    far=("#d9b088", "#ecd0a0"), middle=("#cfa860", "#e0c478"), field="#f3dc8c", near="#b08c48", water=("#fbeecb", "#8fbfc8"), lake=(1130, 290),
    plants=(s.tree, s.tree, s.poplar), leaves=("#e3832e", "#c9502f", "#e9b535"), wood="#7d5640", things=(s.pumpkin, s.hay, s.pumpkin, s.toadstool),
    horizon=[(1420, 0.95, built(castle, "#f8e8cc", "#c9826c", "#b89078")), (880, 0.8, s.arches("#f0dab8"))],
    shore=[(1610, 1.25, built(windmill, "#f8e8cc", "", "#a8704c")), *village("#fbf0d8", "#b8603f", "#a8704c"), *((x, 0.4, s.hay()) for x in (660, 690, 1690, 1725))],
    turf=("#c2ad4c", "#a8903c", "#e0cc6c"), earth="#8a6440", road="#dcbb85", petal="#e3832e", trim="leaves",
    air=dict(sprites=["Weather/Blown/Maple"], rate=3, startSize=[0.7, 1.1]),
    life={"Cranes": (s.birds("#a06a58"), "flight"), "Ducks": (s.swans("#9a7858"), "swim"), "Balloon": (s.balloon("#d98a5c"), "rise")})
MARSH = dict(
    sky=("#7f9d9a", "#b4c8ba", "#e2ead6"), sun="#eef3dc", cloud=("#d4e0d4", "#b4c8bc"), bank="#d4e0d0", peaks=("#9db5ac", "#ccdac8", "#84a09a"), range="woods",
    far=("#94b0a0", "#bccfb8"), middle=("#7b9f84", "#94b08c"), field="#a9d0bc", near="#5f8468", water=("#d4e6d4", "#69a893"), lake=(1130, 430),
    plants=(s.willow, s.snag, s.willow), leaves=("#5c7f55", "#6f9160"), wood="#55584a", things=(s.reeds, s.toadstool, s.reeds, s.reeds), mist="#eef3e4", lilies=True,
    horizon=[(1400, 1, s.standing_stones("#869c94")), (820, 0.8, f'<g transform="rotate(-9)">{s.watchtower("#8aa298", "#dde6c0")}</g>')],
    shore=[(770, 0.95, s.stilt_hut("#7d8068")), (1500, 1.1, s.stilt_hut("#7d8068")), (1630, 0.7, s.stilt_hut("#7d8068"))],
    turf=("#7b9a68", "#5f7f55", "#9db87c"), earth="#6a5a48", road="#b5ab84", petal="#b58ad0", trim="moss",
    air=dict(sprites=["Lights/Glow"], rate=2, startSize=[0.5, 0.9], tint="#e4ffb8", rises=True),
    life={"Heron": (s.heron("#6f8c88"), "flight"), "Punt": (s.punt("#55665a"), "swim"), "Wisps": (s.wisps(), "hover")})
WINTER = dict(
    sky=("#6f9bd2", "#b4d0ec", "#f3eef0"), sun="#fffdf4", cloud=("#ffffff", "#d5e2f3"), bank="#eaf1fa", peaks=("#9ab4dc", "#d8e4f3", "#6f8cc4"), range="alps",
    far=("#c2d5ec", "#dde9f6"), middle=("#f6fafe", "#cfe0f2"), field="#bcd2ec", near="#b4cce6", water=("#e4f6fc", "#8fd0ec"), lake=(1130, 300),
    plants=(s.snowy_fir,), leaves=("#3f7d6e", "#4a8484"), wood="#7d6a66", things=(s.snowman, s.crystal, lambda: s.boulder("#e6f1fa"), s.crystal), ice=True,
    horizon=[(1420, 1.15, built(castle, "#eef6fd", "#8fb0dc", "#8fa8cc")), (860, 0.7, s.watchtower("#a9bedc"))],
    shore=village("#b08c78", "#ffffff", "#ffe08a"),
    turf=("#eef6fc", "#c2d8ec", "#ffffff"), earth="#7d7f92", road="#b9cfe0", petal="#d4f0fc", trim="icicles",
    air=dict(sprites=["Weather/Blown/Flake"], rate=16, startSize=[0.35, 0.8]),
    life={"Crows": (s.birds("#5a6c94"), "flight"), "Sleigh": (s.sleigh(), "swim"), "Skaters": (s.skaters(), "hover")})
SPRING = dict(
    sky=("#5fbce8", "#b4e2f0", "#fde6e8"), sun="#fffbe0", cloud=("#ffffff", "#f6dcea"), bank="#fdeef0", peaks=("#b0bce6", "#e0e8e4", "#8f98d4"), range="peaks", rainbow=True,
    far=("#a8d8b8", "#cfeac4"), middle=("#94d080", "#b8e08c"), field=("#f6b4cc", "#fbeea0", "#c4b4f0"), near="#72b868", water=("#e4f6f4", "#74c6e8"), lake=(1130, 280),
    plants=(s.tree,), leaves=("#6fb85c", "#f2a9c4", "#fbd9e4", "#f2a9c4"), wood="#8a6458", things=(s.tulips, s.tulips, s.hive, s.tulips), lilies=True,
    horizon=[(1440, 1, built(castle, "#fdf6ee", "#ec9cb8", "#a8b4cc")), *((x, size, built(windmill, "#fdf6ee", "", "#94b0b0")) for x, size in ((820, 0.8), (930, 0.6)))],
    shore=[(1620, 1.3, built(windmill, "#fdf6ee", "", "#b8807c")), *village("#fffaf0", "#e08494", "#8fa8b8")],
    turf=("#8fcc5c", "#6fb048", "#b8e67c"), earth="#8f6848", road="#e6c994", petal="#f9b4cc", trim="blossoms",
    air=dict(sprites=["Weather/Blown/Petal"], rate=5, startSize=[0.5, 0.9]),
    life={"Kite": (s.kite(), "flight"), "Swans": (s.swans(), "swim"), "GardenBalloon": (s.balloon("#f2a0c0"), "rise")})
DESERT = dict(
    sky=("#eba850", "#f9d98c", "#fef3c8"), sun="#fffdf0", cloud=("#fff6dc", "#f9dfa8"), bank="#fdebb8", peaks=("#e0a880", "#f6d8a0", "#b9786c"), range="mesas",
    far=("#ecc284", "#f6dca4"), middle=("#eec474", "#e6b468"), field="#d49c58", near="#d09a58", water=("#b8f0e4", "#45c2cf"), lake=(1440, 150), dunes=True,
    plants=(s.cactus, s.palm, s.cactus), leaves=("#7d9c50", "#6a9a58"), wood="#a0744c", things=(s.ribs, lambda: s.boulder("#c4854f"), lambda: at(0, 0, 0.4, s.cactus("#7d9c50", ""))),
    horizon=[(1330, 0.75, s.pyramid("#fbe4b0")), (1110, 1.35, s.pyramid("#fde6ac")), (900, 0.5, s.pyramid("#fbe4b0"))],
    shore=[(770, 0.9, s.domes("#fbeac4")), *((x, size, s.palm("#6aa468", "#b0845c")) for x, size in ((1310, 0.5), (1350, 0.36), (1540, 0.56), (1585, 0.42)))],
    turf=("#e9c77c", "#cfa45c", "#f8e2a4"), earth="#b9794a", road="#f3dfae", petal="#c99a5a", trim="bones",
    air=dict(sprites=["Weather/Blown/Sand"], rate=3, startSize=[0.5, 0.9]),
    life={"Vultures": (s.birds("#9a6444"), "flight"), "Caravan": (s.caravan(), "swim"), "Tumbleweed": (s.tumbleweed(), "roll")})
# The night's own darkness is laid over this one: its colours are those of bright moonlight.
NIGHT = dict(
    sky=("#1d2554", "#3c4484", "#7a76b4"), sun="#f3f0dc", cloud=("#7a80b8", "#5a5f9e"), bank="#7c80bc", peaks=("#5c68ac", "#8890c8", "#3c4484"), range="peaks", stars=True,
    far=("#6480b0", "#84a0c0"), middle=("#548c98", "#6ca4a0"), field="#8cc0b4", near="#437880", water=("#c4d8f8", "#5a88d2"), lake=(1130, 310),
    plants=(s.fir, s.tree, s.fir), leaves=("#39707f", "#3f6a8c"), wood="#3f4460", things=(s.lantern, s.glowing_toadstool, s.glowing_toadstool),
    horizon=[(1430, 1.2, built(castle, "#9a9ccc", "#5c5490", "#ffe08a")), (870, 0.85, s.standing_stones("#a4acd4"))],
    shore=[*((x, 1, s.glow(0, -8, 46, "#ffd36a")) for x in (735, 785, 838, 1490, 1530)), *village("#a9a9c8", "#4f4a80", "#ffe98a"), (1640, 0.8, s.watchtower("#8c90bc"))],
    turf=("#5a948a", "#467870", "#84bcac"), earth="#6a5c74", road="#b4b4c8", petal="#bfe6f5", trim="gems", air=None,
    life={"Bats": (s.bats("#20244c"), "flight"), "LanternBoat": (s.punt("#2f3860"), "swim"), "FallingStar": (s.falling_star(), "fall")})
VOLCANO = dict(
    sky=("#553358", "#c8665a", "#fbb868"), sun="#ffc48a", cloud=("#6a4658", "#c4645a"), bank="#ec9866", peaks=("#a86870", "#e09468", "#6d4a5c"), range="crags", crater=True,
    far=("#a87070", "#cc8868"), middle=("#94707a", "#ac8880"), field="#684c58", near="#78606c", water=("#ffd36a", "#f0682c"), lake=(1130, 300), lava=True,
    plants=(s.snag,), leaves=("#54403f",), wood="#43323f", things=(s.ember_crystal, lambda: s.boulder("#75666e"), lambda: s.ribs("#c4b0a4"), s.ember_crystal),
    horizon=[(1640, 0.9, s.stronghold("#5f4058")), (820, 0.7, s.arches("#774c5c"))], shore=[(760, 0.75, s.watchtower("#604a5a", "#ff9a2e"))],
    turf=("#857478", "#65565e", "#ab9896"), earth="#5f4846", road="#b59a86", petal="#ff9a2e", trim="lava",
    air=dict(sprites=["Lights/Glow"], rate=9, startSize=[0.35, 0.8], tint="#ffb04a", rises=True),
    life={"Dragon": (s.dragon(), "flight"), "LavaBomb": (s.lava_bomb(), "throw"), "CaveBats": (s.bats("#3d2a40"), "flight")})

# Those that are named like a season are that season's; the days of the others name them.
SEASONS = {"Autumn": AUTUMN, "Winter": WINTER, "Spring": SPRING, "Desert": DESERT}
OTHERS = {"Marsh": MARSH, "Night": NIGHT, "Volcano": VOLCANO}
# Summer itself at other hours: its own drawings, and the light that lies over them, the farther away the more.
HOURS = {"Morning": dict(sky=("#6fb4d6", "#f3cfc4", "#fdf0dc"), sun="#fff0d4", light="#f6cdb4"),
         "Evening": dict(sky=("#5877b4", "#ee9f78", "#fbd592"), sun="#ffdc9a", light="#e8895a")}
