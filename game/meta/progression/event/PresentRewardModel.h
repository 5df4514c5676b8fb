#pragma once
#include "game/data/records/SkillType.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "runtime/content/Asset.h"
#include "runtime/math/Random.h"
#include "runtime/object/Fields.h"

class Sprite;

namespace Logic::Global::GameEvents {

// One reward in a present of the event.
// Least form: its kind, its own picture and a drawn amount.
class PresentRewardModel : public Asset {
 public:
  INNER_ENUM(RewardType, Gold = 0, Artifact = 1, Skills = 2, Armour = 3, TowerWeapon = 4, Projectiles = 5,
             GroundDefence = 6, Ticket = 8, Jewel = 9)

  RewardType type = RewardType::Gold;
  RewardType& kind = type;  // its name in a record, where "type" is the class
  Ref<Sprite> sprite;
  std::vector<int> amountRange{1, 1};
  SkillType skillType{};
  GroundDefenceType groundDefenceType{};
  Ref<ClothesSetData> armourSetData;
  TowerWeaponType towerWeaponType{};
  ProjectileType projectileType = ProjectileType::None;
  FIELDS(PresentRewardModel, Asset, kind, sprite, amountRange, skillType, groundDefenceType, armourSetData,
         towerWeaponType, projectileType)

  ProjectileType GetProjectileType() { return projectileType; }

  int Amount() {
    if (amount == -1) amount = amountRange.size() < 2 ? 1 : Random::Shared().Range(amountRange[0], amountRange[1]);
    return amount;
  }
  Ref<Sprite> GetIcon() const { return sprite; }
  void ResetTempData() { amount = -1; }

 private:
  int amount = -1;  // not drawn yet
};

}  // namespace Logic::Global::GameEvents
