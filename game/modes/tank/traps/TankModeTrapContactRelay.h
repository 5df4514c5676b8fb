#pragma once
#include "runtime/object/Component.h"

// Contacts are told only to the object of the collider. This passes those of a trap's part on to the trap's own object.
class TankModeTrapContactRelay : public Component {
  FIELDS(TankModeTrapContactRelay, Component)

 public:
  void OnContactEnter(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  template <class Touch>
  void Tell(void (Component::*hear)(Touch&), Touch& touch);
};
