/*
 * Decides when the puzzle button on the map is visible and marked, and fills in its card count.
 * One frame after OnStart it refreshes both the state and the text; while the component is
 * enabled, the event for the faded-out loading screen refreshes the state alone. A click leaves
 * the map for the puzzle scene.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Text.h"

class Hashtable;

// The map's button for the puzzle. It counts the cards, and is marked when there is something to play.
class MainMapSecretLevelMarker : public UIBase {
 public:
  Ref<SceneObject> markerItem, mark;
  Ref<Text> valueCardText;
  Ref<Canvas> cachedCanvas;  // may be missing
  FIELDS(MainMapSecretLevelMarker, UIBase, markerItem, mark, valueCardText, cachedCanvas)

  void CheckStateMarker();
  void SetText();

  void OnButtonClickGoPuzzleScene();
  OPERATIONS(UIBase, OnButtonClickGoPuzzleScene)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OnEventHolderShowTutorial(const Hashtable&) { CheckStateMarker(); }
  Routine CheckInNextFrame();
};

void MainMapSecretLevelMarker::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_MAINMAP_LOADING_SCREEN_FADE_OUT, this, &Self::OnEventHolderShowTutorial);
}

// Takes off the listener that OnEnabled added, so a disabled marker gets no event and repeated
// enabling doesn't stack up listeners.
void MainMapSecretLevelMarker::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_MAINMAP_LOADING_SCREEN_FADE_OUT, this,
                               &Self::OnEventHolderShowTutorial);
}

void MainMapSecretLevelMarker::OnStart() {
  // Hidden until the check a frame later decides, or the mark could show for a moment without
  // cause.
  mark->SetActive(false);
  StartRoutine(CheckInNextFrame());
}

Routine MainMapSecretLevelMarker::CheckInNextFrame() {
  co_await NextFrame();
  CheckStateMarker();
  SetText();
}

void MainMapSecretLevelMarker::SetText() {
  valueCardText->text = SecretLevelManager::CardsText(SecretLevelManager::Instance().GetCardsValue());
}

void MainMapSecretLevelMarker::CheckStateMarker() {
  const SecretLevelManager& secrets = SecretLevelManager::Instance();
  mark->SetActive(secrets.IsPuzzleComplete() || secrets.IsCardsCollectComplete());

  bool showsEpisodes = MainMapController::IsMapStateEpisode();
  bool isShown = showsEpisodes && MainMapController::instance->CurrentCompany() == IslandCompany::Default;
  // With a threshold of 20, a last opened level of 20 asks for the tutorial and 19 doesn't; a
  // hidden button never asks, whatever the level.
  int reached = Logic::Global::DataManager::instance->LastOpenedLevel;
  if (isShown && reached >= secrets.SecretLevelsData().allowSecretLevelAfterLevel)
    TutorialManager::Instance().ShowTutorial(TutorialType::TutorialMapOwlTable);
  markerItem->SetActive(isShown);
  // Follows the episode state alone, so on the episode map of another company the canvas stays on
  // while markerItem is off.
  if (cachedCanvas) cachedCanvas->SetEnabled(showsEpisodes);
}

void MainMapSecretLevelMarker::OnButtonClickGoPuzzleScene() {
  ClickSoundPlay();
  InputManager::Instance().isMapBlockInput = false;
  LoadingScreen::instance->LoadScene("PuzzleScene", true);
}
