/*
 * Holds the state of the wheel's window from one spin to the next, and declares the steps of a
 * spin. Spin picks a sector through ChooseSector and starts SpinTo, which turns the wheel, has Win
 * grant the prize and show it, and then unlocks the buttons. OnButtonclickTakePrize plays the
 * flight of a prize that is already granted and closes its window. An index means the same sector
 * in prize and in the slots of variant, so the two must keep the same order.
 */
#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/time/Curve.h"

class Button;
class Hashtable;
class RectTransform;
class Sprite;
class Text;
class WheelFortunePrizeType;
struct PrizeVariant;
namespace Logic::Global::Timers {
class Timer;
}

// The classic wheel of fortune, with goods of the castle: a free spin, then one for an advert, and any number for gold.
class UIWheelFortune : public AWindowBase {
 public:
  Ref<Text> timerSpinText, timerText, timerAdsButton, winPrizeWindowCount, winPrizeWindowCaption;
  Ref<Button> btnWatchAds, btnSpinForGold;
  std::vector<Ref<Button>> btns;  // off during a spin
  Ref<Transform> wheelRotation;
  Ref<Transform> arrow;  // its child is the tip
  std::vector<Ref<Sprite>> golds;
  Ref<Sprite> jewel;
  std::vector<Ref<Image>> winSlot;
  std::vector<Ref<Image>> prize;  // the sectors: the first child is the amount, the third the highlight
  Curve animationCurve = Curve::Line(0, 1);
  Ref<SceneObject> enableAdsButton, disableAdsButton, enableSpinButton, disableSpinButton, winPrizeWindow;
  Ref<Image> winPrizeWindowImage;
  PlaySoundSettings spinnerClickSound;
  FIELDS(UIWheelFortune, AWindowBase, timerSpinText, timerText, timerAdsButton, winPrizeWindowCount,
         winPrizeWindowCaption, btnWatchAds, btnSpinForGold, btns, wheelRotation, arrow, golds, jewel, winSlot, prize,
         animationCurve, enableAdsButton, disableAdsButton, enableSpinButton, disableSpinButton, winPrizeWindow,
         winPrizeWindowImage, spinnerClickSound)

  void OnButtonClickSpin();
  void OnButtonClickWatchAds();
  void OnButtonClickSpinForGold();
  void OnButtonClickCloseWheelFortune();
  void OnButtonClickShop() override;
  void OnButtonclickTakePrize();
  OPERATIONS(AWindowBase, OnButtonClickSpin, OnButtonClickWatchAds, OnButtonClickSpinForGold,
             OnButtonClickCloseWheelFortune, OnButtonclickTakePrize)

  void CheckADStatus();
  void ChangeTimerText(const std::string& text);
  void SpinWheelAfterAds();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override;

 private:
  void FillSectors();
  WheelFortunePrizeType& Sector(int index) const;
  Ref<Text> AmountOf(int index) const;
  void OnTimerTick(const Hashtable& args);
  void OnTimerCompleted(const Hashtable& args);
  void ShowFreeSpin(bool isReady);
  void SetAdSpinAllowed(bool allowed);
  Routine EnableAdSpin();
  void SlideGoldButton(float x);
  bool IsBusy() const;

  // In WheelFortuneSpin.cpp
  void Spin(bool isAfterAds);
  int ChooseSector(bool isAfterAds) const;
  float DrawChance() const;
  Routine SpinTo(float target);
  void SetSpinning(bool isSpin);
  int SectorUnderArrow() const;
  void Highlight(int index, bool isOn);
  void Win(int index);

  // ChooseSector and DrawChance read it without a check, so it has to be set before a spin starts.
  const PrizeVariant* variant = nullptr;  // of the manager's data
  // The -1 stands for no win yet: Spin then has no highlight to put out.
  int counterSpin = 0, indexWinPrize = -1;
  // Win sets canTakeReward and the first take clears it, so a second tap on the button does
  // nothing. SpinTo clears isSpecialBtnsHide when it slides the gold button.
  bool isCanSpinForADS = false, isButtonSpinClick = false, isSpecialBtnsHide = false, canTakeReward = false;
  Ref<Logic::Global::Timers::Timer> selfTimer;
  ShopButtonOverlay shopButtonOverlay;
};
