#pragma once
#include <deque>

#include "game/services/consent/IConsentStep.h"

namespace TovPlug::ConsentFlow {
// Goes through the steps that are required, each after the one before has completed.
class TovConsentFlow {
 public:
  void Start(std::deque<IConsentStep*> allSteps, Completion finished) {
    steps = std::move(allSteps);
    onFinished = std::move(finished);
    ShowNext();
  }

 private:
  void ShowNext() {
    while (!steps.empty()) {
      IConsentStep* step = steps.front();
      steps.pop_front();
      if (step->IsRequired()) return step->Init([this] { ShowNext(); });
    }
    if (Completion finished = std::exchange(onFinished, nullptr)) finished();
  }

  std::deque<IConsentStep*> steps;
  Completion onFinished;
};
}  // namespace TovPlug::ConsentFlow
