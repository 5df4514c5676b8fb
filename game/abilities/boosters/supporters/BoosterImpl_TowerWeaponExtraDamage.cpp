/*
 * Adds a damage doubler to each living weapon and, if an effect is set, an effect that lasts until
 * the weapon dies. One looping sound and one EffectStarts serve the whole group; the last weapon's
 * death or Dispose ends them. A new Activate first takes off the doublers and effects of the one
 * before.
 */
#include "game/abilities/boosters/supporters/BoosterImpl_TowerWeaponExtraDamage.h"

#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/combat/projectile/IInitializator.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_TowerWeaponExtraDamage::Activate() {
  bool hadEffects = !effects.empty();
  ClearInitializers();
  ReturnEffects();
  // Only if effects were still showing: when the last death has emptied the map, OnKilled has
  // already announced the end.
  if (hadEffects) EffectEnds();
  float factor = DamageScaler.Random();
  for (const auto& weapon : weapons) {
    if (!weapon || weapon->IsKilled()) continue;
    if (!UseSameDamageScaler) factor = DamageScaler.Random();
    Enrage(*weapon, factor);
  }
  if (initializers.empty()) return;
  SoundsManager::PlayLoop(SoundEffect, id);
  EffectStarts();
}

void BoosterImpl_TowerWeaponExtraDamage::Enrage(Towers::TowerWeapon& weapon, float factor) {
  auto doubler = std::make_shared<LazyProjectileDamageDoubler>(id, factor);
  weapon.ProjectileInitializators().push_back(doubler);
  initializers.emplace_back(&weapon, doubler);
  // Without an effect the weapon's death needs no watching, as OnKilled only puts effects away.
  if (Effect == EffectsType::None) return;
  effects[weapon.Id()] = KeepEffect(Effect, weapon.CenterPosition()->Position());
  weapon.Killed.Add(this, &BoosterImpl_TowerWeaponExtraDamage::OnKilled);
}

void BoosterImpl_TowerWeaponExtraDamage::OnKilled(Ref<Towers::TowerWeapon> weapon) {
  weapon->Killed.Remove(this, &BoosterImpl_TowerWeaponExtraDamage::OnKilled);
  PutEffectAway(effects[weapon->Id()]);
  effects.erase(weapon->Id());
  // With three weapons enraged, the first two deaths put away just their own effects; the third
  // also stops the sound and raises EffectEnds.
  if (effects.empty()) EndEffect();
}

void BoosterImpl_TowerWeaponExtraDamage::Dispose() {
  weapons.clear();
  ReturnEffects();
  ClearInitializers();
  EndEffect();
}

void BoosterImpl_TowerWeaponExtraDamage::ClearInitializers() {
  // Walks the weapons that were given a doubler, not the weapons list, which Dispose has already
  // cleared by now.
  for (const auto& [weapon, doubler] : std::exchange(initializers, {})) {
    if (!weapon) continue;
    std::erase(weapon->ProjectileInitializators(), doubler);
    weapon->Killed.Remove(this, &BoosterImpl_TowerWeaponExtraDamage::OnKilled);
  }
}

void BoosterImpl_TowerWeaponExtraDamage::ReturnEffects() {
  for (auto& [weapon, effect] : effects) PutEffectAway(effect);
  effects.clear();
}

void BoosterImpl_TowerWeaponExtraDamage::EndEffect() {
  SoundsManager::StopSound(SoundEffect, id);
  EffectEnds();
}

}  // namespace Logic::Boosters::Implementations::Model
