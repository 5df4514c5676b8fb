/*
 * Keeps a list of the pet and the tower's weapons, and in each round heals a random one that is
 * alive. Two pieces maintain the list: their callbacks add allies when they appear and take them
 * out when they go. The healing is done by a revival piece that is limited to healing and lives
 * only for that moment. As the base class starts the first round right after the initialization,
 * the pieces are activated there.
 */
#include "game/abilities/boosters/IAlive.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerPets.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/abilities/boosters/revive/BoosterImpl_RevivePet.h"
#include "game/abilities/boosters/revive/BoosterImpl_ReviveTowerWeapon.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Boosters::Implementations {

// Heals the pet or one weapon of the tower, again and again. It brings nobody back.
class BoosterHealAlliesContinuous : public ABoosterContinuous {
 public:
  // A share: 0.2 is shown as 20.
  RangedFloat healPercentage = 0.2f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealAlliesContinuous, ABoosterContinuous, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override;
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  void HealWith(Model::BoosterImpl_HealAlive&& healer) const;

  BoosterPieces boosters;
  std::vector<Ref<IAlive>> toHeal;
  Ref<PetWeaponGeneric> pet;
  std::vector<Ref<Towers::TowerWeapon>> weapons;
};

std::unique_ptr<IBoosterSettings> BoosterHealAlliesContinuous::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

// Asks for the equipment, because a template has no allies in its list.
bool BoosterHealAlliesContinuous::CanAssign() const { return HasMountedWeapon() || HasSpecialWeapon() || HasPet(); }

void BoosterHealAlliesContinuous::PlayActivationSound() {
  ABooster::PlayActivationSound();
  // Hosted by this booster, not by the scene's holder as in PlaySounds, so this sound is tied to
  // the booster.
  PlayLater(this, fxSound, 0.5f);
}

void BoosterHealAlliesContinuous::InitializeImplementation() {
  // The second callback is not told which pet has gone, so the first one remembers it in pet.
  AddPiece<Model::LambdaBoosterImpl_ForPlayerPets>(
      boosters, [this](PetWeaponController& spawned, BoosterPieces&) { toHeal.push_back(pet = spawned.weaponGeneric); },
      [this](BoosterPieces&) { std::erase(toHeal, Ref<IAlive>(pet)); });
  AddPiece<Model::LambdaBoosterImpl_ForPlayerTower>(
      boosters,
      [this](Towers::Tower& tower, BoosterPieces&) {
        // Remembered apart from toHeal, so that exactly these are removed when the tower goes, and
        // the pet stays in.
        weapons = tower.AllTowerWeapons();
        toHeal.insert(toHeal.end(), weapons.begin(), weapons.end());
      },
      [this](BoosterPieces&) {
        for (Ref<IAlive> weapon : weapons) std::erase(toHeal, weapon);
      });
  ActivateEach(boosters);
}

void BoosterHealAlliesContinuous::OnCooldownEnded() {
  // Only a copy is thinned out. A killed ally stays in toHeal, and can be chosen again if it is
  // alive in a later round.
  std::vector<Ref<IAlive>> living = toHeal;
  std::erase_if(living, [](Ref<IAlive> ally) { return !ally || ally->IsKilled(); });
  // Nobody to heal: this round passes without effect, and the next one is already booked.
  if (living.empty()) return;
  // The upper end has to be exclusive: three living allies give an index of 0, 1 or 2.
  IAlive* chosen = living[Random::Shared().Range(0, static_cast<int>(living.size()))].Get();
  // The list knows its allies only as IAlive, so the cast finds the piece that fits. An ally of
  // another kind would be passed over.
  if (auto* animal = dynamic_cast<PetWeaponGeneric*>(chosen))
    HealWith(Model::BoosterImpl_RevivePet(animal));
  else if (auto* weapon = dynamic_cast<Towers::TowerWeapon*>(chosen))
    HealWith(Model::BoosterImpl_ReviveTowerWeapon({Ref(weapon)}));
}

void BoosterHealAlliesContinuous::DisposeImplementation() { DisposeEach(boosters); }

void BoosterHealAlliesContinuous::HealWith(Model::BoosterImpl_HealAlive&& healer) const {
  // Set before Activate, since the piece does its work there. HealOnly keeps a piece made for
  // reviving to mere healing.
  healer.HealType = Model::HealTypes::HealOnly;
  healer.EffectHeal = Model::EffectsType::BoosterHealingPotion;
  healer.HealPercentage = healPercentage;
  healer.Activate();
  // The piece is a temporary of this round, so it is disposed of here and not kept for the
  // teardown.
  healer.Dispose();
}

}  // namespace Logic::Boosters::Implementations
