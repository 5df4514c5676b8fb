#pragma once
#include "runtime/object/SceneObject.h"

namespace TankMode {

// A piece of a track, which begins where the one before it ends.
class TrackPart : public Component {
 public:
  Ref<Transform> inPort, outPort;
  FIELDS(TrackPart, Component, inPort, outPort)

  bool IsReflected() const { return transform.LocalScale().x < 0; }
  Ref<Transform> InPort() const { return IsReflected() ? outPort : inPort; }
  Ref<Transform> OutPort() const { return IsReflected() ? inPort : outPort; }

  void StuckWithPrevious();
  void Reflect();
  void RefreshCollider();
  OPERATIONS(Component, StuckWithPrevious, Reflect, RefreshCollider)
};

// The earth below a piece.
class TrackGroundPart : public Component {
 public:
  Ref<Transform> outPort;
  FIELDS(TrackGroundPart, Component, outPort)

  Ref<Transform> OutPort() const { return outPort; }
};

}  // namespace TankMode
