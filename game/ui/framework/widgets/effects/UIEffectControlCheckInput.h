#pragma once
#include "runtime/object/Component.h"

class UIEffectControl;

// Closes a shown panel when the player taps beside it.
class UIEffectControlCheckInput : public Component {
 public:
  Ref<UIEffectControl> effectControl;
  Ref<SceneObject> panelToCheck;
  FIELDS(UIEffectControlCheckInput, Component, effectControl, panelToCheck)

  void OnStart() override;
  void OnFrame() override;
};
