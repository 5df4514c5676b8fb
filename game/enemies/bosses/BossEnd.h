#pragma once
#include <vector>

#include "runtime/object/Ref.h"

class CollisionDetect;
class WeaponPart;
enum class AchievementType : int;
namespace Logic::Weapon {
class WeaponGeneric;
}

// The steps by which the castle's bosses end.
namespace BossEnd {

bool HasTouchedTower(const std::vector<Ref<CollisionDetect>>& detectors);
void Pierce(const std::vector<Ref<WeaponPart>>& parts, float damage);  // through any armour
void CountKill(const Logic::Weapon::WeaponGeneric& boss, AchievementType type);

}  // namespace BossEnd
