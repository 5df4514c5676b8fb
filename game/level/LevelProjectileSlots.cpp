// The player's three slots: what is in them, how much of it, and when the next one is loaded.
#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"
#include "game/ui/level/testdrive/UIWeaponTestDriveFacade.h"
#include "runtime/Log.h"

namespace Logic::Global {

using Handed = LevelProjectileControll::Handed;

namespace {

// None where the player shoots from his own stock.
Ref<BonusLevelData> LevelWithOwnShots() {
  return InitController::UseBonusLevelOverridedSettings() ? InitController::instance->LoadBonusLevelData() : nullptr;
}

// Those that are spared end their flight first.
void EmptyPool(std::deque<Handed>& pool, bool (*isSpared)(const Projectile::BaseProjectile&) = nullptr) {
  // The pool is already empty when the first projectile is dealt with, and the list taken from it
  // lives until the loop ends. Without a test for sparing, those in flight are destroyed as well.
  for (const Handed& projectile : std::exchange(pool, {})) {
    if (!projectile) continue;
    if (isSpared && isSpared(*projectile))
      projectile->isMarkedForDestruction = true;
    else
      Destroy(Ref<SceneObject>(projectile->object));
  }
}

}  // namespace

// The widgets are initialised before the pools, because filling a pool shows its kind in the
// widget. Slot 0 is selected last, since ChangeSelectedSlot reads the types that the pools have
// set.
void LevelProjectileControll::PreparePlayerProjectilesPool() {
  PrepareSelectPanel();
  for (const auto& slot : uiControlSlots)
    if (slot) slot->InitSlot(this);
  GeneratePlayerPool();
  ChangeSelectedSlot(0);
  if (testDriveUi) testDriveUi->Init(this);
}

Ref<WeaponData> LevelProjectileControll::GetCurrentWeaponData() const {
  return WeaponDataLoader::instance->playerWeapons.at(WeaponDataLoader::instance->CurrentCatapult());
}

std::pair<ProjectileType, ProjectileType> LevelProjectileControll::GetProjectilesInSlots() const {
  // The stock counts the bought slots from 0, this class from 1: stock slot 0 is slot 1 here.
  // Hence the "- 1" wherever a slot index is passed on to the stock.
  const ProjectileController& stock = *ProjectileController::instance;
  return {stock.GetProjectileInSlotForCurrentWeapon(0), stock.GetProjectileInSlotForCurrentWeapon(1)};
}

void LevelProjectileControll::GeneratePlayerPool() {
  ResetPlayerPools();
  bool needBiggerPool = WeaponDataLoader::instance->CheckCatapultCurrentName("PlayerWeaponDoubleCatapult");
  // A test drive uses the weapon's own slots even where the level brings its own shots.
  if (LevelWithOwnShots() && !WeaponTestDriveManager::IsInTestDrive())
    GenerateBonusLevelSlots(needBiggerPool);
  else
    GenerateOwnSlots(needBiggerPool);
  Guarded("BonusLevelProjectilesSlotCountInitialized", [this] { BonusLevelProjectilesSlotCountInitialized(); });
}

// A gift ends here too.
void LevelProjectileControll::ResetPlayerPools() {
  // The initial pool is included because it holds the weapon's own projectiles during a gift. The
  // types below fall back to emptySlot, which is what marks a bought slot as free.
  for (Pool* pool : {&playersInitialPool, &playersDefaultPool, &playersFirstPool, &playersSecondPool}) EmptyPool(*pool);
  isDefaultProjectilesChanged = false;
  isPoolRecharged = {};
  poolRechargeTime = {};
  poolTypes = {};
}

void LevelProjectileControll::GenerateOwnSlots(bool needBiggerPool) {
  GenerateOnePlayerPool(GetCurrentWeaponData()->defaultProjectile, 0, needBiggerPool);
  auto [first, second] = GetProjectilesInSlots();
  if (first != emptySlot) GenerateOnePlayerPool(first, 1, false);
  if (second != emptySlot) GenerateOnePlayerPool(second, 2, false);
}

// No kind gets two slots.
void LevelProjectileControll::GenerateBonusLevelSlots(bool needBiggerPool) {
  const BonusLevelData& level = *LevelWithOwnShots();
  DefaultSlotCount = level.defaultSlotCount;
  GenerateOnePlayerPool(level.defaultSlotProjectile, 0, needBiggerPool);
  // Because emptySlot counts as taken, one test skips both empty slots and repeated kinds. If
  // slots 1 and 2 name the same new kind, slot 1 gets it and slot 2 stays empty.
  Types taken{emptySlot, level.spawnedWeapon->defaultProjectile, level.defaultSlotProjectile};
  for (int slot : {1, 2}) {
    ProjectileType type = level.GetProjectileTypeBySlotIndex(slot);
    if (std::ranges::count(taken, type)) continue;
    taken.push_back(type);
    CountOfSlot(slot) = level.GetProjectileCountBySlotIndex(slot);
    GenerateOnePlayerPool(type, slot, false);
  }
}

void LevelProjectileControll::GenerateOnePlayerPool(ProjectileType type, int poolIndex, bool needBiggerPool) {
  // When the type has no template, the slot's type, recharge time and widget stay as they were.
  if (Fill(PoolOfSlot(poolIndex), type, playerPoolHolder, needBiggerPool ? sizeBiggerPool : sizePool))
    UpdatePoolInfo(type, poolIndex);
}

void LevelProjectileControll::UpdatePoolInfo(ProjectileType type, int poolIndex) {
  // A newly filled slot can shoot at once; its recharge time counts only from the first shot.
  isPoolRecharged[poolIndex] = true;
  poolRechargeTime[poolIndex] = poolIndex == 0 ? WeaponDataLoader::instance->GetDefaultProjectileRecharge()
                                               : ProjectileController::instance->GetRechargeByType(type);
  if (auto slot = UiSlot(poolIndex)) slot->ChangeProjectileInSlot(type, poolRechargeTime[poolIndex]);
  poolTypes[poolIndex] = type;
}

// Expects 0, 1 or 2; whatever is neither 0 nor 1 ends up at the second bought slot. CountOfSlot
// does the same.
LevelProjectileControll::Pool& LevelProjectileControll::PoolOfSlot(int slotIndex) {
  return slotIndex == 0 ? playersDefaultPool : slotIndex == 1 ? playersFirstPool : playersSecondPool;
}

int& LevelProjectileControll::CountOfSlot(int slotIndex) {
  return slotIndex == 0 ? DefaultSlotCount : slotIndex == 1 ? FirstSlotCount : SecondSlotCount;
}

Ref<LevelScene_ProjectileControlSlot> LevelProjectileControll::UiSlot(int slotIndex) const {
  // A level may have fewer widgets than slots, so callers must check for none.
  return slotIndex < std::ssize(uiControlSlots) ? uiControlSlots[slotIndex] : nullptr;
}

// A launcher that is being aimed loads at once, and an empty slot sends it on to the first.
void LevelProjectileControll::ChangeSelectedSlot(int slotIndex) {
  // The new index is in place before the event, so listeners already see the new slot. That event
  // is sent even when the same slot is chosen again; ActiveSlotIndexChanged is sent only on a real
  // change.
  int before = std::exchange(activeSlotIndex, slotIndex);
  EventManager::projectileChanged();
  for (int index = 0; index < std::ssize(uiControlSlots); index++)
    if (auto slot = UiSlot(index)) slot->SetSelection(index == activeSlotIndex);
  if (auto info = InfoGameplayController::instance)
    info->isBlackHoleProjectileSelect = poolTypes.at(activeSlotIndex) == ProjectileType::BlackHole;
  if (before != activeSlotIndex) ActiveSlotIndexChanged();
}

Handed LevelProjectileControll::GetProjectileFromPlayerPool() {
  if (WeaponTestDriveManager::IsInTestDrive())
    return IsRecharged() ? WeaponTestDriveManager::GetOrCreateCurrentProjectile(this) : nullptr;
  // This comes before the check for loading, so that after falling back it is slot 0 that has to
  // be loaded. Handing one out doesn't lower the count; ProjectileShooted does that.
  if (activeSlotIndex != 0 && !HasShots(activeSlotIndex)) ChangeSelectedSlot(0);
  if (!IsRecharged()) return nullptr;
  if (HasShots(activeSlotIndex)) return Rotate(PoolOfSlot(activeSlotIndex));
  // Reached only in a level with its own shots, since slot 0 can't run out elsewhere. Even if
  // another slot is found, this call yields nothing, and the next one draws from that slot.
  LeaveEmptyDefaultSlot();
  return nullptr;
}

bool LevelProjectileControll::HasShots(int slotIndex) {
  // The level's own counts replace the stock here, and only slot 0 can be endless.
  if (Ref<BonusLevelData> level = LevelWithOwnShots())
    return CountOfSlot(slotIndex) > 0 || (slotIndex == 0 && level->defaultIsInfinitive);
  return slotIndex == 0 || ProjectileController::instance->GetCountByType(poolTypes[slotIndex]) > 0;
}

// With nothing left in any slot, the level is lost.
void LevelProjectileControll::LeaveEmptyDefaultSlot() {
  // Slot 1 goes before slot 2: with 0, 0 and 3 shots left, slot 2 is chosen and the level goes on.
  for (int slot : {1, 2})
    if (CountOfSlot(slot) > 0) return ChangeSelectedSlot(slot);
  GameMessages::BonusLostCause("Projectiles");
  levelLogic->PlayerKilled();
  StatisticController::Instance().SetLostCause(LostCause::ProjectilesWasted);
}

Handed LevelProjectileControll::GetAdditionalProjectileFromPlayerPool() {
  if (WeaponTestDriveManager::IsInTestDrive()) return WeaponTestDriveManager::GetOrCreateDefaultProjectile(this);
  // The initial pool is filled only during a gift, so this yields the weapon's own kind either
  // way. Neither loading nor the count is checked.
  return Rotate(playersInitialPool.empty() ? playersDefaultPool : playersInitialPool);
}

Handed LevelProjectileControll::GetSpecialProjectileFromPlayerPool() {
  if (WeaponTestDriveManager::IsInTestDrive()) return WeaponTestDriveManager::GetOrCreateCurrentProjectile(this);
  return activeSlotIndex == 0 ? nullptr : Rotate(PoolOfSlot(activeSlotIndex));
}

void LevelProjectileControll::ProjectileShooted(GameSide, bool isSpent) {
  if (isSpent && !WeaponTestDriveManager::IsInTestDrive()) {
    SpendShot();
    if (auto slot = UiSlot(activeSlotIndex)) slot->UseProjectile();
  }
  // Must follow SpendShot: if that ends a gift, it marks slot 0 as loaded and sets the recharge
  // time of the weapon's own kind, which this recharge then uses. A shot that isn't spent has to
  // be loaded too.
  StartRoutine(StartRecharge(activeSlotIndex));
}

void LevelProjectileControll::SpendShot() {
  if (Ref<BonusLevelData> level = LevelWithOwnShots()) {
    if (activeSlotIndex != 0 || !level->defaultIsInfinitive) CountOfSlot(activeSlotIndex)--;
  } else if (activeSlotIndex != 0) {
    ProjectileController::instance->UseProjectile(poolTypes[activeSlotIndex]);
    Additional::Modules::DodIrAreZezuzuvirIrarar::AddConsumableStat(poolTypes[activeSlotIndex]);
  } else if (isDefaultProjectilesChanged && --DefaultSlotCount <= 0) {
    ChangeDefaultProjectiles(GetCurrentWeaponData()->defaultProjectile, 0);
  }
}

// The player loads as fast in slow motion as ever, and not at all in a pause.
Routine LevelProjectileControll::StartRecharge(int poolIndex) {
  isPoolRecharged[poolIndex] = false;
  // The time is read once, before the wait, so a new kind in the slot doesn't alter a wait that
  // has begun. With 0 the slot is loaded again without waiting.
  if (float seconds = poolRechargeTime[poolIndex]; seconds > 0)
    co_await WaitForSecondsScaled(seconds, &PauseStack::SlowmoInverceScaler);
  isPoolRecharged[poolIndex] = true;
}

void LevelProjectileControll::ChangeDefaultProjectiles(ProjectileType newProjectileType, int count) {
  // An earlier gift is ended first; otherwise its projectiles would be set aside as if they were
  // the weapon's own. Given the weapon's own type, the method stops at this restoring and the
  // count is ignored.
  if (isDefaultProjectilesChanged) RestoreDefaultProjectiles();
  if (newProjectileType != GetCurrentWeaponData()->defaultProjectile)
    ReplaceDefaultProjectiles(newProjectileType, count);
  auto slot = UiSlot(0);
  if (!slot) return;
  slot->ResetProjectileCount();
  slot->SetSelection(activeSlotIndex == 0);  // the new kind has cleared it
}

void LevelProjectileControll::ReplaceDefaultProjectiles(ProjectileType type, int count) {
  DefaultSlotCount = count;
  // The weapon's own projectiles are set aside, not destroyed, so they can come back without being
  // made anew. The default pool must be empty here, or the gift would share it with them.
  playersInitialPool = std::exchange(playersDefaultPool, {});
  GenerateOnePlayerPool(type, 0, false);
  if (playersDefaultPool.empty()) return RestoreDefaultProjectiles();  // there is no such projectile
  isDefaultProjectilesChanged = true;
  EventManager::projectileChanged();
}

void LevelProjectileControll::RestoreDefaultProjectiles() {
  // Gifts that are still active are only marked, so they can finish their flight, and the idle
  // ones are destroyed. UpdatePoolInfo then puts the own kind's type and recharge time back in
  // slot 0.
  EmptyPool(playersDefaultPool, [](const Projectile::BaseProjectile& gift) { return gift.object.IsActive(); });
  playersDefaultPool = std::exchange(playersInitialPool, {});
  UpdatePoolInfo(GetCurrentWeaponData()->defaultProjectile, 0);
  isDefaultProjectilesChanged = false;
}

void LevelProjectileControll::OverrideProjectilesCountFotBonusLevel(int defaultSlot, int firstSlot, int secondSlot) {
  // Negative counts become 0: -1, 5 and 2 give 0, 5 and 2.
  DefaultSlotCount = std::max(defaultSlot, 0);
  FirstSlotCount = std::max(firstSlot, 0);
  SecondSlotCount = std::max(secondSlot, 0);
  BonusLevelProjectilesSlotCountChanged();
}

// A weapon that was bought on the way has shots of its own, which a slot of this one must not sell.
bool LevelProjectileControll::BuyProjectile() {
  if (InitController::UseBonusLevelOverridedSettings() || activeSlotIndex == 0) return false;
  auto [first, second] = GetProjectilesInSlots();
  return poolTypes[activeSlotIndex] == (activeSlotIndex == 1 ? first : second) &&
         ProjectileController::instance->BuyProjectileForCurrentWeaponSlot(activeSlotIndex - 1);
}

void LevelProjectileControll::SetProjectileInSlotIngame(ProjectileType type) {
  if (ProjectileController::instance->CheckProjectileIsEquiped(type)) return;
  // The first free slot wins, otherwise the one whose turn it is. Starting with both empty, the
  // first kind goes to 1, the second to 2, the third replaces 1 and the fourth replaces 2.
  int slot = poolTypes[1] == emptySlot ? 1 : poolTypes[2] == emptySlot ? 2 : lastEquipedSlot;
  if (poolTypes[slot] != emptySlot) ClearSlot(slot, true);
  ProjectileController::instance->EquipProjectileForCurrentWeapon(type, slot - 1);
  GenerateOnePlayerPool(type, slot, false);
  // Overrides what ClearSlot has just stored, so the turn passes to the other slot.
  lastEquipedSlot = slot == 1 ? 2 : 1;
}

void LevelProjectileControll::ClearSlot(int slotIndex, bool beforeEquip) {
  // Goes first, because the lines below read the types that it resets. The index must be 1 or 2,
  // as the stock gets it less one.
  ClearPool(slotIndex);
  ProjectileController::instance->ClearSlotForCurrentWeapon(slotIndex - 1);
  // The slot just emptied is next in turn, but when the player has emptied both, it starts again
  // at 1.
  lastEquipedSlot = !beforeEquip && poolTypes[1] == emptySlot && poolTypes[2] == emptySlot ? 1 : slotIndex;
  // An emptied slot can't stay selected, so replacing the active one during a level also sends the
  // player back to slot 0.
  if (activeSlotIndex == slotIndex) ChangeSelectedSlot(0);
}

void LevelProjectileControll::ClearPool(int slotIndex) {
  // Slot 0 is left alone: its pool is emptied only by a reset or at the end of a gift.
  if (slotIndex != 1 && slotIndex != 2) return;
  EmptyPool(PoolOfSlot(slotIndex), [](const Projectile::BaseProjectile& bought) {
    return bought.IsLaunched() || bought.Get<Projectile::AdditionalProjectile>();  // it follows one that is on its way
  });
  poolTypes[slotIndex] = emptySlot;
}

}  // namespace Logic::Global
