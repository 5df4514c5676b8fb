#pragma once
#include "runtime/object/SceneObject.h"

class WeaponController;
class WeaponPart;
namespace Logic::Towers {
class TowerPart;
}

namespace Logic::Global {

class LevelProjectileControll;

// What a skill asks of the level in which it acts.
class ILevelSkillControl {
 public:
  virtual ~ILevelSkillControl() = default;
  virtual Ref<Transform> GetPlayerTowerShieldPosition() = 0;
  virtual Ref<Transform> GetPlayerWeaponTransform() = 0;
  // Both are empty while the player's weapon may not act.
  virtual std::vector<Ref<WeaponPart>> GetAllWeaponPartsList() = 0;
  virtual std::vector<Ref<Towers::TowerPart>> GetAllTowerPartsList() = 0;
  virtual std::vector<Ref<WeaponController>> GetAllEnemyWeapons() = 0;
  virtual Ref<LevelProjectileControll> GetProjectileControl() = 0;
};
INTERFACE(ILevelSkillControl)

}  // namespace Logic::Global
