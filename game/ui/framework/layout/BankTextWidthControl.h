/*
 * Sets a lettering's text and gives its box 100 units of width per letter, resizing only when the
 * count changes.
 */
#pragma once
#include "runtime/canvas/graphics/Text.h"

// Makes its object's lettering as wide as its number of letters asks for.
class BankTextWidthControl : public Component {
 public:
  FIELDS(BankTextWidthControl, Component)

  const std::string& GetFieldText() const { return Get<Text>()->text; }

  void SetFieldText(const std::string& newText) {
    constexpr float letterWidth = 100;
    // UTF-8 continuation bytes have the form 10xxxxxx and are skipped, so a two-byte "é" counts
    // once.
    auto length = std::ranges::count_if(newText, [](char byte) { return (byte & 0xc0) != 0x80; });
    Text& textField = *Get<Text>();
    if (std::exchange(oldStringLength, length) != length)
      textField.rect.SetSize(Axis::Across, static_cast<float>(length) * letterWidth);
    textField.text = newText;
  }

 private:
  std::ptrdiff_t oldStringLength = 0;
};
