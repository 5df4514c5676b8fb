/*
 * Presents a single achievement and passes presses on to the window given in SetData, which does
 * the paying, the adverts and the icon lookup.
 */
#pragma once
#include "runtime/object/Component.h"

class AchievementData;
class Button;
class Image;
class SetLocalizationText;
class Text;

namespace UICanvas::Window {
class UIAchievementsWindow;

// One achievement of the list: its medal, how far it has come, and the buttons of its reward.
class UIAchievementsSlot : public Component {
 public:
  Ref<Text> nameText, progressText, rewardText;
  Ref<SceneObject> rewardObject;
  // Lists, because a cell may show the same picture or bar in several places; SetData gives all
  // members of a list the same value.
  std::vector<Ref<Image>> icons, fillImages, currencyIcons;
  Ref<Button> recieveRewardButton, doubleRewardButton, infoButton;
  Ref<SetLocalizationText> recieveButtonText;
  FIELDS(UIAchievementsSlot, Component, nameText, progressText, rewardText, rewardObject, icons, fillImages,
         currencyIcons, recieveRewardButton, doubleRewardButton, infoButton, recieveButtonText)

  void SetData(Ref<UIAchievementsWindow> window, Ref<AchievementData> achievement);  // without one it hides
  Ref<AchievementData> Data() const { return data; }
  void ShowButtons();

  // Static, so that the info panel can show the same numbers without having a cell.
  static std::string ProgressText(const AchievementData& achievement);
  static float ProgressShare(const AchievementData& achievement);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void CheckAdStatus();
  void OnRecieveClicked();
  void OnDoubleClicked();
  void OnInfoClicked();

  // Both are set together by SetData; data is null while the cell stands empty.
  Ref<UIAchievementsWindow> controller;
  Ref<AchievementData> data;
};
}  // namespace UICanvas::Window
