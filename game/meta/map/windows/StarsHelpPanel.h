#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class StarHelpItem;
class Text;

// Explains on a win window what earns one, two and three stars, and may show how long the level took.
class StarsHelpPanel : public Component {
 public:
  struct HelpData {
    std::string DescripionKey;
    std::vector<std::string> FormattingArgs;
  };

  Ref<SceneObject> timerPanelHolder, timerPanel;
  Ref<Text> timerLabel;
  Ref<StarHelpItem> oneStar, twoStars, threeStars;
  FIELDS(StarsHelpPanel, Component, timerPanelHolder, timerPanel, timerLabel, oneStar, twoStars, threeStars)

  void Initialize(const HelpData& one, const HelpData& two, const HelpData& three);
  void Show() { SetShown(true); }
  void Hide() { SetShown(false); }
  bool TimerVisibility() const { return timerPanel->IsActive(); }
  void SetTimerVisibility(bool visible) { timerPanel->SetActive(visible); }
  void SetTimerValue(float seconds);

 private:
  void SetShown(bool shown);
};

// One of its rows.
class StarHelpItem : public Component {
 public:
  Ref<Image> icon;
  Ref<Text> label;
  FIELDS(StarHelpItem, Component, icon, label)

  void Initialize(const StarsHelpPanel::HelpData& data);
};
