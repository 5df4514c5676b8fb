#pragma once
#include <memory>

#include "game/data/progress/Component.h"

// What the garage owns for the whole run, and a list of it that is read by uid.
template <class T>
using Owned = std::shared_ptr<T>;
template <class T>
using OwnedByUid = IndexerWrapperByUID<Owned<T>>;

// One good in the garage. Its saved number is its upgrade, counted from 0; without one, or below 0, it is not owned.
class GarageItem : public Logic::Global::Data::Component {
 public:
  GarageItem(const GarageItem&) = delete;  // its shop actions point to it

  bool IsBought() const { return HasData() && state >= 0; }
  // Always one that the good's tables have, whatever was saved.
  int Upgrade() const { return std::clamp(state, 0, highestUpgrade); }
  virtual void SetUpgrade(int upgrade) { ChangeState(std::min(upgrade, highestUpgrade)); }
  // At most to its last one; false when that is no rise.
  bool RaiseUpgradeTo(int upgrade) {
    if (Upgrade() >= std::min(upgrade, highestUpgrade)) return false;
    SetUpgrade(upgrade);
    return true;
  }
  // As a level of the game counts it: 0 when it is not owned.
  int Level() const { return IsBought() ? Upgrade() + 1 : 0; }

 protected:
  GarageItem(const std::string& prefix, int itemUid, const std::string& suffix, int maxUpgrade)
      : Component(prefix, std::to_string(itemUid) + suffix), highestUpgrade(std::max(maxUpgrade - 1, 0)) {
    uid = itemUid;
    Load();
  }

 private:
  int highestUpgrade;
};
