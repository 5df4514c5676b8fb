/*
 * Counts the hits on an enemy's dome, drops it at the limit and mends it over time. EnableShield
 * starts a routine on the unit that adds each frame to a timer, unless the generator is frozen or
 * there is nothing to mend. A full timer forgives one hit or raises a fallen dome. Once the unit
 * or the generator is destroyed, the routine ends and takes the dome down.
 */
#include "game/abilities/shields/EnemyUniversalShield.h"

#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Shield {

void EnemyUniversalShield::OnCreated() {
  spriteRenderer = GetBelow<SpriteRenderer>(Inactive::Include);
  weaponBase = GetAbove<IShieldedEnemyWeapon>();
  if (!weaponBase) Dev::Logger::LogError("Weapon base with interface IShieldedEnemyWeapon is not found");
}

// The unit runs the recharge, for the shield's own object is off while it is down.
void EnemyUniversalShield::EnableShield() {
  SetHitCount(0);
  Activate(false);
  recharging.Stop();
  if (CountsHits() && weaponBase) recharging = weaponBase->GetWeaponGeneric()->StartRoutine(Recharge());
}

void EnemyUniversalShield::Activate(bool isPreview) {
  EnemyProtectingShield::Activate(isPreview);
  SetInvulnerability(true);
}

void EnemyUniversalShield::Deactivate() {
  EnemyProtectingShield::Deactivate();
  SetInvulnerability(false);
}

void EnemyUniversalShield::ShieldReact() {
  EnemyProtectingShield::ShieldReact();
  if (!CountsHits()) return;
  SetHitCount(currentHitCount + 1);
  // The hit is counted either way, but only a dome whose object is still on can fall here or
  // restart the timer.
  if (!object.IsActive()) return;
  if (currentHitCount >= maxHitCount) Deactivate();
  rechargeTimer = 0;
}

void EnemyUniversalShield::ForceDeactivate() {
  // A full count marks the dome as fallen, so RechargeFor waits fullRechargeTime before raising
  // it.
  currentHitCount = maxHitCount;
  Deactivate();
}

bool EnemyUniversalShield::CountsHits() const {
  return shieldType == ShieldType::DestroyerFullRecharge || shieldType == ShieldType::ReflectorFullRecharge;
}

void EnemyUniversalShield::SetHitCount(int count) {
  currentHitCount = count;
  // With a limit of 4, two hits give 0.5 and an opacity of 0.75; the last leaves 0.5. Zero is kept
  // apart because 0 / 0 is not a number.
  float spent = count == 0 ? 0 : static_cast<float>(count) / static_cast<float>(maxHitCount);
  if (spriteRenderer) spriteRenderer->color = {1, 1, 1, Clamp01(1 - 0.5f * spent)};
}

Routine EnemyUniversalShield::Recharge() {
  if (!shieldGenerator) co_return;
  Ref<EnemyUniversalShield> self = this;  // its unit may outlive it
  while (!weaponBase->IsBaseWeaponDestroyed() && !shieldGenerator->IsDestroyed()) {
    if (currentHitCount > 0 && !shieldGenerator->IsFrozen()) RechargeFor(Time::frame);
    co_await NextFrame();
    // Has to follow the wait directly, before the loop condition reads a member.
    if (!self) co_return;
  }
  Deactivate();
}

void EnemyUniversalShield::RechargeFor(float seconds) {
  // With a limit of 3, a count of 2 becomes 1 after hitRechargeTime, while 3 becomes 0 after
  // fullRechargeTime.
  bool isDown = currentHitCount >= maxHitCount;
  rechargeTimer += seconds;
  if (rechargeTimer < (isDown ? fullRechargeTime : hitRechargeTime)) return;
  rechargeTimer = 0;
  SetHitCount(isDown ? 0 : currentHitCount - 1);
  // For a dome that is still up this does not replay the growth, as CircleShield returns early
  // when active.
  Activate(false);
  if (isDown) SoundsManager::PlaySound("RechargeShieldActivation");
}

void EnemyUniversalShield::SetInvulnerability(bool state) {
  if (!isInvulnerabilityUnderShield || !weaponBase) return;
  Ref<Logic::Weapon::WeaponGeneric> unit = weaponBase->GetWeaponGeneric();
  // The crew is touched only when the unit's flag really changes.
  if (std::exchange(unit->IsInvulnerability, state) == state) return;
  if (Ref<ICharacterInWeapon> crew = unit->Get<ICharacterInWeapon>())
    for (const auto& stickman : crew->GetAllCharacters()) stickman->IsInvulnerability = state;
}

}  // namespace Logic::Shield
