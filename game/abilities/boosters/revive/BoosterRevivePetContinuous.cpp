#include "game/abilities/boosters/revive/BoosterRevivePetContinuous.h"

#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/pets/PetWeaponController.h"
#include "game/abilities/boosters/pets/PetWeaponGeneric.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelPetControl.h"

namespace Logic::Boosters::Implementations {

bool BoosterRevivePetContinuous::CanAssign() const { return HasPet(); }

void BoosterRevivePetContinuous::InitializeImplementation() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  Ref<Global::LevelPetControl> pets = info && info->levelLogic ? info->levelLogic->levelPetControl : nullptr;
  if (!pets || !pets->SpawnedPet()) return;
  impl.emplace(pets->SpawnedPet()->weaponGeneric);
  impl->EffectRevive = Model::EffectsType::BoosterRevive;
  impl->Revived.Add(Ref(this), [this](auto&) { PlaySounds(fxSound, 0.5f); });
}

void BoosterRevivePetContinuous::OnCooldownEnded() {
  if (impl) impl->Activate();
}

void BoosterRevivePetContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
