/*
 * Flies a spear along its path, lets it stick in what it meets, and destroys it at the end instead
 * of keeping it. OnTriggerEnter and ProjectileCatapultReaction choose between sticking and
 * glancing off, while a splash from the other side ends the spear at once. Sticking and ending
 * both take it off the controller's enemysProjectiles list.
 */
#include "game/projectiles/arrows/StickmanProjectileSpear.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StickmanProjectileSpear::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float) {
  // The caller's scale is ignored, so a spear is always spawned at scale 1.
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, 1);
}

void StickmanProjectileSpear::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  IsStuck = false;
}

void StickmanProjectileSpear::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // An adjustment of 0 passes -90 on, and one of 90 passes 0.
  ArrowFlight::PointAlongFlight(*this, upAngleAdjustment - 90);
}

void StickmanProjectileSpear::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this)) return;
  SceneObject& met = other.object;
  if (met.HasTag(::Tags::Projectile)) ProjectileProjectileReaction(met);
  if (met.HasTag(::Tags::Platform) || ArrowFlight::IsScenery(met) || ArrowFlight::IsWoodenPet(met)) StickInto(met);
}

void StickmanProjectileSpear::StickInto(SceneObject& target) {
  // Without a collider or a controller the spear doesn't stick, and no timed end is set either.
  if (!physicCollider || !InfoGameplayController::instance) return;
  ArrowFlight::Stick(*this, nullptr, target);
  // It leaves the list now, though the object stays for a delay of 5. ReturnToPool asks again
  // later, which does no harm, as erasing an absent entry changes nothing.
  LeaveEnemyProjectiles();
  ArrowFlight::LaterInThisFlight(*this, 5, [this] { ReturnToPool(); });
}

void StickmanProjectileSpear::ProjectileCatapultReaction(WeaponPart& part) {
  if (!isLaunched) return;
  part.partMaterial == WeaponPartMaterial::Metal ? ArmorRicochet(false) : StickInto(part.object);
}

void StickmanProjectileSpear::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) ReturnToPool();
}

void StickmanProjectileSpear::ProjectileProjectileReaction(SceneObject& projectile) {
  ArrowFlight::TurnOver(*this, projectile);
}

void StickmanProjectileSpear::ArmorRicochet(bool) {
  IsStuck = followTrajectory = false;
  BaseProjectile::GetProjectileDefaultDamage();  // takes its speed anew
}

void StickmanProjectileSpear::ReturnToPool() {
  LeaveEnemyProjectiles();
  // The list entry has to go before this, or the list would keep a reference to a destroyed spear.
  Destroy(Ref<SceneObject>(object));
}

void StickmanProjectileSpear::LeaveEnemyProjectiles() {
  if (Ref<InfoGameplayController> info = InfoGameplayController::instance)
    std::erase(info->enemysProjectiles, Ref<BaseProjectile>(this));
}

}  // namespace Logic::Projectile
