#pragma once
#include "runtime/canvas/controls/Control.h"

class Text;

ENUM(CharacterValidation, None, Integer, Decimal)

// A line to type into. The one that was pressed last gets the keyboard.
class InputField : public Control {
 public:
  Ref<Text> label, placeholder;
  bool hidesText = false;                                      // a dot for each letter
  CharacterValidation validation = CharacterValidation::None;  // of what is typed
  FIELDS(InputField, Control, label, placeholder, hidesText, validation)

  Event<const std::string&> changed;

  const std::string& Value() const { return value; }
  void SetValue(std::string newValue);
  bool HasFocus() const { return focused.Get() == this; }
  void MoveCaretToEnd();

  // What the keyboard reports.
  static void Enter(const std::string& letters);
  static void Erase();

  void OnPress(const Finger& finger) override;
  void OnLateFrame() override;  // the arrow keys move the caret
  void OnDisabled() override;

 private:
  bool Accepts(const std::string& letters) const;
  void Replace(size_t from, const std::string& letters);  // up to the caret
  size_t LetterBeforeCaret() const;
  void Show();

  static inline Ref<InputField> focused;
  std::string value;
  size_t caret = 0;  // in bytes
};
