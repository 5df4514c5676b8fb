#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class Collider;
class ParticleSystem;

namespace Logic::Weapon {

// A motorbike that races into the tower, saw first. Its first wheel carries the others; its first stickman rides it.
class EnemySawBike : public GroundWeaponGeneric {
 public:
  Ref<WeaponPart> partEngine;  // frozen, it gives half the speed
  Ref<ParticleSystem> engineParticles;
  FIELDS(EnemySawBike, GroundWeaponGeneric, partEngine, engineParticles)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnFrame() override;

 private:
  void RideAt(float shareOfSpeed);
  void ChargeAgainIfHeld();

  Ref<WeaponPart> partMainWheel;
  Ref<Collider> sawTeeth;
  float timeOffScreen = 0, timeHeld = 0;
};

}  // namespace Logic::Weapon
