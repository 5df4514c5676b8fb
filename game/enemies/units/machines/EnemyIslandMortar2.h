/*
 * Lays out a mortar that recoils on motorised sliders. The public fields tune the throw and name
 * the joints and smoke, while the overrides react to shots, frost and the loss of the operator.
 */
#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/physics/joints/Joint.h"

class ParticleSystem;
class SliderJoint;

namespace Logic::Weapon {

// A mortar on springs. Each shot throws it up, and it hangs there for a moment.
class EnemyIslandMortar2 : public SimpleWeaponGeneric {
 public:
  float recoilForce = 5000;
  // In seconds, counted from the latest shot.
  float delayToResetSpring = 1;
  std::vector<Ref<SliderJoint>> recoilSpringMotor;
  std::vector<Ref<ParticleSystem>> smokeParticles;
  FIELDS(EnemyIslandMortar2, SimpleWeaponGeneric, recoilForce, delayToResetSpring, recoilSpringMotor, smokeParticles)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;

 private:
  // Ties a joint to the part whose frost holds it, and to the motor that ends the hold.
  struct Spring {
    Ref<SliderJoint> joint;
    Ref<WeaponPart> part;
    JointMotor initialMotor;
  };

  static constexpr JointMotor stopMotor2D{0, 20000};

  Routine RecoilProgress();
  void ReleaseSprings();

  std::vector<Spring> springs;
  // Kept so that a new shot can cancel the wait of the one before.
  RoutineHandle recoil;
};

}  // namespace Logic::Weapon
