#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/values/RangedFloat.h"

class IInitializator;
class PetWeaponController;
class PetWeaponGeneric;

namespace Logic::Boosters::Implementations::Model {

// A factor on the damage of all that a pet shoots. A pet that shoots nothing is left alone.
class BoosterImpl_PetExtraDamage : public IBoosterImplementation, public IBoosterHasDurationCalbacks {
 public:
  BoosterImpl_PetExtraDamage(int id, Ref<PetWeaponController> pet) : id(id), pet(pet) {}

  RangedFloat DamageScaler = 2;
  EffectsType Effect = EffectsType::None;
  PlaySoundSettings SoundEffect;

  void Activate() override;
  void Dispose() override;

 private:
  void Release(PetWeaponGeneric& shooter);
  void OnKilled(Ref<PetWeaponGeneric>) { ReturnEffect(); }
  void ReturnEffect();

  int id;
  Ref<PetWeaponController> pet;
  Ref<SceneObject> effect;
  std::shared_ptr<IInitializator> doubler;
};

}  // namespace Logic::Boosters::Implementations::Model
