#pragma once
#include "game/enemies/units/flying/CrewedFlier.h"

class HingeJoint;

namespace Logic::Weapon::Fly {

// A small helicopter whose gun loads, turns and fires by itself. Its first stickman is the gunner.
class SingleHelicopter : public CrewedFlier {
 public:
  Ref<Animator> rotorAnim;
  Ref<HingeJoint> launcher;  // its limits bound the aim
  Ref<Transform> projectilePosition;
  float projectileScaleFactor = 1;
  float shootForceMultiplier = 1;
  FIELDS(SingleHelicopter, CrewedFlier, rotorAnim, launcher, projectilePosition, projectileScaleFactor,
         shootForceMultiplier)

  void SpawnWeapon() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void CollisionWithGround() override;
  void WeaponDestroyed() override;

  void OnFrame() override;

 protected:
  const char* FlyingSound() const override { return "EnemyHelicopter_Fly"; }
  void Stall() override;

 private:
  Routine PrepareNextShot(bool fasterRecharge);
  void LoadProjectile();
  void GetAngleAndForce();
  bool CheackRotation() const;
  void Shoot();
  void FreeLoadedProjectile();
  void ForgetAim();

  bool isRecharged = false;
  Ref<Projectile::BaseProjectile> projectile;  // hidden while it is loaded
  float angleToRotate = -1;
  float shootPower = 0;  // 0 until it has aimed
};

}  // namespace Logic::Weapon::Fly
