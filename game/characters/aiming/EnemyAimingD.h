#pragma once
#include "game/characters/aiming/EnemyBow.h"
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/core/values/ExtraValuesCollection.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Character {

// Runs an enemy archer's shots, one after the other: wait, pick a stickman of the player, draw, shoot, lower the bow.
class EnemyAimingD : public Component, public IHasDamageMultipliers, public EnemyBow {
 public:
  Ref<SceneObject> arrow;                              // the one that is seen on the string
  Ref<Projectile::BaseProjectile> projectileTemplate;  // without one, his unit's pool gives the arrows
  FIELDS(EnemyAimingD, Component, IsRechargeAnimationPlaying, R_arm, L_arm, R_arm_part, L_arm_part, head, bow,
         bow_point, R_arm_spr_rnd, bowstring, arrow, projectileTemplate, minShotDelay, maxShotDelay, timeOfRotating)

  ExtraValuesCollection* DamageMultipliers() override { return nullptr; }  // others change his unit's
  virtual void InitializeControl(CharacterBase& character, Ref<Weapon::WeaponGeneric> weapon);
  void PrepareNextShoot();
  void FindNextShootAngleAndPower() { PrepareNextShoot(); }
  void StopShooting() { StopRoutines(); }
  void KillEnemy();
  void GameEnded(bool isWin);
  void PauseGame() { Time::scale = 0.2f; }
  bool IsWeaponInsideCameraView() const { return IsInView(transform.Position()); }
  OPERATIONS(Component, FindNextShootAngleAndPower, KillEnemy, PauseGame)

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual float GetPowerOffset() { return isStupid ? Miss(6, 8) : Scatter(); }

 private:
  Routine FindAngleAndPowerDelay(float delay);
  void FindAngleAndPower();
  Routine Rotate();
  void Shoot(float delay);
  Routine LaunchingArrowDelay(float delay);
  void LaunchingArrow();
  Ref<Projectile::BaseProjectile> NextArrow() const;
  void InitializeProjectile(Projectile::BaseProjectile& projectile);

  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Character
