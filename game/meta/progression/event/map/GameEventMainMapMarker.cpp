/*
 * Draws one level of the event's map and starts it when it is pressed. On creation the marker
 * first works out whether it is unlocked, then sets its title, lock, stars, plate and fire from
 * that. What it knows of levels comes through small virtual questions to the event's models, so a
 * derived marker can answer for another mode and keep the drawing. A press asks whether the event
 * is disabled before it selects the level and loads the scene.
 */
#include "game/meta/progression/event/map/GameEventMainMapMarker.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/meta/map/markers/MainMapLevelCardMarker.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/config/RemoteConfig.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/TextRenderer.h"

namespace Logic::Global::GameEvents {

void GameEventMainMapMarker::OnCreated() {
  // Indexes count from zero: with 10 levels, marker 9 is the last one kept and marker 10 hides
  // with nothing filled in.
  if (Index() >= GetAmountLevels()) return object.SetActive(false);
  bool beckons = Index() == GetLastLevel() && levelIndex != GetAmountLevels() && !IsLevelHasDarkMode();
  if (beckons && !Get<Animator>())
    object.Add<Animator>().controller = AnimationManager::instance->mainMapMarkerRotation;
  SetPlateCardMarker();
  // Must come before the contents, which read isUnlocked.
  CheckMarker();
  SetContents();
}

std::string GameEventMainMapMarker::TransitionToScene() const {
  return ToText(GameEventsManager::MainModel()->gameScene);
}
bool GameEventMainMapMarker::IsLevelHasDarkMode() const { return GameEventsManager::IsLevelHasDarkMode(Index()); }
int GameEventMainMapMarker::GetLastLevel() const { return GameEventsManager::LevelsModel()->LastOpenedLevel(); }
int GameEventMainMapMarker::GetAmountLevels() const { return GameEventsManager::LevelsModel()->AmountLevels(); }

bool GameEventMainMapMarker::IsLevelCombustible() const {
  return GameEventsManager::LevelsScenariosModel()->IsLevelIsCombustible(Index());
}

int GameEventMainMapMarker::GetLevelStatistics(int level) const {
  return GameEventsManager::LevelsModel()->GetLevelStatistics(level);
}

void GameEventMainMapMarker::SetPlateCardMarker() {
  if (levelCardMarker) levelCardMarker->object.SetActive(false);
}

void GameEventMainMapMarker::CheckMarker() {
  // A level opens once it or the one before it has a result above zero. The first is tested by
  // itself, so level -1 is never asked for.
  isUnlocked = Index() == 0 || GetLevelStatistics(Index()) > 0 || GetLevelStatistics(Index() - 1) > 0;
}

void GameEventMainMapMarker::SetContents() {
  title->text = std::to_string(levelIndex);
  lock->SetActive(!isUnlocked);
  starsHolder->SetActive(isUnlocked);
  nameplate0->sprite = isUnlocked ? unlockedState : lockedState;
  isTouchToActive = isUnlocked;
  UpdateStarsColors(GetLevelStatistics(Index()));
  if (particleFire) particleFire->SetActive(false);
  if (particleFire && IsLevelCombustible()) SetCombustibleSprite();
  // Comes last, because it replaces the plate chosen above for an unlocked or locked level.
  if (Index() == GetLastLevel()) nameplate0->sprite = selectedState;
}

// A lost block catches fire from its end, and a regained one goes out from its start. Each is shown once.
void GameEventMainMapMarker::SetCombustibleSprite() {
  bool burns = GetLevelStatistics(Index()) == 0;
  // With no change to show, the fire is simply put in its present state.
  if (!GameEventsManager::LevelsModel()->IsLevelChangedState(Index())) return particleFire->SetActive(burns);
  auto levels = GameEventsManager::LevelsScenariosModel();
  // The turn is the distance from the end where the change begins. If the block ends at 7, a lost
  // level 5 has turn 2 and lights after 2 * 0.2 + 0.1 = 0.5 seconds. If it starts at 4, a regained
  // level 6 also has turn 2 and goes out after 2 * 0.5 + 0.1 = 1.1 seconds.
  int turn = burns ? levels->GetLastCombustibleLevelIndex(Index()) - Index()
                   : Index() - levels->GetFirstCombustibleLevelIndex(Index());
  // Until its turn comes, the marker shows the state from before the change.
  particleFire->SetActive(!burns);
  CallAfter(static_cast<float>(turn) * (burns ? 0.2f : 0.5f) + 0.1f, burns ? Clock::Game : Clock::Real, this,
            [this, burns] { SwitchFire(burns); });
  // Cleared now and not in the delayed call, so a marker built again in the meantime doesn't
  // repeat the show.
  GameEventsManager::LevelsModel()->SetLevelStateChanged(Index(), false);
}

void GameEventMainMapMarker::SwitchFire(bool on) {
  particleFire->SetActive(true);
  // Only the emission is switched, so flames already in the air can burn out instead of vanishing
  // with the object.
  for (Ref<ParticleSystem> flames : particleFire->GetAllBelow<ParticleSystem>()) flames->emitting = on;
}

void GameEventMainMapMarker::OnClickPlateLevel(int index) {
  // Asked for before the check below, so that a press also prompts a fresh configuration.
  RemoteConfig::ForceUpdate();
  if (GameEventsManager::MainModel()->IsDisabled())
    return WindowManager::CreateWindowImmediate(WindowHandler::Info, [](UIInfoWindow& info) {
      info.SetHeaderText(LocalizationManager::GetTextByKey("EventIsDisabled_Tittle"));
      info.SetText(LocalizationManager::GetTextByKey("EventIsDisabled_Desc"));
    });
  InitController::instance->GameEventLevelSelected(index);
  LoadingScreen::instance->LoadScene(TransitionToScene(), true);
}

}  // namespace Logic::Global::GameEvents
