#include "game/ui/framework/windows/animations/ChainUnlockOpen.h"

#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/animations/PanelMotion.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

void ChainUnlockOpen::Initialize() {
  if (std::exchange(isInitialized, true)) return;
  transform.SetRotation({});
  backgroundPanelScale = PanelMotion::HidePanel(*this);
}

// The chains may have fallen before the window was ready.
void ChainUnlockOpen::Play(const OpenAnimationArgs& given) {
  args.reset();
  given.OnAnimationStart();
  args = given;
  if (effectEnded) BounceIn();
}

void ChainUnlockOpen::LaunchChainAnimation(const std::string& buttonName) {
  if (effectEnded || std::exchange(chainWaitStarted, true)) return;
  launchChainAnimation(buttonName, [self = Ref(this)] {
    if (self) self->EndChain();
  });
}

void ChainUnlockOpen::SkipAnimation() {
  Initialize();
  EndChain();
}

void ChainUnlockOpen::EndChain() {
  chainWaitStarted = false;
  if (!std::exchange(effectEnded, true) && args) BounceIn();
}

void ChainUnlockOpen::BounceIn() {
  PanelMotion{backgroundPanelScale, Ease::OutBounce, UIBase::targetFadeAlpha, Ease::OutQuad}
      .Play(*this, args->duration)
      .OnEnd([this] { args->OnAnimationEnd(); });
  ActualOpeningAnimationStarted();
}

}  // namespace UIWindowManager::Adapters::Animations::Implementation
