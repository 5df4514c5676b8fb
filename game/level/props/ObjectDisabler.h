#pragma once
#include "runtime/object/Component.h"

namespace View {

// Clears away what a battle leaves behind: after a while the object fades, and goes back to where its tag says it
// belongs.
class ObjectDisabler : public Component {
 public:
  float minTime = 3, maxTime = 5;
  FIELDS(ObjectDisabler, Component, minTime, maxTime)

  // The object's own, which it is given now if it has none.
  static Ref<ObjectDisabler> Of(SceneObject& object);

  // Below 0 the delay is left to chance. One that is under way is not begun again.
  void EnableClearing(float delay);
  void DisableClearing();
  bool IsClearing() const { return clearing.IsRunning(); }
  float ClearingDelay() const { return clearingDelay; }

 private:
  Routine ClearAfter(float delay);
  void Fade(float alpha);
  void Clear();

  RoutineHandle clearing;
  float clearingDelay = 0;
};

}  // namespace View
