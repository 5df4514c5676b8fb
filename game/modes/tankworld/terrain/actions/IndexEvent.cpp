/*
 * Decides for a block index whether an event fires, then runs its actions in their order. Check
 * tests the position first; for the types other than single it then weighs the probability against
 * a value drawn from the index and the event's seed.
 */
#include "game/modes/tankworld/terrain/actions/IndexEvent.h"

#include "game/modes/tankworld/terrain/QuickTerrain.h"

namespace QuickTerrain2D {

void IndexEvent::Check(int index, QuickTerrain& qt) {
  if (!Matches(index)) return;
  if (type != EType::single) {
    // The seed has to be derived from the terrain's master seed before its value is used below.
    seed.initialize(qt.master_seed.value);
    if (probability <= NoiseSample::normalized_value(static_cast<float>(index), seed.value)) return;
  }
  do_stuff(qt, index);
}

// A step of 0 matches index 0 alone for repeat, and nothing for range or ray. Steps may be
// negative: a range from 5 to -1 by -2 matches 5, 3, 1 and -1.
bool IndexEvent::Matches(int index) const {
  switch (type) {
    case EType::single: return single_predicate(index);
    case EType::repeat: return repeat_predicate(index);
    case EType::range: return range_predicate(index);
    case EType::ray: return ray_predicate(index);
    default: return false;
  }
}

// The last block of a stretch of other noise leads back to the terrain's own.
void IndexEvent::do_stuff(QuickTerrain& qt, int index) {
  for (const std::shared_ptr<EventAction>& action : actions) {
    if (!action) continue;
    action->Action(qt);
    // A range from 2 to 8 by 3 fires at 2, 5 and 8, and at 8 the noise just set is replaced again.
    if (type == EType::range && index == end && dynamic_cast<ChangeNoiseAction*>(action.get()))
      qt.ReplaceNoise(qt.noise_list, 1);
  }
}

std::string IndexEvent::get_label() const {
  std::string from = std::to_string(start), every = ": " + std::to_string(step);
  switch (type) {
    case EType::single: return from;
    case EType::repeat: return every;
    case EType::range: return from + " -> " + std::to_string(end) + " " + every;
    case EType::ray: return from + " -> " + every;
    default: return "_";
  }
}

}  // namespace QuickTerrain2D
