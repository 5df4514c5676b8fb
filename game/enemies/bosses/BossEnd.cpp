#include "game/enemies/bosses/BossEnd.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace BossEnd {

bool HasTouchedTower(const std::vector<Ref<CollisionDetect>>& detectors) {
  return std::ranges::any_of(detectors, [](const auto& detector) { return detector->IsTowerCollisionDetect(); });
}

void Pierce(const std::vector<Ref<WeaponPart>>& parts, float damage) {
  for (const Ref<WeaponPart>& part : parts)
    if (part) part->PartHit(nullptr, damage, true, false);
}

void CountKill(const Logic::Weapon::WeaponGeneric& boss, AchievementType type) {
  if (auto* enemy = dynamic_cast<EnemyWeaponController*>(boss.WeaponController().Get()))
    enemy->BossKillAchievementProgress(type, false);
}

}  // namespace BossEnd
