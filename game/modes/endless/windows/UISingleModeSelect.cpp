/*
 * Leads the player from a choice of mode to the endless scene, by fading between two pages in one
 * window. The classic way loads the scene at once, while the new one spends tickets first and
 * loads at the end of the card effect. Two guards are shared by the handlers: selectionEffect
 * while a page fades, and selectionComplete once a choice or the closing is final. Ticket and day
 * events keep the count, the cards and the bar current while the window lives.
 */
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/Wording.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/modes/endless/windows/UINewSingleBarControl.h"
#include "game/modes/endless/windows/UISingleCardControl.h"
#include "game/services/timers/GlobalDailyTimerControl.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

namespace UI::SingleMode {
using DailyTimer = Logic::Global::Timers::Controllers::GlobalDailyTimerControl;

// A direct way into the endless mode, on two pages: the choice of its kind, and the tickets with the day's rewards.
class UISingleModeSelect : public AWindowBase {
 public:
  Ref<UISingleCardControl> cardControl;
  Ref<UINewSingleBarControl> barControl;
  Ref<Text> attemptsCountText;
  Ref<Button> classicModeSelectButton, newModeSelectButton, newModeEnterButton, newModeInfoBackButton;
  Ref<View::ToggleableObjects> newModeButtonToggle;
  Ref<CanvasGroup> modeSelectGroup, newModeInfoGroup;
  FIELDS(UISingleModeSelect, AWindowBase, cardControl, barControl, attemptsCountText, classicModeSelectButton,
         newModeSelectButton, newModeEnterButton, newModeInfoBackButton, newModeButtonToggle, modeSelectGroup,
         newModeInfoGroup)

  void OnClassicModeButtonClicked();
  void OnNewModeButtonClicked() { TurnPage(modeSelectGroup, newModeInfoGroup); }
  void OnNewModeEnterButtonClicked();
  void OnNewModeInfoBackButtonClicked() { TurnPage(newModeInfoGroup, modeSelectGroup); }
  void OnButtonClickCloseWindow() override;
  void ONTicketCountChanged(int newCount);
  void CheckNewModeState();
  void OnTimerExpired();

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override;

 private:
  void TurnPage(Ref<CanvasGroup> from, Ref<CanvasGroup> to);
  void RefreshAttempts();
  void OnDayOver(bool isServerTime, int);

  bool selectionComplete = false, newModeGroupActive = false;
  Tween selectionEffect;
};

namespace {
constexpr float pageFadeTime = 0.25f;

// Both switches go together: a faded page that still blocked touches would swallow those meant for
// the other.
void TakeInput(CanvasGroup& page, bool takes) { page.interactive = page.blocksTouches = takes; }
void LoadEndlessScene() { LoadingScreen::instance->LoadScene("SingleScene", true); }
}  // namespace

void UISingleModeSelect::OnCreated() {
  AWindowBase::OnCreated();
  classicModeSelectButton->clicked.Add(this, &Self::OnClassicModeButtonClicked);
  newModeSelectButton->clicked.Add(this, &Self::OnNewModeButtonClicked);
  newModeEnterButton->clicked.Add(this, &Self::OnNewModeEnterButtonClicked);
  newModeInfoBackButton->clicked.Add(this, &Self::OnNewModeInfoBackButtonClicked);
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::ONTicketCountChanged);
  DailyTimer::dailyTimerCompleted.Add(this, &Self::OnDayOver);
  newModeInfoGroup->alpha = 1;
  TakeInput(*newModeInfoGroup, true);
  modeSelectGroup->alpha = 0;
  TakeInput(*modeSelectGroup, false);
  // The window starts on the ticket page, and this flag must agree with the groups set above, for
  // the back action goes by it.
  newModeGroupActive = true;
}

void UISingleModeSelect::OnStart() {
  CheckNewModeState();
  RefreshAttempts();
}

void UISingleModeSelect::InternalBack() {
  // Back is ignored during a fade, after a final choice and while another window is open too.
  // Otherwise it goes from the ticket page to the choice, and from there out of the window.
  if (selectionEffect || selectionComplete || amountWindowOpen() > 1) return;
  if (newModeGroupActive) return OnNewModeInfoBackButtonClicked();
  OnButtonClickCloseWindow();
}

void UISingleModeSelect::OnDestroyed() {
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::ONTicketCountChanged);
  DailyTimer::dailyTimerCompleted.Remove(this, &Self::OnDayOver);
  // The callbacks of the fade use this window, so the tween mustn't outlive it.
  selectionEffect.Kill();
  AWindowBase::OnDestroyed();
}

void UISingleModeSelect::CheckNewModeState() {
  EndlessAccessModule& module = *EndlessAccessModule::instance;
  // Rewards are generated only when there are none, and before the bar is initialized below.
  if (!module.GetGeneratorData()) module.GenerateNewRewards();
  bool newModeUnlocked = module.ModeUnlocked();
  newModeButtonToggle->SetObjectState(newModeUnlocked);
  newModeSelectButton->interactable = newModeUnlocked;
  cardControl->InitializeControl();
  barControl->InitializeBar();
}

void UISingleModeSelect::RefreshAttempts() {
  ONTicketCountChanged(EndlessAccessModule::instance->CurrentTicketCount());
}

void UISingleModeSelect::ONTicketCountChanged(int newCount) {
  attemptsCountText->text = Format("{0} {1}", Wording::Label("AttemptsLeft"), newCount);
  // This only sets the look and reach of the button; the click handler asks the module again
  // before it spends anything.
  newModeEnterButton->interactable = newCount > 0;
}

// What yesterday's waves have won is handed over in the menu, and gave nothing here any more.
void UISingleModeSelect::OnDayOver(bool isServerTime, int) {
  // Only a completion that isn't marked as server time refreshes the page.
  if (isServerTime) return;
  barControl->OnScrollItemClicked();
  CheckNewModeState();
}

void UISingleModeSelect::TurnPage(Ref<CanvasGroup> from, Ref<CanvasGroup> to) {
  SoundsManager::PlaySound("Click");
  if (selectionEffect) return;
  // The old page stops taking input at once and the new one begins only at the end, half a second
  // later, so no tap can land on a page in mid-fade.
  TakeInput(*from, false);
  selectionEffect =
      Tween::Sequence().Append(FadeTo(from, 0, pageFadeTime)).Append(FadeTo(to, 1, pageFadeTime)).OnEnd([this, to] {
        TakeInput(*to, true);
        // Changed only when the fade is over; until then selectionEffect holds off the back
        // action, which reads this flag.
        newModeGroupActive = to == newModeInfoGroup;
      });
}

void UISingleModeSelect::OnClassicModeButtonClicked() {
  // The first tap sets the flag and goes on; later ones find it set and can't load the scene
  // twice.
  if (std::exchange(selectionComplete, true)) return;
  SoundsManager::PlaySound("Click");
  // Set before loading, so that the choice is in place when the scene starts.
  EndlessModeSelector::type = ABEndlessModeTestType::Old;  // the waves with rewards want tickets
  LoadEndlessScene();
}

// The tickets would be fewer than none after an entry that he can't pay, and those that he buys then not enough to
// play.
void UISingleModeSelect::OnNewModeEnterButtonClicked() {
  if (selectionComplete) return;
  if (!EndlessAccessModule::instance->HaveEnoughTickets()) return cardControl->OnBuyCardsButtonClick();
  SoundsManager::PlaySound("Click");
  cardControl->PrepareCardUseEffect();
  // A failed payment lifts the preparation, so the cards follow the count again and the player can
  // retry: selectionComplete is still false.
  if (!EndlessAccessModule::instance->UseTicketsForAccess()) return cardControl->CancelEffectPreparation();
  // Must come after the payment, because the effect picks its card from the count that is left.
  cardControl->StartCardUseEffect(LoadEndlessScene);
  selectionComplete = true;
}

// Once the tickets are spent it stays: the run begins at the end of their effect.
void UISingleModeSelect::OnButtonClickCloseWindow() {
  // IsOpened is tested first, so a click that comes too early doesn't set the flag and leave the
  // window's buttons without effect.
  if (IsOpened() && !std::exchange(selectionComplete, true)) AWindowBase::OnButtonClickCloseWindow();
}

void UISingleModeSelect::OnTimerExpired() {
  if (!newModeGroupActive) {
    CallAfter(0.1f, Clock::Game, this, [this] { RefreshAttempts(); });
    return;
  }
  TakeInput(*newModeInfoGroup, false);
  cardControl->OnTimerExpired();
  // The wait grows with the tickets, 1.5 seconds for three, to let the cards fly before the page
  // fades. A count below zero is taken as zero. ResetControl runs while the page is invisible, so
  // the redrawn row isn't seen to jump.
  selectionEffect = Tween::Sequence()
                        .Wait(0.5f * std::max(0, EndlessAccessModule::instance->CurrentTicketCount()))
                        .Append(FadeTo(newModeInfoGroup, 0, pageFadeTime))
                        .Call([this] { cardControl->ResetControl(); })
                        .Append(FadeTo(newModeInfoGroup, 1, pageFadeTime))
                        .OnEnd([this] {
                          TakeInput(*newModeInfoGroup, true);
                          RefreshAttempts();
                        });
}
}  // namespace UI::SingleMode
