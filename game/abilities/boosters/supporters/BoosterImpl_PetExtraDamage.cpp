/*
 * Adds a damage doubler to a pet's projectile initializers and, if an effect is set and the pet
 * lives, an effect with a looping sound. Activate first undoes its previous run, so doublers do
 * not pile up. The pet's death ends only the effect and the sound; the doubler stays until Dispose
 * or the next Activate.
 */
#include "game/abilities/boosters/supporters/BoosterImpl_PetExtraDamage.h"

#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/sound/SoundsManager.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PetExtraDamage::Activate() {
  if (!pet || !dynamic_cast<IHasProjectileInitializators*>(pet->weaponGeneric.Get())) return;
  PetWeaponGeneric& shooter = *pet->weaponGeneric;
  Release(shooter);
  ReturnEffect();
  doubler = std::make_shared<LazyProjectileDamageDoubler>(id, DamageScaler.Random());
  shooter.ProjectileInitializators().push_back(doubler);
  // A dead pet's effect would never end, for he is not killed again.
  if (Effect == EffectsType::None || shooter.IsDestroyed) return;
  effect = KeepEffectUnder(Effect, shooter.EffectsParent());
  SoundsManager::PlayLoop(SoundEffect, id);
  shooter.BaseKilled.Add(this, &BoosterImpl_PetExtraDamage::OnKilled);
  EffectStarts();
}

void BoosterImpl_PetExtraDamage::Dispose() {
  if (pet && pet->weaponGeneric) Release(*pet->weaponGeneric);
  pet = nullptr;
  ReturnEffect();
}

void BoosterImpl_PetExtraDamage::Release(PetWeaponGeneric& shooter) {
  std::erase(shooter.ProjectileInitializators(), doubler);
  // Goes together with the doubler, so that a repeated Activate does not leave OnKilled subscribed
  // twice.
  shooter.BaseKilled.Remove(this, &BoosterImpl_PetExtraDamage::OnKilled);
}

void BoosterImpl_PetExtraDamage::ReturnEffect() {
  // Effect and sound start together, so without an effect there is no sound to stop and no end to
  // announce.
  if (!effect) return;
  SoundsManager::StopSound(SoundEffect, id);
  PutEffectAway(effect);
  EffectEnds();
}

}  // namespace Logic::Boosters::Implementations::Model
