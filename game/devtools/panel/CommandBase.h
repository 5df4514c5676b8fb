#pragma once
#include "game/devtools/panel/GameDebugControl.h"
#include "game/devtools/panel/GameDebugSettings.h"

namespace IngameDebug {

// What a button of the debug panel does, and how that button looks.
class CommandBase {
 public:
  Event<> OnStateChanged;

  virtual ~CommandBase() = default;
  virtual void Execute() = 0;
  const std::string& GetCommandName() const { return currentName; }
  Color GetCommandColor() const { return currentColor; }

 protected:
  void InternalStateChanged() { OnStateChanged(); }

  Ref<GameDebugSettings> settings = GameDebugControl::settings;
  std::string currentName;
  Color currentColor = settings->defaultButtonColor;
};

}  // namespace IngameDebug
