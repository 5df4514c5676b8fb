#include "game/enemies/units/soldiers/EnemyIslandMusket.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"

void EnemyIslandMusket::BuckshotShoot() {
  EffectManager::GetEffect(EffectManager::EffectsType::CannonShoot, projectilePositions.at(0)->Position(), 3, 0.5f);
  for (const Ref<Transform>& muzzle : projectilePositions) FireFrom(muzzle);
  SoundsManager::PlaySound("MusketFire");
}
