// The wind, rain and light of a level.
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "game/level/weather/CustomWindZone.h"
#include "game/player/tower/Tower.h"
#include "runtime/content/Content.h"

namespace Logic::Global {
namespace {

// Gives the tower only if both of its light mounts are set, and null if the player, the tower or a
// mount is absent. One null check by the caller is thus enough to use both positions.
Ref<Towers::Tower> TowerWithLights() {
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  Ref<Towers::Tower> tower = player ? player->GetTower() : nullptr;
  return tower && tower->spotlightPos && tower->lampPosition ? tower : nullptr;
}

// A bonus level brings its own light, or none; elsewhere the player has his.
template <class Lights, class Data>
Ref<SceneObject> PlaceLight(const Lights& lights, Ref<Data> BonusLevelData::*ofBonusLevel, const Transform& where) {
  // Stays null when nothing is selected or the bonus level has no data for this light, and then
  // nothing is copied. A bonus level without its own light does not fall back on the player's
  // selection.
  Ref<SceneObject> prefab;
  if (InitController::UseBonusLevelOverridedSettings()) {
    if (Ref<Data> data = (*InitController::instance->LoadBonusLevelData()).*ofBonusLevel)
      prefab = lights.GetItemPrefab(data);
  } else if (lights.GetSelectedItem() != NoItem) {
    prefab = lights.GetItemPrefab();
  }
  return prefab ? Copy(prefab, where.Position(), {}) : nullptr;
}

}  // namespace

void LevelLogic::EnableRainOnLevel() {
  EffectManager::PlayEffect(EffectManager::EffectsType::Rain, LevelView::ToWorld({0.5f, 1}), -1);
}

std::string LevelLogic::CheckLevelWind() const { return currentLevelData->WindParticlesName(); }

void LevelLogic::CreateLevelWindParticles(const std::string& name) {
  Additional::CustomWindZone::ChangeWindParticles(nullptr, Content::LoadTemplate("WindEffects/" + name));
}

void LevelLogic::SetupLevelWind(const std::vector<LevelWindSettings>& settings) {
  // A level without wind settings gets the default values, so ChangeWind is called either way.
  LevelWindSettings first = settings.empty() ? LevelWindSettings() : settings.front();
  Additional::CustomWindZone::ChangeWind(nullptr, first.direction, first.force);
}

void LevelLogic::ChangeWindSettings(const std::vector<LevelWindSettings>& settings, int waveNum) {
  // A single entry is the opening wind that SetupLevelWind applies, so there is nothing to change
  // to later.
  if (settings.size() < 2) return;
  // A wave without an entry keeps the wind that blows already. If two entries name the same wave,
  // the first one counts.
  auto wind = std::ranges::find(settings, waveNum, &LevelWindSettings::waveNumber);
  if (wind != settings.end()) Additional::CustomWindZone::ChangeWind(nullptr, wind->direction, wind->force);
}

Routine LevelLogic::EnableNightMode() {
  co_await NextFrame();
  if (DarkModeManager::instance && DarkModeManager::instance->CheckScenes())
    DarkModeManager::instance->EnabletDarkMode();
  Ref<Towers::Tower> tower = TowerWithLights();
  // Dark mode is switched on before this check, so a tower without mounts skips just the placing
  // of the two lights.
  if (!tower || !DayNightController::instance) co_return;
  Vector3 spotlight = tower->spotlightPos->Position(), lamp = tower->lampPosition->Position();
  DayNightController::instance->SetSpotlight(spotlight.x, spotlight.y);
  DayNightController::instance->SetPassiveLight(lamp.x, lamp.y);
}

Routine LevelLogic::SetSpotlight() {
  // Holds back until time runs at exactly normal speed. The tower and the level data are looked up
  // after the wait, so the checks apply to what exists then.
  co_await Until([] { return Time::scale == 1; });
  Ref<Towers::Tower> tower = TowerWithLights();
  if (tower && currentLevelData && currentLevelData->levelFogSettings.enableFog) SetFogInLevel(*tower);
}

// Relies on SetSpotlight having checked the tower through TowerWithLights, as both mounts are
// dereferenced here.
void LevelLogic::SetFogInLevel(Towers::Tower& tower) {
  const DarkModeManager& lights = *DarkModeManager::instance;
  if (auto spotlight = PlaceLight(lights.spotlightData, &BonusLevelData::spotlightData, *tower.spotlightPos))
    tower.RegisterSpotlight(spotlight);
  // The tower is told of the spotlight alone; the passive light is just placed at the lamp.
  PlaceLight(lights.passiveLightData, &BonusLevelData::passiveLightData, *tower.lampPosition);
}

}  // namespace Logic::Global
