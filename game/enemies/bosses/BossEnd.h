#pragma once
#include <vector>

#include "runtime/object/Ref.h"

class CollisionDetect;
class SceneObject;
class WeaponPart;
enum class AchievementType : int;
namespace Logic::Weapon {
class WeaponGeneric;
}

// The steps by which the castle's bosses end, and their entrances and drives.
namespace BossEnd {

bool HasComeIntoView(const Logic::Weapon::WeaponGeneric& boss);  // which ends its entrance
bool IsAnyWheelFrozen(const std::vector<Ref<SceneObject>>& wheels);
bool HasTouchedTower(const std::vector<Ref<CollisionDetect>>& detectors);
void Pierce(const std::vector<Ref<WeaponPart>>& parts, float damage);  // through any armour
void CountKill(const Logic::Weapon::WeaponGeneric& boss, AchievementType type);

}  // namespace BossEnd
