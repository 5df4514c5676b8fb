#pragma once
#include <vector>

#include "runtime/object/Ref.h"

class CollisionDetect;
class IEnemyWeapon;
class SceneObject;
class WeaponPart;
enum class AchievementType : int;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Weapon {
class WeaponGeneric;
}  // namespace Logic::Weapon

// The steps by which the castle's bosses end, and their entrances and drives.
namespace BossEnd {

bool HasComeIntoView(const Logic::Weapon::WeaponGeneric& boss);  // which ends its entrance
bool IsAnyWheelFrozen(const std::vector<Ref<SceneObject>>& wheels);
bool HasTouchedTower(const std::vector<Ref<CollisionDetect>>& detectors);
bool HasTouchedPlayer(const std::vector<Ref<CollisionDetect>>& detectors);  // his tower or his weapon
// Off until it rams: on a tablet the tower's dome opens over the head of a boss that only stands there.
void FeelForTower(const std::vector<Ref<CollisionDetect>>& detectors, bool on);
void Pierce(const std::vector<Ref<WeaponPart>>& parts, float damage);  // through any armour
float RamDamage(const IEnemyWeapon& boss);                             // as its record gives it
// Breaks all its parts, and sets off its charge with this force.
void Detonate(const std::vector<Ref<WeaponPart>>& parts, Logic::Additional::Explosive& charge, bool towerTouched,
              float force, float piercing);
template <class Boss>
void Detonate(const Boss& boss, Logic::Additional::Explosive& charge, bool towerTouched, float piercing = 10000) {
  Detonate(boss.weaponParts, charge, towerTouched, RamDamage(boss), piercing);
}
void CountKill(const Logic::Weapon::WeaponGeneric& boss, AchievementType type);

}  // namespace BossEnd
