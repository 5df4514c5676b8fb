// The wind, rain and light of a level.
#include "game/combat/effects/EffectManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/TowerLights.h"
#include "game/level/weather/CustomWindZone.h"
#include "runtime/content/Content.h"

namespace Logic::Global {

void LevelLogic::EnableRainOnLevel() {
  // The point is the middle of the view's upper edge.
  EffectManager::PlayEffect(EffectManager::EffectsType::Rain, LevelView::ToWorld({0.5f, 1}), -1);
}

std::string LevelLogic::CheckLevelWind() const { return currentLevelData->WindParticlesName(); }

void LevelLogic::CreateLevelWindParticles(const std::string& name) {
  Additional::CustomWindZone::ChangeWindParticles(nullptr, Content::LoadTemplate("WindEffects/" + name));
}

void LevelLogic::SetupLevelWind(const std::vector<LevelWindSettings>& settings) {
  // A level without wind settings gets the default ones, so the wind is set in either case.
  LevelWindSettings first = settings.empty() ? LevelWindSettings() : settings.front();
  Additional::CustomWindZone::ChangeWind(nullptr, first.direction, first.force);
}

void LevelLogic::ChangeWindSettings(const std::vector<LevelWindSettings>& settings, int waveNum) {
  // A single setting is the one SetupLevelWind has already applied, so there is nothing to change
  // to.
  if (settings.size() < 2) return;
  auto wind = std::ranges::find(settings, waveNum, &LevelWindSettings::waveNumber);
  // A wave without a setting of its own keeps the wind that blows.
  if (wind != settings.end()) Additional::CustomWindZone::ChangeWind(nullptr, wind->direction, wind->force);
}

Routine LevelLogic::EnableNightMode() {
  co_await NextFrame();
  if (DarkModeManager::instance && DarkModeManager::instance->CheckScenes())
    DarkModeManager::instance->EnabletDarkMode();
  // Placed whether or not the dark mode was switched on above.
  TowerLights::PlaceForNight();
}

Routine LevelLogic::SetSpotlight() {
  // Waits for exactly normal speed, so a pause or slow motion holds the fog back. The level's data
  // is tested only after the wait, as it may be gone by then.
  co_await Until([] { return Time::scale == 1; });
  if (currentLevelData && currentLevelData->levelFogSettings.enableFog) SetFogInLevel();
}

void LevelLogic::SetFogInLevel() { TowerLights::PlaceForFog(); }

}  // namespace Logic::Global
