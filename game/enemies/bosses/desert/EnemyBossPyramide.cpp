/*
 * Leads the pyramid boss through three stages, with ChangeStage as the one place that switches
 * modules, colliders and invulnerability. OnFrame leaves the first stage when its modules are
 * destroyed, OnPartHit leaves the second when the armour is used up, and the third ends in
 * WeaponDestroyed. During the second stage the ghost module's shot begins a phase in which the
 * guns are silent and outside units appear; the phase ends when they are all gone. Spawners report
 * through OnProjectileShooted, where new bugs and skeletons are set up.
 */
#include "game/enemies/bosses/desert/EnemyBossPyramide.h"

#include "game/characters/operators/lever/EnemyBowSkeletonCharacter.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/desert/EnemyExtraBug.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/defences/UniversalGhostMode.h"
#include "game/enemies/modules/rays/UniversalWeaponLaserCover.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/enemies/units/soldiers/EnemySkeleton.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

void EnemyBossPyramide::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // The index ties a position to its cannon, so GetInsideCannons has to give the same cannons in
  // the same order whenever it is called.
  for (const Ref<SceneObject>& cannon : GetInsideCannons())
    insideCannonsInitialPos.push_back(cannon->transform.LocalPosition());
  for (const auto& module : listOfWeapons)
    if (auto* ghost = dynamic_cast<UniversalWeapon::UniversalGhostMode*>(module.Get())) ghostMode = ghost;
  explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void EnemyBossPyramide::SpawnWeapon() {
  SoundsManager::PlaySound("EnemyBossPyramide_Showing");
  GroundWeaponGeneric::SpawnWeapon();
  // Clears what an earlier life may have left behind, before ChangeStage sets the protection of
  // the first stage.
  SetInvulnerabilityToParts(false);
  Enter();
  ChangeStage(Stage1);
  armourHealth = maxArmourHealth;
  plates.Restore();
  isAllOutsideUnitsSpawned = false;
  ResetInsideCannons();
  for (const Ref<SceneObject>& blast : gateExplosives) blast->SetActive(false);
  explosive->ResetExplosion();
  ResetCrystal();
}

// Two movements run on two transforms: the boss's own bobs up and down, while the controller's
// carries it in from the right. So neither tween overwrites the other.
void EnemyBossPyramide::Enter() {
  float edge = InfoGameplayController::instance->HorizontalExtendRight();
  // The old tween is endless; left alive after a respawn, it would pull at the position set next.
  upDownMoving.Kill();
  transform.SetLocalPosition({0, 0, 0});
  upDownMoving = MoveLocalYTo(transform, levitationDistance, levitationDuration)
                     .Ease(Ease::Linear)
                     .Loops(Tween::Endless, Tween::BackAndForth);
  // Starts 17 units beyond the right edge. The delay before MoveToDestination must be longer than
  // this 0.1 seconds, or the boss would be thrown back after it had begun to move.
  After(0.1f, Clock::Real, [this, edge] { WeaponController()->transform.SetPosition({edge + 17, -18, 0}); });
  After(delayToStartBossMoving, Clock::Real, [this] { MoveToDestination(); });
  EffectManager::PlayEffect(EffectManager::EffectsType::PyramideSandStormShowing, {edge + 25, 0}, 7.0f);
}

void EnemyBossPyramide::MoveToDestination() {
  float station = InfoGameplayController::instance->HorizontalExtendRight() - offsetFromRightSide;
  MoveXTo(WeaponController()->transform, station, durationToMoveStartPosition).Owner(this).OnEnd([this] {
    // A boss killed on its way in must not announce an obstacle, as its end has already reported
    // it gone.
    if (!isDestroyed) EventManager::obstacleSpawned(obstacleZoneForFlying);
  });
}

void EnemyBossPyramide::After(float seconds, Clock clock, std::function<void()> call) {
  CallAfter(seconds, clock, this, [this, call] {
    // Checked when the time is up, not when the call is booked: the boss may have died or been
    // switched off meanwhile.
    if (!isDestroyed && object.IsActive()) call();
  });
}

std::vector<Ref<SceneObject>> EnemyBossPyramide::LaunchersOf(Stages which) const {
  std::vector<Ref<SceneObject>> launchers;
  // Modules of other kinds have no launcher to give and are passed over.
  for (const auto& module : ModulesOf(which))
    if (auto* cannon = dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get()))
      launchers.push_back(cannon->launcher);
  return launchers;
}

void EnemyBossPyramide::ChangeStage(Stages newStage) {
  // Set first, as the lines below read the new stage.
  stage = newStage;
  // All lists are switched off before the current one is switched on, so a module that stands in
  // several stages ends up enabled.
  for (const BossPyramideWeapons& list : stagesWeaponsList)
    for (const auto& module : list.weapons) module->SetEnabled(false);
  for (const auto& module : ModulesOf(stage)) module->SetEnabled(true);
  transfusionEffect->SetActive(stage == Stage1);
  SwitchColliders(stage == Stage2);
  switch (stage) {
    case Stage1: SetInvulnerabilityToParts(true, LaunchersOf(Stage1)); break;
    case Stage2:
      EnableGatesExplosive();
      MovingInsideCannons();
      SetInvulnerabilityToParts(true);
      // Must follow the line above, which would otherwise protect the armour as well and leave
      // nothing that can be hit.
      armourDetectingPart->isInvulnerability = false;
      ghostMode->StartWeaponShooting(ghostMode->isFastShoot);
      break;
    case Stage3:
      // The armour can give way in the middle of a ghost phase, so the phase is ended here and not
      // left to CheckGhostPhaseEnd, which no longer runs.
      LeaveGhostMode();
      SetInvulnerabilityToParts(false);
      SpawnBugs();
      After(1, Clock::Real, [this] { StartBugsMoving(); });
      break;
  }
}

void EnemyBossPyramide::SwitchColliders(bool isArmourOnly) {
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Collider>& shape : part->GetAll<Collider>())
      shape->SetEnabled((part == armourDetectingPart) == isArmourOnly);
}

void EnemyBossPyramide::ResetInsideCannons() {
  std::vector<Ref<SceneObject>> cannons = GetInsideCannons();
  for (size_t i = 0; i < cannons.size(); i++) {
    // The second stage moves the cannons out, so a new life has to put them back.
    cannons[i]->transform.SetLocalPosition(insideCannonsInitialPos[i]);
    cannons[i]->Get<HingeJoint>()->SetEnabled(false);
  }
}

void EnemyBossPyramide::MovingInsideCannons() {
  std::vector<Ref<SceneObject>> cannons = GetInsideCannons();
  for (size_t i = 0; i < cannons.size(); i++)
    MoveLocalXTo(cannons[i]->transform, insideCannonsInitialPos[i].x - 2, insideCannonsMovingDuration);
}

void EnemyBossPyramide::EnableGatesExplosive() {
  for (const Ref<WeaponPart>& gate : gateParts) gate->PartDestroyed(false);
  for (const Ref<SceneObject>& blast : gateExplosives) blast->SetActive(true);
  StartRoutine(DisableGatesExplosive());
}

Routine EnemyBossPyramide::DisableGatesExplosive() {
  // The blasts are objects that are merely switched on, so they have to be switched off again
  // after half a second.
  co_await Seconds(0.5f);
  for (const Ref<SceneObject>& blast : gateExplosives) blast->SetActive(false);
}

void EnemyBossPyramide::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  // The base's frame may have destroyed the boss, and no stage may change after that.
  if (isDestroyed) return;
  switch (stage) {
    case Stage1:
      // An empty list counts as destroyed too, so a first stage without modules passes at once.
      if (std::ranges::all_of(ModulesOf(Stage1), [](const auto& module) { return module->IsDestroyed(); }))
        ChangeStage(Stage2);
      break;
    case Stage2: CheckGhostPhaseEnd(); break;
    case Stage3:
      CheckWaveEnd();
      CheckCrystalDown();
      // Comes last, as it may destroy the boss.
      CheckLastStageWeaponsDestroyed();
      break;
  }
}

void EnemyBossPyramide::OnPartHit(WeaponPart&, float hitForce) {
  if (stage != Stage2 || isDestroyed) return;
  // The part that was hit is not looked at; SwitchColliders leaves only the armour's shapes on in
  // this stage. With 100 left, two hits of 60 bring it to -20 and start the third stage.
  armourHealth -= hitForce;
  plates.WearTo(armourParts, armourHealth, maxArmourHealth);
  if (armourHealth <= 0) ChangeStage(Stage3);
}

void EnemyBossPyramide::OnPartDestroyed(WeaponPart& part) {
  // Without its locks the crystal's body is free to move once its part has broken.
  if (part.Get<SliderJoint>() == crystalSlider) crystalSlider->Get<Body>()->SetLocks({});
}

void EnemyBossPyramide::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                            ProjectileType) {
  // For the ghost module a shot means that the phase begins: units start to come, and the guns
  // rest until CheckGhostPhaseEnd wakes them.
  if (&module == ghostMode.Get()) {
    StartRoutine(SpawnOutsideUnitsWithDelay());
    for (const auto& gun : ModulesOf(Stage2)) gun->StopWeaponShooting();
  }
  auto* spawner = dynamic_cast<Spawner*>(&module);
  // Stays null for a module that is no spawner or has no unit; both casts below then give null and
  // nothing is done.
  WeaponGeneric* unit = spawner ? spawner->lastSpawnedUnit.Get() : nullptr;
  if (auto* bug = dynamic_cast<EnemyExtraBug*>(unit)) {
    bug->rayHitDestination = bugsRayDestination;
    amountBugsSpawned++;
  } else if (auto* skeleton = dynamic_cast<EnemySkeleton*>(unit)) {
    skeleton->Jump();
    // The skeleton must have at least one character, as front is called without a check.
    if (auto bones = skeleton->GetAllCharacters().front()->Get<Character::EnemyBowSkeletonCharacter>())
      ShowSkeletonFromAlpha(*bones);
  }
}

void EnemyBossPyramide::ShowSkeletonFromAlpha(Character::EnemyBowSkeletonCharacter& character) {
  // Collected once and kept on the character, so one that appears again needs no new search.
  if (character.allSprites.empty()) character.allSprites = character.GetAllBelow<SpriteRenderer>();
  for (const Ref<SpriteRenderer>& bone : character.allSprites) {
    // The alpha has to be zero before the fade, or there would be nothing to fade in.
    bone->color.a = 0;
    FadeTo(bone, 1, skeletonFromAlphaDuration);
  }
}

Routine EnemyBossPyramide::SpawnOutsideUnitsWithDelay() {
  for (int amountSpawnOutsideUnits = 0; amountSpawnOutsideUnits < outsideUnitsSpawn->maxCountOnScreen;
       amountSpawnOutsideUnits++) {
    outsideUnitsSpawn->Shoot();
    // The wait also follows the last unit: three units with a recharge of 2 seconds set the flag
    // after 6.
    co_await Seconds(outsideUnitsSpawn->GetRechargeTime());
  }
  isAllOutsideUnitsSpawned = true;
}

void EnemyBossPyramide::CheckGhostPhaseEnd() {
  // The count alone would not do: if the first unit fell before the second came, it would be zero
  // and the phase would end too early.
  if (!ghostMode->IsActivated() || !isAllOutsideUnitsSpawned || outsideUnitsSpawn->CountActiveUnits() > 0) return;
  LeaveGhostMode();
  ghostMode->StartWeaponRecharge(false);
  for (const auto& gun : ModulesOf(Stage2)) gun->StartWeaponShooting(false);
}

void EnemyBossPyramide::LeaveGhostMode() {
  if (ghostMode->IsActivated()) ghostMode->DisableGhostMode();
  // Cleared even if the mode is off, so that the next phase cannot end on the flag of this one.
  isAllOutsideUnitsSpawned = false;
}

void EnemyBossPyramide::CheckLastStageWeaponsDestroyed() {
  auto isOut = [](const auto& module) {
    // A laser cover need not be destroyed; it would otherwise keep the boss alive after its last
    // weapon.
    return module->IsDestroyed() || dynamic_cast<UniversalWeapon::UniversalWeaponLaserCover*>(module.Get());
  };
  if (!std::ranges::all_of(ModulesOf(stage), isOut) || !skeletonsUnitsSpawn->IsDestroyed()) return;
  crystalPart->PartDestroyed(false);
  WeaponDestroyed();
}

void EnemyBossPyramide::WeaponDestroyed() {
  // Breaking all parts below may lead back here, and the kill must be counted only once.
  if (isDestroyed) return;
  LeaveGhostMode();
  GroundWeaponGeneric::WeaponDestroyed();
  EventManager::obstacleDestroyed(obstacleZoneForFlying);
  KillBugs();
  StopHealingParticle();
  // Taken off the boss before its parts break, so the blast does not hang on what is being
  // destroyed.
  explosive->transform.SetParent(nullptr);
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part && !part->IsDestroyed()) part->PartDestroyed(false);
  upDownMoving.Kill();
  BossEnd::CountKill(*this, AchievementType::BossPyramidKill);
  BossMusic::Stop();
  explosive->Explode(false, 0, -1);
  // Frees the crystal here as well, whichever way its part was lost.
  crystalSlider->Get<Body>()->SetLocks({});
}

}  // namespace Logic::Weapon
