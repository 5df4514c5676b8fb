#pragma once
#include <functional>

#include "runtime/object/Component.h"

// Tells whether any part of the player's tank is inside the trigger beside it.
class TankModePlayerObserver : public Component {
 public:
  std::string c_playerPartsTag = "CatapultPart";
  FIELDS(TankModePlayerObserver, Component, c_playerPartsTag)

  std::function<void()> PlayerDetected, PlayerLost;  // with the first part that enters, and the last that leaves

  bool IsPlayerInObservingZone() const { return amountPartsInZone > 0; }

  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  bool IsPlayersPart(const Collider& collider) const;

  int amountPartsInZone = 0;
};
