/*
 * Mounts the chosen sub-weapons on a tank platform and ties their parts to it, so that they break
 * together. Initialize first records how the loose slot pieces sit, then reads the selection and
 * spawns a weapon for each filled slot. A slot's place in subWeaponsSlotsData is also its index in
 * subWeaponsSlots, slotParts and partCache, so these lists must keep the same order. RemoveWeapon
 * undoes one mount, and the end of the game retires the weapons.
 */
#include "game/modes/tank/subweapons/TankModeTankSubWeaponsExtension.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/dependency/PartDependency.h"
#include "game/core/events/EventManager.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/subweapons/aiming/Launcher.h"
#include "game/modes/tank/subweapons/observers/SubweaponEntity.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/models/TankModeManager.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
// Adds the carried part to the carrier's dependency list, creating the component on first use, so
// one carrier can hold several parts.
void BreakWith(WeaponPart& carrier, Ref<WeaponPart> carried) {
  Ref<PartDependency> dependency = carrier.Get<PartDependency>();
  if (!dependency) dependency = carrier.object.Add<PartDependency>();
  dependency->depedencies.push_back(carried);
}
}  // namespace

void TankModeTankSubWeaponsExtension::Initialize(TankModeTankModule&, Ref<TankModeTankData> tankData, int) {
  // Must precede SpawnWeapons, since HandSlotPartTo moves the pieces away from the places recorded
  // here.
  CacheSlotParts();
  tankUid = tankData->Uid();
  if (!TankModeManager::instance) return;
  if (auto selection = TankModeManager::TankModel().SelectedSubWeapons()[tankUid])
    subWeaponsSlotsData = selection->Slots().GetAll();
  SpawnWeapons();
}

void TankModeTankSubWeaponsExtension::CacheSlotParts() {
  partCache.clear();
  for (const Ref<Transform>& part : slotParts) {
    CachedValues& cache = partCache.emplace_back();
    // Local rotation and position mean something only under the original parent, so all three are
    // kept together. Each setter captures its own piece.
    cache.CacheValue(part->Parent(), [part](Ref<Transform> parent) { part->SetParent(parent); });
    cache.CacheValue(part->LocalRotation(), [part](Quaternion rotation) { part->SetLocalRotation(rotation); });
    cache.CacheValue(part->LocalPosition(), [part](Vector3 position) { part->SetLocalPosition(position); });
  }
}

void TankModeTankSubWeaponsExtension::SpawnWeapons() {
  weaponList.clear();
  for (const auto& slot : subWeaponsSlotsData) {
    auto stock = TankModeManager::TankModel().SubWeapons()[slot->State()];
    // A slot's state is the uid of its sub-weapon. Zero or less means an empty slot, and a weapon
    // with none left in stock isn't mounted either.
    if (slot->State() <= 0 || !stock || stock->AmountComponent().Amount() <= 0) continue;
    SpawnWeapon(TankModeManager::SubWeaponsDataContainer()[stock->Uid()]->weaponTemplate.LoadFromResources(),
                stock->Uid(), slot->SlotId());
  }
}

void TankModeTankSubWeaponsExtension::SpawnWeapon(Ref<SceneObject> weaponTemplate, int subWeaponUid, int slotUid) {
  int place = GetSlotOrderIdByUid(slotUid);
  // An unknown slot gives -1, and a platform may have fewer mounts than the data has slots; both
  // end here with nothing spawned.
  if (!IsIndexOf(subWeaponsSlots, place)) return;
  Transform& mount = *subWeaponsSlots[place];
  SceneObject& mounted = *Copy(weaponTemplate, mount.Position(), mount.Rotation(), mount);

  if (auto weapon = mounted.Get<AutomaticWeapons::AutomaticWeapon>()) {
    weapon->Initialize(subWeaponUid, slotUid);
    weaponList.push_back(weapon);
    // The launcher exists only once Initialize has run. A platform without a loose piece for this
    // place skips the handover.
    if (weapon->Launcher() && IsIndexOf(partCache, place)) HandSlotPartTo(*weapon->Launcher()->GO(), place);
  }
  if (auto entity = mounted.Get<AutomaticWeapons::SubweaponEntity>()) {
    // The nearest weapon part above the mount is the carrier, so losing that part of the tank
    // takes the sub-weapon's parts with it.
    for (const Ref<WeaponPart>& part : entity->WeaponParts()) BreakWith(*mount.object.GetAbove<WeaponPart>(), part);
    CountWhenLost(*entity);
  }
  if (IsActiveScene(SceneIndex::ShopScene)) mounted.transform.SetAngle(40);
}

void TankModeTankSubWeaponsExtension::HandSlotPartTo(SceneObject& launcher, int place) {
  // The piece may still hang from an earlier launcher with a changed rotation, so it goes back to
  // its recorded pose before it is moved.
  partCache[place].Restore();
  Transform& piece = *slotParts[place];
  piece.SetParent(launcher.transform, false);
  // No rotation of its own, so the piece lines up with the launcher and turns with it.
  piece.SetLocalRotation({});
  Ref<WeaponPart> barrel = launcher.Get<WeaponPart>(), base = piece.Get<WeaponPart>();
  if (barrel && base) BreakWith(*barrel, base);
}

void TankModeTankSubWeaponsExtension::CountWhenLost(AutomaticWeapons::SubweaponEntity& entity) {
  // The flag lives in the handler itself, so each entity adds at most one to the statistic even if
  // Destroyed fires again.
  entity.Destroyed.Add(Ref(*this), [isCounted = false]() mutable {
    if (!std::exchange(isCounted, true)) Logic::Global::StatisticController::Instance().WastedSubWeapons++;
  });
}

void TankModeTankSubWeaponsExtension::RemoveWeapon(int slotUid) {
  int place = GetSlotOrderIdByUid(slotUid);
  if (!IsIndexOf(subWeaponsSlots, place) || !subWeaponsSlots[place]) return;
  // The piece hangs from the launcher by now. It must return to its own parent before the launcher
  // is destroyed, or it would go with it.
  if (IsIndexOf(partCache, place)) partCache[place].Restore();
  for (const Ref<Transform>& mounted : subWeaponsSlots[place]->Children())
    if (mounted->object.IsActive()) Destroy(mounted->object);
}

int TankModeTankSubWeaponsExtension::GetSlotOrderIdByUid(int slotUid) const {
  // For slot ids 4, 7 and 9, the uid 7 gives place 1.
  return FirstIndexWhere(subWeaponsSlotsData, [=](const auto& slot) { return slot->SlotId() == slotUid; });
}

void TankModeTankSubWeaponsExtension::OnEnabled() {
  EventManager::gameEnded.Add(this, &TankModeTankSubWeaponsExtension::OnGameEnded);
}

void TankModeTankSubWeaponsExtension::OnDisabled() {
  EventManager::gameEnded.Remove(this, &TankModeTankSubWeaponsExtension::OnGameEnded);
}

void TankModeTankSubWeaponsExtension::OnGameEnded(bool) {
  for (const auto& weapon : weaponList)
    if (weapon) weapon->Retire();
}
