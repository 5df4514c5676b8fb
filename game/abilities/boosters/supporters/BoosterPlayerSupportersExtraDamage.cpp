/*
 * Scales the damage of the tower's consumable weapons and of the player's pet. Activate plays the
 * activation sound at once, then adds a tower piece and a pet piece whose lambdas make the inner
 * pieces. Subscribe follows the start and end of each inner piece's effect, so that one buff sound
 * runs for all of them.
 */
#include "game/abilities/boosters/supporters/BoosterPlayerSupportersExtraDamage.h"

#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerPets.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/supporters/BoosterImpl_PetExtraDamage.h"
#include "game/abilities/boosters/supporters/BoosterImpl_TowerWeaponExtraDamage.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/player/tower/Tower.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterPlayerSupportersExtraDamage::Settings() const {
  // The whole average factor is formatted, not its gain over 1: a factor of 2 is passed on as 2.
  return Figures({FormatNumber(std::abs(petDamageScaler.Avg()), PERCENTAGE_FORMAT_INT),
                  FormatNumber(std::abs(consumableWeaponsDamageScaler.Avg()), PERCENTAGE_FORMAT_INT)});
}

bool BoosterPlayerSupportersExtraDamage::CanAssign() const { return HasMountedWeapon() || HasPet(); }

void BoosterPlayerSupportersExtraDamage::Activate() {
  using namespace Model;
  PlayActivationSound();
  auto enrageWeapons = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    auto fury = std::make_unique<BoosterImpl_TowerWeaponExtraDamage>(Id(), tower.TowerWeaponsConsumable());
    fury->Effect = EffectsType::FuryBase;
    fury->DamageScaler = consumableWeaponsDamageScaler;
    AddToCollectioAndSubscribe(pieces, std::move(fury));
  };
  auto enragePet = [this](PetWeaponController& pet, BoosterPieces& pieces) {
    auto fury = std::make_unique<BoosterImpl_PetExtraDamage>(Id(), &pet);
    fury->Effect = EffectsType::FuryBase;
    fury->DamageScaler = petDamageScaler;
    AddToCollectioAndSubscribe(pieces, std::move(fury));
  };
  AddPiece<LambdaBoosterImpl_ForPlayerTower>(impl, enrageWeapons, DisposeEach);
  AddPiece<LambdaBoosterImpl_ForPlayerPets>(impl, enragePet, DisposeEach);
  ActivateEach(impl);
}

void BoosterPlayerSupportersExtraDamage::Teardown() {
  DisposeEach(impl);
  // Stopped here as well, whatever ends the pieces have announced.
  buffSound.Stop();
}

// The first start begins the sound and the last end stops it: if the weapons and the pet are both
// enraged and the pet dies, the weapons' key is still in the set and the sound goes on.
void BoosterPlayerSupportersExtraDamage::Subscribe(IBoosterHasDurationCalbacks& piece) {
  piece.EffectStarts.Add(Ref(this), [this, key = &piece] {
    if (implEffects.empty()) buffSound.Start(this, soundEffect);
    implEffects.insert(key);
  });
  piece.EffectEnds.Add(Ref(this), [this, key = &piece] {
    // A set copes where a counter would not: the weapons' piece raises EffectEnds on Dispose even
    // with no start before it, and erasing an absent key changes nothing.
    implEffects.erase(key);
    if (implEffects.empty()) buffSound.Stop();
  });
}

}  // namespace Logic::Boosters::Implementations
