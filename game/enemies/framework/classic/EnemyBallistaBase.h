#pragma once
#include "game/enemies/framework/BallistaBase.h"
#include "game/enemies/framework/classic/ClassicEnemy.h"

class Bowstring;

namespace Logic::Weapon::Ballista {

// An enemy whose crew turns a launcher to an angle drawn from a window about the player's weapon. Each kind has its own
// frame: load, aim, turn, wait a moment, shoot.
class EnemyBallistaBase : public BallistaBase, public ClassicEnemy {
 public:
  static constexpr float noAim = -1;

  Ref<SceneObject> ballistaLauncher;  // with a Body, a HingeJoint whose limits are those of the aim, and a WeaponPart
  float shootForceMultiplier = 1;
  Ref<Bowstring> bowString;  // may be missing
  Ref<Transform> projectilePosition;
  float accurateAngleCorrection = 0;
  bool invertAccurateAngles = false;  // for a launcher that shoots to the left, against its x axis
  bool getMaxArcAngle = false;        // the higher of the two arcs
  bool cutTopLeftAimingZone = false;  // from close above the player it misses only overhead
  FIELDS(EnemyBallistaBase, BallistaBase, ballistaLauncher, shootForceMultiplier, bowString, projectilePosition,
         accurateAngleCorrection, invertAccurateAngles, getMaxArcAngle, cutTopLeftAimingZone)

  float ShootRechargeTime = 0;
  float AngleToRotate = noAim;
  float ShootPower = 0;  // an impulse
  bool IsRecharged = false;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override { GetNextShootRechargeTime(isFastStartShoot); }
  void WeaponDestroyed() override;

  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject& launcher) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;  // begins the recharge; a kind throws the projectile itself

  // In EnemyBallistaAim.cpp
  virtual void GetProjectileData(float& mass, float& scale);  // and its gravity scale
  virtual void CalculateTargetBounds();
  virtual void RecalculateAimingAngles(float bottomOffset, float topOffset, bool needInvert);
  virtual void GetNextAIAimDistance(bool needInvert);
  virtual void GetNextShootPower();
  float CalculateAngleToHit(Vector2 target, bool minAngle);  // out of reach, the lower or the upper limit
  void GetLauncherRotations(float& min, float& max) const;

 protected:
  WeaponGeneric& Unit() override { return *this; }
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }
  void GetNextShootRechargeTime(bool fasterStart);
  Routine RechargeWeapon();
  void DrawAngleFromWindow(bool needInvert);

  // Steps of a kind's frame
  bool MayWork() const;
  bool CheckFrozenLauncherState() const;  // true when the launcher and one who serves it are free of frost
  bool IsLauncherFrozen() const;
  bool IsFirstOperatorDancing() const;
  bool IsLauncherAtAim() const;
  void TurnLauncherBy(float degrees);
  void TellOperatorsOfShot();
  void TellArchersWhetherToMiss();
  // Held, it is too sluggish for any hit to turn it. Without drag it swings between its limits.
  void HoldLauncher(float drag, float mass = 10);
  void LetLauncherFall(float mass = 10);

  float launcherDefaultRotation = 0, minLauncherRotate = 0, maxLauncherRotate = 0;
  float minAimBound = 0, maxAimBound = 0;
  Vector2 minNSPoint, maxNSPoint;  // the ends of the zone that it aims at
  Vector2 minSPoint, maxSPoint;    // between these lies what it has to miss
  bool canShootBottom = true;
  bool angleSelected = false;

 private:
  std::optional<std::pair<Vector2, Vector2>> AimZone(bool top) const;

  RoutineHandle recharge;
};

}  // namespace Logic::Weapon::Ballista
