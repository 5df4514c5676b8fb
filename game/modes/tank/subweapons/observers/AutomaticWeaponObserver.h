/*
 * Retires the weapon on the same object when its entity is destroyed. It listens only while
 * enabled, and OnCreated has to find both components first.
 */
#pragma once
#include "game/level/props/EntitySplittedParts.h"
#include "game/modes/tank/subweapons/AutomaticWeapon.h"

namespace AutomaticWeapons {

// Silences a weapon that is destroyed.
class AutomaticWeaponObserver : public Component {
 public:
  FIELDS(AutomaticWeaponObserver, Component)

  void OnCreated() override {
    weapon = Get<AutomaticWeapon>();
    entity = Get<Pobblex::Entities::Entity>();
  }
  void OnEnabled() override { entity->OnEntityDestroyed.Add(this, &AutomaticWeaponObserver::OnEntityDestroyed); }
  void OnDisabled() override {
    if (entity) entity->OnEntityDestroyed.Remove(this, &AutomaticWeaponObserver::OnEntityDestroyed);
  }

 protected:
  // An override that adds to this should still call it, as it is what retires the weapon.
  virtual void OnEntityDestroyed() { weapon->Retire(); }

  Ref<AutomaticWeapon> weapon;
  Ref<Pobblex::Entities::Entity> entity;
};

}  // namespace AutomaticWeapons
