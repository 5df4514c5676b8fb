/*
 * Holds the sub-weapon slots of one platform and writes a chosen sub-weapon's uid into the slot
 * that is looked up by its own uid.
 */
#pragma once
#include "game/modes/tankworld/garage/saved/GarageItem.h"
#include "game/modes/tankworld/garage/saved/SelectedElement.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
// The slots of one platform for sub-weapons, in their order.
class TankSubWeaponsForPlatform : public IHasUIDGetter {
 public:
  using Slot = Logic::Global::GameMode::TankMode::SelectedElementWithSlot;

  TankSubWeaponsForPlatform(int platformUid, std::vector<Owned<Slot>> slots)
      : uid(platformUid), slots(std::move(slots)) {}

  int Uid() const override { return uid; }
  IndexerWrapperBySlot<Owned<Slot>> Slots() const { return IndexerWrapperBySlot<Owned<Slot>>(slots); }
  void SelectSubWeapon(int slotUid, int subWeaponUid) {
    // When the lookup yields no slot, nothing is selected and the caller isn't told.
    if (Owned<Slot> slot = Slots()[slotUid]) slot->SetState(subWeaponUid);
  }

 private:
  int uid;
  std::vector<Owned<Slot>> slots;
};
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
