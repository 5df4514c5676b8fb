#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

// A countdown in the place of an offer's close button. Until it ends, the offer can't be dismissed.
class UISpecialOfferTimer : public Component {
 public:
  int duration = 3;  // it takes one second more
  Ref<Text> txtTimer;
  Ref<Image> imgTimerCircle;
  Ref<SceneObject> targetForActive;
  FIELDS(UISpecialOfferTimer, Component, duration, txtTimer, imgTimerCircle, targetForActive)

  void ForceDeactivate() { OnTimerFinished(); }
  void OnTimerFinished();
  Routine TimerTick();
  void CloseWindowRequestHandler(AWindowBase::RequestEventArgs& args);

  void OnStart() override;
  void OnDestroyed() override;

 private:
  Ref<AWindowBase> parentWidow;
};
