/*
 * Builds the debug menu once, at start. The main button gets a command that flips debugMenuShowed,
 * and each child of tools gets a copy of the template button, bound to a command that shows or
 * hides that child. Opening the menu is no more than a write to that shared flag; its listeners do
 * the rest.
 */
#include "game/devtools/panel/DebugButton.h"
#include "game/devtools/panel/LambdaCommand.h"
#include "game/devtools/panel/ToggleCommand.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Scene.h"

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

namespace {
class ShowToolCommand : public ToggleCommand {
 public:
  explicit ShowToolCommand(Ref<SceneObject> tool) : tool(tool) {
    SetNames({tool->Name()});
    SetColors({});
    // Must come after the names and colours, because SetToggleState picks the current ones out of
    // those pairs.
    SetToggleState(tool->ActiveSelf());
  }

  void Execute() override {
    // Asks the object itself, not the stored state, so a tool switched elsewhere still flips on
    // the first press.
    SetToggleState(!tool->ActiveSelf());
    tool->SetActive(ToggleState());
  }

 private:
  Ref<SceneObject> tool;
};
}  // namespace

void DebugMenu::OnStart() {
  Scenes::Keep(object);
  // ToggleCommand reads its colours from the settings while it is constructed, so this precedes
  // the commands.
  GameDebugControl::settings = settings;
  auto open = std::make_shared<LambdaCommand>(
      "Debug", [] { GameDebugControl::debugMenuShowed.SetValue(!GameDebugControl::debugMenuShowed.Value()); });
  open->SetColor(settings->menuControlColor);
  Bind(mainButton, open);
  for (const Ref<Transform>& tool : tools->Children()) {
    Ref<Button> button = Copy(buttonTemplate, buttonTemplate->transform.Parent());
    button->object.SetName(tool->Name());
    Bind(button, std::make_shared<ShowToolCommand>(tool->object));
  }
}

void DebugMenu::Bind(Ref<Button> button, std::shared_ptr<CommandBase> command) {
  buttons.push_back(std::make_shared<DebugButton>(button));
  buttons.back()->SetCommand(std::move(command));
}

}  // namespace IngameDebug
