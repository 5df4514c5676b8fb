/*
 * Holds the calendar window's widgets and its copy of the month, against which each frame's checks
 * detect a new day or a new set of prizes. Claiming and doubling are separate steps, each guarded
 * by its own flag.
 */
#pragma once
#include "game/data/records/rewards/DailyRewardData.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/time/Tween.h"

class Button;
class RectTransform;
class ScrollView;
class Text;
class UIDaillyRewardCalendarItem;

namespace UICanvas::Window {
class UICurrencyIndicator;

// The month of daily rewards, with today's to take and, if it is gold, to double. It follows the date while it is open.
class UIDailyRewardCalendar : public AWindowBase {
 public:
  static inline Ref<UIDailyRewardCalendar> instance;

  Ref<Transform> prizeHolder;
  // The large cell for today; it is not one of those gathered from prizeHolder unless it lies
  // below it.
  Ref<UIDaillyRewardCalendarItem> selectedItem;
  Ref<Button> claimButton, doubleButton;
  Ref<Text> doubleButtonText, nextRewardTimer;
  Ref<SceneObject> nextRewardHolder;
  // Stands in for prizes that bring no sprite.
  Ref<Sprite> goldSprite;
  Ref<ScrollView> scrollRect;
  Ref<RectTransform> scrollContent, maskTransform;
  FIELDS(UIDailyRewardCalendar, AWindowBase, prizeHolder, selectedItem, claimButton, doubleButton, doubleButtonText,
         nextRewardTimer, nextRewardHolder, goldSprite, scrollRect, scrollContent, maskTransform)

  void OnClaimRewardClicked();
  void OnDoubleRewardClicked();
  OPERATIONS(AWindowBase, OnClaimRewardClicked, OnDoubleRewardClicked)
  void AdCallback(bool result);

  void InitializeCalendarItems();
  void CheckItemTimer();
  void CheckCurrentDate();
  void CheckAdButton();
  void RecheckGeneratorSeed();
  // Starts a refill unless one is already running.
  void BlockWindow();
  void CenterScroll();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void ReadMonth();
  void HideControls();
  Ref<Sprite> IconOf(int day) const;
  bool ShowCellIfPrized(int day);
  // For today's index this also sets the claim button and the countdown.
  void ShowState(int day, bool withEffect);
  void FlyTo(Ref<UICurrencyIndicator> counter);
  Routine Refill();
  Routine Center();

  // Indexed by day from 0, like calendar; the two may differ in length, so indexes are checked
  // before use.
  std::vector<DailyRewardSubItem> rewards;
  std::vector<Ref<UIDaillyRewardCalendarItem>> calendar;
  // The first two guard a refill; the others hold the offers still open for savedCurrentDate.
  bool windowBlocked = false, rewardsSetted = false, canTakeReward = false, canDoubleReward = false;
  TapRest doubling;
  int savedGeneratorSeed = 0, savedCurrentDate = 0;  // of what the cells show
  // Kept with centring so that a new request can stop both the wait and the movement.
  Tween scrollTween;
  RoutineHandle centring;
};

}  // namespace UICanvas::Window
