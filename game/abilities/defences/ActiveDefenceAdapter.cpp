#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/defences/IActiveDefence.h"

namespace Logic::Defence {

// Lets the part that was struck answer in its own way.
class ActiveDefenceAdapter : public Component, public IActiveDefence {
  FIELDS(ActiveDefenceAdapter, Component)

 public:
  void ContactWith(Part::GroundDefencePart& part, Ref<Collider> other) override;
};

void ActiveDefenceAdapter::ContactWith(Part::GroundDefencePart& part, Ref<Collider> other) { part.CollideWith(other); }

}  // namespace Logic::Defence
