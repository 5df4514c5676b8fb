/*
 * Waits for the tank to stand still after a boss kill, then shows an arrow. The kill starts a
 * delay to ShowContent and a repeating check of the tank's x, and enough driving to the right
 * starts the delay anew. Once the arrow is up, both end; finishing the level or, in endless
 * stages, a third timer hides it. Restart cancels a timer before setting it, so each has at most
 * one call pending.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Hashtable;

// Points the way on when the boss is beaten and the tank stays where it is.
class TankModeTooltipArrow : public Component {
 public:
  Ref<SceneObject> content;
  float positionTreshold = 5;  // a way to the right that counts as driving on
  float checherRate = 0.5f;
  float inactivityDelay = 4;
  float tankEndlesTooltopDuration = 5;  // endless stages have no finish line that would hide it
  FIELDS(TankModeTooltipArrow, Component, content, positionTreshold, checherRate, inactivityDelay,
         tankEndlesTooltopDuration)

  void ShowContent();
  void HideContent();

  void OnCreated() override;
  void OnStart() override { HideContent(); }
  void OnDestroyed() override;

 private:
  void OnEnemyKilled(const Hashtable& args);
  void OnFinishCrossed(const Hashtable&) { HideContent(); }
  void Restart(Tween& timer, float seconds, void (TankModeTooltipArrow::*call)());
  void WatchTank();
  void CheckMovement();

  Tween delayer, checker, hider;
  Ref<TankModeTankFacade> tank;
  float startTankPositionX = 0;
};

void TankModeTooltipArrow::OnCreated() {
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::AddListener(GameEventType::ON_PLAYER_FINISH_LEVEL, this, &Self::OnFinishCrossed);
}

void TankModeTooltipArrow::OnDestroyed() {
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_FINISH_LEVEL, this, &Self::OnFinishCrossed);
}

void TankModeTooltipArrow::ShowContent() {
  content->SetActive(true);
  // The hider is left running, since in an endless stage it still has to take the arrow down.
  for (Tween timer : {delayer, checker}) timer.Kill();
}

void TankModeTooltipArrow::HideContent() {
  content->SetActive(false);
  for (Tween timer : {delayer, checker, hider}) timer.Kill();
}

void TankModeTooltipArrow::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (!enemy || !enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) return;
  Restart(delayer, inactivityDelay, &Self::ShowContent);
  WatchTank();
  // Counted from the kill, not from the showing: with the defaults it fires after 5 + 4 = 9
  // seconds, so an arrow that comes up at 4 stays for 5.
  if (InitController::instance->levelType == LevelType::TankModeEndless)
    Restart(hider, tankEndlesTooltopDuration + inactivityDelay, &Self::HideContent);
}

void TankModeTooltipArrow::Restart(Tween& timer, float seconds, void (TankModeTooltipArrow::*call)()) {
  timer.Kill();
  timer = CallAfter(seconds, Clock::Game, this, [this, call] { (this->*call)(); });
}

void TankModeTooltipArrow::WatchTank() {
  tank = TankModeLevelLogic::Instance->CurrentPlayerTank;
  // Without a tank no check starts, but the delay set before still runs.
  if (!tank) return;
  startTankPositionX = tank->Center().x;
  Restart(checker, checherRate, &Self::CheckMovement);
}

void TankModeTooltipArrow::CheckMovement() {
  if (!tank) return;
  // The mark moves only when the threshold is passed, so slow driving adds up over the checks:
  // from 10, a tank at 14 changes nothing, while one at 15.5 restarts the delay and sets the new
  // mark.
  if (tank->Center().x - startTankPositionX > positionTreshold) {
    Restart(delayer, inactivityDelay, &Self::ShowContent);
    startTankPositionX = tank->Center().x;
  }
  Restart(checker, checherRate, &Self::CheckMovement);
}
