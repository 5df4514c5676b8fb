/*
 * Declares the card and the settings that its movements use. A card starts with either a booster
 * or a task, and a task card can later become a booster card, but not the other way round. The
 * indicator creates it, calls Initialize and then one of the Activate overloads; from there
 * events, taps and tweens drive it. Both the task and the booster are shared with their owners, so
 * the card takes its handlers off when it lets go of them.
 */
#pragma once
#include <memory>

#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class Image;
class RectTransform;
class Slider;
class Text;
class UISingleSceneStairsIndicator;
class UIButton;
namespace View {
class TogglableImage;
}
namespace Logic::Boosters {
class ActiveEndlessBooster;
}
namespace Logic::Global::GameTasks {
class AGameTask;
}

// The card of a task or of a booster. It slides up, sinks to the edge again, and comes back on a tap. A completed task
// turns over into the booster that it has earned.
class UISingleSceneStairsIndicatorItem : public Component {
 public:
  // Hidden is the resting place that a tap can end; FullyHidden lies lower, ignores taps and waits
  // for PostLockShow.
  INNER_ENUM(ShowState, None, Disabled, Hidden, Showed, Transition, ForceShow, FullyHidden)
  struct ItemSettings {
    float showHideDuration = 0.25f;
    // Heights of backTransform: by default the card rises 140 from its resting place to be shown.
    float showedPosition = 0, hiddenPosition = -140, fullyHiddenPosition = -200;
    float flyOutDuration = 0.25f, flyOutPosition = 100;
    float rotationDuration = 0.25f, fillDuration = 0.25f;
    RECORD(showHideDuration, showedPosition, hiddenPosition, fullyHiddenPosition, flyOutDuration, flyOutPosition,
           rotationDuration, fillDuration)
  };

  Ref<UIButton> itemButton;
  // The slides and the flip act on backTransform; selfTransform is only narrowed, at the end of
  // the fly-out.
  Ref<RectTransform> selfTransform, backTransform;
  Ref<CanvasGroup> itemCanvasGroup;
  Ref<Slider> itemProgress;
  Ref<View::TogglableImage> backImage, progressBarImage;  // on for a booster
  Ref<Image> iconImage;
  Ref<Text> timerText;
  ItemSettings itemSettings;
  FIELDS(UISingleSceneStairsIndicatorItem, Component, itemButton, selfTransform, backTransform, itemCanvasGroup,
         itemProgress, backImage, progressBarImage, iconImage, timerText, itemSettings)

  void Initialize(Ref<UISingleSceneStairsIndicator> indicator);
  void Activate(std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> booster);
  void Activate(std::shared_ptr<Logic::Global::GameTasks::AGameTask> task, BoosterId rewardBoosterId);
  bool Compare(BoosterId boosterId) const;
  // The delay counts from the end of the slide and matters only with autoHide.
  void ShowItem(bool autoHide, float hideDelay, bool fromAlpha);
  void HideItem();
  void PostLockShow();

  void OnEnabled() override;
  void OnDestroyed() override;

 private:
  void OnItemButtonClicked();
  void SetBoosterData();
  void SetLook(bool isBooster);
  Routine TimerUpdate();
  void ShowBoosterProgress();
  void TaskProgress();
  void TaskCompleted();
  void ForgetTask();
  void FlipItem();
  void TaskToBonus();
  void BoosterCompleted();
  void FlyOutItem();
  void Deactivate();
  Tween SequenceInView(float rest);
  Tween MoveFace(float height, float seconds);
  Tween FillTo(float share);

  Ref<UISingleSceneStairsIndicator> cachedIndicator;
  ShowState showState = ShowState::None;
  // Null on a task card and after the booster has expired, so it tells which kind of card this is.
  std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> cachedBooster;
  std::shared_ptr<Logic::Global::GameTasks::AGameTask> cachedTask;
  // Used by SetBoosterData when the flip finds no new booster.
  BoosterId cachedTaskReward = BoosterId::Missing;
  bool oneUseShow = false;  // its booster is spent already
  // They are kept so that a later animation can kill them; moveTween is in turn the slide and the
  // delay before hiding.
  Tween flipSequence, moveTween, fillTween;
};
