#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/math/Color.h"

class Button;
class Text;

// Says at which level the endless road opens, and opens it at once for an advert.
class UITankEndlessModeUnlocker : public AWindowBase {
 public:
  Color numberColor{0, 1, 0, 1};
  float numberSize = 1.5f;  // of the level's number, by that of the sentence
  int number = 30;
  Ref<Text> messageLabel;
  Ref<Button> watchAd, close;
  FIELDS(UITankEndlessModeUnlocker, AWindowBase, numberColor, numberSize, number, messageLabel, watchAd, close)

  void Initialize(int unlockLevel, std::function<void()> onReward);
  void UpdateLabel(int level, const std::string& text);
  void EnableAdButton();
  void WathAd();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  std::function<void()> onAdRewardEarned;
};
