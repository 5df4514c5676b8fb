#pragma once
#include "runtime/object/SceneObject.h"

class Body;

// A launcher whose shots push what it stands on.
class IHasRecoil {
 public:
  Event<Vector2> LauncherShoot;  // once a shot, with its impulse

  virtual ~IHasRecoil() = default;
  virtual Ref<Transform> ForcePoint() const = 0;
  virtual Ref<Body> Launcher() const = 0;
};
INTERFACE(IHasRecoil)
