#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Button;
class Image;
class UITips;

namespace Logic::Global::GameMode::TankMode {

// One of a page's three rewards: how near it is, and the tap that collects it.
class UIMapStarsAchievements : public Component {
 public:
  int achievementId = 0;
  Ref<SceneObject> notifyIcon, glow, recievedIcon;
  Ref<UITips> tips;
  Ref<Image> starProgress;
  Ref<Button> button;
  FIELDS(UIMapStarsAchievements, Component, achievementId, notifyIcon, glow, recievedIcon, tips, starProgress, button)

  void ShowPage(int page);

  void OnCreated() override;

 private:
  void Refresh(float progress);
  void OnClick();
  void ShowPayment(int gold);

  int pageId = 0;
  Tween glowRotateTween, fillTween;
};

}  // namespace Logic::Global::GameMode::TankMode
