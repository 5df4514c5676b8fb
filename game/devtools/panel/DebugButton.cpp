/*
 * Ties a canvas button to a command that can be exchanged. SetCommand subscribes to the command's
 * state event and shows its name and colour; a click passes on typed text if the command takes
 * any, executes it and refreshes the button. Unbind ends the subscription before a new binding, on
 * reset and on destruction.
 */
#include "game/devtools/panel/DebugButton.h"

#include "game/core/util/Logger.h"
#include "game/devtools/panel/CommandBase.h"
#include "game/devtools/panel/IInputCommand.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/EventTrigger.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace IngameDebug {

DebugButton::DebugButton(Ref<Button> button)
    : buttonObject(button),
      settings(GameDebugControl::settings),
      inputField(button->GetBelow<InputField>(Inactive::Include)) {
  ClaimPresses();
  if (inputField) inputField->object.SetActive(false);
}

DebugButton::~DebugButton() {
  // The command is shared and may outlive this button, so its event must not keep a handler that
  // points here.
  Unbind();
  if (buttonObject) buttonObject->clicked.Remove(this, &DebugButton::OnButtonClick);
}

void DebugButton::SetCommand(std::shared_ptr<CommandBase> command) {
  // Must come before buttonCommand is replaced, since Unbind needs the old command to remove the
  // handler from it.
  Unbind();
  buttonCommand = std::move(command);
  if (buttonCommand) buttonCommand->OnStateChanged.Add(this, &DebugButton::RecheckToggleState);
  RecheckToggleState();
  // Clearing first keeps repeated bindings from piling up click handlers.
  buttonObject->clicked.Clear();
  buttonObject->clicked.Add(this, &DebugButton::OnButtonClick);
  buttonObject->object.SetActive(true);
  if (!inputField) return;
  // Null for a command that takes no text and for a null command; the field is then hidden.
  auto* input = dynamic_cast<IInputCommand*>(buttonCommand.get());
  inputField->object.SetActive(input);
  if (input) inputField->validation = input->CharacterValidation();
}

void DebugButton::OnButtonClick() {
  std::shared_ptr<CommandBase> command = buttonCommand;  // it may bind another to this button
  if (!command) return Dev::Logger::LogError("There is no related command");
  if (auto* input = dynamic_cast<IInputCommand*>(command.get())) input->SetInputText(inputField->Value());
  command->Execute();
  // Reads buttonCommand rather than the local copy, so a command bound during Execute shows its
  // own name and colour.
  RecheckToggleState();
}

void DebugButton::RecheckToggleState() {
  constexpr float leastLegibleSize = 10;
  if (!buttonCommand || !buttonObject) return;
  Ref<Text> label = buttonObject->GetBelow<Text>(Inactive::Include);
  label->style.leastSize = leastLegibleSize;
  label->text = buttonCommand->GetCommandName();
  buttonObject->Get<Image>()->color = buttonCommand->GetCommandColor();
}

void DebugButton::ResetButton() {
  buttonObject->Get<Image>()->color = settings->defaultButtonColor;
  Unbind();
  if (inputField) inputField->object.SetActive(false);
}

void DebugButton::DisableButton() {
  buttonObject->object.SetActive(false);
  // Resetting also unsubscribes, so the old command no longer redraws the hidden button.
  ResetButton();
}

// A finger on the button must not aim.
void DebugButton::ClaimPresses() {
  EventTrigger& trigger = buttonObject->object.Add<EventTrigger>();
  Ref<UIBase> window = buttonObject->GetAbove<UIBase>();
  // Without a UIBase above it, the button has no window to tell about presses.
  if (!window) return;
  trigger.pressed.Add(window, [window](const Finger&) { window->OnButtonPressed(); });
  trigger.released.Add(window, [window](const Finger&) { window->OnButtonReleased(); });
}

void DebugButton::Unbind() {
  if (buttonCommand) buttonCommand->OnStateChanged.Remove(this, &DebugButton::RecheckToggleState);
  // A second call finds null and does nothing, so a reset followed by destruction is no problem.
  buttonCommand = nullptr;
}

}  // namespace IngameDebug
