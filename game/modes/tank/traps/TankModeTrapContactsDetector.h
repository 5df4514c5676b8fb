/*
 * Turns the base detector's virtual calls into events that a trap and its modules can subscribe
 * to. Each override passes on the source and the thing touched, and on detection the distance too.
 */
#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/part/WeaponPart.h"

// Tells a trap and its modules of the parts and projectiles that reach it.
class TankModeTrapContactsDetector : public ContactsDetector {
  FIELDS(TankModeTrapContactsDetector, ContactsDetector)

 public:
  Event<ContactSource, Collider&, float> OnDetectAnyColliderAction;  // after the one for its kind
  Event<ContactSource, WeaponPart&, float> OnDetectWeaponPartAction;
  Event<ContactSource, Logic::Projectile::BaseProjectile&, float> OnDetectProjectileAction;
  Event<ContactSource, WeaponPart&> OnLostContactWeaponPartAction;

 protected:
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override {
    // The base goes first, so listeners for parts or projectiles hear before those for any
    // collider.
    ContactsDetector::OnColliderDetected(source, collider, distance);
    OnDetectAnyColliderAction(source, collider, distance);
  }
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override {
    // A destroyed part is dropped here but still reaches OnDetectAnyColliderAction.
    if (!part.IsDestroyed()) OnDetectWeaponPartAction(source, part, distance);
  }
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile,
                          float distance) override {
    OnDetectProjectileAction(source, projectile, distance);
  }
  // Told for destroyed parts too, so a listener can let go of one that broke while touching.
  void OnLostContactWeaponPart(ContactSource source, WeaponPart& part) override {
    OnLostContactWeaponPartAction(source, part);
  }
};
