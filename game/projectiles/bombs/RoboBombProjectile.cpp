/*
 * Drives a bomb that moves along the ground, climbs a tower and goes off by its own rules.
 * Contacts in the base lead to the virtual DetonateBomb, which passes them on for Player1's side
 * alone. GoOff calls the base directly and so works for either side; it is reached by a wrong
 * speed on the ground, a fall from the tower, a delay, lost health, a ground defence or an
 * energetic tower shield.
 */
#include "game/projectiles/bombs/RoboBombProjectile.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

constexpr const char* roboBombSteps = "RobobombMoving";

void RoboBombProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  health = maxHealth;
}

void RoboBombProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BombProjectile::Shoot(shootVelocity, isSpent);
  if (!object.IsActive()) return;
  // The base switches this collider on only at the blast; here it is already live in flight, and
  // the base's spawn has just switched it off, so this can't move there ahead of the base call.
  triggerCollider->SetEnabled(true);
  SoundsManager::PlayLoop(roboBombSteps, object.Id(), {.volume = 0.6f, .maxAmountOnScene = 2});
}

void RoboBombProjectile::OnPhysicsStep() {
  BombProjectile::OnPhysicsStep();
  // A velocity of (-3, 0) moves on, while (3, 0), too fast to the right, and (-1, 0), too slow,
  // set it off.
  if (IsOnGround && (body->Velocity().x > 1 || body->Velocity().Length() < 2)) GoOff();
  if (isSticksToTower) Climb();
}

void RoboBombProjectile::Climb() {
  if (body->Velocity().y < 0) return GoOff();
  auto seconds = static_cast<float>(Time::real - startTimeStickToTower);
  // The climb slows with time: it runs at a tenth of the set speed on touching, a twentieth after
  // one second and a fortieth after three.
  if (body->Kind() == BodyKind::Dynamic)
    body->SetVelocity({sticksToTowerVelocity.x, sticksToTowerVelocity.y / ((seconds + 1) * 10)});
}

void RoboBombProjectile::ProjectileTowerReaction(Towers::TowerPart& part) {
  BombProjectile::ProjectileTowerReaction(part);
  // The delay starts on the first touch; further tower parts restart the climb's clock below, but
  // not the delay.
  if (!isSticksToTower && object.IsActive()) StartRoutine(ExplodeDelay());
  startTimeStickToTower = Time::real;
  isSticksToTower = true;
  // Otherwise a slow climb would fall under the ground speed limit in OnPhysicsStep and set it
  // off.
  IsOnGround = false;
}

Routine RoboBombProjectile::ExplodeDelay() {
  co_await Seconds(Random::Shared().Range(sticksToTowerExplodeDelay.at(0), sticksToTowerExplodeDelay.at(1)));
  GoOff();
}

void RoboBombProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  using enum ShieldType;
  constexpr ShieldType reflecting[] = {ReflectorFull, ReflectorSpin, ReflectorSpoon, ReflectorFullRecharge};
  if (std::ranges::count(reflecting, shield.shieldType) > 0)
    isSticksToTower = false;
  else if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield))
    GoOff();
}

void RoboBombProjectile::ProjectileCollisionProjectileReaction(Ref<BaseProjectile> projectile) {
  if (projectile && projectile->Side() != Side()) Hurt(projectile->GetProjectileDefaultDamage());
}

void RoboBombProjectile::ProjectileWaveSkillReaction(Skills::WaveSkill& waveSkill) {
  Hurt(waveSkill.GetWaveDamage(transform));
}

void RoboBombProjectile::GroundDefenceHitBombReact(SceneObject& defenceObj) {
  if (auto part = defenceObj.Get<Part::GroundDefencePart>()) part->DefenceHit(groundDefenceDamage);
  GoOff();
}

void RoboBombProjectile::Hurt(float damage) {
  health -= damage;
  // With 10 health, hits of 4 leave 6, 2 and -2, so the third sets it off.
  if (health <= 0) GoOff();
}

void RoboBombProjectile::DetonateBomb() {
  if (Side() == GameSide::Player1) BombProjectile::DetonateBomb();
}

void RoboBombProjectile::GoOff() {
  BombProjectile::DetonateBomb();
  isSticksToTower = false;
}

void RoboBombProjectile::ReturnToPool() {
  // Needs the same name and id as the loop started in Shoot.
  SoundsManager::StopSound(roboBombSteps, object.Id());
  body->SetKind(BodyKind::Kinematic);
  body->Stop();
  BombProjectile::ReturnToPool();
  isSticksToTower = false;
}

}  // namespace Logic::Projectile
