"""Where things lie in an episode, and what each episode looks like."""

# The land is parted at the gap. "levels" are the feet of the ten markers, the last on the enemy's crag; the roads pass
# the other nine. A river runs down from a peak, and the road crosses it at y = 634.
PLANS = [
    {"gap": 1040, "river": 640, "hills": [(150, 770)], "village": [250, 365, 455], "sights": [232, 372, 505],
     "levels": [(230, 630), (350, 525), (490, 650), (780, 645), (830, 480), (1210, 645), (1375, 690), (1545, 665), (1460, 540), (1285, 345)],
     "roads": [[(125, 588), (230, 630), (300, 610), (350, 525), (412, 545), (430, 620), (490, 650), (640, 634), (780, 645), (850, 600), (775, 530), (830, 480), (895, 510), (955, 588)],
               [(1125, 588), (1210, 645), (1375, 690), (1545, 665), (1610, 600), (1560, 550), (1460, 540), (1320, 535), (1285, 485)], [(1610, 600), (1690, 605), (1775, 588)]]},
    {"gap": 770, "river": 1160, "hills": [(150, 640), (900, 1290)], "village": [260, 390, 500], "sights": [252, 418, 560],
     "levels": [(215, 625), (325, 520), (450, 670), (580, 530), (915, 625), (1000, 505), (1310, 655), (1480, 685), (1650, 600), (1385, 345)],
     "roads": [[(125, 588), (215, 625), (275, 595), (325, 520), (385, 550), (390, 635), (450, 670), (515, 630), (530, 560), (580, 530), (640, 555), (685, 588)],
               [(855, 588), (915, 625), (950, 570), (1000, 505), (1045, 550), (1060, 625), (1160, 634), (1310, 655), (1480, 685), (1600, 655), (1650, 600), (1580, 545), (1430, 540), (1385, 485)], [(1650, 600), (1775, 588)]]},
    {"gap": 1150, "river": 370, "hills": [(170, 980)], "village": [840, 610, 710], "sights": [560, 725, 880],
     "levels": [(215, 615), (515, 660), (600, 515), (725, 675), (835, 510), (965, 640), (1320, 645), (1490, 685), (1640, 590), (1385, 345)],
     "roads": [[(125, 588), (215, 615), (370, 634), (515, 660), (560, 600), (600, 515), (660, 550), (670, 640), (725, 675), (780, 630), (785, 550), (835, 510), (895, 545), (910, 615), (965, 640), (1065, 588)],
               [(1235, 588), (1320, 645), (1490, 685), (1600, 655), (1640, 590), (1570, 540), (1430, 540), (1385, 485)], [(1640, 590), (1775, 588)]]}]

SUMMER = {"turf": "#8fbc52", "earth": "#8a6440", "rock": "#b9b1a0", "road": "#ecd7a2", "water": "#5cbbe8", "leaves": ["#58993f"], "needles": "#43855c",
          "petals": ["#fff6dc", "#f2c230"], "walls": "#c39a6b", "plants": ["tree", "tree", "fir", "bush"], "things": ["sheep", "sheep", "sheep", "hay"],
          "landmark": "mill", "sky": None, "light": "sun", "clouds": None, "weather": None, "snow": False, "tracks": False, "sights": []}


def land(name, plan, **differences):
    return {**SUMMER, "name": name, "plan": plan, **differences}


CAMPAIGN = [
    land("Summer", 0),
    land("Rain", 1, turf="#66a257", leaves=["#3f8a4a", "#58993f"], plants=["fir", "fir", "tree"], things=["toadstool"] * 4 + ["logs"], landmark="lighthouse",
         sky=("#6c8aa3", "#b7ccd3"), light="rainbow", clouds="#6b7f94", weather="Rain", walls="#a9a596"),
    land("Autumn", 2, turf="#c2ad4c", leaves=["#e3832e", "#c9502f", "#e9b535"], plants=["tree"] * 4 + ["fir", "bush"], things=["pumpkin", "hay", "pumpkin", "pumpkin", "logs"], landmark="viaduct",
         sky=("#e9a868", "#fbe6b4"), weather="Leaves", petals=["#c9502f", "#e3832e"]),
    land("Marsh", 0, turf="#7b9a68", earth="#6a5a48", water="#69a893", road="#c9bd92", leaves=["#5c7f55"], plants=["snag", "bush", "reeds", "reeds", "tree"],
         things=["toadstool"] * 4, landmark="old_tree", sky=("#8fa9a4", "#dde6d6"), light=None, weather="Mist", walls="#8f9a86", petals=["#d9e6b0", "#b58ad0"]),
    land("Winter", 1, turf="#e6f1f7", earth="#7d7f92", rock="#a9bccb", road="#b9cfe0", water="#a8e0f2", needles="#3f7d6e", leaves=["#cfe4ee"], plants=["fir"] * 4 + ["snag"],
         things=["snowman", "crystal", "logs", "snowman"], landmark="ice_wall", sky=("#86a9d6", "#e3eef8"), weather="Snow", snow=True, walls="#a9c3d8", petals=["#ffffff"]),
    land("Spring", 2, turf="#9bd064", leaves=["#f2a9c4", "#fbd9e4", "#7cbf4e"], plants=["tree"] * 4 + ["bush"], petals=["#f27fa8", "#fff6dc", "#9a8ae8"], landmark="pagoda",
         sky=("#74c6e8", "#fbe3e6"), light="rainbow", weather="Petals"),
    land("Desert", 0, turf="#e9c77c", earth="#b9794a", rock="#d9a56e", road="#f8e9bd", water="#45c2cf", plants=["cactus", "cactus", "palm", "boulder"],
         things=["bones", "bones", "boulder"], landmark="stone_arch", sky=("#f0b35e", "#fdf0c0"), walls="#e0b878", petals=["#c99a5a"]),
    land("Night", 1, turf="#4a7a72", earth="#4f4558", rock="#7d84a0", road="#a9a9b8", water="#4a78c2", leaves=["#39667a"], needles="#2f5f68",
         things=["lantern"] * 4 + ["toadstool"], landmark="moon_castle", sky=("#1d2554", "#5a5f9e"), light="stars", weather="Fireflies", walls="#7d7494", petals=["#bfe6f5"]),
    land("Volcano", 2, turf="#75666a", earth="#54403f", rock="#6b5f66", road="#b59a86", water="#ff8a2e", plants=["snag", "boulder", "crystal"], things=["bones", "bones"],
         landmark="volcano", sky=("#4a2a48", "#e87a4a"), light="bolts", clouds="#463447", weather="Embers", walls="#6b5f66", petals=["#ff9a2e"], lava=True)]

TANK = [
    land("Meadow", 2, tracks=True, sights=["aqueduct", "village_oak", "sleeper"], things=["tank", "sheep", "sheep", "hay", "barrier"]),
    land("Canyon", 1, tracks=True, sights=["galleon", "dragon_skull", "stone_guard"], turf="#dfa262", earth="#b05f3c", rock="#cf8655", road="#f6dcaa", water="#45c2cf", plants=["cactus", "boulder", "cactus", "snag"],
         things=["tank", "bones", "barrier", "bones"], sky=("#ee9a5c", "#fde6b0"), walls="#d08a5a", petals=["#b9794a"]),
    land("Stormland", 0, tracks=True, sights=["frozen_wave", "whirlwind", "foundry"], turf="#7c8a74", earth="#5f5068", rock="#8d849c", road="#bdb0ae", water="#6f8fd0", needles="#41626a", plants=["snag", "fir", "crystal"],
         things=["tank", "barrier", "barrier", "lantern"], sky=("#43395f", "#a98fb0"), light="bolts", clouds="#594c70", weather="Rain", walls="#8d7499", petals=["#c9b8e8"])]

# Its presents lie beside every second level.
EVENT = {**CAMPAIGN[4], "name": "Yule", "plan": 0, "sky": ("#5a62b0", "#f6d3dc"), "light": "moon", "things": ["snowman", "lantern", "lantern", "crystal", "snowman"],
         "presents": [("EventMap/Present", (440, 492)), ("EventMap/PresentGreen", (875, 680)), ("EventMap/PresentViolet", (1290, 715)),
                      ("EventMap/PresentGreen", (1640, 690)), ("EventMap/Present", (1385, 365))]}
