/*
 * Adds a homing phase to the ordinary flight of a projectile. Shoot fixes one target point and, if
 * there is one, starts two timers: the first calls BeginHoming, the second EndHoming. Between them
 * OnPhysicsStep steers the body and OnLateFrame holds the mark on the target. Whatever breaks the
 * stone goes through DestroyProjectile, which leaves debris behind and returns the stone to its
 * pool, while a reflecting shield only ends the homing. As stones are reused,
 * SpawnProjectileAtCatapult has to clear the state of the last flight before the next Shoot.
 */
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

class PointEffector;

namespace Logic::Projectile {

// A stone that picks the nearest standing enemy, marks it, and steers itself there for a few seconds.
class StoneSelfDirectedProjectile : public BaseProjectile, public IEvenlyHardProjectile {
 public:
  float speed = 45.1f;
  Ref<ProjectileDebris> debris;
  Ref<SceneObject> aim;  // the mark over the target
  FIELDS(StoneSelfDirectedProjectile, BaseProjectile, speed, debris, aim)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 130; }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  Vector2 CheckEnemy() const;  // zero when there is none
  void DestroyProjectile();

  void OnPhysicsStep() override;
  void OnLateFrame() override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 private:
  void BeginHoming();
  void EndHoming();
  bool IsHoming() const { return isShoot && !isResetSelfDirectedEffect; }

  // Only Shoot sets it, so the stone heads for where the enemy stood at the shot, even if that
  // enemy moves.
  Vector2 target;
  Ref<PointEffector> pointEffector;
  bool isDestroyed = false;
  // True from BeginHoming to EndHoming, not from the shot itself.
  bool isShoot = false;
  bool isResetSelfDirectedEffect = false;  // a shield has turned it away
  Tween destroyingAimTween, activateAimTween;
};

constexpr const char* selfDirectedStoneSound = "SelfDirectedStone_Fly";

void StoneSelfDirectedProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  debris->InitParticle(transform);
}

void StoneSelfDirectedProjectile::SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileForShop(spawnPosition, scaleFactor);
  if (debris) Destroy(debris->object);
}

void StoneSelfDirectedProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                            float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  // A reused stone still carries the flags of its last flight; with isDestroyed left true it would
  // ignore every trigger and could not break again.
  isDestroyed = isResetSelfDirectedEffect = false;
  pointEffector->SetEnabled(false);
  physicCollider->SetEnabled(false);
  spriteRenderer->sortingLayer = "CatapultPart";
  EndHoming();
}

void StoneSelfDirectedProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  target = CheckEnemy();
  // A zero point means that no enemy fits: the stone then flies on without homing sound, mark or
  // timers.
  if (target == Vector2{}) return;
  spriteRenderer->sortingLayer = "Effects";
  SoundsManager::PlayLoop(selfDirectedStoneSound, object.Id());
  // Both timers count from the shot, so homing lasts at most 4 - 0.5 = 3.5 seconds on the game
  // clock, scaled by the slow motion.
  activateAimTween = CallAfter(0.5f, Clock::Game, this, [this] { BeginHoming(); }).TimeScale(&SlowMotion::Pace);
  destroyingAimTween = CallAfter(4, Clock::Game, this, [this] { EndHoming(); }).TimeScale(&SlowMotion::Pace);
}

Vector2 StoneSelfDirectedProjectile::CheckEnemy() const {
  auto away = [this](const Component& enemy) {
    return std::abs(enemy.transform.Position().x - transform.Position().x);
  };
  Ref<EnemyWeaponController> nearest;
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys) {
    // Enemies on the stone's own side are passed over only when that side is a player's.
    if (!enemy || !enemy->IsWeaponStatic || (IsPlayerSide(Side()) && enemy->weaponSide == Side())) continue;
    // Only the horizontal distance counts, and the first in the list wins a tie. From x = 2, an
    // enemy at -5 (7 away) beats one at 10 (8 away).
    if (!nearest || away(*enemy) < away(*nearest)) nearest = enemy;
  }
  if (!nearest) return {};
  Vector2 above{0, 2};
  if (!nearest->weapon || nearest->weapon->weaponParts.empty()) return Vector2(nearest->transform.Position()) + above;
  Ref<WeaponPart> first = nearest->weapon->weaponParts.front();
  // An empty first slot gives zero, which Shoot reads as no target at all.
  return first ? Vector2(first->transform.Position()) + above : Vector2{};
}

void StoneSelfDirectedProjectile::BeginHoming() {
  if (isResetSelfDirectedEffect) return;
  isShoot = true;
  aim->SetActive(true);
  physicCollider->SetEnabled(false);
}

void StoneSelfDirectedProjectile::EndHoming() {
  // Can be called at any time and more than once. Killing both timers keeps one from an earlier
  // flight from acting on the stone after its reuse.
  activateAimTween.Kill();
  destroyingAimTween.Kill();
  isShoot = false;
  if (aim) aim->SetActive(false);
  SoundsManager::StopSound(selfDirectedStoneSound, object.Id());
}

// It turns towards the target, and eases its flight towards where it points.
void StoneSelfDirectedProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  if (!IsCanDetonate || IsFrozen() || !IsHoming()) return;
  float haste = SlowMotion::Pace();
  // Player2's stones fly against their own right-hand direction, so it is turned round for them.
  Vector2 ahead = Vector2(transform.Right()) * (Side() == GameSide::Player2 ? -1.0f : 1.0f);
  Vector2 fromTarget = (Vector2(transform.Position()) - target).Normalized();
  // The cross product is zero when the stone points straight at the target and grows with the
  // deviation. With the target to the right, fromTarget is (-1, 0); a stone pointing up, (0, 1),
  // gets -1 and so a spin of -500, back towards the right.
  body->SetSpin(Cross(fromTarget, ahead) * (SlowMotion::IsOn() ? 800.0f : 500.0f));
  // Each step closes part of the gap to the wanted velocity. At a pace of 1 and a step of 0.02 s
  // that is 0.08 of it, so the turn is a curve and not a jump.
  body->SetVelocity(Lerp(body->Velocity(), ahead * (haste * speed), haste * Time::step * 4));
}

void StoneSelfDirectedProjectile::OnLateFrame() {
  if (!IsHoming()) return;
  aim->transform.SetPosition(target);
  aim->transform.SetAngle(180);
}

void StoneSelfDirectedProjectile::ProjectileCatapultReaction(WeaponPart&) {
  // Touching a catapult part before the launch must not break the stone.
  if (isLaunched) DestroyProjectile();
}

void StoneSelfDirectedProjectile::OnTriggerEnter(Collider& other) {
  // One stone can touch several colliders before it is gone; only the contact that breaks it
  // counts.
  if (isDestroyed) return;
  SceneObject& met = other.object;
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(Tags::Ground)) SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  if (HasAnyTag(met, {Tags::TowerPart, Tags::CharacterPart, Tags::Ground})) DestroyProjectile();
}

void StoneSelfDirectedProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  if (projectile.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void StoneSelfDirectedProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void StoneSelfDirectedProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  using enum ShieldType;
  if (shield.shieldType == ReflectorFull || shield.shieldType == ReflectorSpin || shield.shieldType == ReflectorSpoon) {
    // The flag stays set until the next catapult spawn, so this flight cannot home again.
    // EndHoming leaves physicCollider as BeginHoming set it, hence the separate call to activate
    // it.
    isResetSelfDirectedEffect = true;
    EndHoming();
    ActivatePhysicCollider();
  }
  BaseProjectile::ProjectileShieldReaction(shield);
}

void StoneSelfDirectedProjectile::DestroyProjectile() {
  // The exchange lets the first call through and stops repeated ones, so debris, effect and pool
  // return happen once.
  if (std::exchange(isDestroyed, true)) return;
  debris->ActivateDebris(transform, body->Velocity(), false);
  EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, debris->transform.Position(), 3);
  SoundsManager::PlaySound("StoneBroke", {.maxAmountOnScene = 1});
  ReturnToPool();
}

void StoneSelfDirectedProjectile::ReturnToPool() {
  // Timers, mark and sound end before the base class takes the stone back.
  EndHoming();
  BaseProjectile::ReturnToPool();
}

void StoneSelfDirectedProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  SoundsManager::StopSound(selfDirectedStoneSound, object.Id());
}

}  // namespace Logic::Projectile
