#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

class Body;
class Transform;

// A main weapon whose shots kick back.
class IHasRecoil {
 public:
  virtual ~IHasRecoil() = default;
  virtual Ref<Transform> ForcePoint() const = 0;
  virtual Ref<Body> Launcher() const = 0;

  Event<Vector2> LauncherShoot;  // once a shot, with its power
};
INTERFACE(IHasRecoil)
