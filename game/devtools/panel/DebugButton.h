#pragma once
#include "runtime/object/SceneObject.h"

class Button;
class InputField;

namespace IngameDebug {

class CommandBase;
class GameDebugSettings;

// A button that shows the name and colour of a command, and runs it.
class DebugButton {
 public:
  explicit DebugButton(Ref<Button> button);
  DebugButton(const DebugButton&) = delete;
  virtual ~DebugButton();

  virtual void SetCommand(std::shared_ptr<CommandBase> command);
  virtual void OnButtonClick();
  void RecheckToggleState();
  void ResetButton();
  void DisableButton();

 protected:
  Ref<Button> buttonObject;
  std::shared_ptr<CommandBase> buttonCommand;
  Ref<GameDebugSettings> settings;
  Ref<InputField> inputField;

 private:
  void ClaimPresses();
  void Unbind();
};

}  // namespace IngameDebug
