/*
 * Ties the extra life logic to a component of the scene: Activate builds it for the current level
 * and starts it, OnDestroyed unhooks it.
 */
#include "game/abilities/boosters/extralife/BoosterExtraLifeHolder.h"

#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/modes/endless/logic/EndlessModeController.h"

namespace Logic::Boosters::Implementations {

void BoosterExtraLifeHolder::Activate() {
  // With a level of another mode the cast gives null, on which the constructor throws.
  impl.emplace(continuationCount,
               dynamic_cast<Global::EndlessModeController*>(InfoGameplayController::instance->levelLogic.Get()));
  // Without a pending effect no heart is placed, and without its position no broken one is shown
  // either.
  impl->EffectForPending = Model::EffectsType::BoosterHeart;
  impl->EffectForTrigger = Model::EffectsType::BoosterBrokenHeart;
  impl->Activate();
}

void BoosterExtraLifeHolder::OnDestroyed() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
