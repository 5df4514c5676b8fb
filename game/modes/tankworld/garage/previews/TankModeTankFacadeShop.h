#pragma once
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"
#include "game/modes/tankworld/garage/saved/SelectedElement.h"
#include "runtime/object/SceneObject.h"

class ITankModeTankPlatformReskinner;
class TankModeTankEngineParticles;
class TankModeTankWeaponReskinner;

// A platform on show in the shop, with the mounts of its weapon and its sub-weapons.
class TankModeTankFacadeShop : public Component, public ITankModeTankFacade {
 public:
  struct SubWeapons {
    std::vector<Ref<Transform>> subWeaponsSlots;  // in the order of the platform's slots
    RECORD(subWeaponsSlots)

    std::vector<Owned<Logic::Global::GameMode::TankMode::SelectedElementWithSlot>> subWeaponsSlotsData;

    // Reads the slots once and mounts what they hold; a later change of selection is not followed
    // by itself.
    void Initialize(int tankUid);
    void SpawnWeapons();
    void SpawnWeapon(Ref<SceneObject> weaponTemplate, int subWeaponUid, int slotUid);
    int GetSlotOrderIdByUid(int slotUid) const;
    // Clears the mount only: the saved slot and its stock stay as they are.
    void RemoveWeapon(int slotUid);
  };

  Ref<Transform> connectorPlatform2WeaponPosition;
  Ref<TankModeTankData> tankData;
  SubWeapons subWeapons;
  FIELDS(TankModeTankFacadeShop, Component, connectorPlatform2WeaponPosition, tankData, subWeapons)

  void Initialize();
  void Attach(Ref<TankModeTankWeaponReskinner> newWeapon);

  Ref<TankModeTankData> Data() const override { return tankData; }
  Ref<ITankModeTankPlatformReskinner> Reskinner() const { return reskinner; }
  Ref<TankModeTankWeaponReskinner> Weapon() const { return weapon; }
  SubWeapons& SubWeaponsExtension() { return subWeapons; }
  Ref<TankModeTankEngineParticles> EngineParticles() const;

 private:
  // Null until Initialize() has run, and after it too if the platform has no reskinner.
  Ref<ITankModeTankPlatformReskinner> reskinner;
  // Refers to the weapon attached last, and is null before the first Attach().
  Ref<TankModeTankWeaponReskinner> weapon;
};
