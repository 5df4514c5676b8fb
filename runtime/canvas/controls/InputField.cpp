#include "runtime/canvas/controls/InputField.h"

#include <SDL.h>

#include "runtime/canvas/graphics/Text.h"

namespace {
bool BeginsLetter(char byte) { return (byte & 0xc0) != 0x80; }
}  // namespace

void InputField::SetValue(std::string newValue) {
  value = std::move(newValue);
  Show();
}

void InputField::Enter(const std::string& letters) {
  if (focused) focused->SetValue(focused->value + letters);
}

void InputField::Erase() {
  if (!focused || focused->value.empty()) return;
  size_t last = focused->value.size() - 1;
  while (last > 0 && !BeginsLetter(focused->value[last])) last--;
  focused->SetValue(focused->value.substr(0, last));
}

void InputField::OnPress(const Finger& finger) {
  Control::OnPress(finger);
  if (!IsInteractable()) return;
  if (Ref<InputField> before = std::exchange(focused, this)) before->Show();
  Show();
  SDL_StartTextInput();
}

void InputField::OnDisabled() {
  Control::OnDisabled();
  if (focused.Get() != this) return;
  focused = nullptr;
  SDL_StopTextInput();
}

void InputField::Show() {
  label->text = hidesText ? "" : value;
  for (char byte : value)
    if (hidesText && BeginsLetter(byte)) label->text += "•";
  if (focused.Get() == this) label->text += "|";
  if (placeholder) placeholder->object.SetActive(label->text.empty());
}
