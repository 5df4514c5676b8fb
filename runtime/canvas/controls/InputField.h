#pragma once
#include "runtime/canvas/controls/Control.h"

class Text;

// A line to type into. The one that was pressed last gets the keyboard.
class InputField : public Control {
 public:
  Ref<Text> label, placeholder;
  bool hidesText = false;  // a dot for each letter
  FIELDS(InputField, Control, label, placeholder, hidesText)

  const std::string& Value() const { return value; }
  void SetValue(std::string newValue);

  // What the keyboard reports.
  static void Enter(const std::string& letters);
  static void Erase();

  void OnPress(const Finger& finger) override;
  void OnDisabled() override;

 private:
  void Show();

  static inline Ref<InputField> focused;
  std::string value;
};
