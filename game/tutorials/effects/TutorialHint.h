#pragma once
#include "game/tutorials/effects/TutorialView.h"
#include "runtime/canvas/graphics/Text.h"

namespace GameTutorial::Targets {
class TutorialTarget;
}

namespace GameTutorial::UI {

// The plate with a hint's words.
class UITutorialHint : public TutorialView {
 public:
  Ref<Text> hintText;
  FIELDS(UITutorialHint, TutorialView, hintText)
};

}  // namespace GameTutorial::UI

namespace GameTutorial::Effects {

// A few words of a tutorial. They stand in the world, like its finger.
class TutorialHint : public Component {
 public:
  struct HintShowParameters {
    Ref<Targets::TutorialTarget> Target{};
    bool LinkToCamera = false;
    Vector3 Offset{};  // from the target, else from the camera if it is linked to that, else from the world's origin
    float Scale = 0.3f;
    std::string Text{};
    float Duration = 0.2f;
  };
  struct HintHideParameters {
    float Duration = 0;
  };

  Ref<UI::UITutorialHint> hintTemplate;
  float tabletScaleModifier = 0.85f, tabletPositionModifier = 0.75f;  // on screens near 4 : 3
  FIELDS(TutorialHint, Component, hintTemplate, tabletScaleModifier, tabletPositionModifier)

  Routine ShowTextHint(HintShowParameters parameters);
  Routine HideHint(HintHideParameters parameters);
  void CreateHint();
  void DestroyHint();
  void MoveHint(Ref<Targets::TutorialTarget> target, Vector3 offset, bool linkToCamera);
  void SetHintScale(float scale);

 private:
  Ref<UI::UITutorialHint> hint;
};

}  // namespace GameTutorial::Effects
