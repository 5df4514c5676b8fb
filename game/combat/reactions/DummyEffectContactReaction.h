#pragma once
#include "game/combat/reactions/EffectContactsReaction.h"

// Affects none of the targets that a detector tells apart.
class DummyEffectContactReaction : public EffectContactsReaction {
  FIELDS(DummyEffectContactReaction, EffectContactsReaction)
};
