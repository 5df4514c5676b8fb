/*
 * Turns a trailed bolt into a bomb whose contacts, chosen triggers and repulsion all lead to
 * Detonate. That method stops the bolt, finds the objects around the explosion point, and switches
 * on a collider and a point effector for the length of the blast. SetBlasting swaps between the
 * visible bolt and the active blast; setup, spawn and return put it back to the bolt. The fuse
 * sound runs from spawn until the object is disabled.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/harpoons/TrailedHarpoon.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A bolt with a charge. It never sticks, and hurts only by its blast.
class BallistaHarpoonExplosive : public TrailedHarpoon {
 public:
  Ref<Transform> explosionPoint;
  FIELDS(BallistaHarpoonExplosive, TrailedHarpoon, explosionPoint)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 0; }
  // Left empty together with ProjectileStuck, so neither the base's hit on a catapult part nor its
  // sticking takes place.
  void ProjectileCatapultReaction(WeaponPart&) override {}
  void ProjectileStuck(SceneObject&) override {}

  void OnContactEnter(const Contact&) override { Detonate(); }
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 protected:
  // A force that would push the bolt away sets it off instead.
  void RepelInternal(RepelSettings&) override { Detonate(); }

 private:
  void Detonate();
  void SetBlasting(bool isBlasting);

  bool isExploded = false;
  Ref<Collider> explosionCollider;
  Ref<PointEffector> explosionEffector;
};

void BallistaHarpoonExplosive::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  TrailedHarpoon::InitProjectileInPool(projectileControll);
  explosionEffector = pointEffect;
  // The collider is looked up on the effector's own object, so this must follow the base setup,
  // after which pointEffect is read.
  explosionCollider = pointEffect ? pointEffect->Get<Collider>() : nullptr;
  SetBlasting(false);
}

void BallistaHarpoonExplosive::SetBlasting(bool isBlasting) {
  // If one of the three is missing, none is switched, so the bolt is not left half in the blast.
  if (!spriteRenderer || !explosionCollider || !explosionEffector)
    return GameMessages::Warn("There is no references!!");
  spriteRenderer->SetEnabled(!isBlasting);
  explosionCollider->SetEnabled(isBlasting);
  explosionEffector->SetEnabled(isBlasting);
}

void BallistaHarpoonExplosive::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                         float scaleFactor) {
  // Clears the last flight's state; with the flag still set, a reused bolt could not explode.
  isExploded = false;
  SetBlasting(false);
  SoundsManager::PlayLoop("Bombfire", object.Id());
  TrailedHarpoon::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
}

void BallistaHarpoonExplosive::Shoot(Vector2 shootVelocity, bool isSpent) {
  TrailedHarpoon::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::BombProjectileLaunch);
}

void BallistaHarpoonExplosive::OnTriggerEnter(Collider& other) {
  // Other triggers are ignored, while solid contacts detonate the bolt whatever they touch.
  if (HasAnyTag(other.object, {Tags::BonusBird, Tags::Shield})) Detonate();
}

void BallistaHarpoonExplosive::Detonate() {
  // The order matters: a bolt not yet allowed to detonate leaves before the flag is set, so it can
  // still explode later.
  if (!IsCanDetonate || std::exchange(isExploded, true)) return;
  triggerCollider->SetEnabled(false);
  SoundsManager::PlaySound("HarpoonExplosive_Explosive");
  // Holds the bolt in place, so the blast stays where it was set off.
  StandStill(*this);
  if (!object.IsActive()) return;
  if (explosionPoint) {
    ContactsDetector->DetectObjectsInRadius(explosionPoint->Position(), splashLayers);
    ShowEffect(EffectManager::EffectsType::HarpoonExplosion, explosionPoint->Position());
  } else {
    // The bolt goes on without a point: the splash search and the effect are left out, but the
    // effector still runs and the bolt still returns.
    GameMessages::Warn("There is no explosion collider!!");
  }
  SetBlasting(true);
  // Keeps the blast active for blastSeconds, after which ReturnToPool switches it off.
  ReturnToPool(blastSeconds);
}

void BallistaHarpoonExplosive::ReturnToPool() {
  TrailedHarpoon::ReturnToPool();
  SetBlasting(false);
}

void BallistaHarpoonExplosive::OnDisabled() {
  TrailedHarpoon::OnDisabled();
  SoundsManager::StopSound("Bombfire", object.Id());
}

}  // namespace Logic::Projectile
