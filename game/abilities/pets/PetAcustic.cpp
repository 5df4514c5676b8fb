/*
 * Runs a cycle of recharging and playing music. A finished recharge leads to PetShoot, which
 * starts the music routine; that waits until the pet may shoot, plays for a time set by the
 * upgrade, then asks for the next recharge and moves the pet on. Freezing, destruction and the end
 * of the game silence the speaker from outside the routine.
 */
#include "game/abilities/pets/DanceSpeaker.h"
#include "game/abilities/pets/PetGroundWeaponGeneric.h"
#include "game/abilities/pets/PetWeaponController.h"

// It plays a tune, and the crews who hear it dance instead of fighting.
class PetAcustic : public PetGroundWeaponGeneric {
 public:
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

  RoutineHandle musicWorkingRoutine;
  float workingDuration = 0;
};

void PetAcustic::InitializeWeapon(PetWeaponController& holder) {
  PetGroundWeaponGeneric::InitializeWeapon(holder);
  // Upgrade 2 gives 5 with the default list; an upgradeId past its end throws.
  workingDuration = dancingDurationPerUpgrade.at(holder.upgradeId);
}

void PetAcustic::SpawnPet(Vector2 position) {
  PetGroundWeaponGeneric::SpawnPet(position);
  // Runs at each entry and also silences the speaker, so a pet sent in again starts quiet.
  speaker->Initialize(danceZone);
}

void PetAcustic::PetShoot() {
  PetGroundWeaponGeneric::PetShoot();
  // An older routine left running would switch off the new music when its own time ran out.
  musicWorkingRoutine.Stop();
  musicWorkingRoutine = StartRoutine(MusicWorking());
}

Routine PetAcustic::MusicWorking() {
  co_await Until([this] { return CanShoot(); });
  speaker->EnableMusic();
  co_await WaitAtOwnPace(workingDuration);
  speaker->DisableMusic();
  StartWeaponRecharge();
  MoveOn();
}

void PetAcustic::OnPetFrozen(float duration) {
  PetGroundWeaponGeneric::OnPetFrozen(duration);
  speaker->DisableMusic();
}

void PetAcustic::OnPetUnfrozen() {
  PetGroundWeaponGeneric::OnPetUnfrozen();
  StartWeaponRecharge();
}

void PetAcustic::OnPetDestroyed() {
  PetGroundWeaponGeneric::OnPetDestroyed();
  speaker->DisableMusic();
}

void PetAcustic::GameEnded(bool isWin) {
  PetGroundWeaponGeneric::GameEnded(isWin);
  speaker->DisableMusic();
}
