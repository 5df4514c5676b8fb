/*
 * Casts a ray from the muzzle at a steady rate while the laser is on, hurts what it meets first
 * and draws the beam up to there. LaserAttack keeps the pace, and Burn picks the kind of damage by
 * component and tag and says whether the beam is redrawn. A tower block with blockHpChanging set
 * raises isLaserReleased; the next tick that redraws the beam then starts DieDown, which ends by
 * switching the laser off.
 */
#include "game/combat/rays/LaserWeapon.h"

#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/rechargeable/CircleRechargable.h"
#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/colliders/Collider.h"

void LaserWeapon::ActivateLaser() {
  laserAttacking = true;
  // A tick that is still due later keeps its time, so switching off and on brings no earlier one.
  nextActionTime = std::max(nextActionTime, Time::game);  // it owes no ticks for the time that it was off
}

void LaserWeapon::DeactivateLaser() {
  object.SetActive(false);
  laserAttacking = false;
}

void LaserWeapon::OnFrame() {
  if (laserAttacking) LaserAttack(false);
}

bool LaserWeapon::LaserAttack(bool /*isNewShoot*/) {
  constexpr float lengthIntoNothing = 50, reach = 10000;
  if (Time::game <= nextActionTime) return false;
  // Counts from the due time, not from now, so that late frames do not slow the rate: due at 10
  // with a rate of 1, a frame at 10.3 burns and the next tick is due at 11.
  nextActionTime += rateRefresh;

  Vector2 muzzle = projectilePosition->Position(), direction = Direction(projectilePosition->Angle());
  RayHit hit = Physics::Ray(muzzle, direction, reach, {.layers = GetLayers()});
  // The tick is used up even when the beam stays as it was.
  if (hit && !Burn(*hit.collider)) return false;
  Vector2 end = hit ? hit.place : muzzle + direction * lengthIntoNothing;
  SetLaser(muzzle, end, (end - muzzle).Angle());

  // The exchange clears the flag, so one release starts one DieDown. An earlier one is stopped
  // first, or it would switch the laser off in the middle of the new one.
  if (std::exchange(isLaserReleased, false)) {
    laserEffect.Stop();
    object.SetActive(true);
    laserEffect = StartRoutine(DieDown());
  }
  return false;
}

bool LaserWeapon::Burn(const Collider& target) {
  const SceneObject& thing = target.object;
  // Such a thing still stops the ray, so nothing behind it is hurt in this tick.
  if (IsHitIgnoreTag(thing.Tag()) || thing.Get<AcidParticle>()) return false;
  if (auto block = thing.Get<Logic::Towers::TowerPart>(); block && block->blockHpChanging) {
    isLaserReleased = true;
    return false;
  }

  // Component and tag must both fit. What fits no branch takes no damage, but still returns true
  // and ends the beam.
  if (auto part = thing.Get<WeaponPart>(); part && thing.HasTag(Tags::CatapultPart)) {
    // This is the share of one tick: 10 a second at a rate of 0.5 makes 5.
    part->PartHit(this, GetCurrentDamage(), false, false);
    if (isLaserReleased) EventManager::TriggerEvent(GameEventType::ON_WEAPONPART_LAZER_HIT);
  } else if (auto limb = thing.Get<Logic::Character::CharacterPart>(); limb && thing.HasTag(Tags::CharacterPart)) {
    limb->CharacterHitOutside(GetCurrentDamage(), DamageType::Unknown, nullptr, false, false, this);
  } else if (thing.HasTag(Tags::Shield)) {
    BurnShield(target);
  } else if (auto pet = thing.Get<PetPart>(); pet && pet->weaponGeneric && thing.HasTag(Tags::PlayerPetPart)) {
    pet->weaponGeneric->TakeDamage(GetCurrentDamage());
  }
  return true;
}

void LaserWeapon::BurnShield(const Collider& target) {
  Ref<Logic::Shield::ShieldBase> shield = ShieldOf(target);
  if (!shield) return;
  // A forced switch-off takes the place of damage.
  if (isForceDeactivateShields) return SwitchOff(*shield);
  Logic::Shield::CircleRechargable::Burn(*shield, GetCurrentDamage());
}

Ref<Logic::Shield::ShieldBase> LaserWeapon::ShieldOf(const Collider& target) {
  using Logic::Shield::ShieldBase;
  // The parent's shield goes before the collider's own, which serves only when the parent has none
  // or there is no parent.
  Ref<ShieldBase> above = target.transform.Parent() ? target.transform.Parent()->Get<ShieldBase>() : nullptr;
  return above ? above : target.Get<ShieldBase>();
}

void LaserWeapon::SwitchOff(Logic::Shield::ShieldBase& shield) {
  using namespace Logic::Shield;
  if (auto* spinning = dynamic_cast<SpinningShield*>(&shield)) {
    spinning->HideShield();
    spinning->StartRechargeVisibleState();
  } else if (auto* circle = dynamic_cast<CircleRechargable*>(&shield)) {
    circle->ForceDeactivateShield();
  } else {
    shield.Deactivate();
  }
}

Routine LaserWeapon::DieDown() {
  SetLaserWidth(minWidthLaser);
  co_await WaitForSecondsScaled(durationLaserEffect, &PauseStack::SlowmoInverceScaler);
  // The full width is back before the object goes off, so the thin beam does not carry over to the
  // next use.
  SetLaserWidth(maxWidthLaser);
  DeactivateLaser();
}

int LaserWeapon::GetLayers() const {
  int layers = 0;
  // Each name adds its bit to the mask, and an empty list leaves it 0.
  for (const std::string& name : layersNameForDestruction) layers |= Layers::Mask({name});
  return layers;
}

bool LaserWeapon::IsAvailableTowerPart(const SceneObject& towerPart) const {
  // A part exactly on the left bound still counts.
  return towerPart.transform.Position().x >= InfoGameplayController::instance->HorizontalExtendLeft() &&
         towerPart.IsActive();
}
