#pragma once
#include "game/abilities/boosters/pets/PetFlyWeaponGeneric.h"
#include "game/core/sound/SoundName.h"
#include "runtime/time/Tween.h"

class EnemyWeaponController;
class Laser;

// It points its magnet at an enemy and pulls the gold out of him: once for each, and without doing harm.
class PetBandit : public PetFlyWeaponGeneric {
 public:
  Ref<PetPart> partMagnite;
  Ref<Laser> robLaser;
  Ref<ParticleSystem> robCoins;  // at the beam's end; they fly along its x axis
  SoundName stealingMoneySound{"Pet_Bandit_Stealing"};
  float stealingMoneySoundVolume = 1;
  float magniteMovingDuration = 0.5f;
  float pullCoinsDuration = 0.7f;
  std::vector<float> rewardForEnemyMultiplier{1, 1.05f, 1.08f, 1.1f, 1.12f};  // by upgrade
  FIELDS(PetBandit, PetFlyWeaponGeneric, partMagnite, robLaser, robCoins, stealingMoneySound, stealingMoneySoundVolume,
         magniteMovingDuration, pullCoinsDuration, rewardForEnemyMultiplier)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnPetDestroyed() override;
  void OnFrame() override { UpdateLaser(); }
  void OnDisabled() override;

 protected:
  void OnWeaponRecharged() override { StartRoutine(StartMagniteAttack()); }

 private:
  Routine StartMagniteAttack();
  Ref<EnemyWeaponController> FindTargetForAttack() const;
  Routine Rob(Ref<EnemyWeaponController> victim);
  int LootOf(const EnemyWeaponController& victim) const;
  void OnAttackFinished(int coinsAmount);
  void TurnMagnet(float degrees);
  void SetupCoinsParticles();
  void UpdateLaser();
  void DisableLaser();

  float magniteDefaultRotation = 0;
  bool isLaserActive = false;
  Ref<Transform> rayHitDestination;
  float initCoinsSpeed = 0;
  Tween turning;
};
