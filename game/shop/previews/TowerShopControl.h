#pragma once
#include <map>

#include "game/data/progress/SavedInt.h"
#include "runtime/object/Component.h"

class SpriteRenderer;

// A tower on show, with the weapons in its slots. Until it is given a tower it shows nothing.
class TowerShopControl : public Component {
 public:
  struct TowerSpawnPoints {
    std::vector<Ref<Transform>> weaponSpawnPoints, specialWeaponSpawnPoints;
    RECORD(weaponSpawnPoints, specialWeaponSpawnPoints)
  };

  std::vector<Ref<SpriteRenderer>> towerSprites;
  std::vector<TowerSpawnPoints> towerSpawnPoints;
  std::vector<Ref<SpriteRenderer>> groundDefences;
  FIELDS(TowerShopControl, Component, towerSprites, towerSpawnPoints, groundDefences)

  // A weapon index of -1 stands for the one that is equipped.
  void SetupTower(int towerIndex, int towerUpgrade, bool initial);
  void CheckTowerWeapons(int towerIndex);
  void TowerSlotModified(int towerIndex, int slotIndex, int weaponIndex);
  void TowerSpecialSlotModified(int towerIndex, int slotIndex, int weaponIndex);
  void CheckTowerSlot(int towerIndex, int slotIndex, int weaponIndex);
  void CheckSpecialTowerSlot(int towerIndex, int slotIndex, int weaponIndex);
  void CheckGroundDefenceWeapons();
  void PrevievGroundDefenceWeapons(int defenceIndex);

 private:
  int lastTowerIndex = -1;
  std::map<int, Ref<SceneObject>> spawnedObjects, specialSpawnedObjects;  // by slot
  int lastPreviewGroundDefence = NoItem;
};
