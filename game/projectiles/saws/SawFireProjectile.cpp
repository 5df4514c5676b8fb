/*
 * Gives the simple saw a fire zone and a particle trail that follow its flight. The zone is sized
 * at spawn, burns from the shot on and goes out when the saw sticks or returns to its pool. The
 * trail is detached when the saw sticks or freezes, and recalled on return. Each override also
 * calls its base version; ReturnToPool and OnDestroyed see to the trail before they do so.
 */
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/trails/ProjectileFireZone.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Projectile {

// A saw in flames, which sets alight what it passes.
class SawFireProjectile : public SawSimpleProjectile {
 public:
  Ref<Additional::ProjectileFireZone> fireZone;
  Ref<ParticleEmitControl> emitControl;  // its trail
  float radius = 3;                      // of the fire zone
  FIELDS(SawFireProjectile, SawSimpleProjectile, fireZone, emitControl, radius)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using SawSimpleProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ChangeLaunchedSide(GameSide side) override;
  void SetFrozen(float frozenTime) override;
  void OnDestroyed() override;

 protected:
  void StuckItself(SceneObject& target) override;

 private:
  void DrawAt(const char* sortingLayer, int order);

  OwnTrail flames;
};

void SawFireProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  SawSimpleProjectile::InitProjectileInPool(projectileControll);
  // The links between saw, zone and trail outlast a single flight, so they are made here and not
  // at each spawn.
  fireZone->InitializeFireZone(this);
  flames.Bind(emitControl, transform);
}

void SawFireProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  SawSimpleProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  emitControl->InitializeParticle(side);
  // The radius is read at each spawn, so a change to it shows from the next flight on.
  fireZone->SetupFireZone(radius);
  emitControl->EnableEmittion(false);
}

void SawFireProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SawSimpleProjectile::Shoot(shootVelocity, isSpent);
  fireZone->ActivateFireZone();
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
}

void SawFireProjectile::StuckItself(SceneObject& target) {
  SawSimpleProjectile::StuckItself(target);
  fireZone->DeactivateFireZone();
  flames.Detach();
  // The base version has already set a default draw order on the sprites it finds, so this must
  // come after it for -32003 to last.
  DrawAt("Default", -32003);
}

void SawFireProjectile::ChangeLaunchedSide(GameSide side) {
  SawSimpleProjectile::ChangeLaunchedSide(side);
  // For other sides the sprite keeps the layer and order it had.
  if (side == GameSide::None || side == GameSide::Player1) DrawAt("Effects", 30033);
}

void SawFireProjectile::DrawAt(const char* sortingLayer, int order) {
  if (!spriteRenderer) return;
  spriteRenderer->sortingLayer = sortingLayer;
  spriteRenderer->order = order;
}

void SawFireProjectile::SetFrozen(float frozenTime) {
  SawSimpleProjectile::SetFrozen(frozenTime);
  flames.Detach();
}

void SawFireProjectile::ReturnToPool() {
  // Sticking or freezing may have detached the trail, so it is fetched back before its emission is
  // stopped and the base puts the saw away.
  flames.Recall();
  emitControl->DisableEmittion(false);
  SawSimpleProjectile::ReturnToPool();
  // Needed here as well as in StuckItself, because a saw can return without ever having stuck.
  fireZone->DeactivateFireZone();
}

void SawFireProjectile::OnDestroyed() {
  flames.OnProjectileDestroyed();
  SawSimpleProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
