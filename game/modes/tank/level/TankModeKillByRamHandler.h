#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class EffectData;
class Hashtable;

// Counts the ram's kills that follow close upon each other, and pays and praises the series.
class TankModeKillByRamHandler : public Component {
 public:
  Ref<EffectData> toast;
  Ref<Transform> toastParent;
  FIELDS(TankModeKillByRamHandler, Component, toast, toastParent)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void KillByRam(const Hashtable&);
  Routine CloseSeries();
  void MultiKillByRam(const Hashtable& args);
  void MakeToast(const std::string& key);

  RoutineHandle delayer;
  float delayerLifetime = 0;
  int killsCount = 0;
};
