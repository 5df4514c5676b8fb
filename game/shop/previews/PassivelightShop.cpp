/*
 * Lights the stage's lamps up to an upgrade, or puts them all out while the level before the
 * blocking one has no positive statistics.
 */
#include "game/shop/previews/PassivelightShop.h"

#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void PassivelightShop::SetUpgrade(int index, int upgrade) {
  const PassivelightPlayerData& lamps = DarkModeManager::instance->passiveLightData;
  if (Logic::Global::DataManager::instance->GetLevelStatistics(lamps.GetLevelToBlockUntil() - 1) <= 0)
    return ClearSpotlight();
  // Sprites are replaced only when the index changes; the exchange stores the new one in the same
  // step.
  if (std::exchange(lastLightIndex, index) != index)
    for (int i = 0; i < lamps.GetMaxUpgrade(index); i++) lights.at(i)->sprite = lamps.GetItemSprite(index, i);
  LightUpTo(upgrade);
}

void PassivelightShop::LightUpTo(int last) {
  // Upgrade 2 lights lamps 0, 1 and 2.
  for (int i = 0; i < std::ssize(lights); i++) lights[i]->SetEnabled(i <= last);
}
