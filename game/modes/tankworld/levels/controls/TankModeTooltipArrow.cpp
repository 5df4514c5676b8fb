#include "game/modes/tankworld/levels/controls/TankModeTooltipArrow.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"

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
  if (InitController::instance->levelType == LevelType::TankModeEndless)
    Restart(hider, tankEndlesTooltopDuration + inactivityDelay, &Self::HideContent);
}

void TankModeTooltipArrow::Restart(Tween& timer, float seconds, void (TankModeTooltipArrow::*call)()) {
  timer.Kill();
  timer = CallAfter(seconds, Clock::Game, this, [this, call] { (this->*call)(); });
}

void TankModeTooltipArrow::WatchTank() {
  tank = TankModeLevelLogic::Instance->CurrentPlayerTank;
  if (!tank) return;
  startTankPositionX = tank->Center().x;
  Restart(checker, checherRate, &Self::CheckMovement);
}

void TankModeTooltipArrow::CheckMovement() {
  if (!tank) return;
  if (tank->Center().x - startTankPositionX > positionTreshold) {
    Restart(delayer, inactivityDelay, &Self::ShowContent);
    startTankPositionX = tank->Center().x;
  }
  Restart(checker, checherRate, &Self::CheckMovement);
}
