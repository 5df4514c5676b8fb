#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/time/Tween.h"

class Image;
class Text;

namespace UICanvas::Window {

// Closes a won level: gives it its stars, which open the next day, and pays gold for them. Whoever doesn't wait for
// that gets it all the same.
class UIWinWindow : public AWindowBase {
 public:
  Ref<Text> titleText, accuracy, enemiesKilled, coinsAmount;
  Ref<Transform> imageWinCoins;   // the coin into which the stars' gold flies
  std::vector<Ref<Image>> stars;  // from left to right
  std::vector<Ref<Transform>> _stepByStepReveal;
  FIELDS(UIWinWindow, AWindowBase, titleText, accuracy, enemiesKilled, coinsAmount, imageWinCoins, stars,
         _stepByStepReveal)

  void Initialize(const WindowAsyncLoadingOperation<UIOverlayShopButton>&) {}
  void OnButtonClickRestart() override;
  void OnButtonClickNexLevel() override;

  void OnStart() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override;

 private:
  void SetPanelStars();
  int CalculateRewardForStars(bool isFirstWin) const;

  Routine StarsAnimation();
  Tween SpawnStars();
  Tween AnimateStar(Ref<Image> star);
  void FlyMoney();
  void SetMoneyText(int value);
  void PayOut();
  void StopEffect();
  void RevealStepByStep(IWindow&);

  int score = 0;
  int levelGold = 0;          // what the level has brought, and paid, while it ran
  int reward = 0;             // for the stars
  bool isMoneyCheck = false;  // the reward is paid
  bool canClickBack = false;
  RoutineHandle winEffect;
  Tween starSpawner, counterMoneyChange;
};

}  // namespace UICanvas::Window
