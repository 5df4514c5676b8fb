#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"

// Says that there is no network. What is to be tried again runs once the window has closed.
class UIInfoRetry : public AAutoOpenWindow {
 public:
  Ref<Button> closeButton, retryButton;
  Ref<SceneObject> infoPanel;
  FIELDS(UIInfoRetry, AAutoOpenWindow, closeButton, retryButton, infoPanel)

  std::function<void()> onRetry;
  void Initialize(std::function<void()> retry) { onRetry = std::move(retry); }

  void Retry() {
    retryClicked = true;
    Close();
  }

  void OnCreated() override {
    AAutoOpenWindow::OnCreated();
    closeButton->clicked.Add(Ref(this), [this] { Close(); });
    retryButton->clicked.Add(this, &UIInfoRetry::Retry);
    Closed.Add(Ref(this), [this](IWindow&) {
      if (retryClicked && onRetry) onRetry();
    });
  }

 private:
  bool retryClicked = false;
};
