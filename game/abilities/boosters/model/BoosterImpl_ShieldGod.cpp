/*
 * Lets the skill spawner clear an area at the tower before the shield starts. The booster's
 * capsule gives its size and direction.
 */
#include "game/abilities/boosters/model/BoosterImpl_ShieldGod.h"
#include "game/abilities/skills/WeaponRepairSkill.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_ShieldGod::TakeClearZoneOf(Component& booster) {
  ClearZone = booster.Get<CapsuleCollider>();
  ClearZonePosition = Vector2(InfoGameplayController::instance->towerPosition->Position());
}

void BoosterImpl_ShieldGod::BeforeSkillSpawned() {
  // Without a capsule only the clearing is left out; the skill still starts.
  if (!ClearZone) return;
  Vector2 foot(InfoGameplayController::instance->towerPosition->Position()), size = ClearZone->Size();
  // Raised by half the height, so that the area stands on the tower's foot: foot at 1 and height 6
  // give 4.
  Skills::WeaponRepairSkill::ClearZone(foot + Vector2(0, size.y * 0.5f), size, ClearZone->Lying(), 0);
}

}  // namespace Logic::Boosters::Implementations::Model
