/*
 * Listens to the island on its own object and, when that is tapped while locked, opens an info
 * window that names the level at which the tank mode unlocks.
 */
#include "game/meta/map/islands/TankModeLockedInfoPresenter.h"

#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/islands/MainMapIsland.h"
#include "game/meta/map/islands/TankModeIslandTitle.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/text/Format.h"

void TankModeLockedInfoPresenter::OnCreated() {
  Get<MainMapIsland>()->ClickedWhenLocked.Add(this, &TankModeLockedInfoPresenter::OnClockedWhenLocked);
}

void TankModeLockedInfoPresenter::OnClockedWhenLocked(MainMapIsland&) {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  // Asked at the moment of the tap, so once the mode is available the window no longer appears.
  if (TankModeManager::IsTankModeAvailable) return;
  WindowManager::CreateWindowImmediate(WindowHandler::Info, [](UIInfoWindow& info) {
    info.SetText(Format(LocalizationManager::GetTextByKey("TM_unlock_tank_mode_lock_desc"),
                        TankModeManager::MinLevelToUnlockTankMode));
    info.SetHeaderText(LocalizationManager::GetTextByKey("TM_tank_mode_name"));
  });
}
