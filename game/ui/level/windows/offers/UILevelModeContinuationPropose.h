#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class LevelModeContinuationSettings;

// Least form: it has nothing to sell yet, so the offer counts as declined.
class UILevelModeContinuationPropose : public AAutoOpenWindow {
  FIELDS(UILevelModeContinuationPropose, AAutoOpenWindow)

 public:
  void Initialize(Ref<LevelModeContinuationSettings>, bool /*allowWatchAd*/, std::function<void()> /*onApply*/,
                  std::function<void()> onDiscard) {
    onDiscard();
    Destroy(Ref<SceneObject>(object));
  }
};
