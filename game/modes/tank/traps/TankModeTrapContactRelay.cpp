/*
 * Hands contact and trigger events from a part's collider to the components on the trap's object
 * above it, through the same callback there.
 */
#include "game/modes/tank/traps/TankModeTrapContactRelay.h"

#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "runtime/object/Search.h"

template <class Touch>
void TankModeTrapContactRelay::Tell(void (Component::*hear)(Touch&), Touch& touch) {
  // The loop runs over a copy, so a listener may change the object's component list.
  for (Component* listener : std::vector(GetAbove<TankModeTrapBase>()->object.Components())) (listener->*hear)(touch);
}

void TankModeTrapContactRelay::OnContactEnter(const Contact& contact) { Tell(&Component::OnContactEnter, contact); }
void TankModeTrapContactRelay::OnContactExit(const Contact& contact) { Tell(&Component::OnContactExit, contact); }
void TankModeTrapContactRelay::OnTriggerEnter(Collider& other) { Tell(&Component::OnTriggerEnter, other); }
void TankModeTrapContactRelay::OnTriggerExit(Collider& other) { Tell(&Component::OnTriggerExit, other); }
