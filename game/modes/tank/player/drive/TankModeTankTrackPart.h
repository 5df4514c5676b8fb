#pragma once
#include "runtime/object/Component.h"

class BoxCollider;
class WeaponPart;

// One link of a track. The wheels run on its inner collider, and the outer one grips the ground.
class TankModeTankTrackPart : public Component {
 public:
  Ref<BoxCollider> internalCollider, externalCollider;
  Ref<WeaponPart> part;
  FIELDS(TankModeTankTrackPart, Component, internalCollider, externalCollider, part)

  Ref<WeaponPart> Part() const { return part; }
  Ref<BoxCollider> InternalCollider() const { return internalCollider; }
  Ref<BoxCollider> ExternalCollider() const { return externalCollider; }
  bool IsOnGround() const { return groundContacts > 0; }
  void FoundColliders();

  void OnCreated() override { FoundColliders(); }
  void OnDisabled() override { groundContacts = 0; }
  void OnContactEnter(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;

 private:
  int groundContacts = 0;  // at a seam it lies on two blocks
};
