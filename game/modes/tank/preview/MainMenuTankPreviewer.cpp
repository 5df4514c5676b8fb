#include "game/modes/tank/preview/MainMenuTankPreviewer.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

void MainMenuTankPreviewer::PreviewFullTank() {
  projectiles->PreparePlayerProjectilesPool();
  Ref<TankModePlayerData> player = TankModePlayerDataHolder::Instance().singleplayerData;
  if (tank) Destroy(Ref<SceneObject>(tank->object));
  tank = Copy(player->CurrentPlatform()->Template())->Get<TankModeTankFacade>();
  tank->transform.SetParent(tankHolder);
  tank->Initialize(player->currentWeapon, nullptr, projectiles,
                   {player->currentWeaponUpgrade, player->CurrentPlatformUpgrade()});
  tank->Mover()->SetEnabled(false);
  tank->WeaponController()->SpawnWeapon(tankHolder->Position());
  for (const Ref<WheelJoint>& wheel : tank->Mover()->Wheels())
    if (wheel) wheel->Get<Body>()->SetLocks({.x = true});
}
