/*
 * Connects effect components to a weapon's state machine whichever of the two is ready first. If
 * the weapon is not initialised yet, Subscribe waits for its event.
 */
#pragma once
#include "game/modes/tank/subweapons/AutomaticWeapon.h"

namespace AutomaticWeapons {

// Listens to the states of the weapon beside it, once that has any.
class WeaponEffects : public Component {
 public:
  FIELDS(WeaponEffects, Component)

  void OnEnabled() override {
    weapon = Get<AutomaticWeapon>();
    if (weapon->IsInitialized())
      Subscribe();
    else
      weapon->Initialied.Add(this, &WeaponEffects::Subscribe);
  }
  void OnDisabled() override {
    if (weapon && weapon->StateMachine()) Unregister(*weapon->StateMachine());
  }

 protected:
  virtual void Register(StateMachine& machine) = 0;
  virtual void Unregister(StateMachine& machine) = 0;

  // Set before Register is called, so handlers can use it.
  Ref<AutomaticWeapon> weapon;

 private:
  void Subscribe() {
    weapon->Initialied.Remove(this, &WeaponEffects::Subscribe);
    // A weapon may be initialised and still have no machine; there is then nothing to listen to.
    if (weapon->StateMachine()) Register(*weapon->StateMachine());
  }
};

}  // namespace AutomaticWeapons
