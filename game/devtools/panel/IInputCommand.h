#pragma once
#include "runtime/canvas/controls/InputField.h"

namespace IngameDebug {

// A command that takes typed text.
class IInputCommand {
 public:
  virtual ~IInputCommand() = default;
  virtual const std::string& InputText() const = 0;
  virtual void SetInputText(const std::string& text) = 0;
  virtual ::CharacterValidation CharacterValidation() const = 0;
};

}  // namespace IngameDebug
