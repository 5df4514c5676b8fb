#pragma once
#include "runtime/canvas/controls/BoundCall.h"
#include "runtime/canvas/controls/Control.h"

// A switch with two states; the mark shows when it is on.
class Toggle : public Control, public IClickable {
 public:
  Ref<Graphic> mark;
  std::vector<BoundCall> onChange;
  FIELDS(Toggle, Control, mark, onChange, isOn)

  Event<bool> changed;

  bool IsOn() const { return isOn; }
  void SetOn(bool on);
  void SetOnSilently(bool on);
  OPERATIONS(Control, SetOn)

  void OnCreated() override { SetOnSilently(isOn); }
  void OnClick(const Finger& finger) override;

 private:
  bool isOn = false;
};
