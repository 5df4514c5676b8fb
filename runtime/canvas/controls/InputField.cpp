/*
 * Edits a line of UTF-8 text at a caret counted in bytes, and shows both in the label. Enter() and
 * Erase() act on the one focused field and pass through Replace(), which edits, redraws and tells
 * changed. A press takes the focus and starts SDL's text input; disabling the focused field ends
 * it.
 */
#include "runtime/canvas/controls/InputField.h"

#include <SDL.h>

#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"

namespace {
// In UTF-8 the later bytes of a letter look like 10xxxxxx: of the two bytes of "é", C3 A9, only C3
// begins one.
bool BeginsLetter(char byte) { return (byte & 0xc0) != 0x80; }
}  // namespace

void InputField::SetValue(std::string newValue) {
  bool differs = value != newValue;
  value = std::move(newValue);
  MoveCaretToEnd();
  if (differs) changed(value);
}

void InputField::MoveCaretToEnd() {
  caret = value.size();
  Show();
}

void InputField::Enter(const std::string& letters) {
  if (focused && focused->Accepts(letters)) focused->Replace(focused->caret, letters);
}

void InputField::Erase() {
  if (focused && focused->caret > 0) focused->Replace(focused->LetterBeforeCaret(), "");
}

bool InputField::Accepts(const std::string& letters) const {
  if (validation == CharacterValidation::None) return true;
  // One wrong character refuses the whole input: "12a" adds nothing.
  return letters.find_first_not_of(validation == CharacterValidation::Integer ? "-0123456789" : "-.,0123456789") ==
         std::string::npos;
}

void InputField::Replace(size_t from, const std::string& letters) {
  // Erasing from "aé" with the caret at 3 replaces bytes 1 and 2 with nothing and leaves the caret
  // at 1.
  value.replace(from, caret - from, letters);
  caret = from + letters.size();
  Show();
  changed(value);
}

size_t InputField::LetterBeforeCaret() const {
  // The caret must be above 0, which both callers check, or this would wrap around.
  size_t start = caret - 1;
  while (start > 0 && !BeginsLetter(value[start])) start--;
  return start;
}

void InputField::OnLateFrame() {
  Control::OnLateFrame();
  if (!HasFocus()) return;
  if (Input::KeyDown(Input::LeftArrow) && caret > 0) caret = LetterBeforeCaret();
  if (Input::KeyDown(Input::RightArrow) && caret < value.size())
    caret = std::find_if(value.begin() + caret + 1, value.end(), BeginsLetter) - value.begin();
  Show();
}

void InputField::OnPress(const Finger& finger) {
  Control::OnPress(finger);
  if (!IsInteractable()) return;
  // The focus has moved on by the time the former field redraws, so it loses its caret bar.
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
  auto shown = [this](const std::string& part) {
    if (!hidesText) return part;
    std::string dots;
    for (char byte : part)
      if (BeginsLetter(byte)) dots += "•";
    return dots;
  };
  label->text = shown(value.substr(0, caret)) + (HasFocus() ? "|" : "") + shown(value.substr(caret));
  // The caret bar counts as text, so the placeholder also goes while an empty field has the focus.
  if (placeholder) placeholder->object.SetActive(label->text.empty());
}
