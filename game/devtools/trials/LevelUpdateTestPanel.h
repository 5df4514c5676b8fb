#pragma once
#include "game/services/updates/LevelUpdateModule.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/text/Format.h"

namespace View {

// Asks for the level update of the version that is typed.
class LevelUpdateTestPanel : public Component {
 public:
  Ref<InputField> inputField;
  FIELDS(LevelUpdateTestPanel, Component, inputField)

  void OnLoadNextUpdatePressed() {
    if (std::optional<int> version = ParseInt(inputField->Value())) LevelUpdateModule::StartModule(*version);
  }
  OPERATIONS(Component, OnLoadNextUpdatePressed)
};

}  // namespace View
