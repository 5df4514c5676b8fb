#pragma once
#include "game/enemies/units/flying/CrewedFlier.h"

namespace Logic::Character {
class Single_Archer;
}

namespace Logic::Weapon::Fly {

// A bird that carries an archer, who does all the shooting.
class SingleBird : public CrewedFlier {
 public:
  Ref<Character::Single_Archer> Archer;
  std::vector<Ref<Body>> holders;  // what its riders are fixed to
  FIELDS(SingleBird, CrewedFlier, Archer, holders)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void OnCharacterFrozen() override;
  void CollisionWithGround() override { WeaponDestroyed(); }
  void WeaponDestroyed() override;

 protected:
  const char* FlyingSound() const override { return "EnemyBird_Fly"; }
  void Stall() override;

 private:
  Routine SpeedUpAnimation();

  Ref<Animator> animator;
};

}  // namespace Logic::Weapon::Fly
