#include "game/modes/tank/starsmap/UITankStarsMapButton.h"

#include "game/core/events/EventManager.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/modes/tank/starsmap/UIStarsMap.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"

namespace Logic::Global::GameMode::TankMode {
namespace {
constexpr GameEventType starRewardReceived = GameEventType::ON_TANK_MODE_STAR_MAP_REWARD_RECEIVED;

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
  if (button) button->clicked.Remove(this, &UITankStarsMapButton::OnClick);
  EventManager::RemoveListener(starRewardReceived, this, &UITankStarsMapButton::OnRewardReceived);
}

Routine UITankStarsMapButton::ShowOnTankIsland() {
  co_await NextFrame();  // by then the map has chosen its island
  constexpr int onPage = StarsMapRewards::LevelsOnPage;
  int pages = (TankModeManager::LevelsModel()->AmountLevels() + onPage - 1) / onPage;
  achievementNotifyIcon->SetActive(StarsMapRewards::FirstPageWithWaitingReward(pages).has_value());
  object.SetActive(MainMapController::IsMapStateEpisode() &&
                   MainMapController::instance->CurrentCompany() == IslandCompany::Tank);
}

void UITankStarsMapButton::OnClick() {
  if (WindowManager::Utility::IsAnyWindowInMotion()) return;
  HoldMap(true);
  WindowManager::CreateWindowImmediate(WindowHandler::TankModeStarsMap,
                                       [](UIStarsMap& stars) { stars.Closed.Add(ReleaseMap); });
}

void UITankStarsMapButton::OnRewardReceived(const Hashtable& message) {
  if (message.Get<bool>("isLast")) achievementNotifyIcon->SetActive(false);
}

}  // namespace Logic::Global::GameMode::TankMode
