/*
 * Answers from live bodies at each call and stores no speed or mass, so the weapon's life events
 * need no work here. Initialize or content must set parentWeapon before the average is asked for.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/player/weapon/IHasTankWeapon.h"
#include "runtime/physics/Body.h"

// Tells the main weapon how fast and how heavy its tank is.
class PlayerTankWeapon : public Component, public IWeapon {
 public:
  Ref<WeaponPart> partToCheckSpeed;
  Ref<Logic::Weapon::WeaponGeneric> parentWeapon;
  FIELDS(PlayerTankWeapon, Component, partToCheckSpeed, parentWeapon)

  void Initialize(Ref<Logic::Weapon::WeaponGeneric> weapon) { parentWeapon = weapon; }

  // Needs partToCheckSpeed and its body to exist; neither is checked.
  Vector2 Velocity() const { return partToCheckSpeed->GetRigidbody()->Velocity(); }
  float Speed() const { return Velocity().Length(); }
  float Mass() const;
  float GetTankAvgMagnitude() const;

  void OnWeaponInitialized() override {}
  void OnWeaponSpawned() override {}
  void OnWeaponDestroyed() override {}
};
