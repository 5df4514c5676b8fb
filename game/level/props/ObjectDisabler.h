#pragma once
#include "runtime/object/SceneObject.h"

namespace View {

// Clears away what a battle leaves behind: after a while the object goes back to where its tag says it belongs.
class ObjectDisabler : public Component {
 public:
  float minTime = 3, maxTime = 5;
  FIELDS(ObjectDisabler, Component, minTime, maxTime)

  bool DestroyAfterEnd = false;   // this component, not its object
  bool DisallowClearing = false;  // none can be begun or called off

  // The object's own, which it is given now if it has none.
  static Ref<ObjectDisabler> Of(SceneObject& object);

  // Below 0 the delay is left to chance. One that is under way is not begun again.
  void EnableClearing(float clearDelay);
  void EnableAndDestroy();
  void DisableClearing();
  bool ClearStarted() const { return clearing.IsRunning(); }
  float CurrentClearDelay() const { return clearDelayTime; }

 private:
  Routine ClearAfter(float delay);
  void ClearByTag();
  void ClearProjectile();
  void ClearWreckage();
  void ClearOther();

  RoutineHandle clearing;
  float clearDelayTime = 0;
};

}  // namespace View
