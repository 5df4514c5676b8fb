#pragma once
#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// The spotlight on the shop's stage. It stays dark until the campaign has reached its nights.
class SpotlightShop : public Component {
 public:
  Ref<SpriteRenderer> renderer;
  FIELDS(SpotlightShop, Component, renderer)

  void SetUpgrade(int index, int upgrade) {
    const SpotlightPlayerData& spotlights = DarkModeManager::instance->spotlightData;
    renderer->SetEnabled(
        Logic::Global::DataManager::instance->GetLevelStatistics(spotlights.GetLevelToBlockUntil() - 1) > 0);
    if (renderer->Enabled()) renderer->sprite = spotlights.GetItemSprite(index, upgrade);
  }
  void ClearSpotlight() { renderer->SetEnabled(false); }
};
