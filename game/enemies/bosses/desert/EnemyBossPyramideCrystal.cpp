/*
 * Runs the last stage's cycle of drone waves, healing and laser. DelayToSpawnBugs orders a wave
 * and sends it along its paths; the drones' charge lights crystal pieces, and CheckWaveEnd or
 * CheckFullCharge hands the result to OnCrystalCharged. With no crystal earned it starts the next
 * wave, otherwise WarnOfLaser pulses and FireLaser then shoots with a strength set by the
 * crystals. When the laser starts to recharge, CoolDown lowers the crystal, clears
 * isCrystalCharged and restarts the wave routine.
 */
#include "game/enemies/bosses/desert/EnemyBossPyramide.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/desert/EnemyExtraBug.h"
#include "game/enemies/modules/rays/UniversalWeaponLaserCover.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponLaserCover;

static constexpr const char* pyramidHealingSound = "EnemyBossPyramide_Healing";
static constexpr Color unlitCrystal{0, 0, 0, 0};

// Null when the nest has spawned nothing yet or its last unit is of another type, so callers test
// the result.
static Ref<EnemyExtraBug> BugOf(const EnemyBossPyramide::Spawner& spawner) {
  return dynamic_cast<EnemyExtraBug*>(spawner.lastSpawnedUnit.Get());
}

static bool IsBugInBubble(const EnemyExtraBug& bug) { return bug.WeaponController()->isImprisonedInBubble; }

void EnemyBossPyramide::ResetCrystal() {
  amountBugsSpawned = 0;
  amountOfCharge = 0;
  isCrystalCharged = isStoppedSpawnBugs = false;
  for (const Ref<SpriteRenderer>& piece : chargingCrystalParts) {
    piece->color = unlitCrystal;
    piece->object.SetActive(false);
  }
  // BugOf looks only at the last unit, so a drone of an earlier fight would otherwise still count
  // in this one.
  for (const Ref<Spawner>& spawner : BugSpawners()) spawner->ResetLastSpawnedUnit();
  laserStartShootEffect->SetActive(false);
  laserStartRechargingEffect->SetActive(false);
  crystalsActivateParticle.front()->object.SetActive(false);
  crystalSlider->Get<Body>()->SetLocks({.x = true, .rotation = true});
  SetLaserMoving(true);
}

std::vector<Ref<EnemyBossPyramide::Spawner>> EnemyBossPyramide::BugSpawners() const {
  std::vector<Ref<Spawner>> spawners;
  for (const auto& module : ModulesOf(Stage3))
    if (auto* spawner = dynamic_cast<Spawner*>(module.Get())) spawners.push_back(spawner);
  return spawners;
}

void EnemyBossPyramide::SpawnBugs() {
  if (isStoppedSpawnBugs || isDestroyed) return;
  // Counts the drones ordered, and falls again for each nest lost within the 0.2 seconds: of three
  // orders with one nest lost, CheckWaveEnd waits for two.
  maxAmountBugs = 0;
  for (const Ref<Spawner>& spawner : BugSpawners()) {
    if (spawner->IsDestroyed() || !spawner->spawnPoint->object.IsActive()) continue;
    // A wave must not wait for a drone whose nest has fallen meanwhile.
    After(0.2f, Clock::Game, [this, spawner] {
      if (spawner->IsDestroyed())
        maxAmountBugs--;
      else
        spawner->Shoot();
    });
    maxAmountBugs++;
    Ref<SceneObject> glow =
        EffectManager::GetContinuosEffect(EffectManager::EffectsType::EnemyBugSpawn, spawner->spawnPoint->Position());
    glow->transform.SetParent(transform);
    glow->transform.SetLocalPosition(glow->transform.LocalPosition() + Vector3{0, 1.5f, 0});
    ObjectPools::ReturnDelayed(glow, 8);
  }
}

void EnemyBossPyramide::StartBugsMoving() {
  for (size_t i = 0; i < ModulesOf(Stage3).size(); i++) {
    Ref<Spawner> spawner = dynamic_cast<Spawner*>(ModulesOf(Stage3)[i].Get());
    Ref<EnemyExtraBug> bug = spawner ? BugOf(*spawner) : nullptr;
    if (!bug) continue;
    std::vector<Vector3> path;
    for (const Ref<Transform>& point : bugStartMovingPathes.at(i).points) path.push_back(point->Position());
    // Modules start 0.33 seconds apart, so the third leaves after 0.66. The drone is tested again
    // inside the call, as it may be gone or caught by then.
    After(0.33f * i, Clock::Game, [this, spawner, bug, path] {
      if (bug && !IsBugInBubble(*bug))
        bug->StartMovingByPathWithDelay(delayToStartMovingBugs, path, spawner->startFlyingOffsetX);
    });
  }
}

Routine EnemyBossPyramide::DelayToSpawnBugs() {
  if (isStoppedSpawnBugs) co_return;
  // CheckWaveEnd does not count a drone in a bubble as alive, so a wave can be over while one is
  // still caught; the next wave waits for it here.
  co_await While([this] { return IsAnyBugInBubble(); });
  co_await Seconds(Random::Shared().Range(delayToRespawnBugs.at(0), delayToRespawnBugs.at(1)));
  SpawnBugs();
  co_await Seconds(Random::Shared().Range(delayToStatyFlyingBugs.at(0), delayToStatyFlyingBugs.at(1)));
  StartBugsMoving();
}

bool EnemyBossPyramide::IsAnyBugInBubble() const {
  return std::ranges::any_of(BugSpawners(), [](const auto& spawner) {
    Ref<EnemyExtraBug> bug = BugOf(*spawner);
    return bug && bug->object.IsActive() && IsBugInBubble(*bug);
  });
}

void EnemyBossPyramide::CheckWaveEnd() {
  if (amountBugsSpawned < maxAmountBugs) return;
  int alive = 0, frozen = 0;
  for (const Ref<Spawner>& spawner : BugSpawners()) {
    Ref<EnemyExtraBug> bug = spawner->CountActiveUnits() > 0 ? BugOf(*spawner) : nullptr;
    if (!bug || IsBugInBubble(*bug)) continue;
    alive++;
    frozen += bug->IsFrozen();
  }
  if (alive == 0) {
    OnCrystalCharged();
    // With the count back at zero, later calls return at the top until the next ordered wave has
    // come.
    amountBugsSpawned = 0;
  }
  // Also true when both are zero. With two alive and one frozen the effect goes on; with both
  // frozen it stops.
  if (alive == frozen) StopHealingParticle();
}

void EnemyBossPyramide::CheckCrystalDown() {
  // The recharging effect marks the landing as handled, so a crystal resting at its lower limit
  // does not start the delayed effect again until OnCrystalCharged or ResetCrystal clears the
  // mark.
  if (crystalSlider->AtLimit() != LimitState::Lower || laserStartRechargingEffect->IsActive()) return;
  laserStartRechargingEffect->SetActive(true);
  After(1.5f, Clock::Game, [this] { laserStartShootEffect->SetActive(true); });
}

int EnemyBossPyramide::GetAmountActivatedCrystals() const {
  // Whole crystals only: 249 gives 0, 600 gives 2, and 1100 is held at 4, which keeps FireLaser's
  // index inside a list of four.
  return std::clamp(static_cast<int>(amountOfCharge / 250), 0, 4);
}

void EnemyBossPyramide::AddChargeAmount(float amount) {
  if (isCrystalCharged || isDestroyed) return;
  amountOfCharge += amount;
  for (int i = 0; i < std::min<int>(GetAmountActivatedCrystals(), chargingCrystalParts.size()); i++) {
    Ref<SpriteRenderer> piece = chargingCrystalParts[i];
    if (piece->object.IsActive()) continue;
    piece->object.SetActive(true);
    ColorTo(piece, Color{1, 1, 1, 1}, crystalPartShowingDuration);
    // Each newly lit piece asks for a check after its fade and a pause, 1.5 seconds by default.
    // Several checks may be pending; the first that finds full charge zeroes it, and the others
    // then return.
    After(crystalPartShowingDuration + crystalFullChargedActivateDelay, Clock::Game, [this] { CheckFullCharge(); });
  }
}

void EnemyBossPyramide::CheckFullCharge() {
  if (amountOfCharge < maxChargeAmount) return;
  OnCrystalCharged();
  isStoppedSpawnBugs = true;
  StopHealingParticle();
}

void EnemyBossPyramide::HealAllParts(float value) {
  if (isDestroyed) return;
  for (const Ref<WeaponPart>& part : weaponParts) {
    // An upgraded part begins with more than a drone can give it.
    if (part && !part->IsDestroyed() && part->GetHealth() < part->componentHealth)
      part->SetHealth(std::clamp(part->GetHealth() + value, 0.0f, part->componentHealth));
  }
  if (isHealing || isCrystalCharged) return;
  SoundsManager::PlayLoop(pyramidHealingSound, object.Id());
  healParticle->Play();
  isHealing = true;
}

void EnemyBossPyramide::StopHealingParticle() {
  if (!std::exchange(isHealing, false)) return;
  healParticle->Stop();
  SoundsManager::StopSound(pyramidHealingSound, object.Id());
}

void EnemyBossPyramide::OnCrystalCharged() {
  if (isCrystalCharged) return;
  // Must be read before the charge is cleared below. A charge of 600 gives two crystals; 240 gives
  // none and only brings the next wave.
  int crystals = GetAmountActivatedCrystals();
  amountOfCharge = 0;
  if (crystals < 1) {
    // CheckWaveEnd can come here while a wave is already pending, and that one must not be
    // doubled.
    if (!spawnBugsRoutine) spawnBugsRoutine = StartRoutine(DelayToSpawnBugs());
    return;
  }
  for (const auto& module : ModulesOf(Stage3))
    if (auto* laser = dynamic_cast<UniversalWeaponLaserCover*>(module.Get())) WarnOfLaser(laser, crystals);
  for (const Ref<Spawner>& spawner : BugSpawners())
    if (Ref<EnemyExtraBug> bug = BugOf(*spawner)) bug->DisableLaser();
  isCrystalCharged = true;
  laserStartShootEffect->SetActive(false);
  laserStartRechargingEffect->SetActive(false);
}

void EnemyBossPyramide::WarnOfLaser(Ref<UniversalWeaponLaserCover> laser, int crystals) {
  SoundsManager::PlaySound("EnemyBossPyramide_LaserReady");
  SceneObject& pulse = crystalsActivateParticle.front()->object;
  pulse.SetActive(true);
  ScaleTo(pulse.transform, 5.0f, 0.75f).Loops(4, Tween::BackAndForth).Owner(this).OnEnd([this, laser, crystals] {
    for (const Ref<ParticleSystem>& glow : crystalsActivateParticle) glow->object.SetActive(false);
    // Both conditions can change while the pulse runs, so they are tested at its end and not when
    // the warning starts.
    if (!isDestroyed && !laser->IsCoverWorking()) FireLaser(*laser, crystals);
  });
}

void EnemyBossPyramide::FireLaser(UniversalWeaponLaserCover& laser, int crystals) {
  // Equal bounds fix the values: three crystals give 3000 damage and width 3. The count must be at
  // least 1, which OnCrystalCharged ensures, because at() would throw for zero crystals.
  laser.minDamageLaser = laser.maxDamageLaser = laserDamageByCrystalAmount.at(crystals - 1);
  laser.minWidthLaser = laser.maxWidthLaser = static_cast<float>(crystals);
  laser.SetWeaponRecharged(false);  // a laser fires only while this is clear
  laser.ActivateLaser();
  SoundsManager::PlaySound("EnemyBossPyramide_ChargeCrystal");
}

void EnemyBossPyramide::OnWeaponCoverReadyToOpen(UniversalWeaponBase& module) {
  if (dynamic_cast<UniversalWeaponLaserCover*>(&module)) SetLaserMoving(false);
}

void EnemyBossPyramide::SetLaserMoving(bool isDown) {
  // Negative speed drives the crystal towards the lower limit that CheckCrystalDown watches for.
  crystalSlider->motor = {isDown ? -crystalMovingSpeed : crystalMovingSpeed, 20000};
}

void EnemyBossPyramide::OnWeaponRechargeStarted(UniversalWeaponBase& module, float, bool) {
  Ref<UniversalWeaponLaserCover> laser = dynamic_cast<UniversalWeaponLaserCover*>(&module);
  if (!laser || stage != Stage3) return;
  After(0.5f, Clock::Game, [this, laser] {
    laser->StopWeaponShooting();
    CoolDown();
  });
}

void EnemyBossPyramide::CoolDown() {
  SetLaserMoving(true);
  isCrystalCharged = false;
  // A pending wave is dropped first, so that two routines never order drones side by side. The new
  // one returns at once if a full charge has set isStoppedSpawnBugs.
  spawnBugsRoutine.Stop();
  spawnBugsRoutine = StartRoutine(DelayToSpawnBugs());
  // A piece is hidden only when its fade is done; until then AddChargeAmount takes it for lit and
  // passes over it.
  for (const Ref<SpriteRenderer>& piece : chargingCrystalParts)
    if (piece->object.IsActive())
      ColorTo(piece, unlitCrystal, crystalPartShowingDuration).OnEnd([piece] { piece->object.SetActive(false); });
}

void EnemyBossPyramide::KillBugs() {
  for (const Ref<Spawner>& spawner : BugSpawners()) {
    Ref<EnemyExtraBug> bug = BugOf(*spawner);
    if (!bug || bug->IsDestroyed()) continue;
    // Protection is lifted on the drone and on its parts before the hit, so that neither can hold
    // it off.
    bug->IsInvulnerability = false;
    for (const Ref<WeaponPart>& part : bug->weaponParts) {
      part->isInvulnerability = false;
      part->PartHit(nullptr, 99999, false, false);
    }
  }
}

}  // namespace Logic::Weapon
