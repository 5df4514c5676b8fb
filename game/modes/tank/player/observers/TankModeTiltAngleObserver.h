/*
 * Remembers the angle of a unit's first critical part at Initialize and destroys that part once it
 * has rolled too far from there. Without a critical part nothing is watched.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"

// Ends a unit that has tipped over.
class TankModeTiltAngleObserver : public Component {
 public:
  float minRollAngle = -75, maxRollAngle = 75;  // from the angle at which it began
  FIELDS(TankModeTiltAngleObserver, Component, minRollAngle, maxRollAngle)

  void Initialize() {
    weaponGeneric = Get<Logic::Weapon::WeaponGeneric>();
    if (!weaponGeneric) return;
    const auto& parts = weaponGeneric->weaponParts;
    auto critical = std::ranges::find_if(parts, [](const auto& part) { return part && part->isCriticalPart; });
    mainPart = critical == parts.end() ? nullptr : *critical;
    // Comes after mainPart is chosen, since CurrentAngle gives 0 without it.
    defaultAngle = CurrentAngle();
  }

  float CurrentAngle() const { return mainPart ? DeltaAngle(0, mainPart->transform.Angle()) : 0; }

  void OnFrame() override {
    if (!mainPart || !weaponGeneric || weaponGeneric->IsDestroyed()) return;
    // Differences wrap around the full circle: begun at 350 degrees, which reads as -10, and now
    // at 70, the roll is 80 and beyond a limit of 75.
    float roll = DeltaAngle(defaultAngle, CurrentAngle());
    if (roll > maxRollAngle || roll < minRollAngle) mainPart->PartDestroyed(false);
  }

 private:
  Ref<Logic::Weapon::WeaponGeneric> weaponGeneric;
  Ref<WeaponPart> mainPart;
  float defaultAngle = 0;
};
