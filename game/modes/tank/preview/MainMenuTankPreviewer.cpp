#include "game/modes/tank/preview/MainMenuTankPreviewer.h"

#include "game/abilities/skills/shields/ShieldBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tankworld/garage/TankModePlayerData.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/previews/ShopLoaderSpriteCatapults.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace {
constexpr GameEventType garageChanges[] = {
    GameEventType::ON_TANK_MODULE_UPDATED, GameEventType::ON_TANK_SELECTION_CHANGED,
    GameEventType::ON_TANK_WEAPON_SELECTION_CHANGED, GameEventType::ON_TANK_SHIELD_SELECTION_CHANGED,
    GameEventType::ON_TANK_SUBWEAPON_SELECTION_CHANGED};
}

void MainMenuTankPreviewer::OnEnabled() {
  for (GameEventType change : garageChanges) EventManager::AddListener(change, this, &Self::OnGarageChanged);
  EventManager::TankModePreviewClothItem.Add(this, &Self::OnClothesChanged);
}

void MainMenuTankPreviewer::OnDisabled() {
  for (GameEventType change : garageChanges) EventManager::RemoveListener(change, this, &Self::OnGarageChanged);
  EventManager::TankModePreviewClothItem.Remove(this, &Self::OnClothesChanged);
  StopAndNullify(delayer);
}

void MainMenuTankPreviewer::SchedulePreview() {
  if (delayer) return;
  delayer = InvokeSkipOneFrame(this, [this] {
    delayer = {};
    PreviewFullTank();
  });
}

void MainMenuTankPreviewer::PreviewFullTank() {
  Ref<TankModePlayerData> player = TankModePlayerDataHolder::Instance().singleplayerData;
  projectiles->PreparePlayerProjectilesPool();
  if (tank) Destroy(tank->object);
  tank = Copy(player->CurrentPlatform()->Template(), tankHolder)->Get<TankModeTankFacade>();
  tank->Initialize(player->currentWeapon, nullptr, projectiles,
                   {player->currentWeaponUpgrade, player->CurrentPlatformUpgrade()});
  HoldStill();
  tank->WeaponController()->SpawnWeapon(tank->transform.Position());
  InputManager::Instance().SetIsInputActive(true);
  PreviewShield();
}

void MainMenuTankPreviewer::HoldStill() {
  tank->Mover()->SetEnabled(false);
  for (const Ref<WheelJoint>& wheel : tank->Mover()->Wheels())
    if (wheel) wheel->Get<Body>()->SetLocks({.x = true});
}

void MainMenuTankPreviewer::PreviewShield() {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  auto owned = TankModeManager::TankModel().CurrentShield();
  Ref<TankModeShieldData> data = owned ? TankModeManager::ShieldsDataContainer()[owned->Uid()] : nullptr;
  if (!data || !data->ShopTemplate()) return;
  auto shield = Copy(data->ShopTemplate(), tankHolder)->Get<Logic::Shield::ShieldBase>();
  HangPreview(shield->object, tank->WeaponController()->GetShieldSpawnPosition(shield->shieldType));
  shield->InitShieldForShop(owned->Uid(), owned->Upgrade(), data);
  shield->ActivateForShop();
}
