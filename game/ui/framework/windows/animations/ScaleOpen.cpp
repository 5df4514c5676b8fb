#include "game/ui/framework/windows/animations/ScaleOpen.h"

#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/animations/PanelMotion.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

void ScaleOpen::OnCreated() { initialScale = PanelMotion::HidePanel(*this); }

float ScaleOpen::FadeValue() const { return UIBase::targetFadeAlpha; }

void ScaleOpen::Play(const OpenAnimationArgs& args) {
  PanelMotion{initialScale, scaleEase, FadeValue(), fadeEase}.Play(*this, args.duration).OnEnd([args] {
    args.OnAnimationEnd();
  });
  args.OnAnimationStart();
}

}  // namespace UIWindowManager::Adapters::Animations::Implementation
