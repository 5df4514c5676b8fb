/*
 * Picks the light prefabs for the current level and puts the spotlight and the passive light into
 * the scene. For the night only the coordinates go to DayNightController; in fog the lights are
 * placed directly. Both ways need a tower with its two anchors and do nothing without one. Each
 * kind of light has one static slot, so placing a light destroys the one placed before.
 */
#include "game/level/night/TowerLights.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "game/player/tower/Tower.h"

namespace TowerLights {
namespace {

// Gives the tower only if both anchors are set, so callers can read either position after one null
// check.
Ref<Logic::Towers::Tower> TowerWithLights() {
  Ref<InfoGameplayController> game = InfoGameplayController::instance;
  Ref<PlayerWeaponController> player = game ? game->playerWeaponController : nullptr;
  Ref<Logic::Towers::Tower> tower = player ? player->GetTower() : nullptr;
  return tower && tower->spotlightPos && tower->lampPosition ? tower : nullptr;
}

// The member pointer says which record of the bonus level to use. If that record is null there is
// no light at all, and the default prefab is not taken instead.
template <class Lights, class Data>
Ref<SceneObject> Place(const Lights& lights, Ref<Data> BonusLevelData::*ofBonusLevel, Vector2 place) {
  Ref<SceneObject> prefab;
  if (Ref<BonusLevelData> level = LendingLevel()) {
    if (Ref<Data> data = (*level).*ofBonusLevel) prefab = lights.GetItemPrefab(data);
  } else {
    prefab = lights.GetItemPrefab();
  }
  return prefab ? Copy(prefab, place, {}) : nullptr;
}

// A tower that is built again has its lights again. What is left of the old ones goes.
Ref<SceneObject> Replace(Ref<SceneObject>& old, Ref<SceneObject> light) {
  Destroy(old);
  return old = light;
}

}  // namespace

Ref<BonusLevelData> LendingLevel() {
  return InitController::UseBonusLevelOverridedSettings() ? InitController::instance->LoadBonusLevelData() : nullptr;
}

Ref<SceneObject> PlaceSpotlight(Vector2 place) {
  static Ref<SceneObject> spotlight;
  Replace(spotlight, Place(DarkModeManager::instance->spotlightData, &BonusLevelData::spotlightData, place));
  // Replace has just destroyed the spotlight from before, so the tower is given the new one.
  if (auto tower = TowerWithLights(); tower && spotlight) tower->RegisterSpotlight(spotlight);
  return spotlight;
}

Ref<SceneObject> PlacePassiveLight(Vector2 place) {
  static Ref<SceneObject> lamp;
  return Replace(lamp, Place(DarkModeManager::instance->passiveLightData, &BonusLevelData::passiveLightData, place));
}

void PlaceForNight() {
  auto tower = TowerWithLights();
  if (!tower || !DayNightController::instance) return;
  Vector3 spotlight = tower->spotlightPos->Position(), lamp = tower->lampPosition->Position();
  DayNightController::instance->SetSpotlight(spotlight.x, spotlight.y);
  DayNightController::instance->SetPassiveLight(lamp.x, lamp.y);
}

// A foggy night has its lights already.
void PlaceForFog() {
  auto tower = TowerWithLights();
  if (!tower || (DarkModeManager::IsDark() && DarkModeManager::instance->IsNight())) return;
  PlaceSpotlight(tower->spotlightPos->Position());
  PlacePassiveLight(tower->lampPosition->Position());
}

}  // namespace TowerLights
