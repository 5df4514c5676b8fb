#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/content/Asset.h"

ENUM_AHEAD(GroundDefenceType)
ENUM_AHEAD(SkillType)
ENUM_AHEAD(TowerWeaponType)
class ClothesSetData;
class Sprite;

namespace Logic::Global::GameEvents {
// One reward in a present of the event. What is left to chance is drawn when it is first asked for, and then stays.
class PresentRewardModel : public Asset {
 public:
  INNER_ENUM(RewardType, Gold = 0, Artifact = 1, Skills = 2, Armour = 3, TowerWeapon = 4, Projectiles = 5,
             GroundDefence = 6, Ticket = 8, Jewel = 9)

  RewardType rewardType = RewardType::Gold;
  Ref<Sprite> sprite;                  // for kinds without an icon of their own
  std::vector<int> amountRange{1, 1};  // the second is not reached
  SkillType skillType{};
  GroundDefenceType groundDefenceType{};
  Ref<ClothesSetData> armourSetData;
  TowerWeaponType towerWeaponType{};
  bool isCustomProjectyleType = false;  // otherwise one for the player's best weapon is drawn
  ProjectileType projectileType = ProjectileType::None;
  FIELDS(PresentRewardModel, Asset, rewardType, sprite, amountRange, skillType, groundDefenceType, armourSetData,
         towerWeaponType, isCustomProjectyleType, projectileType)

  int Amount();
  ProjectileType GetProjectileType();  // None when there is none to give
  Ref<Sprite> GetIcon();
  void ResetTempData();

 private:
  static constexpr int notDrawn = -1;
  int amount = notDrawn;
};
}  // namespace Logic::Global::GameEvents
