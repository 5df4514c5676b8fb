#include "game/combat/part/SimpleWeaponPart.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

using Logic::Projectile::BaseProjectile;

GameSide SimpleWeaponPart::GetWeaponSide() const { return WeaponBase()->GameSide(); }

void SimpleWeaponPart::ResetPart(bool resetPosition) {
  WeaponPart::ResetPart(resetPosition);
  // The player's parts grow stronger with his upgrades.
  if (IsPlayerSide(GetWeaponSide()))
    SetCurrentHealth(CurrentComponentHealth() * WeaponDataLoader::instance->GetPlayerHPMultiplier());
}

void SimpleWeaponPart::OnTriggerEnter(Collider& other) {
  if (!Enabled() || IsDestroyed || !other.object.HasTag(Tags::Projectile)) return;
  if (Ref<BaseProjectile> projectile = other.Get<BaseProjectile>()) ProjectileReact(*projectile);
}

// The damage itself comes from the projectile's detector; here the hit is only seen and heard.
void SimpleWeaponPart::ProjectileReact(BaseProjectile& projectile) {
  if (projectile.Side() == GetWeaponSide() || projectile.PreviousFrameVelocity.Length() <= 3) return;
  bool isWood = partMaterial == WeaponPartMaterial::Wood;
  EffectManager::PlayEffect(isWood ? EffectManager::EffectsType::WoodHit : EffectManager::EffectsType::BulletCollision,
                            projectile.transform.Position(), 2);
  if (isWood) CallAfter(0.01f, Clock::Real, this, [] { SoundsManager::PlaySound("WoodHit", {.maxAmountOnScene = 2}); });
}

void SimpleWeaponPart::OnContactEnter(const Contact& contact) {
  if (!Enabled() || IsDestroyed || !contact.object) return;
  if (contact.object->HasTag(Tags::DestroyedCatapultPart) || contact.object->HasTag(Tags::DestroyedProjectilePart))
    DebrisReact(*contact.object, contact.relativeVelocity.Length());
}

void SimpleWeaponPart::DebrisReact(SceneObject&, float hitForce) {
  if (WeaponBase() && !WeaponBase()->isTakeDebrisDamage) return;
  if (hitForce > 1) PartHit(nullptr, hitForce / 6, false, false);
}

void SimpleWeaponPart::PartDestroyed(bool allInactive) {
  if (IsDestroyed) return;
  IsDestroyed = true;
  if (isCriticalPart && GetWeaponSide() == GameSide::Player1)
    Logic::Global::StatisticController::Instance().SetLostCause(LostCause::WeaponKilled);
  WeaponBase()->PartDestroyed(isCriticalPart);
  if (PartIsLauncher) WeaponBase()->LauncherDestroyed(object);
  WeaponPart::PartDestroyed(allInactive);
}
