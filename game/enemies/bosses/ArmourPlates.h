#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// Plates that show how much of a boss's armour is left: each stands for an equal share of it.
class ArmourPlates {
 public:
  void Restore() { amountDestroyedArmourPart = 0; }
  // Breaks one by chance for each further share that is lost.
  void WearTo(const std::vector<Ref<WeaponPart>>& plates, float health, float maxHealth);

 private:
  static Ref<WeaponPart> GetRandomPart(std::vector<Ref<WeaponPart>> parts);  // of those that are whole

  int amountDestroyedArmourPart = 0;
};
