#include "game/ui/framework/windows/animations/AClosingAnimation.h"
#include "game/ui/framework/windows/animations/PanelMotion.h"
#include "runtime/time/Ease.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The panel shrinks while the background clears.
class ScaleHide : public AClosingAnimation {
 public:
  bool DestroyWhenClosed = true;  // else it may be shown again
  Ease scaleEase = Ease::InBack;
  Ease fadeEase = Ease::Linear;
  FIELDS(ScaleHide, AClosingAnimation, DestroyWhenClosed, scaleEase, fadeEase)

  void Play(const CloseAnimationArgs& args) override;
};

void ScaleHide::Play(const CloseAnimationArgs& args) {
  PanelMotion{{}, scaleEase, 0, fadeEase}.Play(*this, args.duration).OnEnd([this, args] {
    args.OnAnimationEnd(DestroyWhenClosed);
  });
  args.OnAnimationStart();
}

}  // namespace UIWindowManager::Adapters::Animations::Implementation
