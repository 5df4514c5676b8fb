/*
 * Fills a plain message window and blocks the map's input from OnStart until the window is
 * closing.
 */
#include "game/meta/map/windows/UIInfoWindow.h"

#include "game/core/scenes/InputManager.h"
#include "game/meta/map/FacebookManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

void UIInfoWindow::OnCreated() {
  AWindowBase::OnCreated();
  if (closeButton) closeButton->clicked.Add(Ref(this), [this] { Close(); });
  Closing.Add(Ref(this), [this](IWindow&) { FreeMap(); });  // it is raised however the window ends
}

void UIInfoWindow::OnStart() { InputManager::Instance().isMapBlockInput = true; }

void UIInfoWindow::SetHeaderText(const std::string& text) {
  // A template may use either label or both; the text goes to each one that is there.
  for (Ref<Text> header : {HeaderText, headerLabel})
    if (header) header->text = text;
}

void UIInfoWindow::SetText(const std::string& text) {
  for (Ref<Text> info : {InfoText, infoLabel})
    if (info) info->text = text;
}

void UIInfoWindow::OnButtonClickCloseWindow() {
  AWindowBase::OnButtonClickCloseWindow();
  isHelpWindowOpened = false;
}

void UIInfoWindow::FreeMap() {
  // Looks at the bare instance pointers, since either manager may be gone by the time the window
  // closes, as when a scene is torn down.
  if (FacebookManager::instance) FacebookManager::instance->isInfoWindowOpen = false;
  if (InputManager::instance) InputManager::instance->isMapBlockInput = false;
}
