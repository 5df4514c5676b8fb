#pragma once
#include <unordered_map>

#include "game/combat/damage/IDamageSource.h"
#include "game/combat/projectile/CustomTagsContainer.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/GameSide.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"

class Collider;
class ParticleSystem;
class SpriteRenderer;
class WeaponPart;
namespace Logic::Global {
class IShotToken;
class LevelProjectileControll;
}  // namespace Logic::Global
namespace View {
class ObjectDisabler;
}

namespace Logic::Projectile {

class ProjectileContactsDetector;

// Everything that is shot. A kind derives from it and says how it reacts to what it meets.
//
// One lives as long as its pool: made once, then parked on a launcher, shot, and returned, again and again.
//   projectile->SpawnProjectileAtCatapult(GameSide::AI, muzzle, 1);
//   projectile->Shoot(impulse, true);
class BaseProjectile : public Component, public IDamageSource, public IDamageSourceTag {
 public:
  static inline Event<Ref<BaseProjectile>> BaseShotAny;
  static inline Event<Ref<BaseProjectile>> BaseReleacedAny;
  static inline Event<Ref<BaseProjectile>> BaseDestroyedAny;
  static inline Event<Ref<BaseProjectile>> StatisticsTokenChangedAny;

  Event<Ref<BaseProjectile>> BaseShot;
  Event<Ref<BaseProjectile>> BaseReturned;
  Event<Ref<BaseProjectile>> BaseDestroyed;
  Event<Ref<BaseProjectile>> StatisticsTokenChanged;

  ProjectileType projectileType = ProjectileType::Stone;
  Ref<ParticleSystem> trail;      // begins with the shot
  bool followTrajectory = false;  // its kind turns it along its flight
  bool rotationAllowed = true;    // the shot sets it spinning
  int multiplierSpeedRotation = 50;
  int defaultMass = 10;  // at scale 1; what its body says doesn't count
  bool isCanOutOfScreen = false;
  FIELDS(BaseProjectile, Component, projectileType, trail, followTrajectory, rotationAllowed, multiplierSpeedRotation,
         defaultMass, isCanOutOfScreen)

  // What becomes of it when it hits a part, just before the part is hurt, and when the splash of another one reaches
  // it. Its detector asks.
  virtual void ProjectileCatapultReaction(WeaponPart&) {}
  virtual void ProjectileSplashDamageReact(BaseProjectile& /*other*/) {}
  // For kinds that notice other projectiles themselves.
  virtual void ProjectileProjectileReaction(SceneObject& /*other*/) {}
  // The strength of a hit: how fast it came.
  virtual float GetProjectileDefaultDamage();

  virtual void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> owner);
  virtual void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor);
  // An impulse. A spent shot uses up one of the player's stock.
  virtual void Shoot(Vector2 shootVelocity, bool isSpent);
  // Its launcher broke before the shot.
  void ProjectileFallAfterDestor(Vector2 velocity, float torqueForce, bool isSpent);
  virtual void ReturnToPool();
  void ReturnToPool(float delay);

  GameSide Side() const { return launchedSide; }
  // Of this use or, at rest, of the last one.
  GameSide CahcedLaunchSide() const { return cachedLaunchSide; }
  virtual void ChangeLaunchedSide(GameSide side);
  bool IsLaunched() const { return isLaunched; }
  bool IsInPool() const { return isInPool; }
  int UseId() const { return useId; }  // another one after every parking and every shot
  Ref<Body> GetBody() const { return body; }
  Ref<Logic::Global::LevelProjectileControll> Controller() const { return controller; }
  void SetAsPlayerProjectile() { isLaunchedFromPlayer = true; }
  void SetAsAdditional() { isAdditionalProjectile = true; }

  // What it hit within the last second is not hurt by it again.
  virtual void HitInObject(int objectId);
  virtual bool IsHittedInObject(int objectId) const;
  // Counts for the player's statistics.
  virtual void HitInWeapon(int weaponId, bool isCharacter);
  virtual void EnemyKilledByProjectile(int weaponId);
  // Another one has touched it in flight: gold for whoever shot down an enemy's.
  void CheckProjectileForDestruction(BaseProjectile& otherProjectile);

  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }
  std::shared_ptr<Logic::Global::IShotToken> StatisticsShotToken() const { return shotToken; }
  void SetStatisticsShotToken(const std::shared_ptr<Logic::Global::IShotToken>& token);

  // As they were before the solver of this step slowed it down.
  Vector2 PreviousFixedUpdateVelocity() const { return previousVelocity; }
  Vector2 PreviousFixedUpdatePosition() const { return previousPosition; }
  float PreviousFixedUpdateRotation() const { return previousRotation; }
  GameSide PreviousFixedUpdateLaunchSide() const { return previousLaunchSide; }

  Ref<Collider> physicCollider;  // the first solid one of its object: off until the shot
  Ref<ProjectileContactsDetector> ContactsDetector;
  Ref<View::ObjectDisabler> relatedDisabler;
  std::vector<std::shared_ptr<IInitializator>> ProjectileInitializators;  // steps before the next shot
  CustomTagsContainer CustomTags;
  Vector2 PreviousFrameVelocity;  // taken every third step: what it had before a hit
  float DamageMultiplierSpecial = 1;
  float RuntimeDamageMultiplier = 1;
  bool IsStuck = false;
  bool IsOnGround = false;
  bool IsPlayTrailEffect = true;
  bool IsCanOutOfScreen = false;
  bool ReturnToPoolWhenAutOfScreen = true;
  bool IsNeedRechargeShootCooldown = true;
  bool isMarkedForDestruction = false;  // its pool is gone: it goes too, instead of returning
  std::vector<int> characterPartHitsID;

  void OnPhysicsStep() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  virtual void CheckOutOfScreen();
  void FireReturnedEvent();

 private:
  void ForgetFlight();
  void LeaveLauncher(Vector2 impulse);
  void CountPlayerShot(bool isSpent);
  void SampleVelocity();
  Routine SwitchOnCollider(float delay);
  Routine ReturnLater(float delay);

  Ref<Logic::Global::LevelProjectileControll> controller;
  Ref<Transform> initialParent;
  Ref<Body> body;
  Ref<SpriteRenderer> spriteRenderer;
  GameSide launchedSide = GameSide::None, cachedLaunchSide = GameSide::None, previousLaunchSide = GameSide::None;
  bool isInitializedInPool = false, isLaunched = false, isInPool = false;
  bool isLaunchedFromPlayer = false, isAdditionalProjectile = false, isHitWithProjectile = false;
  bool initialContinuous = false;
  int useId = 0;
  float defaultGravityScale = 1;
  int step = 0;
  Vector2 previousVelocity, previousPosition;
  float previousRotation = 0;
  std::shared_ptr<Logic::Global::IShotToken> shotToken;
  std::unordered_map<int, double> hitTimes;
  std::vector<int> hitWeapons, destroyedWeapons;
  Logic::Additional::CustomTagging::CustomTag tags{{"Projectile"}};
  RoutineHandle colliderSwitch;
};

}  // namespace Logic::Projectile
