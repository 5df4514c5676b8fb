// Hints on aiming from the tower, and on games against others.
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/tutorials/TutorialFlight.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/storage/Saved.h"

namespace {

using Logic::Global::DataManager;

constexpr int demonstrationDots = 9;
constexpr const char* multiplayerDoneKey = "MultiplayerSpawnUnit";

struct DemonstratedShot {
  Vector2 start;  // from the upper left corner of the view
  TutorialFlight flight;
};

// Weapons that list only the first pair take the rest of the flight from its defaults. Starts lie
// below the view's corner, hence the negative y: with the corner at (-20, 10), weapon 1 starts at
// (-12, -7.5).
DemonstratedShot ShotOfWeapon(int weapon) {
  switch (weapon) {
    case 1:
    case 5: return {{8, -17.5f}, {{200, 25}, 20, 1, 4, 2}};
    case 2: return {{7.5f, -15}, {{268, 236}}};
    case 3:
    case 6: return {{8.5f, -17}, {{200, 35}, 20, 1, 5, 2}};
    case 4: return {{5.5f, -15}, {{268, 236}}};
    case 7: return {{8.5f, -17}, {{4000, 0}, 35, 3, 0, 35}};
    default: return {{7.5f, -15}, {{300, 190}}};
  }
}

}  // namespace

void TutorialManager::ShowFingerAndAiming() {
  // Comes before MakeAimingPoints, which makes no points unless the aiming setting is 1.
  DataManager::instance->EnableAiming();
  InfoGameplayController& level = *InfoGameplayController::instance;
  Vector2 corner{level.HorizontalExtendLeft(), level.VerticalExtend()};
  if (finger) Destroy(finger);
  finger = Create("Tutorials/FingerTutorial", corner + Vector2{10, -14});

  MakeAimingPoints();
  auto [start, flight] = ShotOfWeapon(DataManager::instance->GetSelectedCatapult());
  std::vector<Vector2> places = flight.Dots(corner + start, demonstrationDots);
  // Begins at 1, so the first of the 9 points stays inactive as it was made and 8 are shown. No
  // points means no pass.
  for (size_t i = 1; i < aimingPoints.size(); i++) {
    aimingPoints[i]->transform.SetPosition(places[i]);
    aimingPoints[i]->SetActive(true);
    aimingPoints[i]->Get<SpriteRenderer>()->color.a = 0.7f;
  }
}

void TutorialManager::MakeAimingPoints() {
  aimingPoints.clear();
  if (DataManager::instance->GetAimingSettings() != 1 || !EffectManager::GetAimingPrefab()) return;
  for (int i = 0; i < demonstrationDots; i++) {
    Ref<SceneObject> point = aimingPoints.emplace_back(Create("Tutorials/AimingArrowPoint", transform.Position()));
    // Each point is 0.05 smaller than the one before: from a template scale of 1, the last, at
    // index 8, gets 0.6.
    point->transform.SetLocalScale(point->transform.LocalScale() - Vector3{1, 1, 0} * (0.05f * i));
    point->SetActive(false);
  }
}

void TutorialManager::DestroyFingerAndAiming() {
  if (finger) Destroy(finger);
  // CheckFirstStart looks for this key and leaves input alone once it exists.
  Saved::SetInt(firstStartKey, 1);
  for (const Ref<SceneObject>& point : std::exchange(aimingPoints, {}))
    if (point) Destroy(point);
}

// Remembers the setting for CheckAiminState to restore. Call them in pairs: a second call before
// the restore would record the enabled state instead of the player's.
void TutorialManager::ShowAiming() {
  isAimingWasEnabled = DataManager::instance->GetAimingSettings() == 1;
  if (!isAimingWasEnabled) DataManager::instance->EnableAiming();
}

void TutorialManager::CheckAiminState() {
  if (isAimingWasEnabled)
    DataManager::instance->EnableAiming();
  else
    DataManager::instance->DisableAiming();
}

void TutorialManager::ShowAimingHelper() {
  if (!object.IsActive() || Saved::Has(ToText(SaveKey::AIMING_HELPER_WINDOW_CLOSE))) return;
  // Stops a wait already running, so calls repeated during it open one window, not several.
  helperDelay.Stop();
  helperDelay = StartRoutine(OpenAimingHelper());
}

Routine TutorialManager::OpenAimingHelper() {
  co_await Seconds(0.2f);
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
  UIBase::LoadWindow("HelpAiming");
}

// pos is in the world, since CreateFinger places the hand before it gets a parent; scale and
// angles are set after and are relative to the parent.
void TutorialManager::InstanceMultiplayerFinger(Vector2 pos, Ref<Transform> parent, Vector3 scale) {
  if (finger) Destroy(finger);
  finger = CreateFinger(pos);
  for (const auto& look : finger->GetAllBelow<SpriteRenderer>()) look->order -= 38;
  finger->transform.SetParent(parent);
  finger->transform.SetLocalScale(scale);
  finger->transform.SetLocalAngles({});
}

void TutorialManager::InstanceMultiplayerArrow(Vector2 pos, Ref<Transform> parent, Vector3 scale) {
  if (Saved::GetInt(multiplayerDoneKey) == 1 || MultiplayerTutorialStage > 1) return;
  Transform& arrow = Create("Tutorials/ArrowTutorial", {})->transform;
  arrow.SetParent(parent);
  arrow.SetLocalScale(scale);
  // Unlike the multiplayer finger's, this position is local to the parent.
  arrow.SetLocalPosition(pos);
  // Above 1, so later calls add no second arrow until the stage returns to 0.
  MultiplayerTutorialStage = 2;
}

void TutorialManager::MultiplayerTutorialCompleted() {
  Saved::SetInt(multiplayerDoneKey, 1);
  MultiplayerTutorialStage = 0;
}

// An unfinished tutorial starts over, so its arrow can appear again.
void TutorialManager::OnMultiplayerGameStarted() {
  if (Saved::GetInt(multiplayerDoneKey) != 1) MultiplayerTutorialStage = 0;
}
