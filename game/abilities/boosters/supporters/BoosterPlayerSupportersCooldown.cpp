/*
 * Scales the reload time of the player's pet and of the tower's consumable weapons. Activate
 * builds two outer pieces, one for pets and one for the tower; each is given a lambda that makes
 * the inner piece for the pet or tower it receives, and DisposeEach to undo what was made. The
 * inner pieces report back through Activated, which triggers the activation sound the first time
 * only. Teardown disposes the outer pieces.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerPets.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/abilities/boosters/supporters/BoosterImpl_PetCooldown.h"
#include "game/abilities/boosters/supporters/BoosterImpl_TowerWeaponCooldown.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

// The pet and the tower's mounted weapons reload sooner. It sounds once, when it first finds one of them.
class BoosterPlayerSupportersCooldown : public ABooster {
 public:
  RangedFloat petCooldownScaler = 0.5f, consumableWeaponsCooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterPlayerSupportersCooldown, ABooster, petCooldownScaler, consumableWeaponsCooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;
  // Activate does not call it. The inner pieces do, through Activated, so the booster stays silent
  // as long as it finds nothing to hurry.
  void PlayActivationSound() override;

 private:
  void AddAndSubscribe(BoosterPieces& pieces, std::unique_ptr<IBoosterImplementation> piece);

  // Set by the first sound and not reset by Teardown.
  bool activationFxPlayed = false;
  BoosterPieces impl;
};

std::unique_ptr<IBoosterSettings> BoosterPlayerSupportersCooldown::Settings() const {
  // The figure is how far the average factor lies from 1: a factor of 0.7 gives 0.3, a reload
  // shorter by 30 percent. Because of the abs, 1.3 would give 0.3 as well.
  return Figures(
      {Percent(std::abs(petCooldownScaler.Avg() - 1)), Percent(std::abs(consumableWeaponsCooldownScaler.Avg() - 1))});
}

bool BoosterPlayerSupportersCooldown::CanAssign() const { return HasMountedWeapon() || HasPet(); }

void BoosterPlayerSupportersCooldown::Activate() {
  using namespace Model;
  auto hurryPet = [this](PetWeaponController& pet, BoosterPieces& pieces) {
    auto hurry = std::make_unique<BoosterImpl_PetCooldown>(Id(), &pet);
    hurry->Effect = EffectsType::BoosterShootRateUp;
    hurry->CooldownScaler = petCooldownScaler;
    AddAndSubscribe(pieces, std::move(hurry));
  };
  auto hurryWeapons = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    auto hurry = std::make_unique<BoosterImpl_TowerWeaponCooldown>(Id(), tower.TowerWeaponsConsumable());
    hurry->Effect = EffectsType::BoosterShootRateUp;
    hurry->CooldownScaler = consumableWeaponsCooldownScaler;
    AddAndSubscribe(pieces, std::move(hurry));
  };
  AddPiece<LambdaBoosterImpl_ForPlayerPets>(impl, hurryPet, DisposeEach);
  AddPiece<LambdaBoosterImpl_ForPlayerTower>(impl, hurryWeapons, DisposeEach);
  ActivateEach(impl);
}

void BoosterPlayerSupportersCooldown::Teardown() { DisposeEach(impl); }

void BoosterPlayerSupportersCooldown::PlayActivationSound() {
  // Sets the flag and reads its old value in one step: if the pet and the weapons both report, the
  // first report sounds and the second returns here.
  if (std::exchange(activationFxPlayed, true)) return;
  ABooster::PlayActivationSound();
  SoundsManager::PlaySound(fxSound);
}

void BoosterPlayerSupportersCooldown::AddAndSubscribe(BoosterPieces& pieces,
                                                      std::unique_ptr<IBoosterImplementation> piece) {
  // Has to come before the move, which leaves the local pointer empty. A piece without the
  // callback interface is still added, but makes no sound.
  if (auto* callback = dynamic_cast<Interfaces::IBoosterActivationCallback*>(piece.get()))
    callback->Activated.Add(this, &BoosterPlayerSupportersCooldown::PlayActivationSound);
  pieces.push_back(std::move(piece));
}

}  // namespace Logic::Boosters::Implementations
