#include "game/level/objects/Explosive.h"

#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/SpentDebris.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Additional {

void Explosive::InitExplosive(Ref<Weapon::WeaponGeneric> weapon, GameSide side) {
  contactsDetector = Get<ExplosiveContactsDetector>();
  if (contactsDetector)
    contactsDetector->Initialize(this);
  else
    Log::Error("[EXPLOSIVE] Contacts detector not found for " + transform.Root().object.Name());
  initialExplosiveParent = transform.Parent();
  initialExplosivePosition = transform.LocalPosition();
  effector = GetBelow<PointEffector>(Inactive::Include);
  trigger = effector ? effector->Get<CircleCollider>() : nullptr;
  allDynamiteSprites = GetAllBelow<SpriteRenderer>(Inactive::Include);
  SetPushing(false);
  isExploded = isFrozen = false;
  gameSide = side;
  parentWeapon = weapon;
}

void Explosive::ResetExplosion() {
  if (contactsDetector) contactsDetector->damagesData->ResetVariables();
  transform.SetParent(initialExplosiveParent);
  transform.SetLocalPosition(initialExplosivePosition);
  isExploded = false;
  SetPushing(false);
  UnFreeze();
  object.SetActive(true);
}

void Explosive::SetPushing(bool pushing) {
  if (effector) effector->SetEnabled(pushing);
  if (trigger) trigger->SetEnabled(pushing);
  if (Ref<SpriteRenderer> own = Get<SpriteRenderer>()) own->SetEnabled(!pushing);
  for (const Ref<SpriteRenderer>& renderer : subRenderers) renderer->SetEnabled(!pushing);
}

void Explosive::Explode(bool isTowerTouched, float damageMultiplier, float maxDamageRadius) {
  if (std::exchange(isExploded, true)) return;
  if (object.IsActive() && contactsDetector) {
    SetMaxDamageMultiplier(isTowerTouched ? damageMultiplier : damageMultiplier / 3);
    if (maxDamageRadius >= 0) SetMaxDamageRadiusMultiplier(maxDamageRadius);
    contactsDetector->DetectObjectsInRadius(
        transform.Position(), contactsDetector->damagesData->SplashEffectiveRadiusRuntime, Projectile::splashLayers);
  }
  SoundsManager::PlaySound(explosionSound);
  EffectManager::PlayEffect(explodeEffect, transform.Position(), 3, true);
  if (object.IsActive()) StartRoutine(Detonate());
}

void Explosive::SetMaxDamageMultiplier(float multiplier) {
  contactsDetector->damagesData->SetTowerReaction_MaxDamage(multiplier);
  contactsDetector->damagesData->SetSplashMaxDamageMultiplier(multiplier);
}

void Explosive::SetMaxDamageRadiusMultiplier(float multiplier) {
  contactsDetector->damagesData->TowerReaction_EffectiveRadiusRuntime *= multiplier;
  contactsDetector->damagesData->SplashEffectiveRadiusRuntime *= multiplier;
}

Routine Explosive::Detonate() {
  transform.SetParent(nullptr);
  SetPushing(true);
  co_await Seconds(effectorDuration);
  SetPushing(false);
  object.SetActive(false);
  if (gameSide != GameSide::Player1) KeepAsSpentDebris(transform, parentWeapon);
}

void Explosive::OnContactEnter(const Contact& contact) {
  if (protectionPart && !protectionPart->IsDestroyed()) return;
  if (!contact.object || !contact.object->HasTag(Tags::Projectile)) return;
  auto shot = contact.object->Get<Projectile::BaseProjectile>();
  if (shot && shot->Side() == GameSide::Player1) Explode(false, maxDamageMultiplier, -1);
}

void Explosive::Freeze(float time) {
  if (std::exchange(isFrozen, true)) return;
  for (const Ref<SpriteRenderer>& renderer : allDynamiteSprites) FrozenLook::AddTo(renderer->object);
  if (object.IsActive()) thawing = InvokeDelayed(this, time, [this] { UnFreeze(); });
}

void Explosive::UnFreeze() {
  if (!std::exchange(isFrozen, false)) return;
  thawing.Stop();
  for (const Ref<SpriteRenderer>& renderer : allDynamiteSprites) FrozenLook::RemoveFrom(renderer->object);
}

}  // namespace Logic::Additional
