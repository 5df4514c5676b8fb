#include "game/ui/level/displays/UITankModeMainLevel.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelProgress.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/windows/UITankModeContinuationPropose.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"

namespace UICanvas::Window {

using Logic::Global::StatisticController;
using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {

constexpr float accelerationBeyondFinish = 0.4f;

bool IsEndlessRun() { return InitController::instance->levelType == LevelType::TankModeEndless; }

}  // namespace

void UITankModeMainLevel::OnEnabled() {
  ListenToTankLevel(true);
  UIMainLevel::OnEnabled();
}

void UITankModeMainLevel::OnDisabled() {
  ListenToTankLevel(false);
  UIMainLevel::OnDisabled();
}

void UITankModeMainLevel::ListenToTankLevel(bool on) {
  using enum GameEventType;
  const std::pair<GameEventType, void (Self::*)(const Hashtable&)> reactions[] = {
      {ON_PLAYER_SPAWNED, &Self::OnPlayerSpawned},
      {ON_TUTORIAL_CUSTOMEVENT, &Self::OnTutorialCustom},
      {ON_PLAYER_TRIGGER_BEFORE_BOSS, &Self::OnBossAhead},
      {ON_PLAYER_TRIGGER_BOSS_STOP_MOVING, &Self::OnBossReached},
      {ON_ENEMY_KILLED, &Self::OnEnemyKilled},
      {ON_PLAYER_FINISH_LEVEL, &Self::OnFinishCrossed},
      {ON_SHOW_WIN_WINDOW, &Self::OnShowWinWindow},
      {ON_SHOW_LOST_WINDOW, &Self::OnShowLostWindow},
      {ON_SHOW_LOST_REASON_WINDOW, &Self::OnShowLostReasonWindow},
      {ON_MULTIKILL_HAPPENED, &Self::OnMultikill}};
  if (on) {
    for (auto [type, reaction] : reactions) EventManager::AddListener(type, this, reaction);
    EventManager::bossHideffect.Add(this, &Self::OnBossRevealed);
    EventManager::gameEnded.Add(this, &Self::StopTankSmoothly);
  } else {
    for (auto [type, reaction] : reactions) EventManager::RemoveListener(type, this, reaction);
    EventManager::bossHideffect.Remove(this, &Self::OnBossRevealed);
    EventManager::gameEnded.Remove(this, &Self::StopTankSmoothly);
  }
}

void UITankModeMainLevel::OnFrame() {
  if (auto* way = TankModeManager::instance->LevelProgress()) {
    progressBar->fill = Clamp01(way->CurrentProgress01());
    sliderSword->SetValue(way->CurrentProgress01());
  }
  if (Input::BackDown() && DoesBackKeyPause()) OnButtonClickPause();
}

void UITankModeMainLevel::OnButtonClickPause() {
  if (!tankModeLevelLogic->IsGameEnded) UIMainLevel::OnButtonClickPause();
}

bool UITankModeMainLevel::DoesBackKeyPause() const {
  using Windows = WindowManager::Utility;
  return !LoadingScreen::instance->IsLoading() && !isOpenOfferPanel && !Windows::IsAnyWindowInMotion() &&
         !Windows::IsAnyWindowOpenedOrQueued() && InputManager::instance->IsInputActive() && !donationWindow &&
         WindowManager::HandleBackButton;
}

TankModeTankMoverController* UITankModeMainLevel::Drive() const {
  Ref<TankModeTankFacade> tank = tankModeLevelLogic->CurrentPlayerTank;
  return tank ? &tank->Mover()->MoverController() : nullptr;
}

void UITankModeMainLevel::SetPedal(void (Driver::*wish)(bool), bool isDown) {
  if (!buttonsLock) (*guiUserTankInput.*wish)(isDown);
}

void UITankModeMainLevel::OnPlayerSpawned(const Hashtable& args) {
  if (auto tank = args.Get<Ref<TankModeTankFacade>>("tankFacade"))
    tank->Mover()->MoverController().AddInputController(guiUserTankInput, TankModeTankMoverController::Default);
}

// A locked pedal does not hear its release, so one that is held now would drive on for good.
void UITankModeMainLevel::OnTutorialCustom(const Hashtable& args) {
  if (!args.Has("DisableButton")) return;
  buttonsLock = args.Get<bool>("DisableButton");
  if (buttonsLock) guiUserTankInput->EmergencyStopMoving();
}

void UITankModeMainLevel::TakeOver(const std::shared_ptr<Driver>& driver) {
  if (!Drive()) return;
  Drive()->CombineCurrentInputsAndFillTo(*driver);
  Drive()->AddInputController(driver, TankModeTankMoverController::GeneralLevelLogic);
  driver->MoveRight();
}

void UITankModeMainLevel::OnBossAhead(const Hashtable&) { TakeOver(levelLogicTankInput); }

void UITankModeMainLevel::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) GiveDriveBack();
}

void UITankModeMainLevel::GiveDriveBack() {
  if (Drive()) Drive()->RemoveInputController(levelLogicTankInput);
}

void UITankModeMainLevel::OnFinishCrossed(const Hashtable&) {
  if (IsEndlessRun()) return;
  TakeOver(endLevelInput);
  endLevelInput->SetMaxAccelerationPercentage(accelerationBeyondFinish);
}

void UITankModeMainLevel::StopTankSmoothly(bool) {
  if (!Drive()) return;
  std::shared_ptr<Driver> brakeman = Drive()->CombineCurrentInputsToNewInput();
  Drive()->RemoveInputController(endLevelInput);
  Drive()->AddInputController(brakeman, TankModeTankMoverController::GeneralLevelLogic);
  brakeman->SlowStopMoving();
}

void UITankModeMainLevel::OnMultikill(const Hashtable& args) {
  int amount = args.Get<int>("amount");
  if (amount < 2) return;
  std::string text = LocalizationManager::GetTextByKey(amount == 2   ? "Double_kill"
                                                       : amount == 3 ? "Triple_kill"
                                                                     : "Mega_kill");
  StatisticController::Instance().doubleMurdersInLevel++;
  Vector2 pixel{static_cast<float>(Screen::width / 2), static_cast<float>(Screen::height / 6 * 4)};
  EffectManager::MultiKillPopup(Camera::Main()->ScreenToWorld(pixel), text, transform);
}

void UITankModeMainLevel::OnShowWinWindow(const Hashtable&) {
  WindowManager::CreateWindowImmediate(WindowHandler::TankModeWin);
}

// A loss with a reason of its own can't be continued.
void UITankModeMainLevel::OnShowLostReasonWindow(const Hashtable& args) {
  if (!args.Has("reason")) return ProposeContinueGame();
  CallAfter(0.5f, Clock::Game, this, [this] {
    if (object.IsActive()) WindowManager::CreateOrEnqueueWindow(WindowHandler::TankModeLost);
  });
}

void UITankModeMainLevel::ProposeContinueGame() {
  const ContinueSettings* settings = ContinueOnOffer();
  if (!settings) return ShowTankLostWindow();
  WindowManager::CreateWindowImmediate(WindowHandler::TankModeContinuationPropose,
                                       [settings](UITankModeContinuationPropose& window) {
                                         window.Initialize(
                                             settings, [settings] { ApplyContinue(*settings); }, &ShowTankLostWindow);
                                       });
}

// None for a player who has had his continue, or has not come far enough.
auto UITankModeMainLevel::ContinueOnOffer() const -> const ContinueSettings* {
  if (!IsContinueAvailable) return nullptr;
  if (IsEndlessRun()) {
    const auto& settings = TankModeManager::EndlessModeModel()->continuationSettings;
    return StatisticController::Instance().enemiesKilledInLevel >= settings.killsToPropose ? &settings : nullptr;
  }
  const auto& settings = TankModeManager::MainModel()->continueSettings;
  bool isFarEnough = TankModeManager::instance->LevelProgress()->CurrentPercentProgress() >= settings.percentsForOffer;
  return isFarEnough && !HasBoss() ? &settings : nullptr;
}

bool UITankModeMainLevel::HasBoss() const {
  const auto& level = tankModeLevelLogic->RuntimeLevelInitializer;
  if (level && level->ManualEnemiesGenerator) return static_cast<bool>(level->ManualEnemiesGenerator->Boss);
  Log::Error("The level can't tell whether it has a boss.");
  return false;
}

void UITankModeMainLevel::ApplyContinue(const ContinueSettings& settings) {
  StatisticController& statistics = StatisticController::Instance();
  statistics.Continuated = true;
  statistics.ContinuationPrice = settings.Cost();
  statistics.ContinuationCurrency = settings.Currency();
  GameTutorial::TutorialSystemManager::Instance().ForceStopTutorial();
  IsContinueAvailable = false;
  EventManager::continueLevel();
}

void UITankModeMainLevel::ShowTankLostWindow() {
  if (IsEndlessRun())
    WindowManager::CreateWindowImmediate(WindowHandler::TankModeEndlessLost);
  else
    WindowManager::CreateWindowImmediate(WindowHandler::TankModeLost);
}

}  // namespace UICanvas::Window
