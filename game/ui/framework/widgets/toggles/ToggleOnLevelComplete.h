#pragma once
#include "runtime/object/Component.h"

class Text;

namespace View {

// Shows an object, such as a lock, only until a day of the campaign is won.
class ToggleOnLevelComplete : public Component {
 public:
  Ref<SceneObject> targetObject;
  Ref<Text> targetTooltipText;
  int blockedUntil = 0;  // from 1
  FIELDS(ToggleOnLevelComplete, Component, targetObject, targetTooltipText, blockedUntil)

  void OnStart() override;
};

}  // namespace View
