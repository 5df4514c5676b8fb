#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace Logic::Pathfind {

struct Location {
  int x = 0, y = 0;
};

// Least form: flies its object in straight legs between places in the enemies' part of the sky; it knows no grid yet.
class FlyOnGridController : public Component {
  FIELDS(FlyOnGridController, Component)

 public:
  int minDistanceToNextPointInPoints = -1, maxDistanceToNextPointInPoints = -1;
  float arrivedDestinationPause = 0;
  float flySpeed = 0;

  virtual void Initialize(Location /*unitSize*/, int /*towerOffset*/, int /*rightSideOffset*/, int /*topOffset*/,
                          int /*bottomOffset*/) {}
  void SetGridOffset(int /*towerOffset*/, int /*rightSideOffset*/, int /*topOffset*/, int /*bottomOffset*/) {}
  void EnableFly() { isEnabled = true; }
  void DisableFly() { isEnabled = false; }
  virtual void StartFlying();
  void OnWeaponFreezed();
  virtual void OnWeaponDestroyed() { movingTween.Kill(); }
  virtual bool IsMoving() const { return movingTween.IsPlaying(); }

 private:
  bool isEnabled = false;
  Tween movingTween;
};

}  // namespace Logic::Pathfind
