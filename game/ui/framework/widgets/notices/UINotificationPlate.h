#pragma once
#include "runtime/object/Component.h"

class Text;

// A message over the windows that goes away by itself. Its parent is the notification as a whole.
class UINotificationPlate : public Component {
 public:
  Ref<Text> txtMessage;
  FIELDS(UINotificationPlate, Component, txtMessage)

  void Show(const std::string& message, float timeToDestroy);
  void SetPosition(Vector2 anchoredPosition);

  void OnHided();
  OPERATIONS(Component, OnHided)
};
