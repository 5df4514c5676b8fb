/*
 * Counts a bonus level down second by second and ends it as a loss at zero. On start the limit is
 * read and the countdown routine begins; after each second it lowers the count and redraws the
 * text, and that redraw also sets off the pulses, the tick and the red colour. The end-of-game
 * event only clears a flag, which the routine reads after its next wait.
 */
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"
#include "runtime/text/Format.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Tween.h"

// The clock of a bonus level with a time limit. The level is lost when it runs out.
class BonusLevelTimer : public Component {
  FIELDS(BonusLevelTimer, Component)

 public:
  void StopTimer(bool /*result*/) { timerWorking = false; }
  void SetTimer();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  Routine LevelTimer();
  void RunOut();

  Ref<Text> timerText;
  int bonusLevelTime = 0;  // seconds left
  bool timerWorking = false, lessThanMinute = false, lessThan10Seconds = false;
};

namespace {

// Two loops back and forth make one swell and one return, so the scale ends where it began.
void PulseClock(Transform& what, float seconds) {
  ScaleTo(what, what.LocalScale() + Vector3{0.5f, 0.5f, 0}, seconds)
      .Loops(2, Tween::BackAndForth)
      .Ease(Ease::Linear)
      .Clock(Clock::Real);
}

}  // namespace

void BonusLevelTimer::OnCreated() { timerText = GetBelow<Text>(); }

void BonusLevelTimer::OnStart() {
  if (InitController::UseBonusLevelOverridedSettings())
    bonusLevelTime = InitController::instance->LoadBonusLevelData()->levelTimeLimit;
  // A limit of zero means no clock: it hides before it subscribes or starts the countdown.
  if (bonusLevelTime == 0) return object.SetActive(false);
  EventManager::gameEnded.Add(this, &Self::StopTimer);
  StartRoutine(LevelTimer());
}

void BonusLevelTimer::OnDisabled() { EventManager::gameEnded.Remove(this, &Self::StopTimer); }

Routine BonusLevelTimer::LevelTimer() {
  timerWorking = true;
  SetTimer();
  // The choice of boosters takes none of the player's time.
  co_await Until([] { return static_cast<bool>(InfoGameplayController::instance->playerTower); });
  co_await Seconds(GameConsts::delayStartLevel + 0.75f);
  while (bonusLevelTime > 0) {
    co_await Seconds(1);
    // The game may have ended during the wait, so the flag is read before the second is taken;
    // without this a finished level could still run out.
    if (!timerWorking) co_return;
    bonusLevelTime--;
    SetTimer();
  }
  RunOut();
}

void BonusLevelTimer::RunOut() {
  timerWorking = false;
  // The cause is recorded before EndGame is called, so that what reacts to the end can already
  // read it.
  GameMessages::BonusLostCause("Time");
  InfoGameplayController::instance->levelLogic->PlayerKilled();
  Logic::Global::StatisticController::Instance().SetLostCause(LostCause::TimeWasted);
  EventManager::EndGame(false);
}

void BonusLevelTimer::SetTimer() {
  int minutes = bonusLevelTime / 60, seconds = bonusLevelTime % 60;
  // The exchange returns the old flag, so this pulse comes once: when 60 turns to 59, or at the
  // first redraw if the limit is under a minute.
  if (minutes == 0 && !std::exchange(lessThanMinute, true)) PulseClock(transform, 0.15f);
  if (minutes == 0 && seconds <= 10) {
    PulseClock(timerText->transform, 0.25f);
    SoundsManager::PlaySound("BonusTimerTick");
    if (!std::exchange(lessThan10Seconds, true)) timerText->color = {1, 0, 0, 1};
  }
  // With 125 seconds left, minutes is 2 and seconds is 5, which gives "02:05".
  timerText->text = Format("{0:D2}:{1:D2}", minutes, seconds);
}
