/*
 * Declares the piece of a booster that strengthens a group of tower weapons and remembers what it
 * must undo: the doublers it handed out and the effects still showing.
 */
#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/values/RangedFloat.h"

class IInitializator;
namespace Logic::Towers {
class TowerWeapon;
}

namespace Logic::Boosters::Implementations::Model {

// A factor on the damage of all that the living weapons of a tower shoot.
class BoosterImpl_TowerWeaponExtraDamage : public IBoosterImplementation, public IBoosterHasDurationCalbacks {
 public:
  BoosterImpl_TowerWeaponExtraDamage(int id, std::vector<Ref<Towers::TowerWeapon>> weapons)
      : id(id), weapons(std::move(weapons)) {}

  // If false, each living weapon draws a factor of its own.
  bool UseSameDamageScaler = true;
  RangedFloat DamageScaler = 2;
  EffectsType Effect = EffectsType::None;
  PlaySoundSettings SoundEffect;

  void Activate() override;
  void Dispose() override;

 private:
  void Enrage(Towers::TowerWeapon& weapon, float factor);
  void OnKilled(Ref<Towers::TowerWeapon> weapon);
  void ClearInitializers();
  void ReturnEffects();
  void EndEffect();

  int id;
  std::vector<Ref<Towers::TowerWeapon>> weapons;
  // Entries leave as their weapons die, and the last one to leave ends the shared sound.
  std::map<int, Ref<SceneObject>> effects;  // by their weapon's id
  // Pairs each doubler with its weapon, so that exactly that one is erased; a weapon's death does
  // not remove the pair.
  std::vector<std::pair<Ref<Towers::TowerWeapon>, std::shared_ptr<IInitializator>>> initializers;
};

}  // namespace Logic::Boosters::Implementations::Model
