#pragma once
#include <unordered_map>

#include "game/combat/contacts/ContactTargets.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/projectile/CustomTagsContainer.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/GameSide.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Tween.h"

ENUM_AHEAD(ProjectileType)
class Collider;
class PartFrozenDependency;
class SpriteRenderer;
namespace Logic::Global {
class IShotToken;
class LevelProjectileControll;
}  // namespace Logic::Global
namespace View {
class ObjectDisabler;
}

namespace Logic::Projectile {

class ProjectileContactsDetector;
struct RepelSettings;

// Everything that is shot. A kind derives from it and says how it reacts to what it meets.
//
// One lives as long as its pool: made once, then parked on a launcher, shot, and returned, again and again.
//   projectile->SpawnProjectileAtCatapult(GameSide::AI, muzzle, 1);
//   projectile->Shoot(impulse, true);
class BaseProjectile : public Component, public IDamageSource, public IDamageSourceTag {
 public:
  using RepelledEventHandler = Event<Ref<BaseProjectile>, RepelSettings&>;

  static inline Event<Ref<BaseProjectile>> BaseShotAny;
  static inline Event<Ref<BaseProjectile>> BaseReleacedAny;
  static inline Event<Ref<BaseProjectile>> BaseDestroyedAny;
  static inline Event<Ref<BaseProjectile>> StatisticsTokenChangedAny;

  Event<Ref<BaseProjectile>> BaseShot;
  Event<Ref<BaseProjectile>> BaseReturned;
  Event<Ref<BaseProjectile>> BaseDestroyed;
  Event<Ref<BaseProjectile>> Frozen;  // or thawed
  RepelledEventHandler Repelled;
  Event<Ref<BaseProjectile>> BaseShieldReacted;
  Event<Ref<BaseProjectile>> StatisticsTokenChanged;

  ProjectileType projectileType{};
  Ref<Collider> physicCollider;   // off until the shot; the first solid one of its object, unless content names it
  bool followTrajectory = false;  // its kind turns it along its flight
  bool rotationAllowed = true;    // the shot sets it spinning
  bool isIgnoreShields = false;
  int defaultMass = 10;  // at scale 1; what its body says doesn't count
  int multiplierSpeedRotation = 50;
  bool IsPlayTrailEffect = true;
  bool IsCanCatchInGrid = false;
  bool IsNeedRechargeShootCooldown = true;
  bool IsAddRandomVelocityReflect = true;
  bool isCanOutOfScreen = false;  // what each flight begins with
  bool isCanChangeSideByWind = true;
  FIELDS(BaseProjectile, Component, projectileType, physicCollider, followTrajectory, rotationAllowed, isIgnoreShields,
         defaultMass, multiplierSpeedRotation, IsPlayTrailEffect, IsCanCatchInGrid, IsNeedRechargeShootCooldown,
         IsAddRandomVelocityReflect, isCanOutOfScreen, isCanChangeSideByWind)

  // The course of its life

  virtual void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll);
  void InitializeContactsDetector(Ref<ProjectileContactsDetector> contactsDetector);
  void InitProjectileForShop();
  virtual void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor);
  // Without a place it only forgets the settings of its last flight.
  virtual void SpawnProjectileAtCatapult(GameSide launchedSide, Ref<Transform> spawnPosition, float scaleFactor);
  virtual void SetProjectilesParams(float /*projectileSize*/, float /*radiusExplosion*/, float /*forceMultiplier*/,
                                    float /*damageMultiplier*/) {}
  void SetTarget(Vector2 position);  // for those that are guided
  // An impulse. A spent shot uses up one of the player's stock.
  virtual void Shoot(Vector2 shootVelocity, bool isSpent);
  // It turns solid only after the delay, when it has left its aircraft.
  virtual void DropBomb(Vector2 shootVelocity, float delayDetonationActive, float multiplierRotationForce);
  // Its launcher broke before the shot.
  void ProjectileFallAfterDestor(Vector2 velocity, float torqueForce, bool isSpent);
  virtual void SetAsFreeProjectile() {}  // its launcher has dropped it
  // A kind that overrides one of the two keeps the other by "using BaseProjectile::ReturnToPool;".
  virtual void ReturnToPool(float delay);
  virtual void ReturnToPool();

  bool IsLaunched() const { return isLaunched; }
  bool IsInPool() const { return isInPool; }
  int UseId() const { return useId; }  // another one after every parking and every shot
  Ref<Body> GetBody() const { return body; }
  float DefaultGravityScale() const { return defaultGravityScale; }
  Ref<Logic::Global::LevelProjectileControll> Controller() const { return currentControl; }
  void SetAsPlayerProjectile() { isLaunchedFromPlayer = true; }
  void SetAsProjectileMustDestroy() { isProjectileMustDestroy = true; }
  void SetAsAdditional() { isAdditionalProjectile = true; }  // no shot of the player's own
  void SetAsMortarProjectile() { isMortarProjectile = true; }
  bool GetIsMortarProjectile() const { return isMortarProjectile; }

  // Whose it is

  GameSide Side() const { return launchedSide; }
  GameSide GetLaunchedSide() const { return launchedSide; }
  GameSide CahcedLaunchSide() const { return cahcedLaunchSide; }  // of this use or, at rest, of the last one
  virtual void ChangeLaunchedSide(GameSide side);
  // Not while it still lies within a weapon of its own side, which it would then hit.
  virtual void ChangeLaunchedSideSafely(GameSide side);

  // Its hits

  // The strength of a hit: how fast it came.
  virtual float GetProjectileDefaultDamage();
  // What it hit within the last second is not hurt by it again.
  virtual void HitInObject(int objectId);
  virtual bool IsHittedInObject(int objectId) const;
  // In this very touch: its colliders reach a thing one after another.
  bool HasJustHit(int objectId) const;
  // These count for the player's statistics.
  virtual void HitInWeapon(int catapultID, bool isCharacter);
  virtual void EnemyKilledByProjectile(int catapultID, bool good);
  // Another one has touched it in flight: gold for shooting one down.
  void CheckProjectileForDestruction(BaseProjectile& otherProjectile);

  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }
  std::shared_ptr<Logic::Global::IShotToken> StatisticsShotToken() const { return statisticsShotToken; }
  void SetStatisticsShotToken(const std::shared_ptr<Logic::Global::IShotToken>& token);

  // What becomes of it when it meets things

  virtual void ProjectileCatapultReaction(WeaponPart&) {}  // just before the part is hurt
  virtual void ProjectileSplashDamageReact(BaseProjectile& /*projectile*/) {}
  virtual void ProjectileProjectileReaction(SceneObject& /*projectile*/) {}
  virtual void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart&) {}
  virtual void ProjectileCharacterReaction(Character::CharacterPart&) {}
  virtual void ProjectileTowerReaction(Towers::TowerPart&) {}
  virtual void ProjectileTowerWeaponReaction(Towers::TowerWeapon&) {}
  virtual void ProjectileWaveSkillReaction(Skills::WaveSkill&) {}
  virtual void ArmorRicochet(bool /*fromSpoon*/) { followTrajectory = false; }
  virtual void SelectForTeleport(SceneObject& /*initiator*/) {}
  virtual void OnEnterClearZone() {}
  virtual void ProjectileUnstuck() {}
  virtual void DisableVisualEffects() {}

  // Shields, repellers, frost, magnets and nets: in ProjectileReactions.cpp

  virtual void ProjectileShieldReaction(Shield::ShieldBase& shield);
  virtual void ProjectileFrozenFullShieldReaction();
  virtual void ReflectProjectile(Shield::ShieldBase& shield);
  bool IsReflected() const { return isReflected; }
  GameSide GetReflectedFrom() const { return reflectedFrom; }
  void SetCanIgnoreShield(int ignoreTimes);
  bool GetCanIgnoreShield() const { return canIgnoreShields; }
  virtual bool IgnoreShieldsUsed(int chargeCount);  // spends a charge; false when none was left
  void DisableIgnoringShields();

  void Repel(RepelSettings settings);

  virtual void SetFrozen(float frozenTime);
  void UnFrozen();
  bool IsFrozen() const { return isFrozen; }
  void SetIsFrozen(bool value);

  virtual void DeactivateAllLogic();  // a magnet has caught it
  virtual void ActivateAllLogic();    // and lets it go
  void ActivatePhysicCollider();
  void SetIsCatch();  // by a net

  // The player's shots keep their speed in slow motion.
  virtual void StartIgnoreSlowMotion();
  virtual void StopIgnoreSlowMotion();

  // As they were before the solver of this step slowed it down.
  Vector2 PreviousFixedUpdateVelocity() const { return previousFixedUpdateVelocity; }
  Vector2 PreviousFixedUpdatePosition() const { return previousFixedUpdatePosition; }
  float PreviousFixedUpdateRotation() const { return previousFixedUpdateRotation; }
  GameSide PreviousFixedUpdateLaunchSide() const { return previousFixedUpdateLaunchSide; }

  // What a ray meets first, or all that it meets.
  static Ref<SceneObject> GetRaycastHit(Vector2 hitPosition, Vector2 direction, float distance, int layerMask);
  static Ref<Collider> GetRaycastHitCollider(Vector2 hitPosition, Vector2 direction, float distance, int layerMask);
  static std::vector<Ref<Collider>> GetRaycastAllHitColliders(Vector2 hitPosition, Vector2 direction, float distance,
                                                              int layerMask);

  Ref<ProjectileContactsDetector> ContactsDetector;
  Ref<View::ObjectDisabler> relatedDisabler;
  std::vector<std::shared_ptr<IInitializator>> ProjectileInitializators;  // steps before the next shot
  CustomTagsContainer CustomTags;
  std::vector<int> DestroyedWeponsIDs;
  std::vector<int> CharacterPartHitsID;  // the stickmen that this flight has hurt
  Vector2 PreviousFrameVelocity;         // taken every third step: what it had before a hit
  float DamageMultiplierSpecial = 1;     // stays from flight to flight
  float RuntimeDamageMultiplier = 1;     // of this flight
  bool CanStuck = false;
  bool IsStuck = false;  // or held
  bool IsOnGround = false;
  bool IsCanDetonate = true;
  bool IsInMagneticField = false;
  bool IsIgnoreGroundDisabler = false;  // the ground doesn't begin its clearing
  bool IsCanOutOfScreen = false;
  bool ReturnToPoolWhenAutOfScreen = true;
  bool isCanIgnoreShieldPart = false;
  bool isMarkedForDestruction = false;  // its pool is gone: it goes too, instead of returning

  void OnPhysicsStep() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  virtual void RepelInternal(RepelSettings& settings);
  virtual void CheckOutOfScreen();
  void SetGameSide(GameSide side) { launchedSide = cahcedLaunchSide = side; }  // layer and drawing order stay
  void ValidateReflectedShotToken(GameSide side);
  void FireReturnedEvent();
  void JoinFlyingProjectiles(std::vector<Ref<BaseProjectile>>& flying);  // once, however often it is asked
  // As it begins and ends to ignore slow motion. A kind adds whatever else has to keep up with it.
  virtual void ScaleMotion(float factor);

  Ref<Logic::Global::LevelProjectileControll> currentControl;
  Ref<Transform> initialParent;
  Ref<Body> body;
  Ref<SpriteRenderer> spriteRenderer;
  Ref<PartFrozenDependency> frozenDependency;
  float defaultGravityScale = 1;

  bool isInitializedInPool = false;
  bool isLaunched = false;
  bool isLaunchedFromPlayer = false;
  bool isAdditionalProjectile = false;
  bool isMortarProjectile = false;
  bool isProjectileMustDestroy = false;
  bool isHitWithProjectile = false;  // its meeting in mid-air has been paid for
  bool isEngineEnabled = false;      // of rockets
  std::vector<int> hitWeaponIDs;
  int step = 0;  // since the velocity was last taken
  Tween delayEnablePhysicsColliderTween;

  bool isReflected = false;
  GameSide reflectedFrom = GameSide::None;
  int velocityDirectionX = 1;
  bool canIgnoreShields = false;
  int maxTimesCanIgnore = 0, curreTimesCanIgnore = 0;

  bool isIgnoringSlowMotion = false;
  float savedSlowMotionScale = 1;

 private:
  void ResetDetector();
  void Park(GameSide side, Transform& spawnPosition, float scaleFactor);
  void PlaceOn(Transform& spawnPosition, Vector3 scale);
  void LeaveLauncher(Vector2 impulse);
  void CountPlayerShot(bool isSpent);
  void CountPlayerDrop(bool isSpent);
  void SwitchOnColliderAfter(float realSeconds);
  void RecordStep(Vector2 velocity);
  void SampleVelocity();
  void ForgetFlight();
  void GoHome();
  void RestoreLook();
  bool HasHitWithin(float seconds, int objectId) const;
  bool MeetsShield(const Shield::ShieldBase& shield) const;
  void TurnBack();

  GameSide launchedSide = GameSide::None, cahcedLaunchSide = GameSide::None;
  bool isInPool = false;
  bool isFrozen = false;
  bool initialFollowTrajectory = false;
  int useId = 0;
  GameSide previousFixedUpdateLaunchSide = GameSide::None;
  Vector2 previousFixedUpdateVelocity, previousFixedUpdatePosition;
  float previousFixedUpdateRotation = 0;
  std::shared_ptr<Logic::Global::IShotToken> statisticsShotToken;
  std::unordered_map<int, double> lastHittedWeaponPartId;  // with the game time of the hit
  Logic::Additional::CustomTagging::CustomTag tags{{"Projectile"}};
  RoutineHandle unfreezing;
  std::string savedLayer;  // while a magnet holds it
  bool cachedCollisionDetectionMode = false;
};

}  // namespace Logic::Projectile
