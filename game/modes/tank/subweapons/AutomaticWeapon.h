#pragma once
#include "runtime/object/SceneObject.h"

namespace AutomaticWeapons {

// Least form: knows its record and its slot; it doesn't shoot yet.
class AutomaticWeapon : public Component {
 public:
  FIELDS(AutomaticWeapon, Component)

  virtual void Initialize(int dataUid, int slot) {
    dataUId = dataUid;
    slotUid = slot;
  }
  int DataUId() const { return dataUId; }
  int SlotUid() const { return slotUid; }

 private:
  int dataUId = -1, slotUid = -1;
};

}  // namespace AutomaticWeapons
