#pragma once
#include "game/enemies/modules/pathfind/Location.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace Logic::Pathfind {

// Least form: flies its object in straight legs between places in the enemies' part of the sky.
// Where the scene has a grid, those are its free cells; it searches no path yet.
class FlyOnGridController : public Component {
  FIELDS(FlyOnGridController, Component)

 public:
  int minDistanceToNextPointInPoints = -1, maxDistanceToNextPointInPoints = -1;
  float arrivedDestinationPause = 0;
  float flySpeed = 0;

  virtual void Initialize(Location /*unitSize*/, int /*towerOffset*/, int /*rightSideOffset*/, int /*topOffset*/,
                          int /*bottomOffset*/);
  void SetGridOffset(int /*towerOffset*/, int /*rightSideOffset*/, int /*topOffset*/, int /*bottomOffset*/) {}
  void EnableFly() { isEnabled = true; }
  void DisableFly() { isEnabled = false; }
  virtual void StartFlying();
  void GetNextEvasionVector() { StartFlying(); }
  void OnWeaponFreezed();
  virtual void OnWeaponDestroyed() { movingTween.Kill(); }
  virtual bool IsMoving() const { return movingTween.IsPlaying(); }

 private:
  bool isEnabled = false;
  Tween movingTween;
};

}  // namespace Logic::Pathfind
