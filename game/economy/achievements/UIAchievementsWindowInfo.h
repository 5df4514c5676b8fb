/*
 * Declares a panel that is filled anew on each Show and keeps no record of the achievement.
 */
#pragma once
#include "runtime/object/Component.h"

class AchievementData;
class Image;
class Text;
class UIEffectControl;

namespace UICanvas::Window {
// The panel that says what an achievement asks.
class UIAchievementsWindowInfo : public Component {
 public:
  // Also read by the window, which asks it whether the panel is still up before closing itself.
  Ref<UIEffectControl> effectControl;
  Ref<Text> nameText, descriptionText, progressText;
  Ref<Image> fillImage;
  FIELDS(UIAchievementsWindowInfo, Component, effectControl, nameText, descriptionText, progressText, fillImage)

  void Show(const AchievementData& achievement);

  void OnCreated() override;
};
}  // namespace UICanvas::Window
