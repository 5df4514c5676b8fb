#pragma once
#include "game/enemies/bosses/santa/SantaBoss.h"

namespace Logic::Weapon {

// The sleigh as a herald of itself: nothing hurts it, and after one ride it is gone.
class DemoSantaBoss : public SantaBoss {
  FIELDS(DemoSantaBoss, SantaBoss)

 public:
  void SpawnWeapon() override;
  void WeaponDestroyed() override;

 protected:
  void PathCompleted() override;
};

}  // namespace Logic::Weapon
