#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/time/Tween.h"

class UIEffect;

// Shows a panel by playing its effects together, and hides it by playing them back. It counts in real time.
class UIEffectControl : public Component {
 public:
  bool autoInitialize = false;
  bool autoStop = false;  // after the pause
  float closePause = 2;
  bool waitForEffect = false;  // a motion can't be interrupted
  std::string effectId;        // a name for designers
  std::vector<Ref<UIEffect>> effectList;
  FIELDS(UIEffectControl, Component, autoInitialize, autoStop, closePause, waitForEffect, effectId, effectList)

  Event<> Stopping, Stopped;

  bool WaitForEffect() const { return waitForEffect; }
  bool EffectIsOver() const { return effectIsOver; }
  bool EffectPreforming() const { return effectPreforming; }

  void Initialize();
  void StartEffects();
  void StopEffects();
  void ForceStop();  // of a panel that stands shown
  void FillEffectList();
  OPERATIONS(Component, Initialize, StartEffects, StopEffects, ForceStop, FillEffectList)

  void OnStart() override;
  void OnDisabled() override;

 private:
  void Reset();
  void After(float seconds, void (UIEffectControl::*step)());
  void OnShown();
  void OnHidden();

  bool initialized = false, effectIsOver = false, effectPreforming = false;
  float maxEffectDuration = 0;
  Tween pauseTween;
};
