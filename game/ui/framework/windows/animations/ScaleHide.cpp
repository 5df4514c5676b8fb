#include "game/ui/framework/windows/animations/ScaleHide.h"

#include "game/ui/framework/windows/animations/PanelMotion.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

void ScaleHide::Play(const CloseAnimationArgs& args) {
  PanelMotion{{}, scaleEase, 0, fadeEase}.Play(*this, args.duration).OnEnd([this, args] {
    args.OnAnimationEnd(DestroyWhenClosed);
  });
  args.OnAnimationStart();
}

}  // namespace UIWindowManager::Adapters::Animations::Implementation
