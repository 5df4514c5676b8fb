#pragma once
#include "game/services/consent/TovPlugin.h"
#include "game/services/consent/TovThreadDispatcher.h"

namespace TovPlug::ATT {
// The permission to track the player across apps. No system that the game runs on asks for one.
class AttController : public ConsentFlow::IConsentStep {
 public:
  bool IsRequired() const override { return TovPlugin::Settings && TovPlugin::Settings->showAttOnFirstLaunch; }
  void Init(Completion onComplete) override { TovThreadDispatcher::Instance().StartRoutine(Request(onComplete)); }

 private:
  static Routine Request(Completion onComplete) {
    co_await NextFrame();
    TovThreadDispatcher::Enqueue(onComplete);
  }
};
}  // namespace TovPlug::ATT
