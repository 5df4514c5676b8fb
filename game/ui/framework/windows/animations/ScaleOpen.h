#pragma once
#include "game/ui/framework/windows/animations/AOpeningAnimation.h"
#include "runtime/time/Ease.h"

namespace UIWindowManager::Adapters::Animations::Implementation {

// The panel grows while the background darkens.
class ScaleOpen : public AOpeningAnimation {
 public:
  Ease scaleEase = Ease::InBack;
  Ease fadeEase = Ease::Linear;
  FIELDS(ScaleOpen, AOpeningAnimation, scaleEase, fadeEase)

  void Play(const OpenAnimationArgs& args) override;
  void OnCreated() override;

 protected:
  virtual float FadeValue() const;

 private:
  Vector3 initialScale;
};

}  // namespace UIWindowManager::Adapters::Animations::Implementation
