/*
 * Runs a bomb whose size, push and splash strength can be set for each drop. Contacts and enemy
 * splashes lead to DetonateProjectile, which stops and hides the bomb, does the blast unless it is
 * frozen, and returns it after a short delay. InitProjectileInPool has to run before
 * SetProjectilesParams, which writes to the effector found there. Spawning makes a used bomb
 * visible, solid and ready to detonate again.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

class PointEffector;

namespace Logic::Projectile {

// What aircraft drop. Each drop may give it another size and blast.
class BombForPlaneProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<CircleCollider> triggerCollider;  // the area that the blast pushes in
  FIELDS(BombForPlaneProjectile, BaseProjectile, triggerCollider)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SetProjectilesParams(float projectileSize, float radiusExplosion, float forceMultiplier,
                            float damageMultiplier) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void DetonateProjectile() override;

  void OnContactEnter(const Contact& contact) override;

 private:
  Ref<PointEffector> pointEffector;
  bool isDetonated = false;
};

void BombForPlaneProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void BombForPlaneProjectile::SetProjectilesParams(float projectileSize, float radiusExplosion, float forceMultiplier,
                                                  float damageMultiplier) {
  // Changes the splash damage alone, while the radius and force below shape the push.
  ContactsDetector->damagesData->SetTempSplashDamageMultiplier(damageMultiplier);
  transform.SetLocalScale({projectileSize, projectileSize, 0});
  triggerCollider->SetRadius(radiusExplosion);
  // The value becomes the force itself and isn't multiplied with the earlier one.
  pointEffector->force = forceMultiplier;
}

void BombForPlaneProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  // Detonation hid the sprite, so a bomb from the pool has to be shown again.
  spriteRenderer->SetEnabled(true);
  physicCollider->SetEnabled(true);
}

void BombForPlaneProjectile::OnContactEnter(const Contact& contact) {
  if (!contact.object) return;
  // Stays null for things that aren't projectiles, and for a tagged object without a
  // BaseProjectile. Both set the bomb off.
  Ref<BaseProjectile> shot = contact.object->HasTag(Tags::Projectile) ? contact.object->Get<BaseProjectile>() : nullptr;
  // The side isn't asked here, so a projectile of the bomb's own side sets it off too. A Frozen
  // one is the exception.
  if (!shot || shot->projectileType != ProjectileType::Frozen) DetonateProjectile();
}

void BombForPlaneProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  // Splashes, unlike contacts, have to come from the other side.
  if (projectile.Side() != Side()) DetonateProjectile();
}

void BombForPlaneProjectile::DetonateProjectile() {
  // A bomb that may not detonate yet keeps its flag down, so a later touch can still set it off.
  if (!IsCanDetonate || isDetonated) return;
  SoundsManager::PlaySound("BigBomb_Explosion");
  SoundsManager::StopSound("EnemyPlane_DropBomb");
  // Raised before the radius search, so that a splash coming back from it can't start the blast
  // again.
  isDetonated = true;
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  // An inactive bomb stops here: it is marked and hidden, but no return is set.
  if (!object.IsActive()) return;
  // A frozen bomb makes its sound and vanishes, with no push, splash or effect, and is still
  // returned below.
  if (!IsFrozen()) {
    triggerCollider->SetEnabled(true);
    ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
    EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, transform.Position(), 3);
    pointEffector->SetEnabled(true);
  }
  // The push has this delay of 0.1 to act in before the bomb is returned.
  ReturnToPool(0.1f);
}

void BombForPlaneProjectile::ReturnToPool() {
  // A bomb marked this way is destroyed instead of pooled, and needs no resetting for another
  // flight.
  if (isProjectileMustDestroy) return Destroy(Ref<SceneObject>(object));
  BaseProjectile::ReturnToPool();
  // Readies the flag, effector and trigger for the next use, as InitProjectileInPool did for the
  // first.
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

}  // namespace Logic::Projectile
