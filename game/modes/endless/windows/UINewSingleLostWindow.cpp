/*
 * Runs the window that stands both after an endless run and on entry from the menu; isAfterRun
 * tells which. After a run it burns the bar back, then offers the rewards of finished blocks, and
 * the run's gold can be doubled beside that. When the day's timer runs out it offers whatever is
 * left. Rewards pass from Pending, which lists the unclaimed ones, through a reward window to
 * OnReceiveRewardClicked, which grants them. Exit, shop and restart go through Leave, and
 * lockedByEffect marks a handover that is still going on.
 */
#include "game/modes/endless/windows/UINewSingleLostWindow.h"

#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/economy/rewards/windows/UIRewardWindow.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/modes/endless/stairs/EndlessStairsLogic.h"
#include "game/modes/endless/windows/ShownReward.h"
#include "game/modes/endless/windows/UINewSingleBarControl.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/services/timers/GlobalDailyTimerControl.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace UI::SingleMode {
namespace {
namespace LevelEnding = UICanvas::Window::LevelEnding;
using DailyTimer = Logic::Global::Timers::Controllers::GlobalDailyTimerControl;

constexpr const char* playHintKey = "Endless_PlayTutorial_Click";
// The advert is offered from the tenth kill on.
constexpr int mostKillsWithoutDoubling = 9;

int CoinsOfRun() { return Logic::Global::StatisticController::Instance().coinsAmountInSubLevel; }
int KillsOfRun() { return Logic::Global::StatisticController::Instance().enemiesKilledInLevel; }

std::string NamedFigure(const char* key, int figure) { return Format("{0}\n{1}", Wording::Label(key), figure); }
}  // namespace

// The lists hold the indices to grant, and items holds what the reward window shows for them. Both
// are filled together, so an index is listed only if its reward is among the items.
struct UINewSingleLostWindow::PendingRewards {
  std::vector<int> blocks, waves;
  GamePrizeUniqueItemsContainer items;
};

void UINewSingleLostWindow::OnCreated() {
  AWindowBase::OnCreated();
  instance = this;
  if (!barControl) Log::Error("There is no bar control!");
  // Set before the calls below, as the rewards, the advert button and the doubling all depend on
  // it.
  isAfterRun = !EndlessAccessModule::instance->MainMenuEnter();
  Listen();
  ScheduleRewards();
  toggleableImage->SetButtonState(isAfterRun);
  // The day may be over before the window opens, so the handler is called by hand, with false
  // because it ignores calls for server time.
  if (EndlessAccessModule::instance->TimerExpired()) OnTimerExpired(false, 0);
  canUseAdX2 = !Logic::Global::DataManager::instance->MoneyDoublingActive();
  CheckAdStatus();
  // Where money doubling is active there is no advert to watch; the run's coins are doubled at
  // once.
  if (isAfterRun && !canUseAdX2) AutoDouble();
  // Comes after the timer check, since no finger is shown once the day is over.
  CheckTutorialFinger();
  SetUpCoinAnimations();
  if (EndlessStairsLogic::instance) EndlessStairsLogic::instance->EndlessModeCompleted();
}

void UINewSingleLostWindow::Listen() {
  exitButton->clicked.Add(this, &Self::OnExitButtonClicked);
  restartButton->clicked.Add(this, &Self::OnRestartButtonClicked);
  adButton->clicked.Add(this, &Self::OnAdButtonClicked);
  if (leaderboardButton) leaderboardButton->clicked.Add(this, &Self::OnLeaderboardButtonClicked);
  // These three events belong to classes that outlive the window, so OnDestroyed takes the
  // handlers off again.
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::OnTicketCountChanged);
  DailyTimer::dailyTimerCompleted.Add(this, &Self::OnTimerExpired);
  GamePurchaseManager::adLoaded.Add(this, &Self::CheckAdStatus);
  Opening.Add(this, &Self::OpenOverlay);
  // The shop overlay is a window of its own and would stay behind if it were not closed here.
  Closed.Add(Ref(this), [this](IWindow&) {
    if (shopButtonOverlay) shopButtonOverlay->Close();
  });
}

void UINewSingleLostWindow::ScheduleRewards() {
  auto* boosters = EndlessAccessModule::instance->BoosterActivator();
  if (isAfterRun && boosters) boosters->DeactivateAllActiveBoosters();
  burnDelayTween = CallAfter(1, Clock::Real, this, [this] {
    // From the menu there is no lost wave to burn away, so the rewards are looked at directly;
    // after a run they wait for the end of the rollback.
    if (!isAfterRun) return CheckBlockRewards();
    barControl->RollbackSlider([this] { CheckBlockRewards(); });
  });
}

void UINewSingleLostWindow::OpenOverlay(IWindow&) {
  // Starts the rest during which the restart button ignores taps after a run.
  nextRun.Begin(TapRest::dear);
  if (!IsActive()) return;  // it ends before it has ever opened
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton,
                                       [self = Ref(this)](UIOverlayShopButton& overlay) {
                                         // Nothing is hooked up if this window is gone by the time
                                         // the overlay comes.
                                         if (!self) return;
                                         self->shopButtonOverlay = overlay;
                                         overlay.ShopButton().Clicked = [self] { self->OnButtonClickShop(); };
                                         overlay.ShareButton().Clicked = [self] { self->OnButtonClickShare(); };
                                       });
}

void UINewSingleLostWindow::SetUpCoinAnimations() {
  endGameAnimations.emplace(
      this, CurrencyPanels::Gold(), [this]() -> auto& { return LevelEnding::BlockerOf(*this, shopButtonOverlay); },
      earnedCounter->transform, [this] { return CoinsOfRun() * (adWatched ? 2 : 1); },
      [this](float coins) { ShowEarned(coins); },
      UICanvas::Window::UIEndLevelWindowsUtils::AnimationTypes::OneLevelMoney, 0.5f);
}

void UINewSingleLostWindow::OnStart() {
  AWindowBase::OnStart();
  SetWindowContent();
  // Called once by hand to set modeUnlocked, which otherwise changes only when tickets change or
  // the timer runs out.
  OnTicketCountChanged(EndlessAccessModule::instance->CurrentTicketCount());
}

void UINewSingleLostWindow::OnDestroyed() {
  AWindowBase::OnDestroyed();
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::OnTicketCountChanged);
  DailyTimer::dailyTimerCompleted.Remove(this, &Self::OnTimerExpired);
  GamePurchaseManager::adLoaded.Remove(this, &Self::CheckAdStatus);
  burnDelayTween.Kill();
  x2TextTween.Kill();
  instance = nullptr;
  DestroyTutorialFinger();
  // The module may already be gone by now, for instance when everything is torn down together.
  if (EndlessAccessModule::instance) EndlessAccessModule::instance->ProcessMainMenuEnter();
  if (endGameAnimations) endGameAnimations->Dispose();
}

void UINewSingleLostWindow::SetWindowContent() {
  barControl->InitializeBar();
  killedCounter->text = NamedFigure("Kills", KillsOfRun());
  ShowEarned(static_cast<float>(CoinsOfRun()));
  todayBestText->text = NamedFigure("TodayBest", EndlessAccessModule::instance->EnemyKilledCount());
}

void UINewSingleLostWindow::OnTicketCountChanged(int) {
  Ref module = EndlessAccessModule::instance;
  modeUnlocked = module->HaveEnoughTickets() && !module->TimerExpired();
  CheckPlayNextButton();
}

void UINewSingleLostWindow::CheckPlayNextButton() {
  // Missing tickets do not lock the button, because the tap then opens the window that sells them.
  // Only the expired timer does.
  restartButton->interactable = !timerExpired;
  restartLockObject->SetActive(timerExpired);
}

void UINewSingleLostWindow::OnTimerExpired(bool isServerTime, int) {
  if (isServerTime) return;
  modeUnlocked = false;
  timerExpired = true;
  CheckPlayNextButton();
  DestroyTutorialFinger();  // it points at the button that is locked now
  timerText->text = "00:00:00";
  if (!lockedByEffect) CheckAllRewards();  // else after those that are being handed over, which would be offered twice
}

void UINewSingleLostWindow::CheckAdStatus() {
  bool isLoaded = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
  // Besides a loaded advert this takes a finished run, enough kills and gold that is not doubled
  // yet. It is asked again whenever an advert loads, so the button can appear while the window is
  // open.
  adButton->object.SetActive(isAfterRun && canUseAdX2 && KillsOfRun() > mostKillsWithoutDoubling && isLoaded &&
                             !adWatched);
}

void UINewSingleLostWindow::OnAdButtonClicked() {
  if (adWatched || IsBusy()) return;
  ClickSoundPlay();
  auto reward = [this] {
    DoubleVideoReward();
    LevelEnding::CountDoublingAdvert();
  };
  LevelEnding::WatchToDouble(this, reward, CoinsOfRun());
}

void UINewSingleLostWindow::DoubleVideoReward() {
  // The message goes out only if this call did the paying; a repeat sends nothing.
  if (PayDouble(0)) GameMessages::GameLostDoubling(CoinsOfRun(), 2);
}

void UINewSingleLostWindow::AutoDouble() { PayDouble(1); }

bool UINewSingleLostWindow::PayDouble(float delay) {
  // The flag is set before any money moves, so advert and automatic doubling cannot both pay. With
  // 120 coins from the run, AddMoney gets another 120 here, and the counter climbs from 120 to 240
  // afterwards.
  if (std::exchange(adWatched, true)) return false;
  Logic::Global::DataManager::instance->AddMoney(CoinsOfRun(), true);
  Logic::Global::StatisticController::Instance().CoinsAmountForX2 = CoinsOfRun();
  CheckAdStatus();
  // The money is already paid at this point; the routine only shows it, so cutting it short costs
  // the player nothing.
  StartRoutine(MultiplierMoney(delay));
  return true;
}

Routine UINewSingleLostWindow::MultiplierMoney(float delay) {
  // The advert passes 0 and goes on at once; the automatic doubling passes 1 and holds the badge
  // back for a second.
  if (delay > 0) co_await Seconds(delay);
  LevelEnding::StrikeBadge(x2IconObject);
  auto show = [this](double coins) { ShowEarned(static_cast<float>(coins)); };
  x2TextTween = TweenValue(CoinsOfRun(), 2 * CoinsOfRun(), LevelEnding::badgeTime, show).Owner(this);
  // Counted from the strike, so the badge stays for a second before it shrinks away.
  co_await Seconds(1);
  ScaleTo(x2IconObject->transform, 0, LevelEnding::badgeTime);
}

void UINewSingleLostWindow::ShowEarned(float coins) { earnedCounter->text = std::to_string(static_cast<int>(coins)); }

// The waves of a block that is only begun stay on the bar, unless the day is over.
UINewSingleLostWindow::PendingRewards UINewSingleLostWindow::Pending(PanelState state) {
  Ref module = EndlessAccessModule::instance;
  // With 12 waves beaten there are 2 whole blocks. BlockRewards then looks at waves 0 to 9, and
  // AllRewards adds waves 10 and 11.
  int blocks = module->CurrentWaveIndex() / wavesInBlock;
  int waves = state == PanelState::AllRewards ? module->CurrentWaveIndex() : blocks * wavesInBlock;
  PendingRewards pending;
  auto note = [&](std::vector<int>& list, int index, const auto& reward) {
    // An index without a reward is left out altogether, so it is neither shown nor granted.
    if (!reward) return;
    list.push_back(index);
    pending.items.Add(ShownReward(*reward));
  };
  for (int block = 0; block < blocks; block++)
    if (!module->IsBlockRewardReceived(block)) note(pending.blocks, block, module->GetBlockReward(block));
  for (int wave = 0; wave < waves; wave++)
    if (!module->IsRewardReceived(wave)) note(pending.waves, wave, module->GetWaveReward(wave));
  return pending;
}

// Who is leaving already finds his rewards here the next time.
void UINewSingleLostWindow::CheckBlockRewards() {
  // Once the day is over CheckAllRewards makes the offer instead, and it covers the blocks too.
  if (EndlessAccessModule::instance->TimerExpired() || buttonClicked) return;
  // Stays set until OnReceiveRewardClicked, so a timer running out in between does not open a
  // second reward window.
  lockedByEffect = Pending(PanelState::BlockRewards).items.Count() > 0;
  if (!lockedByEffect) return;
  // The same tween as in ScheduleRewards, which has fired by now; OnDestroyed thus stops either
  // wait with one Kill.
  burnDelayTween = CallAfter(0.5f, Clock::Real, this, [this] {
    // The rewards are listed again when the present arrives, so the window shows them as they
    // stand then.
    barControl->StartPresentEffect(
        [this] { OpenRewardWindow(Pending(PanelState::BlockRewards), PanelState::BlockRewards); });
  });
}

void UINewSingleLostWindow::CheckAllRewards() {
  PendingRewards rewards = Pending(PanelState::AllRewards);
  if (rewards.items.Count() > 0) OpenRewardWindow(rewards, PanelState::AllRewards);
}

void UINewSingleLostWindow::OpenRewardWindow(const PendingRewards& rewards, PanelState state) {
  using Rewarding::UIRewardWindow;
  // The callback holds its own reference and plain counts, so it works even if this window goes
  // before the reward window is answered. In that case nothing is granted here, and the rewards
  // stay unclaimed.
  auto take = [self = Ref(this), state, blocks = rewards.blocks.size(), waves = rewards.waves.size()] {
    if (self) self->OnReceiveRewardClicked(state);
    if (state == PanelState::BlockRewards)
      GameMessages::EndlessRewardsTaken(static_cast<int>(blocks), static_cast<int>(waves));
  };
  WindowManager::CreateWindowImmediate(WindowHandler::RewardWindow,
                                       [items = rewards.items, take](UIRewardWindow& window) {
                                         window.LoadData(UIRewardWindow::ContentType::Reward, items, {"EndlessRewards"},
                                                         LocalizationManager::GetTextByKey("Rewards"), take);
                                       });
}

void UINewSingleLostWindow::OnReceiveRewardClicked(PanelState state) {
  // Listed anew instead of carried over, so a reward taken from the bar in the meantime is not
  // granted twice.
  PendingRewards rewards = Pending(state);
  for (int block : rewards.blocks) EndlessAccessModule::instance->ReceiveBlockReward(block);
  for (int wave : rewards.waves) EndlessAccessModule::instance->ReceiveWaveReward(wave);
  // The slots ask the module again and turn to claimed.
  barControl->RecheckAllRewards();
  lockedByEffect = false;
  // If the day ran out during the handover, OnTimerExpired left the remaining waves alone. They
  // are offered now, after the flag is cleared and the first rewards are marked as received.
  if (timerExpired) CheckAllRewards();
}

void UINewSingleLostWindow::Leave(std::function<void()> way) {
  // Also keeps CheckBlockRewards from starting the present while the window is on its way out.
  buttonClicked = true;
  RaycastBlocker().ActivationStack.Activate(object.Id());
  // The way out is not run here but handed to the coin animations, which decide when to go on.
  endGameAnimations->TryToLeaveWindow(std::move(way));
}

void UINewSingleLostWindow::OnExitButtonClicked() {
  if (IsBusy()) return;
  ClickSoundPlay();
  Leave([this] {
    OnButtonClickMainMenu();
    DestroyTutorialFinger();
  });
}

void UINewSingleLostWindow::OnButtonClickShop() {
  if (!IsBusy()) Leave([this] { AWindowBase::OnButtonClickShop(); });
}

// Whoever was still shooting when the run ended has not asked for the next one.
void UINewSingleLostWindow::OnRestartButtonClicked() {
  // The rest applies after a run only; on entry from the menu a tap counts at once.
  if (IsBusy() || (isAfterRun && !nextRun.IsOver())) return;
  ClickSoundPlay();
  // Asked before modeUnlocked, which is false without tickets too: the other way round the tap
  // would do nothing instead of offering them.
  if (!EndlessAccessModule::instance->HaveEnoughTickets()) return LoadWindow("SingleMode/SingleBuyNewTickets");
  if (!modeUnlocked || LoadingScreen::instance->IsLoading()) return;
  DestroyTutorialFinger();
  Leave([this] { StartRun(); });
}

void UINewSingleLostWindow::StartRun() {
  // Tickets are used before the delay, so they are spent by the time the scene loads or the window
  // closes.
  EndlessAccessModule::instance->UseTicketsForAccess();
  CallAfter(0.6f, Clock::Real, this, [this] {
    // After a run the scene is loaded afresh; from the menu it is enough to close the window.
    if (isAfterRun) return LoadingScreen::instance->LoadScene("SingleScene", true);
    Close();
  });
  // The rest happens on the first start alone, as the saved key ends it here from then on.
  if (Saved::Has(playHintKey)) return;
  Saved::SetInt(playHintKey, 1);
  // fingerShowed is false if the player tapped within the 1.25 seconds before the finger comes, so
  // the tutorial learns whether it was needed.
  if (TutorialManager::instance) TutorialManager::instance->TutorialClicked(playHintKey, fingerShowed);
}

void UINewSingleLostWindow::CheckTutorialFinger() {
  if (Saved::Has(playHintKey) || fingerShowed || timerExpired) return;
  if (TutorialManager::instance) TutorialManager::instance->TutorialRequest(playHintKey);
  fingerDelayTween = CallAfter(1.25f, Clock::Real, this, [this] {
    // Set when the finger really appears, not when it is requested.
    fingerShowed = true;
    tutorialFinger = LevelEnding::PointFingerAt(restartButton->transform);
  });
}

void UINewSingleLostWindow::DestroyTutorialFinger() {
  // Covers both cases: a finger still waiting for its delay and one already on the button.
  fingerDelayTween.Kill();
  Destroy(tutorialFinger);
}
}  // namespace UI::SingleMode
