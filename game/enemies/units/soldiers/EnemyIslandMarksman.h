#pragma once
#include "game/enemies/framework/crew/EnemyCharacter.h"
#include "runtime/time/Tween.h"

class Animator;

namespace Logic::Weapon {

// One soldier behind a parapet: he rises, turns his upper body to the player's stickman, fires, and ducks again.
// A kind says what his firearm is and what leaves it.
class EnemyIslandMarksman : public EnemyCharacter {
 public:
  Ref<SceneObject> bodyCharacter;
  float projectileScaleFactor = 1;
  float projectileShootForceMultipliar = 10;
  FIELDS(EnemyIslandMarksman, EnemyCharacter, bodyCharacter, projectileScaleFactor, projectileShootForceMultipliar)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnCharacterBeganDansing(Character::CharacterBase&) override { rotateTween.Pause(); }
  void OnCharacterFinishedDansing(Character::CharacterBase&) override;

 protected:
  virtual WeaponPart& Firearm() const = 0;
  virtual float AimCorrection() const = 0;  // degrees, for the fall of his shot
  virtual bool IsAimSettled() const { return true; }
  virtual void Fire() = 0;

  void LoadProjectileToCatapult(Ref<Transform> muzzle);
  void Shoot(Vector2 velocity);
  void FireFrom(Ref<Transform> muzzle);
  Animator& SoldiersAnimator() const;

  Ref<Projectile::BaseProjectile> projectiles;  // the loaded one
  Tween rotateTween;

 private:
  Routine Shooting();
  bool CanAct() const;
  Routine UntilAble();
  void SetPose(std::string_view pose);
  void SetBodyRotation(float duration);
  float GetRechargeTime() const;

  RoutineHandle shooting;
};

}  // namespace Logic::Weapon
