#pragma once
#include "game/enemies/framework/CatapultBase.h"
#include "game/enemies/framework/classic/ClassicEnemy.h"

namespace Logic::Weapon::Catapult {

// An enemy whose spoons sink back and throw, each in its own time. The aim distance, from 1 to 12, says both how far a
// spoon sinks and how hard it throws. Each kind has its own frame, made of the steps here.
class EnemyCatapultBase : public CatapultBase, public ClassicEnemy {
 public:
  static constexpr float noAim = -1;

  bool includeBaseAngle = false;  // the spoon's angle counts from the body that its spring is tied to
  FIELDS(EnemyCatapultBase, CatapultBase, includeBaseAngle)

  // By spoon
  std::vector<float> ShootRechargeTime, AiAimDistance;
  std::vector<bool> IsRecharged;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}

  virtual void LoadProjectileToCatapult(int spoonIndex);
  void Shoot(int spoonIndex) override;  // the end of every throw
  void GetLauncheRotations(int spoonIndex, float& min, float& max) const;

  // In EnemyCatapultAim.cpp
  virtual void CalculateTargetBounds();
  virtual void GetNextAIAimDistance(int spoonIndex);
  float CalculateAimingAngleToHit(Vector2 point, int spoonIndex) const;  // an aim distance; -1 out of reach

 protected:
  WeaponGeneric& Unit() override { return *this; }
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }
  void GetNextShootRechargeTime(int spoonIndex, bool fasterShooting);
  Routine RechargeWeapon(int spoonIndex);
  void CalculateTopBounds(Vector2 point, Vector2 offset, int spoonIndex, float& min, float& max) const;
  void CalculateBottomBounds(Vector2 point, Vector2 offset, int spoonIndex, float& min, float& max) const;
  void DisableSpoonSpring(int spoonIndex);
  void EnableSpoonSpring(int spoonIndex);
  bool CheckFrozenSpoonState(int spoonIndex) const;  // true when it and who serves it are free of frost

  // Steps of a kind's frame
  bool MayWork() const;
  static bool IsTutorialShown();
  bool IsOperatorDancing(int index) const;
  bool IsSpoonReady(int spoonIndex) const;
  bool IsSpoonManned(int spoonIndex) const;
  // Loads, aims or lets the spoon sink, whichever is due; the kind says how far, and how its crew pulls.
  template <class Kind>
  static void WorkSpoon(Kind& catapult, int spoonIndex);
  float PulledAngle(int spoonIndex) const;  // with the angle of its rest
  void AimSpoonFromRest(int spoonIndex);
  bool HasSpoonSunk(int spoonIndex) const;
  void PullWithCrew(int spoonIndex);
  void TellCrewOfThrow(int spoonIndex);
  Ref<Projectile::BaseProjectile> ThrowSeated(int spoonIndex);  // gives it, if there was one
  void DropAllSeated();

 private:
  bool IsGroundUnit() const;
  void NarrowToMiss(int spoonIndex, float& min, float& max);
};

template <class Kind>
void EnemyCatapultBase::WorkSpoon(Kind& catapult, int spoonIndex) {
  EnemyCatapultBase& base = catapult;
  if (!base.projectiles[spoonIndex]) return base.LoadProjectileToCatapult(spoonIndex);
  if (base.AiAimDistance[spoonIndex] == noAim) {
    base.GetNextAIAimDistance(spoonIndex);
    catapult.SetSpoonRotation(spoonIndex);
    return catapult.SetCharacterAnimationTime(spoonIndex);
  }
  base.DisableSpoonSpring(spoonIndex);
  if (catapult.CheckSpoonRotation(spoonIndex)) base.Shoot(spoonIndex);
}

}  // namespace Logic::Weapon::Catapult
