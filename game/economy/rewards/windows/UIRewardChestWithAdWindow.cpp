/*
 * Runs a chest window as a chain of offers: open it, perhaps double it, then take the rewards. The
 * field offer says which question is open; the buttons, adverts and late callbacks all check it,
 * and Answer closes it. Initialize prepares the hidden chest and cards, RevealChest starts on
 * Opening, and OpenChest grants the contents before the animations play. Delays run in real time,
 * and CloseWindow ends the chain through ForceCloseWindow.
 */
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/meta/progression/event/map/MapDragging.h"

#include "game/core/sound/SoundsManager.h"
#include "game/economy/chests/RewardCards.h"
#include "game/economy/chests/RewardFlights.h"
#include "game/economy/chests/UIPresentBox.h"
#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/meta/progression/event/GameEventAnalytics.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/CanvasGroup.h"

namespace UI::Windows {

using Logic::Global::GameEvents::UIPresentBox;

void UIRewardChestWithAdWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  Instance = this;
  watchAdForOpenButton->onButtonClick.Add(this, &Self::OnWatchAdForOpenButtonClicked);
  dismissOpenButton->onButtonClick.Add(this, &Self::OnDismissOpenButtonClicked);
  freeOpenButton->onButtonClick.Add(this, &Self::OnFreeOpenButtonClicked);
  watchAdForDoublingButton->onButtonClick.Add(this, &Self::OnWatchAdForDoublingButtonClicked);
  dismissDoublingButton->onButtonClick.Add(this, &Self::OnDismissDoublingButtonClicked);
  closeWindowButton->onButtonClick.Add(this, &Self::OnCloseWindowButtonClicked);
  GamePurchaseManager::adLoaded.Add(this, &Self::OnAdLoaded);
}

void UIRewardChestWithAdWindow::OnDestroyed() {
  // The event belongs to the purchase manager, not to this window, so the subscription must not
  // outlast the window.
  GamePurchaseManager::adLoaded.Remove(this, &Self::OnAdLoaded);
  AAutoOpenWindow::OnDestroyed();
}

void UIRewardChestWithAdWindow::Initialize(const GamePrizeUniqueItemsContainer& prizes, const ChestPath& chestPrefab,
                                           bool isFree, bool doubles) {
  // The copy is what GrantPrizes later hands out; the reward data made below serve the display.
  container = prizes;
  std::vector<RewardData> rewardsData;
  for (const GamePrizeRewardItem& item : container) {
    rewardsData.push_back(RewardDataFactory::GetRewardData(item, ShopButtonProvider()));
    // An item that is not consumable is shown as a single one, whatever amount the factory gave.
    if (!GamePrizeHelper::IsConsumable(item)) rewardsData.back().Amount = 1;
  }
  Initialize(rewardsData, chestPrefab, isFree, doubles);
}

void UIRewardChestWithAdWindow::Initialize(int packId, const Presents& models, const ChestPath& chestPrefab,
                                           bool isFree, bool doubles) {
  rewardPackId = packId;
  // Having a value here, even an empty list, is what makes GrantPresents act.
  rewardsModels = models;
  // Temporary data are reset before the factory reads the models. Null entries are passed over.
  for (const auto& model : models)
    if (model) model->ResetTempData();
  std::vector<RewardData> rewardsData;
  // A model for which the factory gives nothing gets no card, yet stays in rewardsModels.
  for (const auto& model : models)
    if (auto reward = RewardDataFactory::GetRewardData(model, ShopButtonProvider())) rewardsData.push_back(*reward);
  Initialize(rewardsData, chestPrefab, isFree, doubles);
}

void UIRewardChestWithAdWindow::Initialize(const std::vector<RewardData>& rewardsData, const ChestPath& chestPrefab,
                                           bool isFree, bool doubles) {
  isFreeChest = isFree;
  canBeDoubled = doubles;
  Closed.Add(this, &Self::CloseOverlay);
  chest = UIPresentBox::Create(chestPrefab, chestHolder);
  chest->object.SetActive(false);
  cards->Initialize(rewardsData);
  soundEffect = RewardFlights::ChooseSound(rewardsData);
  // Keeps the buttons away until the closed chest has been revealed.
  HideAllButtons();
  Opening.Add(this, &Self::RevealChest);
}

std::function<Ref<UIOverlayShopButton>()> UIRewardChestWithAdWindow::ShopButtonProvider() {
  // Returns a function rather than the button because the overlay opens only in RevealChest, after
  // the reward data are made. It gives null once the window is gone.
  return [self = Ref(this)] { return self ? self->shopButtonOverlay.Window() : nullptr; };
}

void UIRewardChestWithAdWindow::RevealChest(IWindow&) {
  SetMusicFade(IdleMusicVolume, 1);
  chest->object.SetActive(true);
  chest->PlayAnimation([this] { OnWindowShowed(); }, UIPresentBox::Animation::RevealClosedChest);
  CreateShopButton();
}

void UIRewardChestWithAdWindow::OnWindowShowed() {
  offer = Offer::Opening;
  freeOpenButton->object.SetActive(isFreeChest);
  // A free chest without doubling offers no way to refuse. If an advert is needed or doubling is
  // possible, the player may leave the chest closed.
  dismissOpenButton->object.SetActive(!isFreeChest || canBeDoubled);
  SetupButtons();
}

// Can be called at any moment, such as when an advert loads: it shows buttons for the open offer
// alone, so nothing appears before the reveal or after an answer.
void UIRewardChestWithAdWindow::SetupButtons() {
  bool isReady = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
  if (offer == Offer::Opening && !isFreeChest) watchAdForOpenButton->object.SetActive(isReady);
  if (offer != Offer::Doubling) return;
  watchAdForDoublingButton->object.SetActive(isReady);
  // A repeated call replaces the running fade instead of adding a second one.
  doubleFade.Kill();
  doubleFade = FadeIn(doubleButtonCanvasGroup);
  // With no advert ready, refusing is the one choice left, so it does not wait for its 2 s delay.
  if (!isReady) ShowDismissDoubling();
}

void UIRewardChestWithAdWindow::ShowDismissDoubling() {
  // Also stops the delay when this was called early, or the same fade would start again later.
  doubleDismissDelay.Kill();
  doubleDismissFade.Kill();
  dismissDoublingButton->object.SetActive(true);
  doubleDismissFade = FadeIn(dismissDoubleButtonCanvasGroup);
}

// In real time: under a window that pauses the game, these would be the only buttons and never come.
Tween UIRewardChestWithAdWindow::FadeIn(Ref<CanvasGroup> group) {
  // The group takes clicks only when the 0.5 s fade is complete, so a tap on a half-visible button
  // does nothing.
  return FadeTo(group, 1, 0.5f).Clock(Clock::Real).OnEnd([group] { group->interactive = true; });
}

void UIRewardChestWithAdWindow::HideAllButtons() {
  // Stopped first: a pending delay would bring the dismiss button back, and a running fade would
  // make its group clickable again.
  for (const Tween& pending : {doubleDismissDelay, doubleDismissFade, doubleFade}) pending.Kill();
  for (const Ref<UIButton>& button : {watchAdForOpenButton, dismissOpenButton, freeOpenButton, watchAdForDoublingButton,
                                      dismissDoublingButton, closeWindowButton})
    button->object.SetActive(false);
  for (const Ref<CanvasGroup>& group : {doubleButtonCanvasGroup, dismissDoubleButtonCanvasGroup}) {
    // Back to zero, so that the next FadeIn starts from invisible.
    group->alpha = 0;
    group->interactive = false;
  }
}

// Each offer takes one answer, however many taps and rewards arrive.
bool UIRewardChestWithAdWindow::Answer(Offer answered, const std::string& buttonName) {
  // After a first tap on a refusal the offer is Nothing, so a second tap gets false here and its
  // handler does nothing.
  if (offer != answered) return false;
  offer = Offer::Nothing;
  HideAllButtons();
  Logic::IAP::RookiePack::PackAnalytic::LevelChests_State(buttonName);
  return true;
}

void UIRewardChestWithAdWindow::WatchAd(Offer answered, const std::string& buttonName,
                                        void (UIRewardChestWithAdWindow::*reward)()) {
  // Checked before the advert and again by Answer when the reward comes, as the offer may have
  // closed in between.
  if (offer != answered) return;
  RaycastBlocker().ActivationStack.Activate(Id());
  // The advert's callbacks may come after the window is gone; the reference lets them notice.
  Ref self(this);
  GamePurchaseManager::instance->ShowRewardedAd(
      [=] {
        if (self && self->Answer(answered, buttonName)) (self.Get()->*reward)();
      },
      [self] {
        if (!self) return;
        // If the offer is still open, its buttons are set up again for another try. After an
        // answer this shows nothing.
        self->SetupButtons();
        self->RaycastBlocker().ActivationStack.TryDeactivate(self->Id());
      });
}

void UIRewardChestWithAdWindow::OnFreeOpenButtonClicked() {
  if (Answer(Offer::Opening, "FreeOpen")) OpenSoon();
}

// Shared by the free and the advert paths. Answer has already closed the offer, so no other choice
// can slip into the 0.2 s gap.
void UIRewardChestWithAdWindow::OpenSoon() {
  CallAfter(0.2f, Clock::Real, this, [this] { OpenChest(); });
}

void UIRewardChestWithAdWindow::OnWatchAdForOpenButtonClicked() {
  WatchAd(Offer::Opening, "AdForOpen", &Self::OpenSoon);
}

void UIRewardChestWithAdWindow::OnDismissOpenButtonClicked() {
  // Refusing grants nothing: the closed chest hides, and CloseWindow then skips the flights
  // because isChestOpened is still false.
  if (!Answer(Offer::Opening, "DismissOpen")) return;
  SetMusicFade(DuringSfxMusicVolume, 1);
  CallAfter(0.5f, Clock::Real, this,
            [this] { chest->PlayAnimation([this] { CloseWindow(); }, UIPresentBox::Animation::HideClosedChest); });
}

void UIRewardChestWithAdWindow::OnWatchAdForDoublingButtonClicked() {
  WatchAd(Offer::Doubling, "AdForDoubling", &Self::DoubleRewards);
}

void UIRewardChestWithAdWindow::OnDismissDoublingButtonClicked() {
  // Refusing to double costs nothing, as the first rewards were granted in OpenChest.
  if (Answer(Offer::Doubling, "DismissDoubling")) CloseWindow();
}

void UIRewardChestWithAdWindow::OnCloseWindowButtonClicked() {
  // Answer passes whenever the offer is Nothing, and it stays Nothing afterwards, so isClosing has
  // to stop the second tap here.
  if (!isClosing && Answer(Offer::Nothing, "TakeRewards")) CloseWindow();
}

void UIRewardChestWithAdWindow::OnClickOnPanel() {
  // The reveal of the closed chest cannot be sped up.
  if (!isChestOpened) return;
  chest->SpeedUpAnimation(5);
  cards->SpeedUpAnimation(5);
}

void UIRewardChestWithAdWindow::OpenChest() {
  // Keeps the contents from being granted twice, whichever way the call comes.
  if (std::exchange(isChestOpened, true)) return;
  // Needed when this is called directly with an offer still open: an advert's reward arriving
  // later then fails in Answer.
  offer = Offer::Nothing;
  HideAllButtons();
  GrantPrizes();
  GrantPresents();
  // Fired after both grants, so listeners find the contents already given.
  Granted();
  SetMusicFade(DuringSfxMusicVolume, 1);
  chest->PlayAnimation([this] { cards->PlayAnimation(chest->CardsHolder(), [this] { OnCardsDealt(); }); },
                       UIPresentBox::Animation::OpenChest);
}

void UIRewardChestWithAdWindow::GrantPrizes() {
  for (const GamePrizeRewardItem& item : container) GamePrizeHelper::ReceiveReward(item, true, true, true, 1);
}

void UIRewardChestWithAdWindow::GrantPresents() {
  // Set only by the Initialize that takes a pack, so other chests stop here.
  if (!rewardsModels) return;
  auto& presents = *Logic::Global::GameEvents::GameEventsManager::instance->presentsModel;
  presents.SetPresentIsOpened(rewardPackId, true);
  presents.GivePresentReward(*rewardsModels);
  Logic::Global::GameEvents::GameEventsManager::Analytics().OnPresentOpened(rewardPackId);
}

void UIRewardChestWithAdWindow::OnCardsDealt() {
  // Doubling is for free chests alone. One opened by an advert goes straight to the close button,
  // even if doubles was true.
  if (!isFreeChest || !canBeDoubled) return closeWindowButton->object.SetActive(true);
  offer = Offer::Doubling;
  // Set before SetupButtons, which may show the button at once and cancel this delay. The other
  // way round, the delay would survive and repeat the fade.
  doubleDismissDelay = CallAfter(2, Clock::Real, this, [this] { ShowDismissDoubling(); });
  SetupButtons();
}

void UIRewardChestWithAdWindow::DoubleRewards() {
  // The opened check comes first, so a call that is too early does not use up the one doubling.
  if (!isChestOpened || std::exchange(isRewardDoubled, true)) return;
  offer = Offer::Nothing;
  HideAllButtons();
  GrantPrizes();
  auto offerToTake = [this] {
    // The window may start closing within this second; the button then stays hidden.
    CallAfter(1, Clock::Real, this, [this] { closeWindowButton->object.SetActive(!isClosing); });
  };
  CallAfter(0.2f, Clock::Real, this, [=, this] {
    cards->DoubleAmounts(offerToTake);
    // With no cards there is nothing to animate, so the way to the close button is opened from
    // here.
    if (cards->Cards().empty()) offerToTake();
  });
}

void UIRewardChestWithAdWindow::CloseWindow() {
  // The first caller closes; later calls from buttons or animations fall through.
  if (std::exchange(isClosing, true)) return;
  offer = Offer::Nothing;
  HideAllButtons();
  if (isChestOpened) {
    RaycastBlocker().ActivationStack.Activate(Id());
    DoFlyingAnimations();
  }
  // An opened chest gets 2 s for its flights, a refused one just 1 s.
  CallAfter(isChestOpened ? 2 : 1, Clock::Real, this, [this] { ForceCloseWindow(); });
}

void UIRewardChestWithAdWindow::DoFlyingAnimations() { RewardFlights::Start(*this, *cards, soundEffect); }

void UIRewardChestWithAdWindow::ForceCloseWindow() {
  // Lets the map be dragged again.
  Logic::Global::GameEvents::SuspendMapDragging(false);
  RewardFlights::End(*this, soundEffect);
  SetMusicFade(1, 1);
}

void UIRewardChestWithAdWindow::SetMusicFade(float volume, float duration) {
  if (isFadeMusic) SoundsManager::Instance().MusicVolumeFade(volume, duration);
}

}  // namespace UI::Windows
