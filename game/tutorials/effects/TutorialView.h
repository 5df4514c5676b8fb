#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace GameTutorial::UI {

// Something of a tutorial that fades in and out, in real time, on a canvas of its own. It may go with its scene in the
// middle of a fade: the fade's routine needs nothing of it once it waits.
class TutorialView : public Component {
 public:
  FIELDS(TutorialView, Component)

  virtual void Activate() { SetAlpha(0); }
  Routine FadeIn(int renderOrder, float duration);
  Routine FadeOut(float duration) { return FadeTo(0, duration); }

  void OnDisabled() override;

 protected:
  virtual float ShownAlpha() const { return 1; }
  virtual float& Alpha();  // that of its canvas group
  void SetAlpha(float alpha) { Alpha() = alpha; }

 private:
  Routine FadeTo(float alpha, float duration);

  Tween fadeTween;
};

}  // namespace GameTutorial::UI
