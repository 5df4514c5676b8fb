#pragma once
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/core/sound/PlaySoundSettings.h"

// What a block of an obstacle is made of.
class TankModeObstaclePartModel : public Asset {
 public:
  float health = 200;
  bool isInvulnerability = false;
  WeaponPartMaterial material = WeaponPartMaterial::Wood;
  bool hasFallDamage = true;
  float thresholdFallDistanceToDamage = 3;
  float fallDamageMultiplier = 5;  // for each unit of the fall
  PlaySoundSettings damageSfx, destroyedSfx;
  Ref<EffectData> destroyedFx;
  FIELDS(TankModeObstaclePartModel, Asset, health, isInvulnerability, material, hasFallDamage,
         thresholdFallDistanceToDamage, fallDamageMultiplier, damageSfx, destroyedSfx, destroyedFx)
};
