#pragma once
#include <optional>

#include "game/modes/tank/subweapons/aiming/AngleRestrictor.h"
#include "runtime/object/SceneObject.h"

class Body;
class HingeJoint;

namespace AutomaticWeapons {

class IWeaponLauncher {
 public:
  virtual ~IWeaponLauncher() = default;
  virtual Ref<SceneObject> GO() const = 0;
  virtual Ref<Body> Rigidbody() const = 0;
  virtual Ref<::HingeJoint> HingeJoint() const = 0;
  virtual AngleRestrictor AnglesRestrictor() = 0;
};
INTERFACE(IWeaponLauncher)

// The barrel of a sub-weapon, drawn pointing to the right. The motor of its hinge holds it at its aim.
class Launcher : public Component, public IWeaponLauncher {
 public:
  Ref<Body> rigidbody;
  Ref<::HingeJoint> hingeJoint;
  FIELDS(Launcher, Component, rigidbody, hingeJoint)

  Ref<SceneObject> GO() const override { return object; }
  Ref<Body> Rigidbody() const override { return rigidbody; }
  Ref<::HingeJoint> HingeJoint() const override { return hingeJoint; }
  AngleRestrictor AnglesRestrictor() override;

  void OnCreated() override;

 private:
  std::optional<AngleRestrictor> restrictor;
};

}  // namespace AutomaticWeapons
