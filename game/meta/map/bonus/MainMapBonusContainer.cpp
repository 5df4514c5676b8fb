/*
 * Slides a panel in once the map has come to rest, and swaps it when another block of thirty comes
 * up. Both ways set lastStep, from which SetStarsCounter adds up the stars, and both keep their
 * motion in movingTween, so that a new slide can stop the old one.
 */
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// A panel that slides onto the map with the stars of thirty days.
class MainMapBonusContainer : public Component {
 public:
  Ref<Text> starsIndicatorText;
  FIELDS(MainMapBonusContainer, Component, starsIndicatorText)

  void ReshowPanel(int bonusBlockStep);
  void SetStarsCounter();

  void OnStart() override { StartRoutine(ShowWhenMapRests()); }

 private:
  Routine ShowWhenMapRests();
  Tween Slide(float from, float to);

  static constexpr int days = 30;

  Tween movingTween;
  int lastStep = 0;  // which thirty
};

static constexpr float starsPanelShownX = 100, starsPanelHiddenX = -100;

Routine MainMapBonusContainer::ShowWhenMapRests() {
  co_await RealSeconds(1);
  co_await While([] { return MainMapCameraController::FirstScrollActive; });
  // ReshowPanel may have come first during the waits; its slide and its step then stand.
  if (movingTween) co_return;
  lastStep = Logic::Global::DataManager::instance->LastOpenedLevel / days;
  SetStarsCounter();
  movingTween = Slide(RectTransform::Of(transform).Place().x, starsPanelShownX);
}

void MainMapBonusContainer::ReshowPanel(int bonusBlockStep) {
  if (bonusBlockStep == lastStep) return;
  // The cap is the last whole block of three bonus levels: 12 allowed ones give step 3 at most.
  lastStep = std::min(bonusBlockStep + 3 * MainMapController::instance->CurrentIsland()->GetNumberInCompany(),
                      Logic::Global::DataManager::instance->allowedBonusLevelCount / 3 - 1);
  // Stopped first, so that two slides do not pull at the panel. The new one starts from where the
  // panel is, even halfway.
  movingTween.Kill();
  movingTween = Slide(RectTransform::Of(transform).Place().x, starsPanelHiddenX).OnEnd([this] {
    // The way back in starts when the way out has ended, hence the fixed start at the hidden
    // place.
    movingTween = Slide(starsPanelHiddenX, starsPanelShownX);
  });
  SetStarsCounter();
}

void MainMapBonusContainer::SetStarsCounter() {
  int stars = 0;
  // Step 2 adds up the levels with indexes 60 to 89.
  for (int i = 0; i < days; i++) stars += Logic::Global::DataManager::instance->GetLevelStatistics(lastStep * days + i);
  starsIndicatorText->text = std::to_string(stars) + "/90";
}

Tween MainMapBonusContainer::Slide(float from, float to) {
  Ref<RectTransform> panel = RectTransform::Of(transform);
  // Reads y afresh at each step, so only x is moved here.
  return TweenValue(from, to, 0.25f, [panel](float x) { panel->SetPlace({x, panel->Place().y}); }).Owner(this);
}
