#pragma once
#include "game/data/progress/Component.h"

namespace Logic::Global::GameMode::TankMode {
// The uid of what the player has chosen.
class SelectedElement : public Logic::Global::Data::Component {
 public:
  SelectedElement(const std::string& prefix, const std::string& identifier) : Component(prefix, identifier) { Load(); }

  int State() const { return state; }
  void SetState(int selectedUid) { ChangeState(selectedUid); }
};

// The uid of the sub-weapon in one slot; below 1 the slot is empty.
class SelectedElementWithSlot : public SelectedElement, public IHasSlotGetter {
 public:
  SelectedElementWithSlot(const std::string& prefix, int slotUid) : SelectedElement(prefix, std::to_string(slotUid)) {
    uid = slotUid;
  }

  int SlotId() const override { return uid; }
};
}  // namespace Logic::Global::GameMode::TankMode
