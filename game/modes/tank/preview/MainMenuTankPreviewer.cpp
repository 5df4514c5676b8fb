/*
 * Builds a copy of the selected tank under a holder, with its weapon and shield, and replaces it
 * when the garage or the clothes change. Events do not rebuild directly: they go through
 * SchedulePreview, which waits a frame and then calls PreviewFullTank. A rebuild discards the
 * previous tank, so no state is carried from one to the next except the reference to the tank
 * itself.
 */
#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/CharacterBodyRegion.h"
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
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

class Hashtable;

// The player's tank in the main menu: the very one of the levels, but held where it stands.
class MainMenuTankPreviewer : public Component {
 public:
  Ref<Transform> tankHolder;
  Ref<Logic::Global::LevelProjectileControll> projectiles;
  FIELDS(MainMenuTankPreviewer, Component, tankHolder, projectiles)

  void PreviewFullTank();
  void SchedulePreview();  // all changes of one frame cost one rebuild
  OPERATIONS(Component, PreviewFullTank, SchedulePreview)

  void OnEnabled() override;
  void OnStart() override { PreviewFullTank(); }
  void OnDisabled() override;

 private:
  void OnGarageChanged(const Hashtable&) { SchedulePreview(); }
  void OnClothesChanged(CharacterBodyRegion, int) { SchedulePreview(); }
  void HoldStill();
  void PreviewShield();

  // Set while a rebuild is pending; SchedulePreview takes it as the sign that nothing more need be
  // scheduled.
  RoutineHandle delayer;
  Ref<TankModeTankFacade> tank;
};

namespace {
// Both OnEnabled and OnDisabled walk this list, so an event added here is also unsubscribed.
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
  // Keeps a pending rebuild from running after disabling. The handle must be emptied too, or
  // SchedulePreview would return early from then on.
  StopAndNullify(delayer);
}

void MainMenuTankPreviewer::SchedulePreview() {
  if (delayer) return;
  delayer = InvokeSkipOneFrame(this, [this] {
    // Emptied before the rebuild, so that a change reported during it can schedule another.
    delayer = {};
    PreviewFullTank();
  });
}

// Needs a selected platform with a template. The steps build on each other: the copy yields the
// facade, Initialize gives it weapon and upgrades, and the mover and weapon controller are used
// after that.
void MainMenuTankPreviewer::PreviewFullTank() {
  Ref<TankModePlayerData> player = TankModePlayerDataHolder::Instance().singleplayerData;
  projectiles->PreparePlayerProjectilesPool();
  // There is no tank at the first build; later the old one has to go, or two would stand in the
  // holder.
  if (tank) Destroy(tank->object);
  tank = Copy(player->CurrentPlatform()->Template(), tankHolder)->Get<TankModeTankFacade>();
  tank->Initialize(player->currentWeapon, nullptr, projectiles,
                   {player->currentWeaponUpgrade, player->CurrentPlatformUpgrade()});
  HoldStill();
  tank->WeaponController()->SpawnWeapon(tank->transform.Position());
  InputManager::Instance().SetIsInputActive(true);
  // Comes last because the shield's place is asked of the new tank's weapon controller.
  PreviewShield();
}

void MainMenuTankPreviewer::HoldStill() {
  tank->Mover()->SetEnabled(false);
  // Disabling the mover ends the driving but does not hold the wheels, so their bodies are locked
  // along x to keep the tank from rolling away. Empty wheel slots are skipped.
  for (const Ref<WheelJoint>& wheel : tank->Mover()->Wheels())
    if (wheel) wheel->Get<Body>()->SetLocks({.x = true});
}

void MainMenuTankPreviewer::PreviewShield() {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  auto owned = TankModeManager::TankModel().CurrentShield();
  // Without an owned shield the data stays null, and the method returns before anything is copied.
  Ref<TankModeShieldData> data = owned ? TankModeManager::ShieldsDataContainer()[owned->Uid()] : nullptr;
  if (!data || !data->ShopTemplate()) return;
  auto shield = Copy(data->ShopTemplate(), tankHolder)->Get<Logic::Shield::ShieldBase>();
  HangPreview(shield->object, tank->WeaponController()->GetShieldSpawnPosition(shield->shieldType));
  shield->InitShieldForShop(owned->Uid(), owned->Upgrade(), data);
  shield->ActivateForShop();
}
