#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"

// What can be pressed, and looks so.
class Control : public Component, public IPressable {
 public:
  bool interactable = true;
  Ref<Graphic> graphic;  // shows the state; none: the one on the same object
  Color pressedTint{0.8f, 0.8f, 0.8f, 1};
  Color disabledTint{0.75f, 0.75f, 0.75f, 0.6f};
  FIELDS(Control, Component, interactable, graphic, pressedTint, disabledTint)

  // Switched on, with all groups above it.
  bool IsInteractable() const;
  bool IsPressed() const { return pressed; }

  void OnPress(const Finger& finger) override;
  void OnRelease(const Finger& finger) override;
  void OnLateFrame() override;
  void OnDisabled() override;

 private:
  bool pressed = false;
};
