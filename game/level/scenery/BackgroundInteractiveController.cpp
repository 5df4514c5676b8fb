/*
 * A second after the start it finds the scenes for the level's season and starts a loop that,
 * after random pauses, copies one of them into its place. Which scenes may be shown is asked anew
 * at each spawn, since it depends on the light. A copy removes itself after its animation, or
 * after a fixed time if it has none.
 */
#include "game/combat/markers/Interactive.h"
#include "game/core/scenes/InitController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/level/GameSeason.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/BackgroundInteractiveData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/level/night/DarkModeManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

// Now and then something small happens in the land behind the fight. Each scene has its own place in each season.
class BackgroundInteractiveController : public Component {
 public:
  // Each list runs parallel to the scenes in the season's data: the scene at index 2 appears at
  // place 2.
  std::vector<Ref<Transform>> summerPositions, autumnPositions, winterPositions, springPositions, desertPositions;
  FIELDS(BackgroundInteractiveController, Component, summerPositions, autumnPositions, winterPositions, springPositions,
         desertPositions)

  void SetInteractiveObject(GameSeason season);
  std::vector<Ref<Interactive>> AvailableInteractives() const;  // in the present light
  void SpawnInteractive(int index);

  void OnStart() override;

 private:
  Routine Show();
  Ref<Transform> PlaceOf(const Interactive& scene) const;

  Ref<BackgroundInteractiveData> interactiveData;
  GameSeason currentSeason = GameSeason::Summer;
  Ref<LevelData> currentLevelData;
};

static Routine PlayOnce(Ref<Animator> animator) {
  if (animator->HasState("Start")) animator->Play("Start");
  // The length is read only at the end of the frame, once the animator has had time to enter the
  // state.
  co_await EndOfFrame();
  Destroy(Ref<SceneObject>(animator->object), animator->StateLength());
}

void BackgroundInteractiveController::OnStart() {
  InvokeDelayed(this, 1, [this] {
    currentLevelData = InitController::instance->LoadLevelData();
    if (currentLevelData->isBackgroundInteractiveEnable) SetInteractiveObject(currentLevelData->daySeason);
  });
}

// The battlefield's own scenes go before those loaded by the season's name. Each call that finds
// data starts a loop of its own.
void BackgroundInteractiveController::SetInteractiveObject(GameSeason season) {
  currentSeason = season;
  std::string path = BackgroundInteractiveData::PathBeforeSeason + std::string(ToText(season));
  Ref<Battlefield> land = currentLevelData ? currentLevelData->battlefield : nullptr;
  interactiveData = land && land->scenes ? land->scenes : Content::Load<BackgroundInteractiveData>(path);
  if (!interactiveData) return GameMessages::Warn("Cannot find data at " + path);
  StartRoutine(Show());
}

std::vector<Ref<Interactive>> BackgroundInteractiveController::AvailableInteractives() const {
  // Points to the flag that counts in the present light: day, night, or night with a marker. The
  // loop below then reads just that one. Each scene in the data must carry an Interactive.
  bool Interactive::*isShown = &Interactive::ShowInDayMode;
  if (DarkModeManager::instance && DarkModeManager::instance->IsEnabledAndInitialized() && currentLevelData)
    isShown = currentLevelData->darkModeContainer.isDarkModeMarkerEnable ? &Interactive::ShowInDarkModeWithMarker
                                                                         : &Interactive::ShowInDarkMode;
  std::vector<Ref<Interactive>> available;
  for (const Ref<SceneObject>& scene : interactiveData->interactive)
    if (Ref<Interactive> marker = scene->Get<Interactive>(); marker.Get()->*isShown) available.push_back(marker);
  return available;
}

Routine BackgroundInteractiveController::Show() {
  co_await Seconds(0.1f);
  // Counted once for the whole loop. If the light changes later and fewer scenes are left,
  // SpawnInteractive brings the index back into range.
  int count = static_cast<int>(AvailableInteractives().size()), index = 0;
  float delay =
      Random::Shared().Range(interactiveData->minDelayShowFirstObject, interactiveData->maxDelayShowFirstObject);
  while (true) {
    // The step is 1 to count - 1, so it never comes back to the same index: with 4 scenes, index 2
    // leads to 3, 0 or 1.
    if (count > 1) index = (index + Random::Shared().Range(1, count)) % count;  // any other one
    co_await Seconds(delay);
    SpawnInteractive(index);
    delay = Random::Shared().Range(interactiveData->minDelayShowNextObject, interactiveData->maxDelayShowNextObject);
  }
}

Ref<Transform> BackgroundInteractiveController::PlaceOf(const Interactive& scene) const {
  const auto& scenes = interactiveData->interactive;
  // Searches the full list, not the available one, so that hidden scenes don't shift the places.
  // The scene must be the original from the data, as a copy would not be found, and at() would
  // then throw.
  auto number = static_cast<size_t>(std::ranges::find(scenes, Ref<SceneObject>(scene.object)) - scenes.begin());
  switch (currentSeason) {
    case GameSeason::Summer: return summerPositions.at(number);
    case GameSeason::Autumn: return autumnPositions.at(number);
    case GameSeason::Winter: return winterPositions.at(number);
    case GameSeason::Spring: return springPositions.at(number);
    case GameSeason::Desert: return desertPositions.at(number);
    // Seasons without a list share the first summer place.
    default: return summerPositions.at(0);
  }
}

void BackgroundInteractiveController::SpawnInteractive(int index) {
  std::vector<Ref<Interactive>> available = AvailableInteractives();
  if (available.empty()) return;
  // With 2 scenes left, an index of 3 becomes 1.
  const Interactive& plan = *available[std::clamp(index, 0, static_cast<int>(available.size()) - 1)];
  Ref<SceneObject> scene = Copy(Ref<SceneObject>(plan.object));
  Vector3 scale = scene->transform.LocalScale(), own = transform.LocalScale();
  scene->transform.SetParent(PlaceOf(plan));
  scene->transform.SetLocalPosition({});
  // Takes out this object's own scale: if that is 2, a scene of scale 1 gets 0.5, and comes out at
  // 1 under a place that inherits the 2. Neither x nor y of the own scale may be 0.
  scene->transform.SetLocalScale({scale.x / own.x, scale.y / own.y, 1});
  // With an animator the scene lives for one play, without one for five seconds.
  if (Ref<Animator> animator = scene->Get<Animator>())
    StartRoutine(PlayOnce(animator));
  else
    Destroy(scene, 5);
}
