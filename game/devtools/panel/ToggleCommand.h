#pragma once
#include <array>

#include "game/devtools/panel/CommandBase.h"

namespace IngameDebug {

// A command with two states, each with its name and colour: first off, then on.
class ToggleCommand : public CommandBase {
 public:
  bool ToggleState() const { return toggleState; }
  void SetToggleState(bool state) {
    toggleState = state;
    currentName = toggleNames[state];
    currentColor = toggleColors[state];
  }

  // A single one serves both states.
  void SetNames(const std::vector<std::string>& names) { toggleNames = PairOf(names, {}); }
  void SetColors(const std::vector<Color>& colors) {
    toggleColors = PairOf(colors, {settings->disabledToggleColor, settings->enabledToggleColor});
  }

 protected:
  bool toggleState = false;
  std::array<Color, 2> toggleColors{settings->enabledToggleColor, settings->disabledToggleColor};
  std::array<std::string, 2> toggleNames;

 private:
  template <class T>
  static std::array<T, 2> PairOf(const std::vector<T>& given, const std::array<T, 2>& ofNone) {
    if (given.empty()) return ofNone;
    return {given[0], given[given.size() > 1]};
  }
};

}  // namespace IngameDebug
