#pragma once
#include "game/tutorials/effects/TutorialView.h"
#include "runtime/canvas/graphics/Image.h"

namespace GameTutorial::UI {

// Dims the screen and takes its touches, for as long as it is enabled.
class UITutorialDarkPanel : public TutorialView {
 public:
  Ref<Image> panelImage;
  float targetFade = 0.7f;
  FIELDS(UITutorialDarkPanel, TutorialView, panelImage, targetFade)

  // None: its own again.
  void OverrideAlpha(std::optional<float> alpha) { targetFadeRuntime = alpha; }

  void OnEnabled() override { panelImage->catchesTouches = true; }
  void OnDisabled() override {
    TutorialView::OnDisabled();
    panelImage->catchesTouches = false;
  }

 private:
  float ShownAlpha() const override { return targetFadeRuntime.value_or(targetFade); }
  float& Alpha() override { return panelImage->color.a; }

  std::optional<float> targetFadeRuntime;
};

}  // namespace GameTutorial::UI

namespace GameTutorial::Effects {

// The darkness behind what a tutorial shows.
class TutorialDarkPanel : public Component {
 public:
  Ref<UI::UITutorialDarkPanel> panelTemplate;
  FIELDS(TutorialDarkPanel, Component, panelTemplate)

  // An alpha lasts until the panel is hidden.
  Routine ShowPanel(float duration = 0.25f, std::optional<float> alpha = {});
  Routine HidePanel(float duration = 0.25f);
  void CreateDarkPanel();
  void DestroyDarkPanel();

 private:
  Ref<UI::UITutorialDarkPanel> darkPanel;
};

}  // namespace GameTutorial::Effects
