/*
 * Runs the treatment of the player's tower and weapon as one routine per recharge. The routine
 * waits until something is hurt, halts the flight, revives a limited number of destroyed parts,
 * heals once a second, and then flies on and recharges, which closes the circle. Freezing or
 * destruction cuts it short through BreakOff, which has to clean up what the routine would have
 * ended itself.
 */
#include "game/abilities/pets/PetHealer.h"

#include "game/abilities/pets/PetWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/animation/Animator.h"

namespace {
Ref<PlayerWeaponController> Patient() {
  return InfoGameplayController::instance ? InfoGameplayController::instance->playerWeaponController : nullptr;
}
}  // namespace

void PetHealer::InitializeWeapon(PetWeaponController& holder) {
  PetFlyWeaponGeneric::InitializeWeapon(holder);
  // BreakOff turns the animator off, and this turns it on again.
  animator->SetEnabled(true);
  for (const Ref<ParticleEmitControl>& effect : healParticles)
    if (effect) effect->InitializeParticle(GameSide::Player1);
  DisableHealParticles();
}

void PetHealer::OnWeaponRecharged() {
  // A recharge that ends in the ice is dropped; OnPetUnfrozen starts a new one.
  if (IsFrozen) return;
  // At most one treatment runs at a time, since the handle can stop only the latest.
  healRoutine.Stop();
  healRoutine = StartRoutine(HealRoutine());
}

Routine PetHealer::HealRoutine() {
  if (isGameEnded || !Patient() || !Patient()->GetTower()) co_return;
  // A charged healer keeps flying here for as long as nothing needs mending.
  co_await Until([this] { return IsNeedPlayerHeal(); });
  co_await WaitForFight();
  PauseFlight();
  animator->Trigger(animatorTreatmentTrigger);
  EnableHealParticles();
  ReviveDestroyedTowerParts(*Patient()->GetTower());
  ReviveDestroyedPlayerWeaponParts(*Patient()->weapon);
  // The end of the game is checked before each second, so a treatment under way stops at the next
  // step. An upgradeId past the end of the list makes at() throw.
  for (int second = 0; second < healingDuartionPerUpgrade.at(controller->upgradeId) && !isGameEnded; second++) {
    HealForOneSecond();
    co_await WaitAtOwnPace(1);
  }
  animator->Set(animatorTreatmentTrigger, false);
  DisableHealParticles();
  if (isGameEnded) co_return;
  ResumeFlight();
  StartWeaponRecharge();
}

bool PetHealer::IsNeedPlayerHeal() const {
  Ref<PlayerWeaponController> player = Patient();
  if (!player) {
    GameMessages::Warn("[Pet healer] Player or info gameplay controller not found");
    return false;
  }
  auto isHurt = [](const auto& part) { return part && part->GetHealth() < part->GetMaxHealthWithMultiplier(); };
  // A fallen tower block counts as needing help whatever its health says; weapon parts are judged
  // by health alone.
  auto isHurtOrFallen = [&](const auto& block) { return isHurt(block) || (block && block->IsDestroyed); };
  return std::ranges::any_of(player->GetTowerParts(), isHurtOrFallen) ||
         std::ranges::any_of(player->weapon->weaponParts, isHurt);
}

void PetHealer::ReviveDestroyedTowerParts(Logic::Towers::Tower& tower) const {
  // Only destroyed blocks use up the allowance, because left is counted down last in the
  // condition. With 2 left and three fallen blocks, the first two are repaired and the third is
  // passed over.
  int left = amountReviveTowerPartsPerUpgrade.at(controller->upgradeId);
  for (const Ref<Logic::Towers::TowerPart>& block : tower.partsTower)
    if (block && block->IsDestroyed && left-- > 0)
      block->RepairDestroyedPart(defaultPercentOfHealthForRevivedTowerParts);
}

void PetHealer::ReviveDestroyedPlayerWeaponParts(Logic::Weapon::WeaponGeneric& weapon) const {
  int left = amountRevivePlayerWeaponPartsPerUpgrade.at(controller->upgradeId);
  for (const Ref<WeaponPart>& part : weapon.weaponParts)
    if (part && part->IsDestroyed() && left-- > 0)
      part->RepairPart(defaultPercentOfHealthForRevivedPlayerWeaponParts * 100);
}

void PetHealer::HealForOneSecond() const {
  float percent = healingPercentFromMaxHPPerUpgradePerSecond.at(controller->upgradeId);
  // The tower is healed through an event, the weapon part by part.
  EventManager::RepairTowerPart(percent);
  HealPlayerWeapon(*Patient(), percent);
  Vector2 aboveTower{InfoGameplayController::instance->HorizontalExtendLeft() + 6.6f, 24.1f};
  EffectManager::PlayEffect(EffectManager::EffectsType::TowerHeal, aboveTower, 2.5f);
}

void PetHealer::HealPlayerWeapon(PlayerWeaponController& player, float percent) {
  for (const Ref<WeaponPart>& part : player.weapon->weaponParts)
    if (part) part->RepairPartPercent(percent);
}

void PetHealer::EnableHealParticles() {
  for (const Ref<ParticleEmitControl>& effect : healParticles)
    if (effect) effect->Play();
  // The sound loops until it is stopped under the same InstanceId, so every way out of a treatment
  // must reach DisableHealParticles.
  SoundsManager::PlaySound(healSoundName, InstanceId(), SoundRepeat::Loop, {.volume = healSoundVolume});
}

void PetHealer::DisableHealParticles() {
  for (const Ref<ParticleEmitControl>& effect : healParticles)
    if (effect) effect->Stop();
  SoundsManager::StopSound(healSoundName, InstanceId());
}

void PetHealer::OnPetDestroyed() {
  PetFlyWeaponGeneric::OnPetDestroyed();
  // The base call may leave the pet alive, so the treatment is broken off only once IsDestroyed
  // holds.
  if (IsDestroyed) BreakOff();
}

void PetHealer::OnPetFrozen(float duration) {
  PetFlyWeaponGeneric::OnPetFrozen(duration);
  BreakOff();
}

// One that has survived its fall works on from where it lies.
void PetHealer::OnPetUnfrozen() {
  PetFlyWeaponGeneric::OnPetUnfrozen();
  StartWeaponRecharge();
}

// A continue may send it in anew in the middle of a treatment.
void PetHealer::OnDisabled() {
  PetFlyWeaponGeneric::OnDisabled();
  DisableHealParticles();
}

void PetHealer::BreakOff() {
  // The stopped routine never reaches its own clean-up, so effects and sound are ended here.
  healRoutine.Stop();
  animator->SetEnabled(false);
  DisableHealParticles();
}
