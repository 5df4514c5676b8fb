#pragma once
#include "game/combat/reactions/EffectContactsReaction.h"

// Least form: its strength and its duration; it imposes nothing yet.
class AcidEffectContactsReaction : public EffectContactsReaction {
 public:
  float durationTime = 3, damagePerSecond = 15;
  FIELDS(AcidEffectContactsReaction, EffectContactsReaction, durationTime, damagePerSecond)

  float DurationTimeRuntime = 0, DamagePerSecondRuntime = 0;

  void SetDuration(float duration) { DurationTimeRuntime = duration; }
  void SetDamagePerSecond(float damage) { DamagePerSecondRuntime = damage; }
};
