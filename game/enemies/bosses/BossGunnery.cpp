#include "game/enemies/bosses/BossGunnery.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"

namespace BossGunnery {

float RechargeFactor() {
  Ref<InitController> game = InitController::instance;
  return game && game->IsLevelSimplified() ? game->SimplifiedShootSpeedMultiplier() : 1;
}

bool TurnOnto(Transform& barrel, float angle) {
  float way = DeltaAngle(barrel.LocalAngle(), angle);
  if (std::fabs(way) < 1) return true;
  barrel.Turn(Sign(way) * 0.75f);
  return false;
}

void ShowCannonShot(const Transform& muzzle) {
  EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, muzzle.Position(), 3.0f);
  SoundsManager::PlaySound("CannonShoot");
}

}  // namespace BossGunnery
