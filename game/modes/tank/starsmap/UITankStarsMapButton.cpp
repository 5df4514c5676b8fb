/*
 * Decides one frame after start whether the button belongs on the map as it stands, and whether it
 * carries the reward mark. A click freezes the map camera's input and opens the stars map; closing
 * that window releases the camera again. While enabled, the button also listens for collected
 * rewards, so that the mark goes out with the last one.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/level/IslandCompany.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/modes/tank/starsmap/UIStarsMap.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class Hashtable;

namespace Logic::Global::GameMode::TankMode {

// Opens the stars map from the tank's island, and carries a mark while a reward waits there.
class UITankStarsMapButton : public Component {
 public:
  Ref<Button> button;
  Ref<SceneObject> achievementNotifyIcon;
  FIELDS(UITankStarsMapButton, Component, button, achievementNotifyIcon)

  void OnEnabled() override;
  void OnStart() override { StartRoutine(ShowOnTankIsland()); }
  void OnDisabled() override;

 private:
  Routine ShowOnTankIsland();
  void OnClick();
  void OnRewardReceived(const Hashtable& message);
};

namespace {
constexpr GameEventType starRewardReceived = GameEventType::ON_TANK_MODE_STAR_MAP_REWARD_RECEIVED;

// Sets both camera flags to the same value, and does nothing where there is no map camera. Each
// hold needs a matching release, which ReleaseMap gives when the window closes.
void HoldMap(bool holds) {
  if (auto camera = MainMapCameraController::instance) camera->IsPointerOverUI = camera->IsScroll = holds;
}

void ReleaseMap(UIWindowManager::IWindow&) { HoldMap(false); }
}  // namespace

void UITankStarsMapButton::OnEnabled() {
  button->clicked.Add(this, &UITankStarsMapButton::OnClick);
  EventManager::AddListener(starRewardReceived, this, &UITankStarsMapButton::OnRewardReceived);
}

void UITankStarsMapButton::OnDisabled() {
  // The button object may already be gone at teardown, so it is tested first; the event listener
  // is removed in either case.
  if (button) button->clicked.Remove(this, &UITankStarsMapButton::OnClick);
  EventManager::RemoveListener(starRewardReceived, this, &UITankStarsMapButton::OnRewardReceived);
}

Routine UITankStarsMapButton::ShowOnTankIsland() {
  co_await NextFrame();  // by then the map has chosen its island
  constexpr int onPage = StarsMapRewards::LevelsOnPage;
  // Rounds up so that a partly filled last page is searched too: with 10 levels a page, 23 levels
  // give (23 + 9) / 10 = 3 pages.
  int pages = (TankModeManager::LevelsModel()->AmountLevels() + onPage - 1) / onPage;
  achievementNotifyIcon->SetActive(StarsMapRewards::FirstPageWithWaitingReward(pages).has_value());
  // Runs once per start, so the choice isn't made again if the map later turns to another island.
  // The episode state is tested first, and the controller instance is read only if that holds.
  object.SetActive(MainMapController::IsMapStateEpisode() &&
                   MainMapController::instance->CurrentCompany() == IslandCompany::Tank);
}

void UITankStarsMapButton::OnClick() {
  // A click while a window is still moving is dropped, before the map is held, so no hold is left
  // without a window to end it.
  if (WindowManager::Utility::IsAnyWindowInMotion()) return;
  HoldMap(true);
  WindowManager::CreateWindowImmediate(WindowHandler::TankModeStarsMap,
                                       [](UIStarsMap& stars) { stars.Closed.Add(ReleaseMap); });
}

void UITankStarsMapButton::OnRewardReceived(const Hashtable& message) {
  // Other rewards are still waiting until the message says this was the last, so the mark stays
  // until then.
  if (message.Get<bool>("isLast")) achievementNotifyIcon->SetActive(false);
}

}  // namespace Logic::Global::GameMode::TankMode
