/*
 * Passes a booster's damage and duration on to the effects of an area. A cast finds out what each
 * effect supports, and the two checks are independent: one that both hurts and lasts gets both
 * values, one that does neither is left as it is.
 */
#include "game/abilities/boosters/framework/ABoosterContinuousContactReaction.h"
#include "game/combat/contacts/ContactReactionArea.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"

namespace Logic::Boosters::Implementations {

void ABoosterContinuousContactReaction::InitializeContactReactionArea(ContactReactionArea& area) const {
  for (const Ref<EffectContactsReaction>& effect : area.Effects()) {
    if (auto* hurting = dynamic_cast<IHasDamageEffect*>(effect.Get()))
      hurting->SetDamagePerSecond(imposeDamagePerSecond);
    if (auto* lasting = dynamic_cast<IHasDurationEffect*>(effect.Get())) lasting->SetDuration(imposeDuration);
  }
}

}  // namespace Logic::Boosters::Implementations
