/*
 * A ground pet whose weapon is a speaker: each finished recharge starts a new round of music.
 */
#pragma once
#include "game/abilities/boosters/pets/PetGroundWeaponGeneric.h"

class DanceSpeaker;

// It plays a tune, and the crews who hear it dance instead of fighting.
class PetAcustic : public PetGroundWeaponGeneric {
 public:
  // The index is the upgrade id, counted from 0, so the five defaults serve ids 0 to 4.
  std::vector<float> dancingDurationPerUpgrade{3, 4, 5, 6, 7};
  Ref<DanceSpeaker> speaker;
  Ref<SceneObject> danceZone;
  FIELDS(PetAcustic, PetGroundWeaponGeneric, dancingDurationPerUpgrade, speaker, danceZone)

  void InitializeWeapon(PetWeaponController& holder) override;
  void SpawnPet(Vector2 position) override;
  void OnPetDestroyed() override;

 protected:
  void OnWeaponRecharged() override { PetShoot(); }
  void PetShoot() override;
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;
  void GameEnded(bool isWin) override;

 private:
  Routine MusicWorking();

  // Kept so that PetShoot can stop the last round before it starts another.
  RoutineHandle musicWorkingRoutine;
  float workingDuration = 0;
};
