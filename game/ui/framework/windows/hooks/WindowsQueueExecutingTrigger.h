#pragma once
#include "game/ui/framework/windows/WindowManager.h"

// Lets a scene keep its queued windows back when it is entered, to run the queue itself when it is ready.
class WindowsQueueExecutingTrigger : public Component {
 public:
  bool autoExecutionAllowed = true;
  FIELDS(WindowsQueueExecutingTrigger, Component, autoExecutionAllowed)

  void OnCreated() override { WindowManager::WindowsQuqueAutoExequtingValidation.Add(this, &Self::Validate); }
  void OnDestroyed() override { StopListening(); }

 private:
  void Validate(WindowManager::AutoExecutionValidationEventArgs& request) {
    StopListening();
    if (!autoExecutionAllowed) request.DisallowAutoExecution();
  }
  void StopListening() { WindowManager::WindowsQuqueAutoExequtingValidation.Remove(this, &Self::Validate); }
};
