#pragma once
#include "game/economy/rewards/PrizeRecords.h"

// Goods of the castle that are won by their type: each joins the stock, and is equipped where there is room.
namespace Prizes {

inline void Give(ProjectileType type, int count) {
  ProjectileStock().BuyProjectileByType(type, count);
  ProjectileStock().TryEquipProjectile(type, false);
}

inline void Give(SkillType type, int count) {
  SkillStock().AddSkillAsPrize(type, count);
  SkillStock().EquipSkill(type);
}

inline void Give(TowerWeaponType type, int count) {
  TowerStock().AddWeaponsAsPrize(type, count);
  TowerStock().EquipWeapon(type);
}

inline void Give(GroundDefenceType type, int count) {
  DefenceStock().AddDefenceAsPrize(type, count);
  DefenceStock().EquipDefence(type);
}

// It is put on unless a later set is worn there.
inline void GiveClothes(int setIndex, CharacterBodyRegion region) {
  Wardrobe().BuyArmour(setIndex, region, true);
  int worn = Wardrobe().GetEquipedClotheSetIndex(region);
  if (worn == NoItem || worn < setIndex) Wardrobe().SetEquipedClothe(region, setIndex, false);
}

}  // namespace Prizes
