#pragma once
#include "game/monetisation/currencyshop/InfoButtonControl.h"

class Sprite;
class Text;

namespace View {
// A tip in the menu that gives a reason to sign in, once no window is in the way.
class ServiceLoginInfo : public Shop::Donation::InfoButtonControl {
 public:
  Ref<Image> tipBackground, tipImage;
  Ref<Text> tipText;
  Ref<Sprite> saveTipImage, leaderTipImage, achievTipImage;
  Ref<Transform> tipFingerPosition;
  float fadeValue = 0.65f;
  FIELDS(ServiceLoginInfo, InfoButtonControl, tipBackground, tipImage, tipText, saveTipImage, leaderTipImage,
         achievTipImage, tipFingerPosition, fadeValue)

  void CheckPossibleStates();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  Routine ShowInfoPanel() override;
  Routine HideInfoPanel() override;

 private:
  void Fill(Ref<Sprite> picture, const std::string& textKey);
  void RemoveFingerAndBackground();

  Ref<SceneObject> tipFinger;
  std::string currentTip;
};
}  // namespace View
