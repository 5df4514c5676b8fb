#pragma once
#include "game/devtools/panel/DebugButton.h"

namespace IngameDebug {

// The main button of the debug panel, and the menu that it opens: a button for each tool. It stays through all scenes.
class DebugMenu : public Component {
 public:
  Ref<GameDebugSettings> settings;
  Ref<Button> mainButton, buttonTemplate;
  Ref<Transform> tools;  // each child is one
  FIELDS(DebugMenu, Component, settings, mainButton, buttonTemplate, tools)

  void OnStart() override;

 private:
  void Bind(Ref<Button> button, std::shared_ptr<CommandBase> command);

  std::vector<std::shared_ptr<DebugButton>> buttons;
};

}  // namespace IngameDebug
