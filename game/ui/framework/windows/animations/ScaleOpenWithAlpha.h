#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/animations/ScaleOpen.h"
#include "runtime/canvas/graphics/Image.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The panel grows while the background goes from clear to a darkness of its own.
class ScaleOpenWithAlpha : public ScaleOpen {
 public:
  float fadeValue = UIBase::targetFadeAlpha;
  FIELDS(ScaleOpenWithAlpha, ScaleOpen, fadeValue)

  void OnCreated() override {
    ScaleOpen::OnCreated();
    Get<Image>()->color.a = 0;
  }

 protected:
  float FadeValue() const override { return fadeValue; }
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
