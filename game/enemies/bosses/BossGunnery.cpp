/*
 * Gives bosses a shared recharge factor, a stepwise barrel turn and the show of a cannon shot.
 */
#include "game/enemies/bosses/BossGunnery.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/simplification/EasedRecharge.h"

namespace BossGunnery {

float RechargeFactor() { return EasedRechargeFactor(); }

bool TurnOnto(Transform& barrel, float angle) {
  float way = DeltaAngle(barrel.LocalAngle(), angle);
  // The tolerance exceeds the step, so the barrel cannot swing to and fro: 2 goes to 1.25, then
  // 0.5, which counts as on target.
  if (std::fabs(way) < 1) return true;
  barrel.Turn(Sign(way) * 0.75f);
  return false;
}

void ShowCannonShot(const Transform& muzzle) {
  EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, muzzle.Position(), 3.0f);
  SoundsManager::PlaySound("CannonShoot");
}

}  // namespace BossGunnery
