#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/pools/InitializationSettings.h"

namespace Logic::Weapon::UniversalWeapon {

// The flash at one of several muzzles: it rides on the gun, or stays where it is, at that angle.
inline void PlayShotEffect(EffectManager::EffectsType type, const Transform& muzzle, Transform& gun, bool ridesOnGun,
                           float angle) {
  constexpr float seconds = 3;
  if (type == EffectManager::EffectsType::None) return;
  if (!ridesOnGun) return EffectManager::PlayEffect(type, muzzle.Position(), seconds, angle);
  EffectManager::GetEffectWithInit(type)
      .WithPosition(muzzle.Position())
      .WithAutoReturn(seconds, false)
      .WithParent(gun)
      .GetOrCreate();
}

}  // namespace Logic::Weapon::UniversalWeapon
