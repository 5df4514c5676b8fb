/*
 * Dresses a tower on the shop's stage with its picture and a copy of the weapon in each slot that
 * holds one. SetupTower sets the tower and rebuilds the weapons if it changed; later changes of
 * one slot are ignored unless they concern the tower last set up. The copies in the two maps are
 * destroyed when their slot is filled again or cleared. Ground defences are plain pictures with a
 * preview state of their own.
 */
#include "game/shop/previews/TowerShopControl.h"

#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/shop/previews/TowerSpecialWeaponShop.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace {
const Logic::Global::PlayerTowerManager& ShownTowers() { return *Logic::Global::PlayerTowerManager::instance; }

// An empty template only clears the slot; the point may then be null, as it is read just for a new
// copy.
void ReplaceMounted(Ref<SceneObject>& mounted, Ref<SceneObject> weaponTemplate, Ref<Transform> point) {
  if (mounted) Destroy(mounted);
  mounted = weaponTemplate ? Copy(weaponTemplate, Vector2(point->Position()), {}, point) : nullptr;
}
}  // namespace

void TowerShopControl::SetupTower(int towerIndex, int towerUpgrade, bool initial) {
  if (initial) {
    towerIndex = ShownTowers().GetSelectedTower();
    towerUpgrade = ShownTowers().GetCurrentTowerUpgrade();
  }
  for (const Ref<SpriteRenderer>& image : towerSprites)
    image->sprite = ShownTowers().GetSpriteForShop(towerIndex, towerUpgrade);
  // The exchange stands first so that the new index is stored whatever initial says. Another
  // upgrade of the same tower changes the picture alone and keeps the mounted weapons.
  if (std::exchange(lastTowerIndex, towerIndex) != towerIndex || initial) CheckTowerWeapons(towerIndex);
}

void TowerShopControl::CheckTowerWeapons(int towerIndex) {
  // Clears by the entries in the maps, not by the new tower's slot count: after a tower with three
  // slots, one with two would otherwise keep the third weapon.
  for (auto* slots : {&spawnedObjects, &specialSpawnedObjects})
    for (auto& [slot, mounted] : *slots) ReplaceMounted(mounted, nullptr, nullptr);
  for (int slot = 0; slot < ShownTowers().GetTowerSpecialSlotCount(towerIndex); slot++)
    CheckSpecialTowerSlot(towerIndex, slot, -1);
  for (int slot = 0; slot < ShownTowers().GetTowerSlotCount(towerIndex); slot++) CheckTowerSlot(towerIndex, slot, -1);
}

void TowerShopControl::TowerSlotModified(int towerIndex, int slotIndex, int weaponIndex) {
  if (towerIndex == lastTowerIndex) CheckTowerSlot(towerIndex, slotIndex, weaponIndex);
}

void TowerShopControl::TowerSpecialSlotModified(int towerIndex, int slotIndex, int weaponIndex) {
  if (towerIndex == lastTowerIndex) CheckSpecialTowerSlot(towerIndex, slotIndex, weaponIndex);
}

void TowerShopControl::CheckTowerSlot(int towerIndex, int slotIndex, int weaponIndex) {
  Ref<SceneObject> weapon = weaponIndex == -1 ? ShownTowers().GetWeaponPrefabForSlotShop(towerIndex, slotIndex)
                                              : ShownTowers().GetWeaponPrefabForShop(weaponIndex);
  ReplaceMounted(spawnedObjects[slotIndex], weapon, towerSpawnPoints.at(towerIndex).weaponSpawnPoints.at(slotIndex));
}

void TowerShopControl::CheckSpecialTowerSlot(int towerIndex, int slotIndex, int weaponIndex) {
  if (weaponIndex == -1) weaponIndex = ShownTowers().GetSpecialSlotEquipedWeapon(towerIndex, slotIndex);
  // The equipped weapon may itself be NoItem, so this test comes after -1 has been replaced; the
  // slot is then left empty.
  Ref<SceneObject> weapon =
      weaponIndex == NoItem ? nullptr : ShownTowers().specialTowerWeapons->GetSpecialWeaponShopPrefab(weaponIndex);
  Ref<SceneObject>& mounted = specialSpawnedObjects[slotIndex];
  ReplaceMounted(mounted, weapon, towerSpawnPoints.at(towerIndex).specialWeaponSpawnPoints.at(slotIndex));
  if (mounted) mounted->Get<TowerSpecialWeaponShop>()->ChangeSprites(weaponIndex);
}

void TowerShopControl::CheckGroundDefenceWeapons() {
  const auto& defences = *Logic::Global::GroundDefenceManager::instance;
  for (int slot = 0; slot < std::ssize(groundDefences); slot++)
    groundDefences[slot]->sprite = defences.GetDefenceSprite(defences.GetSelectedDefenceIndex(slot));
  lastPreviewGroundDefence = NoItem;
}

// Uses the first slot that is empty or already holds the preview. With slots 0 and 1 filled and
// slot 2 empty, the first call fills slot 2 and the next one replaces the picture there. If no
// slot is free, nothing changes. CheckGroundDefenceWeapons ends the preview by putting the
// selected defences back.
void TowerShopControl::PrevievGroundDefenceWeapons(int defenceIndex) {
  for (int slot = 0; slot < std::ssize(groundDefences); slot++) {
    if (groundDefences[slot]->sprite && slot != lastPreviewGroundDefence) continue;
    groundDefences[slot]->sprite = Logic::Global::GroundDefenceManager::instance->GetDefenceSprite(defenceIndex);
    lastPreviewGroundDefence = slot;
    return;
  }
}
