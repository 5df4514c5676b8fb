/*
 * Builds a tank from the single-player data: after a short wait it copies the current platform's
 * template, initialises it with the current weapon and upgrades, makes its weapon controller the
 * scene's, and spawns the weapon.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelView.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"
#include "game/modes/tankworld/garage/TankModePlayerData.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/Log.h"
#include "runtime/object/Component.h"

namespace Logic::Global::GameMode::TankMode {

// Drops the player's tank into a scene that has no level logic.
class TestBuilder : public Component {
  FIELDS(TestBuilder, Component)

 public:
  // The build waits inside a routine, so the tank does not exist yet when this returns.
  void OnStart() override { StartRoutine(Build()); }

 private:
  Routine Build();
};

Routine TestBuilder::Build() {
  // The singletons read below must exist by the end of this wait.
  co_await Seconds(0.1f);
  Ref<TankModePlayerData> player = TankModePlayerDataHolder::Instance().singleplayerData;
  Ref<TankModeTankFacade> tank = Copy(player->CurrentPlatform()->Template())->Get<TankModeTankFacade>();
  tank->AllowCreationWithoutWeapon = true;
  UpgradesData upgrades{player->currentWeaponUpgrade, player->CurrentPlatformUpgrade()};
  Guarded("building the test tank", [&] { tank->Initialize(player->currentWeapon, nullptr, nullptr, upgrades); });
  // Set before the weapon is spawned, so that whatever the spawning sets off can already find the
  // controller.
  InfoGameplayController::instance->playerWeaponController = tank->WeaponController();
  Guarded("spawning the test tank", [&] { tank->WeaponController()->SpawnWeapon(LevelView::ToWorld({0.1f, 0.2f})); });
  tank->Reskinner()->Reskin(1);
}

}  // namespace Logic::Global::GameMode::TankMode
