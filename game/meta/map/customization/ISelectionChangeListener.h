#pragma once

enum class DecorationTheme : int;

namespace UI::Customization {

// Hears which cell of the list of decorations was tapped.
class ISelectionChangeListener {
 public:
  virtual ~ISelectionChangeListener() = default;
  virtual void OnSelectionChanged(int newIndex) = 0;
  virtual void EnterPremiumTheme(DecorationTheme theme) = 0;
};

}  // namespace UI::Customization
