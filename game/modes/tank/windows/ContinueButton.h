#pragma once
#include "runtime/object/Component.h"

class Button;
class Image;
class Text;

// A button that names what it costs to go on with a new tank.
struct ContinueButton {
  Ref<::Button> button;
  Ref<Text> text;
  Ref<Image> icon;
  RECORD(button, text, icon)

  Ref<::Button> Button() const { return button; }
  void Initialize();
  void SetActive(bool flag);
};
