#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tank/subweapons/AutomaticWeapon.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"
#include "game/modes/tankworld/garage/saved/SelectedElement.h"

namespace AutomaticWeapons {
class SubweaponEntity;
}

// Puts the sub-weapons that the player has chosen for a platform on its mounts, and silences them when the level ends.
class TankModeTankSubWeaponsExtension : public Component, public ITankModeTankModuleExtension {
 public:
  std::vector<Ref<Transform>> subWeaponsSlots;  // in the order of the platform's slots
  std::vector<Ref<Transform>> slotParts;        // a piece of each mount that turns and breaks with the barrel, if any
  FIELDS(TankModeTankSubWeaponsExtension, Component, subWeaponsSlots, slotParts)

  void Initialize(TankModeTankModule& module, Ref<TankModeTankData> tankData, int upgradeLevel) override;
  void SpawnWeapons();
  void SpawnWeapon(Ref<SceneObject> weaponTemplate, int subWeaponUid, int slotUid);
  void RemoveWeapon(int slotUid);
  int GetSlotOrderIdByUid(int slotUid) const;  // -1 for none
  const std::vector<Ref<AutomaticWeapons::AutomaticWeapon>>& WeaponList() const { return weaponList; }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void CacheSlotParts();
  void HandSlotPartTo(SceneObject& launcher, int place);
  void CountWhenLost(AutomaticWeapons::SubweaponEntity& entity);
  void OnGameEnded(bool);

  int tankUid = 0;
  std::vector<Owned<Logic::Global::GameMode::TankMode::SelectedElementWithSlot>> subWeaponsSlotsData;
  std::vector<Ref<AutomaticWeapons::AutomaticWeapon>> weaponList;
  std::vector<CachedValues> partCache;
};
