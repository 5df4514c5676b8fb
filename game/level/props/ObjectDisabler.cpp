/*
 * Runs one delayed clearing per object. EnableClearing starts a routine that waits, sends back the
 * projectiles lodged below the object, and then lets ClearByTag choose how the object itself is
 * put away. DisableClearing stops the routine while it runs. DestroyAfterEnd removes this
 * component in either case, whether the clearing finished or was called off.
 */
#include "game/level/props/ObjectDisabler.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterRessettablePart.h"
#include "game/combat/debris/FireDebris.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/objects/Explosive.h"
#include "game/level/obstacles/ObstaclePartDebrisParticle.h"
#include "game/level/props/SpentDebris.h"
#include "runtime/math/Random.h"

namespace View {

Ref<ObjectDisabler> ObjectDisabler::Of(SceneObject& object) {
  Ref<ObjectDisabler> own = object.Get<ObjectDisabler>();
  return own ? own : Ref<ObjectDisabler>(object.Add<ObjectDisabler>());
}

void ObjectDisabler::EnableClearing(float clearDelay) {
  if (DisallowClearing || ClearStarted() || !object.IsActive()) return;
  // A negative delay draws a time between minTime and maxTime, 3 to 5 by default; 0 is a real
  // delay and is kept.
  clearDelayTime = clearDelay < 0 ? Random::Shared().Range(minTime, maxTime) : clearDelay;
  clearing = StartRoutine(ClearAfter(clearDelayTime));
}

void ObjectDisabler::EnableAndDestroy() {
  // Set before the call, so a clearing that is already under way also ends by destroying this
  // component, even though no new one begins.
  DestroyAfterEnd = true;
  EnableClearing(-1);
}

void ObjectDisabler::DisableClearing() {
  if (DisallowClearing || !ClearStarted()) return;
  clearing.Stop();
  if (DestroyAfterEnd) Destroy(Ref<Component>(this));
}

Routine ObjectDisabler::ClearAfter(float delay) {
  co_await Seconds(delay);
  // Lodged shots go back first, before the object that carries them is hidden or moved. The
  // object's own projectile is passed over, for ClearProjectile has its own rules for it.
  for (const auto& stuck : GetAllBelow<Logic::Projectile::BaseProjectile>())
    if (&stuck->object != &object) stuck->ReturnToPool();
  ClearByTag();
  if (DestroyAfterEnd) Destroy(Ref<Component>(this));
}

// The first tag that matches decides, and whatever matches none goes to ClearOther.
void ObjectDisabler::ClearByTag() {
  if (object.HasTag(Tags::Projectile)) {
    ClearProjectile();
  } else if (object.HasTag(Tags::DestroyedCatapultPart)) {
    ClearWreckage();
  } else if (object.HasTag(Tags::DestroyedProjectilePart)) {
    if (auto piece = Get<Logic::Projectile::ProjectileDebrisParticle>()) piece->ForceDeactivate();
  } else if (object.HasTag(Tags::DestroyedObstaclePart)) {
    if (auto piece = Get<Logic::Additional::Obstacle::ObstaclePartDebrisParticle>()) piece->ReturnToParent();
  } else if (object.HasTag(Tags::Clothes)) {
    object.SetActive(false);
    if (auto piece = Get<Logic::Character::CharacterRessettablePart>()) piece->ResetPart();
  } else {
    ClearOther();
  }
}

void ObjectDisabler::ClearProjectile() {
  // A black hole is left as it is, and a thing with the tag but no projectile component is just
  // hidden.
  auto projectile = Get<Logic::Projectile::BaseProjectile>();
  if (!projectile)
    object.SetActive(false);
  else if (projectile->projectileType != ProjectileType::BlackHole)
    projectile->ReturnToPool();
}

void ObjectDisabler::ClearWreckage() {
  Ref<WeaponDebrisParticle> piece = Get<WeaponDebrisParticle>();
  if (piece) piece->ForceDeactivate();
  if (Ref<FireDebris> fire = Get<FireDebris>()) fire->DeactivateFirePart();
  KeepAsSpentDebris(transform, piece ? piece->GetWeaponGeneric() : nullptr);
}

void ObjectDisabler::ClearOther() {
  auto character = Get<Logic::Character::CharacterBase>();
  auto loosePiece = Get<Logic::Character::CharacterRessettablePart>();
  // The unit is found through the character itself or, for a loose piece, through the character it
  // names. With neither, the owner is null.
  auto wearer = character || !loosePiece ? character : loosePiece->CharacterBase();
  if (character || loosePiece || Get<WeaponDebrisParticle>() || object.HasTag(Tags::CharacterPart)) {
    KeepAsSpentDebris(transform, wearer ? wearer->ParentWeapon() : nullptr);
  } else if (object.HasTag(Tags::Explosive)) {
    auto charge = Get<Logic::Additional::Explosive>();
    KeepAsSpentDebris(transform, charge ? charge->ParentWeapon() : nullptr);
  }
  if (character) {
    // Done while the character is still active, for it is hidden at the end.
    character->ClearStuckedProjectiles();
    character->ReturnHatToHead();
  }
  object.SetActive(false);
}

}  // namespace View
