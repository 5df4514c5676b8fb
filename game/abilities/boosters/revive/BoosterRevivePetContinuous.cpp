/*
 * Links a repeating booster to the pet that the level has spawned. Setup looks the pet up once and
 * builds a reviver for it, each ended cooldown activates that reviver, and disposal passes on to
 * it. With no pet at setup the reviver stays empty and the cooldowns do nothing.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/revive/BoosterImpl_RevivePet.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelPetControl.h"

namespace Logic::Boosters::Implementations {

// Brings back the pet, again and again. It sounds only when the pet comes back.
class BoosterRevivePetContinuous : public ABoosterContinuous {
 public:
  PlaySoundSettings fxSound;
  FIELDS(BoosterRevivePetContinuous, ABoosterContinuous, fxSound)

  bool CanAssign() const override;

 protected:
  // Silent on purpose, because a round may find the pet alive; the Revived handler plays the
  // sound.
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  std::optional<Model::BoosterImpl_RevivePet> impl;
};

bool BoosterRevivePetContinuous::CanAssign() const { return HasPet(); }

void BoosterRevivePetContinuous::InitializeImplementation() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  // Each link is tested before the next is followed, so a missing controller or level gives null
  // here.
  Ref<Global::LevelPetControl> pets = info && info->levelLogic ? info->levelLogic->levelPetControl : nullptr;
  // The lookup isn't repeated later, so a pet spawned after this point is not picked up until the
  // next setup.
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
