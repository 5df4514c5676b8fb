#pragma once
#include "game/combat/reactions/EffectContactsReaction.h"
#include "runtime/object/Component.h"

// The status effect of something that does no other harm, and whether it spares its own side.
class CommonDamagesData : public Component {
 public:
  bool hasFriendlyFire = false;
  Ref<EffectContactsReaction> imposeEffect;
  FIELDS(CommonDamagesData, Component, hasFriendlyFire, imposeEffect)

  bool HasFriendlyFireRuntime = false;

  void Initialize() { ResetVariables(); }
  void ResetVariables() {
    HasFriendlyFireRuntime = hasFriendlyFire;
    if (imposeEffect) imposeEffect->ResetVariables();
  }
};
