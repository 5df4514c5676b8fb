/*
 * Puts a dome that wears out and mends over the harpoon gun. Hits raise currentHitCount until it
 * reaches maxHitCount and the dome falls; RechargeTick, started with the weapon's AI, brings the
 * count down again and raises the dome. RaiseShield and LowerShield switch the dome and the
 * invulnerability of gun and crew together.
 */
#include "game/enemies/units/ballistas/EnemyIslandHarpoonShileded.h"

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/characters/CharacterBase.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon::Ballista {

void EnemyIslandHarpoonShileded::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                                  ::WeaponController& controller) {
  EnemyIslandHarpoon::InitializeWeapon(projectileControl, controller);
  weaponShield->InitShield(controller);
}

// One that was taken away under its dome has it still.
void EnemyIslandHarpoonShileded::SpawnWeapon() {
  EnemyIslandHarpoon::SpawnWeapon();
  LowerShield();
  currentHitCount = 0;
  rechargeTimer = 0;
  HitCountChanged();
  isCharacterVictoryAnimPlay = false;
}

void EnemyIslandHarpoonShileded::StartWeaponAI() {
  EnemyIslandHarpoon::StartWeaponAI();
  StartRoutine(RechargeTick());
  StartRoutine(ShieldActivation(0.25f));
}

Routine EnemyIslandHarpoonShileded::ShieldActivation(float delay) {
  co_await Seconds(delay);
  if (!HasPower()) co_return;  // nobody would lower it again
  SoundsManager::PlaySound("RechargeShieldActivation");
  RaiseShield();
}

void EnemyIslandHarpoonShileded::OnFrame() {
  // The exchange stands last, so the flag is set only when the other tests hold, and the old
  // controller is put back once per spawn.
  if (WeaponController() && !IsWeaponActive() && !isDestroyed && !std::exchange(isCharacterVictoryAnimPlay, true))
    FirstOperator()->AnimatorController()->controller = FirstOperator()->OldAnimController();
  EnemyIslandHarpoon::OnFrame();
}

void EnemyIslandHarpoonShileded::ShieldDefenceHitted(bool maxHit) {
  // A maxHit breaks the dome whatever is left: with a maximum of 2, a count of 1 becomes 3.
  currentHitCount += maxHit ? maxHitCount : 1;
  HitCountChanged();
  // A hit on a lowered dome still counts, but leaves the recharge timer running.
  if (!weaponShield->IsUp()) return;
  if (currentHitCount >= maxHitCount) LowerShield();
  rechargeTimer = 0;
}

Routine EnemyIslandHarpoonShileded::RechargeTick() {
  while (HasPower()) {
    // A frozen generator stops the timer without clearing it, so the recharge goes on from there
    // after the thaw.
    if (currentHitCount > 0 && !shieldGenerator->IsFrozen()) RechargeFor(Time::frame);
    co_await NextFrame();
  }
  LowerShield();
}

void EnemyIslandHarpoonShileded::RechargeFor(float seconds) {
  // With the defaults, a count of 1 falls to 0 after 1 second; a count of 2 or more is broken and
  // goes straight to 0 after 3.
  bool isBroken = currentHitCount >= maxHitCount;
  rechargeTimer += seconds;
  if (rechargeTimer < (isBroken ? fullRechargeTime : hitRechargeTime)) return;
  rechargeTimer = 0;
  currentHitCount = isBroken ? 0 : currentHitCount - 1;
  HitCountChanged();
  RaiseShield();
  if (isBroken) SoundsManager::PlaySound("RechargeShieldActivation");
}

void EnemyIslandHarpoonShileded::RaiseShield() {
  weaponShield->Activate(false);
  ShieldDefenceActivated();
}

void EnemyIslandHarpoonShileded::LowerShield() {
  weaponShield->Deactivate();
  ShieldDefenceDeactivated();
}

void EnemyIslandHarpoonShileded::HitCountChanged() {
  // One hit of two gives an alpha of 0.75, two give 0.5. The test for 0 also avoids 0/0 when
  // maxHitCount is 0.
  float spent = currentHitCount == 0 ? 0 : static_cast<float>(currentHitCount) / static_cast<float>(maxHitCount);
  weaponShield->GetBelow<SpriteRenderer>(Inactive::Include)->color = {1, 1, 1, Clamp01(1 - 0.5f * spent)};
}

void EnemyIslandHarpoonShileded::SetInvulnerable(bool state) {
  // The exchange returns the old state, so the crew is touched only on a change.
  if (std::exchange(IsInvulnerability, state) == state) return;
  for (const auto& man : weaponCharacters) man->IsInvulnerability = state;
}

}  // namespace Logic::Weapon::Ballista
