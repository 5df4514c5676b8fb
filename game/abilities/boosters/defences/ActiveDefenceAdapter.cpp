/*
 * Forwards each contact to the struck part's own CollideWith and adds nothing to it.
 */
#include "game/abilities/boosters/defences/ActiveDefenceAdapter.h"

namespace Logic::Defence {

void ActiveDefenceAdapter::ContactWith(Part::GroundDefencePart& part, Ref<Collider> other) { part.CollideWith(other); }

}  // namespace Logic::Defence
