#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "runtime/object/Ref.h"

class RamDamageHandler;

// What one kind of contact with a ram does, to its target and to the ram.
struct TankModeDamageByContactSource {
  ContactSource type = ContactSource::HitCollision;
  float value = 0;
  bool convertSpeedInDamage = false;  // the ram's speed counts in place of the value
  float selfDamageScaler = 0, targetDamageScaler = 0;
  Ref<RamDamageHandler> handler = nullptr;

  void SetHandler(Ref<RamDamageHandler> ram) { handler = ram; }
  float Value() const;
};
