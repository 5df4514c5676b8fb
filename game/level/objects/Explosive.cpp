/*
 * Runs a charge from its set-up through one explosion to its reset. InitExplosive comes first,
 * since it finds the detector and records the place in the unit that ResetExplosion goes back to.
 * Explode deals the damage through the detector, then Detonate leaves the unit and keeps the blast
 * on for a moment. The isExploded flag allows one explosion between resets.
 */
#include "game/level/objects/Explosive.h"

#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"
#include "game/combat/damage/ExplosiveDamagesData.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/level/props/SpentDebris.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Additional {

void Explosive::InitExplosive(Ref<Weapon::WeaponGeneric> weapon, GameSide side) {
  contactsDetector = Get<ExplosiveContactsDetector>();
  if (contactsDetector)
    contactsDetector->Initialize(this);
  else
    Dev::Logger::LogError("[EXPLOSIVE] Contacts detector not found for " + transform.Root().Name());
  initialExplosiveParent = transform.Parent();
  initialExplosivePosition = transform.LocalPosition();
  effector = GetBelow<PointEffector>(Inactive::Include);
  trigger = GetBelow<CircleCollider>(Inactive::Include);
  allDynamiteSprites = GetAllBelow<SpriteRenderer>(Inactive::Include);
  SetBlasting(false);
  isExploded = isFrozen = false;
  gameSide = side;
  parentWeapon = weapon;
}

void Explosive::ResetExplosion() {
  if (contactsDetector) contactsDetector->damagesData->ResetVariables();
  transform.SetParent(initialExplosiveParent);
  transform.SetLocalPosition(initialExplosivePosition);
  isExploded = false;
  SetBlasting(false);
  UnFreeze();
  object.SetActive(true);
}

// The charge is either whole, with its sprites shown, or blasting, with the effector and the
// trigger on instead.
void Explosive::SetBlasting(bool isBlasting) {
  if (effector) effector->SetEnabled(isBlasting);
  if (trigger) trigger->SetEnabled(isBlasting);
  if (Ref<SpriteRenderer> look = Get<SpriteRenderer>()) look->SetEnabled(!isBlasting);
  for (const Ref<SpriteRenderer>& look : subRenderers) look->SetEnabled(!isBlasting);
}

// A shot explodes the charge with isTowerTouched false, so the default multiplier of 1 becomes a
// third, and -1 leaves the radius alone.
void Explosive::OnContactEnter(const Contact& contact) {
  if ((protectionPart && !protectionPart->IsDestroyed()) || !contact.object) return;
  Ref<Projectile::BaseProjectile> shot = contact.object->Get<Projectile::BaseProjectile>();
  if (shot && shot->Side() == GameSide::Player1) Explode(false, maxDamageMultiplier, -1);
}

void Explosive::Explode(bool isTowerTouched, float damageMultiplier, float maxDamageRadius) {
  constexpr int allButIgnoreRaycast = ~(1 << 2);
  // Set before any damage goes out, so a call that comes back here during the search ends at once.
  // An inactive charge is marked too, but then gives only sound and effect.
  if (std::exchange(isExploded, true)) return;
  if (object.IsActive() && contactsDetector) {
    SetMaxDamageMultiplier(isTowerTouched ? damageMultiplier : damageMultiplier / 3);
    if (maxDamageRadius >= 0) SetMaxDamageRadiusMultiplier(maxDamageRadius);
    // This comes after the factors, as it reads the radius they may have just changed.
    contactsDetector->DetectObjectsInRadius(
        transform.Position(), contactsDetector->damagesData->SplashEffectiveRadiusRuntime, allButIgnoreRaycast);
  }
  SoundsManager::PlaySound(explosionSound);
  EffectManager::PlayEffect(explodeEffect, transform.Position(), 3, true);
  if (object.IsActive()) StartRoutine(Detonate());
}

void Explosive::SetMaxDamageMultiplier(float factor) {
  contactsDetector->damagesData->SetTowerReaction_MaxDamage(factor);
  contactsDetector->damagesData->SetSplashMaxDamageMultiplier(factor);
}

// The factors build up: with a factor of 2, a radius of 10 becomes 20, and a second call makes it
// 40.
void Explosive::SetMaxDamageRadiusMultiplier(float factor) {
  contactsDetector->damagesData->TowerReaction_EffectiveRadiusRuntime *= factor;
  contactsDetector->damagesData->SplashEffectiveRadiusRuntime *= factor;
}

Routine Explosive::Detonate() {
  // Out of the unit, the charge no longer moves with it while the blast lasts.
  transform.SetParent(nullptr);
  SetBlasting(true);
  co_await Seconds(effectorDuration);
  SetBlasting(false);
  object.SetActive(false);
  if (gameSide != GameSide::Player1) KeepAsSpentDebris(transform, parentWeapon);
}

// A second freeze while frozen is ignored and does not lengthen the first. An inactive charge gets
// no timer and stays frozen until something else thaws it.
void Explosive::Freeze(float time) {
  if (std::exchange(isFrozen, true)) return;
  for (const Ref<SpriteRenderer>& look : allDynamiteSprites) FrozenLook::AddTo(look->object);
  if (object.IsActive()) StartRoutine(ThawAfter(time));
}

Routine Explosive::ThawAfter(float time) {
  co_await Seconds(time);
  UnFreeze();
}

void Explosive::UnFreeze() {
  if (!std::exchange(isFrozen, false)) return;
  for (const Ref<SpriteRenderer>& look : allDynamiteSprites) FrozenLook::RemoveFrom(look->object);
}

}  // namespace Logic::Additional
