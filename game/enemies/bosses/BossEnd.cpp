/*
 * Tells what a boss has touched or suffered, and carries out its end on the parts, detectors and
 * charge that the caller passes in. Nothing is kept between calls, so what a boss has already done
 * is for the caller to remember. Detonate joins the steps of the end: it frees the charge, pierces
 * the parts, and only then explodes.
 */
#include "game/enemies/bosses/BossEnd.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/objects/Explosive.h"

namespace BossEnd {

bool HasComeIntoView(const Logic::Weapon::WeaponGeneric& boss) {
  return boss.partForCheckWeaponCanGetDamage && boss.IsCanDamge;
}

bool IsAnyWheelFrozen(const std::vector<Ref<SceneObject>>& wheels) {
  return std::ranges::any_of(wheels, [](const Ref<SceneObject>& wheel) {
    Ref<WeaponPart> part = wheel->Get<WeaponPart>();
    // A wheel without a WeaponPart counts as not frozen.
    return part && part->IsFrozen();
  });
}

bool HasTouchedTower(const std::vector<Ref<CollisionDetect>>& detectors) {
  return std::ranges::any_of(detectors, [](const auto& detector) { return detector->IsTowerCollisionDetect(); });
}

// A touch of the tower alone is enough.
bool HasTouchedPlayer(const std::vector<Ref<CollisionDetect>>& detectors) {
  return HasTouchedTower(detectors) ||
         std::ranges::any_of(detectors, [](const auto& detector) { return detector->IsPlayerCollisionDetect(); });
}

void FeelForTower(const std::vector<Ref<CollisionDetect>>& detectors, bool on) {
  for (const Ref<CollisionDetect>& detector : detectors) detector->SetEnabled(on);
}

void Pierce(const std::vector<Ref<WeaponPart>>& parts, float damage) {
  // Empty entries in the list are passed over.
  for (const Ref<WeaponPart>& part : parts)
    if (part) part->PartHit(nullptr, damage, true, false);
}

float RamDamage(const IEnemyWeapon& boss) {
  return WeaponDataLoader::instance->GetRamDamage(boss.CatapultName(), boss.CatapultUpgrade());
}

// The charge rides on a part, and would be gone with it before it could go off.
void Detonate(const std::vector<Ref<WeaponPart>>& parts, Logic::Additional::Explosive& charge, bool towerTouched,
              float force, float piercing) {
  // This has to come before Pierce, which may destroy the part it hangs on.
  if (!charge.IsExploded()) charge.transform.SetParent(nullptr);
  Pierce(parts, piercing);
  charge.Explode(towerTouched, force, -1);
}

void CountKill(const Logic::Weapon::WeaponGeneric& boss, AchievementType type) {
  // Any other kind of controller makes the cast null, and the kill is not counted.
  if (auto* enemy = dynamic_cast<EnemyWeaponController*>(boss.WeaponController().Get()))
    enemy->BossKillAchievementProgress(type, false);
}

}  // namespace BossEnd
