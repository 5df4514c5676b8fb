/*
 * Declares the main menu's first gift, whose state comes from saved keys and one timer. Its
 * listeners live from OnEnabled to OnDisabled, while OnStart sets the first look and fetches the
 * timer.
 */
#pragma once
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"

class Hashtable;
class Image;
class Text;
class UITips;
namespace Logic::Global::Timers {
class Timer;
}

// A present in the main menu for a new player. It can be opened once, when its timer has run out.
class UIMainMenuFirstGift : public Component {
 public:
  using Presents = std::vector<Ref<Logic::Global::GameEvents::PresentRewardModel>>;

  Ref<Image> giftImage;
  Ref<Text> giftText;
  // The image's time also serves HideGift as the fade time of both image and text.
  float durationImageShowAnimation = 1, durationTextShowAnimation = 1;
  Curve imageShowAnimationCurve = Curve::Line(0, 1), textShowAnimationCurve = Curve::Line(0, 1);
  Ref<UITips> tips;
  Presents rewards;
  Ref<SceneObject> notificationBadge;
  FIELDS(UIMainMenuFirstGift, Component, giftImage, giftText, durationImageShowAnimation, durationTextShowAnimation,
         imageShowAnimationCurve, textShowAnimationCurve, tips, rewards, notificationBadge)

  static bool IsRewardTaken();
  // Takes 1 for opened and 0 for unopened, and ignores other values.
  static void OverrideReward(int state);

  void OnButtonClickGift() { CheckStateGift(); }
  OPERATIONS(Component, OnButtonClickGift)
  void ShowTips();
  void HideTips(bool immediately);
  void GivePresentReward(const Presents& presents);

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Appear();
  // Switches the animator and the badge together, so they cannot disagree.
  void SetBeckoning(bool beckons);
  void BeckonWhenDue();
  void OnTimerTick(const Hashtable& args);
  void OnTimerCompleted(const Hashtable& args);
  void OnServerTimeSynced(const Hashtable&) { BeckonWhenDue(); }
  void OnLanguageChanged();
  void OnSaveGameLoaded();
  void CheckStateGift();
  void HideGift();

  // Null before OnStart, so a handler that may run earlier has to check it.
  Ref<Logic::Global::Timers::Timer> selfTimer;
};
