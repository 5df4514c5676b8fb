"""Where the trials of tools/endure begin, in the director's commands. A semicolon ends a command."""
import re
from pathlib import Path

NOON = "clock 2030-05-01 12:00"


def progress(days, tank_levels, gold, jewels):
    yield from (NOON, f"saved PlayerMoney {gold}", f"saved PlayerCurrency_Jewel {jewels}")
    yield from (f"saved LastOpenedLevel {days}", f"saved TankMode_LastOpenedLevel {tank_levels}")
    yield from (f"saved LevelScore_{index} 2" for index in range(days))
    yield from (f"saved TankModeLevelScore_{index} 2" for index in range(tank_levels))


CONTENT = Path(__file__).resolve().parents[3] / "content"
GARAGE = {"Weapons": "TankWeapon", "SubWeapons": "TankSubWeapon", "Shields": "TankShield", "Skills": "TankSkill"}


def garage_keys():
    for file in (CONTENT / "Model/Garage").rglob("*.json"):
        uid = re.search(r'"uid": *(\d+)', file.read_text())
        if uid and file.parent.name in GARAGE:
            yield f"{GARAGE[file.parent.name]}{uid[1]}_Upgrade"
        elif uid:
            yield f"TankPlatform{uid[1]}_Upgrade" if file.stem == "Platform" else f"TankPlatform{uid[1][0]}_Module{uid[1]}"


def everything():
    """All levels are won, all goods are owned and upgraded to the end, and the purse is nearly full."""
    owned = {"tower_buy": 5, "weapon_buy_": 13, "shield_": 10, "specialWeapon_buy_": 6, "PlayerPets_Bought_": 6,
             "Spotlight_Bought_": 3, "PassiveLight_Bought_": 3, "BonusLevelScore_": 9,
             **{f"clotheSet_{suit}_": 5 for suit in range(10)}}
    last = {"tower_upgrade": 5, "weapon_upgrade_": 13, "ShieldUpgrade_": 10, "special_upgrade_": 6, "SkillUpgrade_": 16,
            "PlayerPets_Upgrade_": 6, "Spotlight_Upgrade_": 3, "PassiveLight_Upgrade_": 3}
    stock = {"projectile_": 128, "SkillCount_": 16, "towerWeapon_": 12, "DefenceCount_": 12}
    yield from progress(89, 29, 2147483000, 2147483000)
    yield from ("saved LevelScore_89 3", "saved TankModeLevelScore_29 3")
    for goods, value in ((owned, 1), (last, 4), (stock, 99)):
        yield from (f"saved {key}{index} {value}" for key, count in goods.items() for index in range(count))
    yield from (f'saved {key} "9"' for key in garage_keys())


# Each is played once, and kept. The champion has jewels to spend and gold left over.
SAVES = {
    "fresh": [NOON, "scene MainScene"],
    "veteran": [*progress(11, 11, 6000, 20), "play castle 1", "play shop tank"],
    "champion": [*progress(89, 29, 400000, 500), *["play shop castle", "play shop tank"] * 3, "play castle 2"],
    "finished": [*everything(), "scene MainScene", "wait 2"],
}

MENU = "scene MainScene; wait 2; play on"
MAP = "scene MapScene; wait 2; play on"
TANK_PACKS = "scene TankModeMapScene; wait 2; play on; tap MapScreen/TankPacks; wait 1.5"
EVENT_OPEN = "saved LastOpenedLevel 12"
ROOKIE_PACK = 'saved RookiePackIAP_LastShowed 0; saved RookiePackIAP_StartDate "640394568000000000"'
STORE_CARD = "Purchase/Panel/Buttons/Buy"

SCREENS = [
    "newcomer",
    *(f"scene {name}Scene" for name in ("Main", "Map", "TankModeMap", "Shop", "VipPromo")),
    f"{EVENT_OPEN}; scene ChristmasMapScene",
    *(f"{MENU}; open {window}" for window in (
        "UIFortuneWheel", "DailyRewardCalendar", "ShipsDailyRewards", "DonatePanel", "Settings", "Authorization",
        "Achievements", "PlayerTasks", "SingleBuyNewTickets", "SingleModeSelect", "SpecialOfferNoAds", "UISubscriptionWindow")),
    f"{MENU}; offer paywall 13; offer adverts 5; offer starter 0; scene ShopScene; scene MainScene",
    f"{MENU}; offer paywall 13; open PaywallIAPPropose",
    f"{MENU}; offer starter 1; open SpecialPackIAPProposeNew",
    f"{ROOKIE_PACK}; {MENU}; open RookiePackPropose",
    "begin tank 8",
    f"{MENU}; call GameServices PlayService_SignOUT; service games late 3; call GameServices PlayService_SignIN",
    f'{MENU}; call SavedGames OfferSnapshot {{"levelData":{{"lastOpenedLevel":12}}}}',
    f"{MAP}; cards 20; scene PuzzleScene",
    f"{MAP}; secret Cannon",
    f"{MAP}; open BonusLevels",
    *(f"{MAP}; bonus level {number}" for number in (1, 5, 9)),
    f"{MENU}; trial Cannon",
    f"{EVENT_OPEN}; {MENU}; event 1",
    f"{EVENT_OPEN}; {MENU}; event 10",
    f"{MENU}; call Menu OnButtonClickSinglePlay",
    "tank endless",
    *(f"begin tank {number}" for number in (3, 10, 24, 30)),
    *(f"begin castle {number}" for number in (1, 9, 20, 28, 40, 47, 60, 68, 79, 90)),
]

WHEEL = f"{MENU}; tap WheelButton; until Spin/ForFree; wait 1"
WHEEL_SPUN = f"{WHEEL}; tap Board/Spin; until Spin/ForAd 20; wait 2; tap Board/Spin; wait 2.4"
CALENDAR = f"{MENU}; tap CalendarButton; until Panel/Take; wait 1.2"
TREASURY = f"{MENU}; tap CurrencyPanels/Gold/Button; wait 1.5"
BARREL = f"{MENU}; tap BarrelButton; until Panel/Barrels; wait 1"
ACHIEVED = f"saved AchievementAchieved_0 1; {MENU}; tap AchievementsButton; wait 2"

# A level, and what its first win brings, however soon the game is ended after it: stars, gold, and a chest.
CHEST = "until Buttons/Open 15"
WINS = [("begin castle 2", 1, 180, ""), ("begin castle 3", 1, 220, CHEST), ("begin castle 6", 1, 340, CHEST),
        ("begin tank 2", 1, 10, ""), ("bonus level 1", 1, 810, ""), ("secret Cannon", 3, 0, ""), ("event 1", 3, 30, "")]

# The way to a bargain, and the touch that strikes it.
DEALS = {
    "day's chest": (f"{MENU}; begin castle 10; end won; until Buttons/Open 40; wait 1", "Buttons/Open"),
    "day's chest doubled": (f"{MENU}; begin castle 10; end won; until Buttons/Open 40; wait 1; tap Buttons/Open; "
                            "until Buttons/Double 12; wait 1; tap Buttons/Double; wait 2.4", "Advert/Panel/Close"),
    "free spin": (WHEEL, "Board/Spin"),
    "advert spin": (WHEEL_SPUN, "Advert/Panel/Close"),
    "gold spin": (f"{WHEEL_SPUN}; tap Advert/Panel/Close; until Spin/ForGold 20; wait 2", "Board/Spin"),
    "calendar": (CALENDAR, "Panel/Take"),
    "calendar doubled": (f"{CALENDAR}; tap Panel/Take; wait 1; tap Panel/Double; wait 2.4", "Advert/Panel/Close"),
    "barrel": (BARREL, "50% 48%"),
    "barrel doubled": (f"{BARREL}; tap 50% 48%; until Panel/Take; wait 1; tap Panel/Double; wait 2.4", "Advert/Panel/Close"),
    "achievement": (ACHIEVED, "First/Take"),
    "achievement doubled": (f"{ACHIEVED}; tap First/Take; wait 2.5; tap First/Double; wait 2.4", "Advert/Panel/Close"),
    "first gift": (f"{MENU}; clock forward 2 hours; wait 2", "FirstGift"),
    "free gold": (TREASURY, "Gift/Buy"),
    "advert gold": (f"{TREASURY}; tap AdGold/Buy; wait 2.4", "Advert/Panel/Close"),
    "gold for jewels": (TREASURY, "Gold1/Buy"),
    "double gold": (f"{TREASURY}; tap DoubleGold/Buy; wait 0.5", STORE_CARD),
    "weapon": ("scene ShopScene; wait 2; tap Castle/Entries/Weapons; wait 1.5; tap 68% 76%; wait 1.5", "Goods/Buy"),
    "jewels": (f"{MENU}; tap CurrencyPanels/Jewel/Button; wait 1.5; tap Jewel1/Buy; wait 0.5", STORE_CARD),
    "tickets": (f"{MENU}; call EndlessAccess UseTicketsForAccess; open SingleBuyNewTickets", "Small/Buy"),
    "siege reward": (f"{MENU}; siege wave 3; open SingleMasterLost 3", "RewardBar/Wave1"),
    "yesterday's siege": (f"{MENU}; siege wave 4; wait 0.1; kill; clock forward 1 days; scene MainScene; "
                          "until RewardWindow/Panel/Main; wait 1.5", "RewardWindow/Panel/Main"),
    "rookie pack": (f"{ROOKIE_PACK}; {MENU}; open RookiePackPropose", "Buy"),
    "tank pack": (f"{TANK_PACKS}; tap Body/Buy; wait 0.5", STORE_CARD),
    "paywall": (f"{MENU}; offer paywall 13; open PaywallIAPPropose; tap Footer/Buy; wait 0.5", STORE_CARD),
    "starter pack": (f"{MENU}; offer starter 1; open SpecialPackIAPProposeNew; tap Footer/Buy; wait 0.5", STORE_CARD),
    "no adverts": (f"{MENU}; open SpecialOfferNoAds 3; tap SpecialOfferNoAds/Panel/Body/Buy; wait 0.5", STORE_CARD),
    "bonus prize": (f"{MAP}; open BonusLevels 2; tap Block1/Chest; until BonusIapInfoWindow 15; wait 3",
                    "BonusIapInfoWindow/Panel/Buttons/Buy"),
}

# Where a price comes, perhaps under a finger that taps on: the way there, and what is tapped.
SHOP_MENU = "scene ShopScene; wait 2"
DOORS = {
    **{entry: (SHOP_MENU, entry) for entry in (
        *(f"Castle/Entries/{kind}" for kind in ("Weapons", "Towers", "Clothes", "Shields", "Defences", "Pets", "Lights")),
        *(f"Tank/Entries/{kind}" for kind in ("Platforms", "TankWeapons", "TankShields", "TankClothes")))},
    "booster": (f"{MAP}; bonus level 1; until Tiles 20; wait 2", "50% 68.5%"),
    "bonus prize": (f"{MAP}; open BonusLevels 2", "Block1/Chest"),
    "explained prize": (f"{MAP}; tap CurrencyPanels/Gold/Button; wait 1.5; tap SpecialTab; wait 1.5", "38.4% 71.3%"),
    "special offer": (f"{MAP}; offer gold KillByBoss; begin castle 21; until SpecialOffer 20; hammer 65.6% 57% 1 2 0.9",
                      "65.6% 57%"),
}

# Those that harm the castle by themselves: no bosses, none that only help others, and none that only the road has.
HELPERS = {"Enemy_Escort_Wasp", "Enemy_island_catcher", "Enemy_island_eel", "Enemy_island_fan", "Enemy_island_vacuum_cleaner"}
ROAD_UNITS = {"Enemy_Ground_Dragon", "Enemy_Ground_Goliath", "Enemy_Ground_JumpMachine", "Enemy_Ground_MinerCar"}
RECORDS = CONTENT / "Weapon Data/Enemy"
FIGHTERS = sorted({record.stem for record in RECORDS.glob("Enemy_*.json") if not record.stem.endswith("_Road")}
                  - HELPERS - ROAD_UNITS)
BOSSES = sorted(record.stem for record in RECORDS.glob("*Boss*.json") if not record.stem.endswith("_Road"))
SKILLS, DEFENCES, PETS, TOWER_GUNS, SPECIAL_GUNS = (
    sum(1 for _ in (CONTENT / f"Data/{kind}").glob("*.json"))
    for kind in ("Skills", "Defences", "Pets", "TowerWeapons", "TowerSpecialWeapons"))
HOLDING_GUNS = [1, 2, 4]  # of the tower: fan, ice cannon and music

# Where an enemy stands, from the player's tower: who it is, and the lane of a cart.
ISLAND = "Enemy_island_cannon 2"
PLACES = {
    "near cart": ("Enemy_Ground_Boar 2", 0.45), "far cart": ("Enemy_Ground_Boar 2", 0.85),
    "low near island": (f"{ISLAND} BottomLeft", None), "low far island": (f"{ISLAND} BottomRight", None),
    "high near island": (f"{ISLAND} TopLeft", None), "high far island": (f"{ISLAND} TopRight", None),
    "second island": (f"{ISLAND} BottomLeft {ISLAND} TopRight", None), "flier": ("Enemy_Fly_Helicopter_2 2", None),
}


PROJECTILES = dict(re.findall(r"(\w+) = (\d+)", (CONTENT.parent / "game/data/records/weapon/ProjectileType.h").read_text()))


def shots_of(weapon):
    """Its free one, and all."""
    return (re.search(r'"defaultProjectile": "(\w+)"', weapon)[1],
            re.findall(r"\w+", re.search(r'"availableProjectilesToShoot": \[(.*?)\]', weapon, re.S)[1]))


def weapons():
    """The castle's, in the order in which they are saved, and what each can shoot."""
    records = [record.read_text() for record in (CONTENT / "Weapon Data/Player").glob("*.json")]
    opened = {int(re.search(r'"itemOpenLevel": (\d+)', record)[1]): record for record in records}
    for weapon, (day, record) in enumerate(sorted(opened.items())):
        if day == 999:  # only lent
            continue
        free, shots = shots_of(record)
        for shot in shots:
            bought = f"; saved inWeapon_{weapon}_slot_0 {PROJECTILES[shot]}; saved projectile_{PROJECTILES[shot]} 99"
            way = f"saved SelectedWeapon {weapon}; saved weapon_buy_{weapon} 1"
            yield f"{shot} of weapon {weapon}", way if shot == free else way + bought


# What harms enemies: how the player comes by it, and the touch or command that uses it. Left out are those that only
# mend, cover, hold up or rob, and the pool of acid, which waits for who drives through it.
HARMLESS = {"tower gun": {4}, "special gun": {1, 3, 4}, "pet": {0, 3, 4}, "skill": {0, 1, 2, 4, 5, 6, 10, 12}}


def goods():
    on_each_place = "; ".join(f"saved tower_4_slot_{slot} {{0}}" for slot in range(8))
    for kind, count, way, use in (
            ("tower gun", TOWER_GUNS, f"saved towerWeapon_{{0}} 8; {on_each_place}", ""),
            ("special gun", SPECIAL_GUNS, "saved specialWeapon_buy_{0} 1; saved tower_4_specialSlot_0 {0}",
             "tap TowerSpecialSlot"),
            ("pet", PETS, "saved PlayerPets_Bought_{0} 1; saved PlayerPets_Selected {0}", ""),
            ("skill", SKILLS, "saved SelectedSkill_0 {0}; saved SkillCount_{0} 1", "tap FirstSkill")):
        yield from ((f"{kind} {number}", (way.format(number), use)) for number in range(count)
                    if number not in HARMLESS[kind])
    for name in ("Boulder", "ChainLightning", "FireWall", "Lightning"):
        yield f"booster {name}", ("", f"place Boosters/{name} 50% 50%; call {name}Booster Activate")


SHOTS = dict(weapons())
GOODS = dict(goods()) | {shot: (way, "") for shot, way in SHOTS.items()}

# Some are made for the road; on a tablet the archers and the ballista in the bay stand too low for high islands.
ABOVE = {place for place in PLACES if "cart" not in place}
HIGH = {place for place in PLACES if "high" in place}
OUT_OF_REACH = {"skill 9": ABOVE, "booster Boulder": ABOVE, "booster FireWall": ABOVE,
                "tower gun 0": HIGH, "special gun 0": HIGH}

# The same on the tank's road, for the guns on its hull, its skills and its main weapons.
ROAD = 'saved TankPlayMode 1; saved TankPlatform1_Upgrade "0"; saved TankWeapon1_Upgrade "0"'
ROAD_PLACES = {"cart": "spawn Enemy_Ground_Boar", "flier": "spawn Enemy_Fly_Fish", **{
    island: f"spawn Enemy_island_cannon; put Enemy_island_cannon {spot}"
    for island, spot in {"near island": "65% 35%", "far island": "88% 35%", "high island": "75% 23%"}.items()}}


def road_goods():
    for gun in (1, 2, 3):
        yield f"tank gun {gun}", (f'saved TankSubWeaponAmount{gun} "9"; saved TankSubWeaponSelectForSlot11 "{gun}"', "")
    for skill in (2, 5):  # the others mend, push or protect
        yield f"tank skill {skill}", (f'saved TankSkillSelected_1 "{skill}"; saved TankSkill{skill}_Count "9"', "tap FirstSkill")


def road_shots():
    for file in (CONTENT / "Model/Garage/Weapons").glob("*.json"):
        record = file.read_text()
        weapon, (free, shots) = re.search(r'"uid": (\d+)', record)[1], shots_of(record)
        way = f'saved TankWeapon{weapon}_Upgrade "0"; saved TankWeaponSelected "{weapon}"'
        for shot in shots:
            number = PROJECTILES[shot]
            bought = f'; saved TankWeapon_{weapon}_EquippedProjectile0 "{number}"; saved projectile_{number} 99'
            yield f"tank {file.stem} {shot}", (way if shot == free else way + bought, "")


ROAD_SHOTS = dict(road_shots())
ROAD_GOODS = dict(road_goods()) | ROAD_SHOTS

# All that come to the siege but the cruiser, whose shield only shots wear down.
SIEGE_BOSSES = sorted(set(re.findall(r"\w*Boss\w*", (CONTENT / "Data/Endless/Enemies.json").read_text()))
                      - {"Boss", "EnemyBossLightCruiser"})
SIEGE = (f"siege wave 2; {MENU}; call Menu OnButtonClickSinglePlay; until SingleMasterLost 20; wait 2; tap Buttons/Play; "
         "until no SingleMasterLost")
SIEGE_CONTINUED = "until Buttons/Pay 15; wait 1.5; tap Buttons/Pay; until no EndlessModeContinuationPropose"

# What a player sees, and how he comes there; and what happens over it.
FREE_OF_NOTICES = "; ".join(["scene MainScene", *["wait 5; play on"] * 4, "scene MapScene; wait 5; play on; wait 4; play on",
                             "scene TankModeMapScene; wait 5; play on; wait 4; play on", "scene ShopScene; wait 3"])
SHOP_LISTS = [f"{way}; tap {entry}; wait 2" for entry, (way, _) in DOORS.items() if "Entries" in entry]
VIEWS = [f"{MENU}; wait 1", f"{MAP}; wait 2", "scene TankModeMapScene; wait 3; play on; wait 1", SHOP_MENU, *SHOP_LISTS,
         f"{MENU}; tap AchievementsButton; wait 2", f"{MAP}; open BonusLevels", f"{MENU}; siege wave 3; open SingleMasterLost 3",
         "scene TankModeMapScene; wait 2; play on; open TankModeStarsMap", WHEEL,
         "begin castle 5; wait 5", "begin castle 5; wait 5; tap OpenArmoury; wait 1", "begin tank 5; wait 5"]
TREASURY_OVER = "tap CurrencyPanels/Gold/Button; wait 1.5"
TREASURY_LEFT = "tap Treasury/Close; wait 2"
TAKEN = "tap UIDonationPanelReward/Panel/Take; wait 3"
EVENTS = {
    "gold for jewels": f"{TREASURY_OVER}; tap Gold3/Buy; wait 1.5; {TAKEN}; {TREASURY_LEFT}",
    "jewels": f"{TREASURY_OVER}; tap JewelTab; wait 1.5; tap Jewel3/Buy; wait 0.5; tap {STORE_CARD}; wait 3; {TAKEN}; "
              f"{TREASURY_LEFT}",
    "tickets": f"{TREASURY_OVER}; tap TicketTab; wait 1.5; tap FewTickets/Buy; wait 4; {TREASURY_LEFT}",
    **{f"prize {number}": f"{TREASURY_OVER}; tap SpecialTab; wait 1.5; tap Prize{number}/Buy; until BonusIAPReceive; wait 1.5; "
                          f"back; wait 1.5; {TREASURY_LEFT}" for number in (1, 2, 3)},
    "call": "pause 60; wait 2",
    "turned": "size 1024 768; wait 1; size 2400 1080; wait 1; size 1600 900; wait 2",
}
