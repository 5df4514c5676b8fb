#pragma once

#include "game/data/progress/SavedInt.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"
#include "game/modes/tankworld/garage/saved/SelectedElement.h"
#include "runtime/object/Scene.h"

// Least form: mounts sub-weapons on a platform in the shop, and takes them off.
class TankModeTankFacadeShop : public Component {
 public:
  struct SubWeapons {
    std::vector<Ref<Transform>> subWeaponsSlots;
    RECORD(subWeaponsSlots)
    std::vector<Owned<Logic::Global::GameMode::TankMode::SelectedElementWithSlot>> subWeaponsSlotsData;

    int GetSlotOrderIdByUid(int slotUid) const {
      return FirstIndexWhere(subWeaponsSlotsData, [=](const auto& slot) { return slot->SlotId() == slotUid; });
    }
    void SpawnWeapon(Ref<SceneObject> weaponTemplate, int /*subWeaponUid*/, int slotUid) {
      int place = GetSlotOrderIdByUid(slotUid);
      if (weaponTemplate && IsIndexOf(subWeaponsSlots, place))
        mounted[slotUid] = Copy(weaponTemplate, subWeaponsSlots[place]);
    }
    void RemoveWeapon(int slotUid) {
      if (mounted[slotUid]) Destroy(mounted[slotUid]);
    }

    std::map<int, Ref<SceneObject>> mounted;
  };

  SubWeapons subWeapons;
  FIELDS(TankModeTankFacadeShop, Component, subWeapons)

  SubWeapons& SubWeaponsExtension() { return subWeapons; }
};
