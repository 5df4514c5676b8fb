#pragma once
#include "game/data/records/SkillType.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "runtime/content/Asset.h"

ENUM_AHEAD(ProjectileType)

ENUM(PrizeType, Projectile = 0, Gold = 1, Clothe = 2, Skill = 3, WeaponTower = 4, Defend = 5, GameCurrency = 7)
ENUM(NumberSlot, Slot_1 = 0, Slot_2, Slot_3, Slot_4, Slot_5, Slot_6, Slot_7, Slot_8)

struct ProjectileTypePrize {
  ProjectileType projectile{};
  std::vector<int> amounts;
  RECORD(projectile, amounts)
};

struct SkillTypePrize {
  SkillType skills = SkillType::StoneRain;
  std::vector<int> amounts;
  RECORD(skills, amounts)
};

struct TowerWeaponTypePrize {
  TowerWeaponType weapon = TowerWeaponType::ArcherExplosive;
  std::vector<int> amounts;
  RECORD(weapon, amounts)
};

struct GroundDefendTypePrize {
  GroundDefenceType defend = GroundDefenceType::Barricade;
  std::vector<int> amounts;
  RECORD(defend, amounts)
};

// What one slot of the wheel may hold. Only the list of its own type is read.
struct WheelFortunePrize {
  PrizeType prizeType = PrizeType::Projectile;
  NumberSlot numberSlot = NumberSlot::Slot_1;
  float chanceWin = 0;
  std::vector<int> amounts;
  std::vector<ProjectileTypePrize> projectile;
  std::vector<SkillTypePrize> skills;
  std::vector<TowerWeaponTypePrize> towerWeapon;
  std::vector<GroundDefendTypePrize> groundDefend;
  int clotheMinLevel = 0, clotheMaxLevel = 0;
  bool dondChooseAfterAsd = false;  // a spin that an advert has paid for can't win it
  RECORD(prizeType, numberSlot, chanceWin, amounts, projectile, skills, towerWeapon, groundDefend, clotheMinLevel,
         clotheMaxLevel, dondChooseAfterAsd)
};

// One filling of the wheel, for a level of the player and a stretch of his spins.
struct PrizeVariant {
  bool isNextSpinEqualCoef = false;
  int numberOpenLevel = 0;
  int spinMin = 0, spinMax = 0;
  std::vector<WheelFortunePrize> prizeSlots;
  RECORD(isNextSpinEqualCoef, numberOpenLevel, spinMin, spinMax, prizeSlots)
};

// The fillings of the wheel of fortune.
class WheelFortuneData : public Asset {
 public:
  int maxOpenLevelForPrizeVariants = 0;  // beyond it the last one stays
  std::vector<PrizeVariant> prizeVariantsPool;
  FIELDS(WheelFortuneData, Asset, maxOpenLevelForPrizeVariants, prizeVariantsPool)
};
