/*
 * Decides what a whirl removes from the scene and how, as each kind of thing has its own way to
 * go. The tag picks the branch, and the component found there does the work. A separate routine
 * ends the whirl itself after its working time.
 */
#include "game/projectiles/common/Swallowing.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/obstacles/ObstaclePartDebrisParticle.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

bool CanBeSwallowed(Ref<BaseProjectile> projectile) {
  // A missing projectile gives false, so callers may pass on a failed lookup.
  return projectile && projectile->projectileType != ProjectileType::ScarabBomb;
}

void Swallow(const BaseProjectile& whirl, SceneObject& thing) {
  if (thing.HasTag(Tags::CharacterPart)) {
    auto limb = thing.Get<Character::CharacterPart>();
    // Limbs of the living stay. One without its component can't be asked and is switched off.
    if (!limb || limb->IsCharacterKilled()) thing.SetActive(false);
  } else if (HasAnyTag(thing, {Tags::DestroyedCatapultPart, Tags::DestroyedProjectilePart})) {
    if (auto piece = thing.Get<DebrisParticle>()) piece->ForceDeactivate();
  } else if (thing.HasTag(Tags::DestroyedObstaclePart)) {
    if (auto piece = thing.Get<Logic::Additional::Obstacle::ObstaclePartDebrisParticle>()) piece->ReturnToParent();
  } else if (thing.HasTag(Tags::Projectile)) {
    Ref<BaseProjectile> shot = thing.Get<BaseProjectile>();
    // The whirl's own side is spared, and with it the whirl itself. Shots not yet launched stay
    // where they are.
    if (CanBeSwallowed(shot) && shot->IsLaunched() && shot->Side() != whirl.Side()) shot->ReturnToPool();
  }
}

Routine WaitForDeactivating(Ref<BaseProjectile> whirl, float workTime) {
  co_await WaitForSecondsScaled(workTime, &PauseStack::SlowmoInverceScaler);
  whirl->ReturnToPool();
}

}  // namespace Logic::Projectile
