#pragma once
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/core/sound/PlaySoundSettings.h"

class Sprite;

// What a trap is like at one upgrade level.
class TankModeTrapModel : public Asset {
 public:
  std::vector<Ref<Sprite>> sprites, destroyedSprites;  // by the ids of its parts
  float health = 0;
  bool hasEnemyActivate = false;  // enemies and their shots set it off
  bool hasEnemyDamage = false;    // they hurt it, and it answers them as it does the tank
  WeaponPartMaterial material = WeaponPartMaterial::Wood;
  PlaySoundSettings destroyedSfx;
  Ref<EffectData> destroyedFx, damageFx;
  FIELDS(TankModeTrapModel, Asset, sprites, destroyedSprites, health, hasEnemyActivate, hasEnemyDamage, material,
         destroyedSfx, destroyedFx, damageFx)
};
