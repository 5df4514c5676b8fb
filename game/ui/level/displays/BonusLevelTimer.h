#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class Text;

// The clock of a bonus level with a time limit. The level is lost when it runs out.
class BonusLevelTimer : public Component {
  FIELDS(BonusLevelTimer, Component)

 public:
  void StopTimer(bool /*result*/) { timerWorking = false; }
  void SetTimer();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  Routine LevelTimer();
  void RunOut();

  Ref<Text> timerText;
  int bonusLevelTime = 0;  // seconds left
  bool timerWorking = false, lessThanMinute = false, lessThan10Seconds = false;
};
