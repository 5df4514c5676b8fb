/*
 * Mends the player's weapon and tower behind a short repair effect. ActivateSkill starts
 * SkillWorking, a routine that carries the whole sequence: it shows the particles, waits, empties
 * the space around the weapon, repairs tower and weapon, waits again and ends the skill.
 * InitializeSkill has to come first, as it fetches the capsule whose shape gives the space to
 * empty.
 */
#include "game/abilities/skills/WeaponRepairSkill.h"

#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDestroyer.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Skills {
namespace {

// What the player has just fired.
bool IsOnItsWay(const Projectile::BaseProjectile& shot) {
  // A shot that has stopped or bounced back, with a speed of 0 or less along x, no longer counts,
  // so ClearAway takes it.
  return shot.Side() == GameSide::Player1 && shot.GetBody()->Velocity().x > 0;
}

// The tag decides how a thing goes, and what bears none of these tags stays where it is.
void ClearAway(SceneObject& thing) {
  if (thing.HasTag(Tags::DestroyedCatapultPart)) {
    if (auto debris = thing.Get<WeaponDebrisParticle>()) return debris->ForceDeactivate();
    if (thing.Get<View::ObjectDestroyer>()) Destroy(thing);
  } else if (thing.HasTag(Tags::DestroyedProjectilePart)) {
    if (auto debris = thing.Get<Projectile::ProjectileDebrisParticle>()) debris->ForceDeactivate();
  } else if (thing.HasTag(Tags::Projectile)) {
    auto shot = thing.Get<Projectile::BaseProjectile>();
    // A shot not launched yet stays as well.
    if (shot && shot->IsLaunched() && !IsOnItsWay(*shot)) shot->ReturnToPool();
  } else if (thing.Tag() == "ExploderFragment") {
    thing.SetActive(false);
  }
}

}  // namespace

void WeaponRepairSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  repairParticle->SetActive(false);
  repairZone = Get<CapsuleCollider>();
}

void WeaponRepairSkill::ActivateSkill() {
  if (isActive) return;
  SoundsManager::PlaySound("Skills_Repair");
  StartRoutine(SkillWorking());
  isActive = true;
}

Routine WeaponRepairSkill::SkillWorking() {
  Ref<Transform> weapon = skillManager->GetPlayerWeaponTransform();
  transform.SetPosition(weapon->Position());
  repairParticle->SetActive(true);
  co_await Seconds(0.5f);
  // The weapon may have gone during the wait; then nothing is cleared, but the repairs still run.
  // Clearing comes before them to make room for the rebuilt parts. The zone follows the weapon's
  // present place: at (4, 2) with an offset of (0, 1) its centre is (4, 3).
  if (weapon) ClearZone(Vector2(weapon->Position()) + repairZone->Offset(), repairZone->Size(), repairZone->Lying(), 0);
  TowerRepair();
  WeaponRepair();
  co_await Seconds(skillDuration);
  DeactivateSkill();
}

void WeaponRepairSkill::ClearZone(Vector2 point, Vector2 size, bool lying, float angle) {
  // A mask of -1 has all bits set and so takes in all layers.
  for (const Ref<Collider>& found : Physics::OverlapCapsule(point, size, lying, angle, {.layers = -1}))
    if (found && found->object.IsActive()) ClearAway(found->object);
}

void WeaponRepairSkill::TowerRepair() {
  float percent = GetTargetValue(SkillUpgradeTarget::Percent, 100);
  for (const Ref<Towers::TowerPart>& part : skillManager->GetAllTowerPartsList()) part->RepairBySkill(percent);
}

void WeaponRepairSkill::WeaponRepair() {
  for (const Ref<WeaponPart>& part : skillManager->GetAllWeaponPartsList()) part->RepairPart(true);
}

}  // namespace Logic::Skills
