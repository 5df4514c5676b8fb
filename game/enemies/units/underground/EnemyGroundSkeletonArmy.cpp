/*
 * Raises a tomb from below the screen and watches over the units its spawner modules release.
 * Spawning makes the parts kinematic and, after a short delay, Rise places the tomb and moves it
 * up; at the top the parts become dynamic. The delay and the movement share one handle, so a
 * single Kill stops whichever is running. Skeletons that come out are marked as inside for their
 * first second.
 */
#include "game/enemies/units/underground/EnemyGroundSkeletonArmy.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/enemies/units/soldiers/EnemySkeleton.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void EnemyGroundSkeletonArmy::SpawnWeapon() {
  for (const Ref<ParticleSystem>& dust : groundParticles) dust->emitting = true;
  isUnderground = true;
  // Physics must not pull at the parts while the tween carries the tomb; the end of Rise turns
  // them dynamic.
  SetAllPartsToKinematic(*this);
  GroundWeaponGeneric::SpawnWeapon();
  rise.Kill();
  rise = CallAfter(0.1f, Clock::Real, this, [this] { Rise(); });
  spawners = FindSpawners();
  for (const Ref<Spawner>& spawner : spawners) {
    // Removing first keeps a repeated spawn from subscribing twice and handling each unit twice.
    spawner->UnitSpawned.Remove(this, &EnemyGroundSkeletonArmy::OnUnitSpawned);
    spawner->UnitSpawned.Add(this, &EnemyGroundSkeletonArmy::OnUnitSpawned);
  }
}

// Searches the modules anew, so SetCatapultUpgrade doesn't depend on the list that SpawnWeapon
// fills.
std::vector<Ref<EnemyGroundSkeletonArmy::Spawner>> EnemyGroundSkeletonArmy::FindSpawners() const {
  std::vector<Ref<Spawner>> found;
  for (const auto& module : listOfWeapons)
    if (auto* spawner = dynamic_cast<Spawner*>(module.Get())) found.push_back(spawner);
  return found;
}

void EnemyGroundSkeletonArmy::Rise() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float right = view.HorizontalExtendRight(), bottom = -view.VerticalExtend();
  SoundsManager::PlaySound("EnemySkeletonArmy_Digging");
  // With right at 30 and the default offset the draw lies between 7 and 15, which puts x between
  // 15 and 23.
  float x = right - static_cast<float>(Random::Shared().Range(static_cast<int>(xMinOffsetFromRightSide),
                                                              static_cast<int>(right - 15)));
  Vector3 deep{x, bottom - 9, 0}, risen{x, bottom + 4.9f, 0};
  Transform& tomb = WeaponController()->transform;
  tomb.SetPosition(deep);
  tomb.SetRotation({});
  // The path is 13.9 long, so at speed 10 it takes 1.39 seconds; linear easing keeps that speed
  // constant.
  rise = MoveTo(tomb, risen, (risen.y - deep.y) / diggingSpeed).Ease(Ease::Linear).Owner(this).OnEnd([this] {
    isUnderground = false;
    SetAllPartsToDynamic(*this);
  });
  EffectManager::PlayEffect(EffectManager::EffectsType::SandOut, {x, bottom + 2}, 4);
}

void EnemyGroundSkeletonArmy::OnUnitSpawned(Spawner&, WeaponGeneric& unit) {
  Ref<EnemySkeleton> skeleton = dynamic_cast<EnemySkeleton*>(&unit);
  if (!skeleton) return;
  skeleton->IsInsideUnit = true;
  // Tied to the skeleton and not to the tomb, whose end therefore doesn't matter to the mark.
  CallAfter(1, Clock::Game, skeleton, [skeleton] { skeleton->IsInsideUnit = false; });
}

void EnemyGroundSkeletonArmy::SetCatapultUpgrade(int level) {
  GroundWeaponGeneric::SetCatapultUpgrade(level);
  for (const Ref<Spawner>& spawner : FindSpawners()) spawner->SetWeaponUpgrage(level);
}

void EnemyGroundSkeletonArmy::OnBubbleStateChanged(bool state) {
  // Only a tomb still low is broken: with the bottom at -10, at a height of -9 or less.
  if (state && CurrentPosition().y <= 1 - InfoGameplayController::instance->VerticalExtend())
    weaponParts.front()->PartDestroyed(false);
}

void EnemyGroundSkeletonArmy::WeaponDestroyed() {
  // Stops a pending or running rise before the teardown, so the wreck isn't carried upwards.
  rise.Kill();
  GroundWeaponGeneric::WeaponDestroyed();
  for (const Ref<Spawner>& spawner : spawners)
    if (spawner) spawner->UnitSpawned.Remove(this, &EnemyGroundSkeletonArmy::OnUnitSpawned);
}

}  // namespace Logic::Weapon
