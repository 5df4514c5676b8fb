/*
 * Turns a plain function into a command. The function is handed the command itself, so it can
 * change the name or colour while it runs.
 */
#pragma once
#include "game/devtools/panel/CommandBase.h"

namespace IngameDebug {

// A command made of a name and a function.
class LambdaCommand : public CommandBase {
 public:
  LambdaCommand(std::string name, std::function<void(LambdaCommand&)> action) : lambda(std::move(action)) {
    currentName = std::move(name);
  }
  LambdaCommand(std::string name, std::function<void()> action)
      : LambdaCommand(std::move(name), [action](LambdaCommand&) {
          // The wrapper around action is never empty, so the test in Execute can't catch an empty
          // action; calling one would throw std::bad_function_call.
          if (action) action();
        }) {}

  void Execute() override {
    if (lambda) lambda(*this);
  }

  const std::string& Name() const { return currentName; }
  void SetName(std::string name) { currentName = std::move(name); }
  ::Color Color() const { return currentColor; }
  void SetColor(::Color color) { currentColor = color; }
  Ref<GameDebugSettings> Settings() const { return settings; }

 private:
  std::function<void(LambdaCommand&)> lambda;
};

}  // namespace IngameDebug
