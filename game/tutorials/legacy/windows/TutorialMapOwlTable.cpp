/*
 * Moves the map to the marker of the first owl level, puts a sign beside it, and after the button
 * leaves a finger there if that level's card is still to be collected. OnStart runs ShowSign,
 * which holds the map and places the sign after a short wait. The button stops that routine,
 * clears the sign, frees the map and completes the lesson. HoldMap sets two flags shared with
 * other screens, so OnDisabled releases them too if the window goes another way.
 */
#include "game/core/scenes/InputManager.h"
#include "game/data/records/story/SecretLevelsData.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

// Leads the map to the first day with an owl, and shows its sign.
class TutorialMapOwlTable : public TutorialBase {
 public:
  Ref<SceneObject> attentionTemplate;
  float attentionTemplateAngle = 0;
  FIELDS(TutorialMapOwlTable, TutorialBase, attentionTemplate, attentionTemplateAngle)

  void OnButtonClickHideWindow() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  static int FirstOwlLevel();
  static Ref<Transform> Marker();
  static void HoldMap(bool held);
  Routine ShowSign();
  void PointAt(Vector3 place) const;

  Ref<SceneObject> attentionObject;
  RoutineHandle showing;
};

void TutorialMapOwlTable::OnButtonClickHideWindow() {
  ClickSoundPlay();
  // Stopped before the sign is destroyed, or a press during the short wait would let the routine
  // put up a new one.
  showing.Stop();
  Destroy(attentionObject);
  HoldMap(false);
  if (Marker() && !SecretLevelManager::Instance().CheckLevelCardCollected(FirstOwlLevel()))
    PointAt(Marker()->Position());
  Complete(fadeDuration);
}

void TutorialMapOwlTable::OnStart() {
  TutorialBase::OnStart();
  if (MainMapController::instance) showing = StartRoutine(ShowSign());
}

// The purse can be touched over the lesson: the arrow would point at its shop's goods.
void TutorialMapOwlTable::OnFrame() {
  if (attentionObject) attentionObject->SetActive(IsTopmostWindow());
}

void TutorialMapOwlTable::OnDisabled() { HoldMap(false); }

int TutorialMapOwlTable::FirstOwlLevel() {
  return SecretLevelManager::Instance().SecretLevelsData().allowSecretLevelAfterLevel;
}

Ref<Transform> TutorialMapOwlTable::Marker() {
  Ref<MainMapController> map = MainMapController::instance;
  // The level is used as an index, so with five markers level 4 is the last that has one. Callers
  // must expect null, also when there is no map.
  return map && FirstOwlLevel() < std::ssize(map->LevelMarkers()) ? map->LevelMarkers()[FirstOwlLevel()] : nullptr;
}

void TutorialMapOwlTable::HoldMap(bool held) {
  if (InputManager::instance) InputManager::instance->isMapBlockInput = held;
  if (TutorialManager::instance) TutorialManager::instance->isShowMapTutorial = held;
}

Routine TutorialMapOwlTable::ShowSign() {
  MainMapController::instance->ForceEnterInEpisodes(MapIslandContainer::Instance().summer);
  HoldMap(true);
  co_await Seconds(0.1f);
  // OnCreated has lifted these objects once already. A second lift is harmless, as each stores its
  // own way back.
  SetHighlightObject();
  if (!Marker()) co_return;
  Vector3 place = Marker()->Position();
  if (attentionTemplate) {
    attentionObject = Copy(attentionTemplate, place + Vector3{-0.85f, 1.6f, 0}, {});
    attentionObject->transform.SetAngle(attentionTemplateAngle);
  }
  // Aims the camera left of the marker, which then stands towards the right of the view. At x 20,
  // with size 5 and aspect 2, the target is 20 - 10 + 1 = 11.
  MainMapCameraController::instance->MoveToPosition(place.x - Camera::Main()->size * Screen::Aspect() + 1, 0, 0.1f);
}

void TutorialMapOwlTable::PointAt(Vector3 place) const {
  Ref<MainMapCameraController> camera = MainMapCameraController::instance;
  camera->IsScroll = true;
  camera->MoveToPosition(place.x, 0, 1);
  // Scrolling ends after the one second that the move takes, counted in real time so that a paused
  // game does not hold it up.
  CallAfter(1, Clock::Real, camera, [camera] { camera->IsScroll = false; });
  // The delay lets the window fade before the finger comes.
  TutorialManager::Instance().ShowFinger(place.x, place.y + 1, TutorialManager::ShopTutorialState::SIMPLE_FINGER,
                                         camera->fingerScale, nullptr, fadeDuration, 0, "Effects");
}
