/*
 * Works out and shows the result of a won level, and hands over what its kind of level brings.
 * OnEnabled fills the panel and starts ShowResult, a routine that records the stars and waits for
 * a bonus reward or a loot box before the buttons and the star animation appear. Most steps branch
 * on wonLevelType, which OnCreated copies from InitController. The order matters: whether the win
 * is a first one, the previous score and the right to a loot box are read from DataManager before
 * RecordStars changes what it holds.
 */
#include "game/ui/level/windows/UIWinWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/LevelResult.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/StarsHelpPanel.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/WinStarsManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/monetisation/analytics/SessionAnalyticsModule.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/UIWindow.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/windows/ending/LevelChest.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "game/ui/level/windows/ending/LevelReports.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

using Logic::Global::DataManager;
using Logic::Global::StatisticController;

namespace UICanvas::Window {

namespace {
// Does nothing where there is no tasks manager, so the callers needn't check.
void CountForTasks(PlayerTasks task, int value) {
  if (PlayerTasksManager::instance) PlayerTasksManager::instance->SavePlayerTasksStatistics(task, value);
}

// Works once for each key: the first call raises the flag and stores the key, and later calls find
// the key and leave the flag alone.
void RemindOfSignIn(const std::string& onceKey) {
  if (Saved::Has(onceKey)) return;
  Saved::SetInt("NeedShowSettingsAuthFinger", 1);
  Saved::SetInt(onceKey, 1);
}

// Any currency other than gold is taken to be shown by the jewel panel.
Ref<UICurrencyIndicator> PurseOf(Model::CurrencyType currency) {
  return currency == Model::CurrencyType::Gold ? CurrencyPanels::Gold() : CurrencyPanels::Jewel();
}
}  // namespace

void UIWinWindow::OnCreated() {
  AWindowBase::OnCreated();
  wonLevelType = InitController::instance->levelType;
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Register(this);
  if (Ref<Image> badge = multiplierCoins->Get<Image>()) x2Ads = badge->sprite;
  if (IsBonus()) Get<UIWindow>()->SetAutoActivationState(true);
  ScaleTo(coinsIntoBtn->transform, 0, 0.01f);
  PrepareLeaving();
  SetUpStarsHelp();
  PreloadRateButton();
  Opening.Add(this, &UIWinWindow::OpenOverlay);
  Opened.Add(this, &UIWinWindow::RevealStepByStep);
  Closed.Add(this, &UIWinWindow::CloseOverlay);
  LevelEnding::MuteTankUnder(*this);
  // The parts start at zero size, or they would be seen before RevealStepByStep lets them grow one
  // after another.
  for (const Ref<Transform>& revealed : stepByStepReveal) revealed->SetLocalScale({});
}

void UIWinWindow::PrepareLeaving() {
  using enum UIEndLevelWindowsUtils::AnimationTypes;
  // The blocker and the sum are passed as functions because both are settled later:
  // shopButtonOverlay is empty until the overlay has been created, and moneyValue changes as gold
  // is counted. This has to be in place before any button calls Leave, which uses it unchecked.
  endGameAnimations.emplace(
      this, CurrencyPanels::Gold(), [this]() -> auto& { return LevelEnding::BlockerOf(*this, shopButtonOverlay); },
      coinPosition, [this] { return moneyValue; },
      // Only the figure runs down: an advert that is watched meanwhile doubles all of it.
      [this](float value) { coinsAmount->text = std::to_string(static_cast<int>(value)); },
      IsSecret() ? FlyEffect | DecrementCounter | OneLevelMoney : OneLevelMoney, IsSecret() ? 1.3f : 0.5f,
      [self = Ref(this)](Ref<SceneObject> effect) {
        if (self) self->DrawOverWindow(effect);
      });
}

void UIWinWindow::OnEnabled() {
  AWindowBase::OnEnabled();
  // Must come before SetUICoins, which reads isFirstWin, and before the stars are recorded, after
  // which the same question would make a first win look like a repeated one.
  CheckIfFirstWin();
  SetUICoins();
  SetPanelStatistic();
  GamePurchaseManager::adLoaded.Add(this, &UIWinWindow::CheckAdStatus);
  CheckAdStatus();
  LevelEnding::HideTutorialFingers();
  SavePlayerTaskStatistics();
  Logic::Additional::SimplificationModule::SimplificationModule::LevelFinished();
  if (IsTestDrive()) playNextButton->SetActive(false);
}

void UIWinWindow::OnStart() { LevelEnding::HideTutorialFingers(); }

void UIWinWindow::OnDisabled() {
  AWindowBase::OnDisabled();
  // The tweens and the advert subscription act on this window's parts, so they are stopped here
  // and can't fire on a disabled window.
  startSpawner.Kill();
  counterMoneyChange.Kill();
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Unregister(this);
  GamePurchaseManager::adLoaded.Remove(this, &UIWinWindow::CheckAdStatus);
  Destroy(tutorialFinger);
  fingerWaitTween.Kill();
  if (endGameAnimations) endGameAnimations->Dispose();
}

void UIWinWindow::CheckIfFirstWin() {
  // No stored stars means that the bonus level hasn't been won before. For the other kinds of
  // level the flag stays false, whatever their record.
  isFirstWin =
      IsBonus() && DataManager::instance->GetBonusLevelStatistics(InitController::instance->GetLevelIndex()) == 0;
}

void UIWinWindow::SetUICoins() {
  Ref<UICurrencyIndicator> purse = CurrencyPanels::Gold();
  if (purse && IsTestDrive()) purse->object.SetActive(false);
  if (purse && isFirstWin) purse->SetAutoRefresh(false);  // until the player has taken the reward
}

void UIWinWindow::SavePlayerTaskStatistics() {
  if (IsBonus()) CountForTasks(PlayerTasks::WinBonusLevel, 1);
  // Tasks count days from one, so a win at index 6 is saved as 7.
  if (wonLevelType == LevelType::Simpl)
    CountForTasks(PlayerTasks::WinLevel, InitController::instance->GetLevelIndex() + 1);
}

void UIWinWindow::SetPanelStatistic() {
  StatisticController& statistics = StatisticController::Instance();
  titleText->text = Title();
  simplLevelTemplate->SetActive(!IsSecret());
  secretlLevelTemplate->SetActive(IsSecret());
  if (IsSecret()) restartGameButton->SetActive(false);  // a second win would count for the next puzzle
  simpleTemplateStates.at(0)->SetActive(!IsBonus() && !IsTestDrive());
  simpleTemplateStates.at(1)->SetActive(IsBonus() || IsTestDrive());
  auto event = Logic::Global::GameEvents::GameEventsManager::MainModel();
  // An event that runs in the active scene offers no replay of its level.
  if (event && Helper::IsActiveScene(event->gameScene)) restartGameButton->SetActive(false);

  accuracy->text = Wording::Percent(std::to_string(statistics.AccuracyInLevel()));
  numberOfShells->text = std::to_string(statistics.numberOfShellsInLevel);
  doubleMurders->text = std::to_string(statistics.doubleMurdersInLevel);
  enemiesKilled->text = std::to_string(statistics.enemiesKilledInLevel);
  coinsAmount->text = std::to_string(statistics.CoinsValueInLevel());
  multiplierCoins->SetActive(false);
  multiplierCoins->transform.SetLocalScale(LevelEnding::badgeScaleBeforeStrike);
  // The routine waits before it records anything, so the rest of this method and of OnEnabled
  // still runs on the state from before the win.
  StartRoutine(ShowResult());

  if (IsSecret()) PaySecretGold();
  Logic::Additional::Modules::SessionAnalyticsModule::SaveAccuracyStatistic(
      static_cast<float>(statistics.AccuracyInLevel()));
  if (IsTestDrive()) ShowTrial();
}

// It brings neither gold nor stars, and has no next day: a coat of arms stands where the stars would.
void UIWinWindow::ShowTrial() {
  // Switching off the parent hides whatever stands beside the figure as well.
  coinsAmount->transform.Parent()->object.SetActive(false);
  // Either part may be absent from the layout, so a failed search is skipped.
  for (auto [name, shown] : {std::pair{"RoomBelow", false}, {"Arms", true}})
    if (Ref<Transform> part = FindDeepChildB(transform, name)) part->object.SetActive(shown);
}

std::string UIWinWindow::Title() const {
  auto text = &LocalizationManager::GetTextByKey;
  // Indices start at zero and titles at one: index 4 is shown as day 5. Secret levels take their
  // number from SecretLevelManager instead.
  int number = InitController::instance->GetLevelIndex() + 1;
  if (IsBonus()) return Format("{0} {1} {2}", text("WinWindowName"), text("BonusDay_1"), number);
  if (IsTestDrive()) return text("WinWindowName");
  if (IsSecret())
    return Format("{0} {1}", text("StartSecretLevel"), SecretLevelManager::Instance().GetIndexSecretLevel() + 1);
  return Format("{0} {1}", text("Day"), number);
}

// Secret gold doesn't wait for the star animation: the whole sum is added here, and LevelResult is
// then given 0 instead of an amount due for stars.
void UIWinWindow::PaySecretGold() {
  StatisticController& statistics = StatisticController::Instance();
  GameMessages::SecretLevels_OnLevelComplete();
  LevelHooks::SecretLevelComplete();
  if (DataManager::instance->MoneyDoublingActive()) multiplierMoney = 2;
  int gold = statistics.earnedGoldInSecretLevel * multiplierMoney;
  SetMoneyText(static_cast<float>(gold));
  DataManager::instance->AddMoney(gold, false);
  statistics.EarnedGoldInSecretLevelAdded = true;
  // Only what the doubling added is counted here: 50 earned at a multiplier of 2 pays 100 and adds
  // 50, while a multiplier of 1 adds nothing.
  statistics.CoinsAmountForX2 += statistics.earnedGoldInSecretLevel * (multiplierMoney - 1);
  // The title is already written at this point; it shows the index that this manager keeps.
  SecretLevelManager::Instance().SecretLevelComplete();
  LevelResult::Recorded(0);
  LevelEnding::ReportGoldEarned(gold);
}

// What a first win brings comes before the stars and the buttons.
Routine UIWinWindow::ShowResult() {
  // The buttons stay hidden as long as a reward or a loot box is waiting to be taken.
  buttonsHolder->SetActive(false);
  co_await Seconds(0.01f);
  if (IsBonus() && !isFirstWin) {
    SetPanelStars();
    // A repeated bonus win has no reward to take, so the window is activated here. After a first
    // win BonusLevelRewardEffect does it, once the reward has been taken.
    Get<UIWindow>()->ManualActivation();
  } else if (IsBonus()) {
    bonusRewardPanel->SetActive(false);
    SetPanelStars();
    GiveBonusLevelReward();
    // BonusLevelRewardEffect hides the panel when its animation is over, and that is what ends
    // this wait.
    co_await While([this] { return bonusRewardPanel->ActiveSelf(); });
    co_await RealSeconds(0.2f);
  } else if (wonLevelType == LevelType::TankMode) {
    // Tank mode shares only this step with SetPanelStars. It gets no LevelResult, leaves
    // EnterLevel alone and adds nothing to the star-collecting task.
    SetLevelCompletedData();
  } else {
    Ref<LevelData> data = InitController::instance->LoadLevelData();
    bool bringsLoot = CheckLootBoxConditions(data);  // asked before the stars are recorded
    SetPanelStars();
    if (bringsLoot) co_await ReceiveLootBox(data);
  }

  if (IsTestDrive()) {
    for (const Ref<Image>& star : stars) star->SetEnabled(false);
    co_return;
  }
  buttonsHolder->SetActive(true);
  // If the gold was paid while this routine was waiting, the animation that leads up to the
  // payment is skipped.
  if (!isMoneyCheck) winEffect = StartRoutine(StarsAnimation(score));
  ScheduleFirstLevelFinger();
}

bool UIWinWindow::CheckLootBoxConditions(Ref<LevelData> data) {
  // Zero stored stars stand for a day not yet won, so a replay brings no second box.
  return wonLevelType == LevelType::Simpl && data && data->LootBoxContainer.useLootBox &&
         DataManager::instance->GetLevelStatistics(InitController::instance->GetLevelIndex()) == 0;
}

Routine UIWinWindow::ReceiveLootBox(Ref<LevelData> data) {
  // Shared with the callback, so the flag outlives this routine if the chest answers after the
  // routine has been dropped.
  auto received = std::make_shared<bool>(false);
  TryReceiveLootBox(data, [received] { *received = true; });
  co_await Until([&received] { return *received; });
  co_await RealSeconds(0.1f);
}

void UIWinWindow::TryReceiveLootBox(Ref<LevelData> data, Action onComplete) {
  // The callback has to be called on this path too, or ReceiveLootBox would wait forever for a
  // chest that never opens.
  if (!LevelChest::CanBeOpened(data->LootBoxContainer)) return onComplete();
  LevelChest::Open(level, data->LootBoxContainer, std::move(onComplete));
}

void UIWinWindow::SetPanelStars() {
  int index = InitController::instance->GetLevelIndex();
  // Read before SetLevelCompletedData stores the new result, because GoldDue needs the score from
  // before this win.
  previousScore = DataManager::instance->GetLevelStatistics(index);
  if (IsSecret()) {
    // A secret win counts as three stars whatever the accuracy. It returns before the level record
    // and the gold for stars, since PaySecretGold deals with its payment.
    score = 3;
    return CountForTasks(PlayerTasks::CollectStars, score);
  }
  // RecordStars and UpdateTutorialVariables, both reached through the next call, work on this
  // field, so it has to be set first.
  level = index;
  SetLevelCompletedData();
  int levelGold = StatisticController::Instance().CoinsValueInLevel();
  // A trial owes nothing, and neither does a win that is already paid. Otherwise the sum follows
  // from the stars, the gold of the level and whether the previous score was 0, which marks a
  // first win.
  LevelResult::Recorded(IsTestDrive() || isMoneyCheck ? 0 : LevelResult::GoldDue(score, levelGold, previousScore == 0));
  Saved::SetInt("EnterLevel", level);
  if (!IsTestDrive()) CountForTasks(PlayerTasks::CollectStars, score);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::LevelPass);
  GoldOffersModule::CheckLevelStates();
}

void UIWinWindow::SetLevelCompletedData() {
  std::string weapon = WeaponDataLoader::Instance().GetSelectedCatapultName();
  // The accuracy needed for two and three stars depends on the selected weapon, so the help text
  // is filled in anew for each result. The format keeps at least two digits, so 7 reads 07.
  int forTwo = WinStarsManager::Instance().GetPercentageByCurrentWeapon(weapon, 2);
  int forThree = WinStarsManager::Instance().GetPercentageByCurrentWeapon(weapon, 3);
  if (starsHelpPanel)
    starsHelpPanel->Initialize({"Winpanel_First_Star_text", {}},
                               {"Winpanel_Second_Star_text", {FormatNumber(forTwo, "#00")}},
                               {"Winpanel_Third_Star_text", {FormatNumber(forThree, "#00")}});
  score = WinStarsManager::Instance().StarsFor(StatisticController::Instance().AccuracyInLevel());
  // A trial is scored like any other level, but its stars are not stored.
  if (!IsTestDrive()) RecordStars(score);
  UpdateTutorialVariables();
  if (IsTestDrive())
    WeaponTestDriveManager::SendAnalyticEventLevelCompleted(WeaponTestDriveManager::LevelCompletionStatus::Won);
}

// DataManager takes the zero-based index, while the messages and hooks take the day's number, one
// higher. Whether the win was the first is known from the call that stores it, so storing comes
// before reporting.
void UIWinWindow::RecordStars(int starsWon) {
  if (IsBonus()) {
    bool first = DataManager::instance->BonusLevelCompleted(level, starsWon);
    GameMessages::WinBonusLevel(level + 1, first, starsWon);
    return LevelHooks::BonusLevelCompleted(level + 1, true, starsWon, first);
  }
  bool first = DataManager::instance->LevelCompleted(level, starsWon);
  if (bonusRewardPanel) bonusRewardPanel->SetActive(false);
  // Event levels are stored like days but are not reported as won days.
  if (wonLevelType == LevelType::Event) return;
  GameMessages::LevelWin(level + 1, starsWon);
  LevelHooks::LevelCompleted(level + 1, true, starsWon, first);
}

// After the first days, and at the end of each land, there is progress worth saving.
void UIWinWindow::UpdateTutorialVariables() {
  // The field is zero-based: 4 is the fifth day, and 89, 179, 269 and 359 are days 90, 180, 270
  // and 360. The two checks use different keys, so each can remind once, and the later four days
  // share a single reminder.
  if (level == 4) RemindOfSignIn("FirstShowAuthWindow_Win");
  if (level == 89 || level == 179 || level == 269 || level == 359) RemindOfSignIn("ThirdShowAuthWindow_Win");
}

// It is the player's at once; the panel only lets him take it with his own hand.
void UIWinWindow::GiveBonusLevelReward() {
  Ref<BonusLevelData> data = InitController::instance->LoadBonusLevelData();
  // Refreshing is switched off before the currency is added. Otherwise the purse would jump to the
  // new sum at once, and the later animation would count the reward on top of it.
  if (Ref purse = PurseOf(data->levelRewardCurrency)) purse->SetAutoRefresh(false);
  GameCurrencyManager::Instance().AddCurrency(data->levelRewardCurrency, data->levelRewardSumm);
  bonusRewardText->text = std::to_string(data->levelRewardSumm);
  bonusRewardPanel->SetActive(true);
  bonusRewardToggle->SetButtonState(data->levelRewardCurrency == Model::CurrencyType::Gold);
  bonusRewardPanel->Get<Image>()->color.a = targetFadeAlpha;
  CallAfter(0.25f, Clock::Real, this, [] { SoundsManager::PlaySound("Confeti"); });
  if (DarkModeManager::instance && DarkModeManager::instance->IsSecondCameraEnable()) EventManager::openUI();
  EventManager::endGameReceivedCoins();
  LevelHooks::CurrencyEarned(data->levelRewardCurrency, data->levelRewardSumm, false);
}

void UIWinWindow::TakeBonusLevelReward() {
  // The first click sets the flag and goes on. Further clicks stop here, or each would start
  // another animation of the same reward.
  if (std::exchange(bonusWindowButtonClicked, true)) return;
  Ref<BonusLevelData> data = InitController::instance->LoadBonusLevelData();
  StartRoutine(BonusLevelRewardEffect(data->levelRewardSumm, data->levelRewardCurrency));
}

Routine UIWinWindow::BonusLevelRewardEffect(int rewardCount, Model::CurrencyType currency) {
  SoundsManager::PlaySound("BonusLevelReward");
  auto showLeft = [this](double left) { bonusRewardText->text = std::to_string(static_cast<int>(left)); };
  TweenValue(rewardCount, 0, 0.5f, showLeft).Owner(this);
  Ref<UICurrencyIndicator> purse = PurseOf(currency);
  // Without a purse on screen the reward still counts down and the panel still closes; only the
  // flight and the purse's own count are left out.
  if (purse) {
    using enum EffectManager::EffectsType;
    auto showPurse = [purse](double amount) { purse->SetCurrencyAmount(static_cast<float>(amount)); };
    float shown = purse->CurrencyAmount();
    // Begins when the panel's figure has reached zero: a purse showing 200 with a reward of 50
    // stands still for half a second, then climbs to 250 in the next half.
    TweenValue(shown, shown + static_cast<float>(rewardCount), 0.5f, showPurse).Delay(0.5f).Owner(purse);
    Vector2 start = bonusCoinsPos->transform.Position();
    DrawOverWindow(Helper::FlyMoney({.startPos = start,
                                     .targetPos = purse->GetIconPosition()->Position(),
                                     .speedFly = 105,
                                     .middlePos = start + Vector2{5, 7},
                                     .effect = currency == Model::CurrencyType::Gold ? FlyMoney : FlyJewels}));
  }
  // Both counts are over after one second, so the purse isn't handed back to its own refreshing in
  // the middle of one.
  co_await Seconds(1.5f);
  if (purse) purse->SetAutoRefresh(true);
  bonusRewardPanel->SetActive(false);
  Get<UIWindow>()->ManualActivation();
}

}  // namespace UICanvas::Window
