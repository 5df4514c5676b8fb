#pragma once
#include "game/ui/framework/windows/animations/AOpeningAnimation.h"
#include "runtime/object/Event.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// Keeps its window unseen until the chains have fallen from a button elsewhere on the screen; then the panel bounces
// in. The window has to call one of LaunchChainAnimation and SkipAnimation.
class ChainUnlockOpen : public AOpeningAnimation {
  FIELDS(ChainUnlockOpen, AOpeningAnimation)

 public:
  // Whoever shows the button of that name drops its chains, and calls back.
  static inline Event<const std::string&, std::function<void()>> launchChainAnimation;
  Event<> ActualOpeningAnimationStarted;

  void Play(const OpenAnimationArgs& given) override;
  void LaunchChainAnimation(const std::string& buttonName);
  void SkipAnimation();

  void OnCreated() override { Initialize(); }

 private:
  void Initialize();
  void EndChain();
  void BounceIn();

  Vector3 backgroundPanelScale;
  std::optional<OpenAnimationArgs> args;
  bool isInitialized = false, effectEnded = false, chainWaitStarted = false;
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
