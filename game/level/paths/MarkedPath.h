#pragma once
#include "game/level/paths/PhysicsPathPoint.h"

namespace Logic::Additional {

// A way through the level, laid out for one width of the screen and fitted to the real one.
class MarkedPath : public Component {
 public:
  Ref<Transform> startPoint;
  std::vector<Ref<PhysicsPathPoint>> Points;
  bool IsLastPath = false;      // of a boss
  bool isResetPosition = true;  // it moves to the world's origin
  float defaultHorizontalLeft = -41.111f, defaultHorizontalRight = 41.111f;
  FIELDS(MarkedPath, Component, startPoint, Points, IsLastPath, isResetPosition, defaultHorizontalLeft,
         defaultHorizontalRight)

  void RecalculatePositions();
  virtual void RefillPoints() = 0;  // from the waypoints below its first child
  void OnStart() override;

 protected:
  virtual float FittedX(const PhysicsPathPoint& marker, float x) const;

 private:
  void Fit(PhysicsPathPoint& marker);

  std::map<int, float> authoredX;  // by the marker's id: it is fitted by its user, and again on the first frame
};

}  // namespace Logic::Additional
