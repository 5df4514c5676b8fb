/*
 * Plays music in rounds. A shot starts a routine that waits until shooting is possible, turns the
 * speaker on for the time set by the upgrade, turns it off and starts the recharge, after which
 * the next shot follows. Freezing, destruction and the end of the game also silence the speaker.
 */
#include "game/abilities/boosters/pets/PetAcustic.h"

#include "game/abilities/boosters/pets/DanceSpeaker.h"
#include "game/abilities/boosters/pets/PetWeaponController.h"

void PetAcustic::InitializeWeapon(PetWeaponController& holder) {
  PetGroundWeaponGeneric::InitializeWeapon(holder);
  // Throws if the upgrade has no entry; with the default values, upgrade 2 gives 5.
  workingDuration = dancingDurationPerUpgrade.at(holder.upgradeId);
}

void PetAcustic::SpawnPet(Vector2 position) {
  PetGroundWeaponGeneric::SpawnPet(position);
  speaker->Initialize(danceZone);
}

void PetAcustic::PetShoot() {
  PetGroundWeaponGeneric::PetShoot();
  // Ends a round that is still running, so that two never control the speaker at once.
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
