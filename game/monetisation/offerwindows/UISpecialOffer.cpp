/*
 * Runs the window that sells one good for gold and lets an advert pay part of the price. OnCreated
 * registers the window and plans what follows its opening, OnEnabled subscribes to the timer,
 * block and money events, and OnStart loads the offer and fills the view. The buy button is driven
 * by currentState: BUY_ITEM tries the purchase, ADD_COINS opens the currency shop and LOCK does
 * neither. OnDisabled undoes the subscriptions, OnDestroyed the registration.
 */
#include "game/monetisation/offerwindows/UISpecialOffer.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/economy/offers/GoldOfferData.h"
#include "game/economy/offers/GoldOfferModeData.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/meta/map/widgets/SpecOfferAdsPanel.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/shop/RedirectToShop.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {

namespace {
using Grindle::Assets::Scripts::Analytics::Analytics;
using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
using Logic::Global::DataManager;

// How a good stands in the window.
struct OfferedGood {
  int value;  // in the shop
  Ref<Sprite> picture;
  bool isCounted = false;
};

// Throws for a kind without a case, Gold and Jewel among them, so a new kind of offer needs a line
// here first. Kinds marked true show their item count, and the first group takes the picture that
// belongs to the upgrade on offer.
OfferedGood AppraiseOffered(const GamePrizeRewardItem& reward) {
  using enum ShopPanelDataType;
  using Prize = GamePrizeHelper;
  int price = ShopPriceOf(reward);
  switch (reward.itemType) {
    case Weapons:
    case Towers:
    case TowerSpecialSlot:
    case Spotlight:
    case PassiveLight:
    case Pets:
    case TankMode_Weapons: return {price, Prize::GetItemImage(reward, reward.itemUpgrade)};
    case Shields:
    case Armour:
    case TankMode_Tank:
    case TankMode_Modules:
    case TankMode_Shields:
    case TankMode_Equipment:
    case TankMode_Armour: return {price, Prize::GetItemImage(reward)};
    case Projectiles:
    case TankMode_Projectiles:
    case GroundDefences:
    case TowerSlot:
    case Skills:
    case TankMode_Skills: return {price, Prize::GetItemImage(reward), true};
    default: throw std::logic_error("not implemented: an offer of " + ToText(reward.itemType));
  }
}

// Stores the place of the projectile among the selected catapult's slots, counted from zero: with
// slots 4, 7, 9 and prefabType 7 it stores 1. If no slot takes the projectile, the earlier value
// stays.
void PointLessonAtSlotOf(const ProjectileData& projectile) {
  std::vector<int> slots =
      Logic::Global::ProjectileController::instance->GetAllSlotsForWeapon(DataManager::instance->GetSelectedCatapult());
  auto slot = std::ranges::find(slots, static_cast<int>(projectile.prefabType));
  if (slot != slots.end()) UIBase::projectileTutorialForceSlot = static_cast<int>(slot - slots.begin());
}

// Touches nothing of the window, which lets the callback in WatchAd use it after the window has
// gone.
void PayForAd() {
  int gold = GoldOffersModule::GoldForOfferAd();
  DataManager::instance->AddMoney(gold, true);
  Analytics::Reward_ad(Analytics::RewardedAdSource::SpecialOffer, gold);
}

// A missing loading screen counts as not loading, so the routines that wait on this go on at once.
bool IsSceneLoading() { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); }
}  // namespace

void UISpecialOffer::OnCreated() {
  AOfferWindow::OnCreated();
  instance = this;
  GamePurchaseManager::Instance().Register(this);
  buyButtonGroup->alpha = 0;
  sale.Begin(std::numeric_limits<float>::infinity());  // until it shows, but it notices who taps on
  // The offer is looked at when the window opens and not here, since OnStart is what loads it. The
  // advert pause is also judged at that moment and not again later.
  WhenOpened([this] {
    if (!currentOffer) return;
    StartRoutine(ShowBuyButton());
    if (IsTimerTresholdEnds()) StartRoutine(ShowAdsPanel());
  });
  adsPanel->Initialize([this] { WatchAd(); });
}

void UISpecialOffer::OnEnabled() {
  GoldOfferModeData::onGoldOfferTimerTick.Add(this, &UISpecialOffer::SpecialOfferTimer);
  GoldOfferModeData::onGoldOfferBlocked.Add(this, &UISpecialOffer::SpecialOfferBlocked);
  EventManager::moneyValueChanged.Add(this, &UISpecialOffer::RefreshMoneyCount);
  ShowAsOfferPanel();
}

void UISpecialOffer::ShowAsOfferPanel() {
  ShowWindow(backgroundFadeValue, showTime, 0.1f);
  isOpenOfferPanel = true;
}

void UISpecialOffer::OnStart() {
  // Announced before the offer is known, so that OfferWindowClosed in OnDisabled has its
  // counterpart even when no offer is found.
  GoldOffersModule::OfferWindowOpened();
  GoldOfferPropose proposal = GoldOffersModule::LoadOffer();
  currentOffer = proposal.Data;
  if (!currentOffer) return Destroy(Ref<SceneObject>(object));  // it has not opened, so it can't be hidden
  getCoinsText->text = Format("{0} +{1}", LocalizationManager::GetTextByKey("Get"), GoldOffersModule::GoldForOfferAd());
  // There is no time to show yet. The first tick with a text switches the label on in
  // SpecialOfferTimer.
  offerTimer->object.SetActive(false);
  GetAdditionalData(proposal.Cost);
  SetState(ButtonStates::BUY_ITEM);
  GameMessages::OfferOpened(currentOffer->offerName);
  DodIrAreZezuzuvirIrarar::GoldOfferWindow(currentOffer->offerName, "Open");
  Analytics::OfferShowed(currentOffer->offerName);
}

void UISpecialOffer::OnDisabled() {
  GoldOfferModeData::onGoldOfferTimerTick.Remove(this, &UISpecialOffer::SpecialOfferTimer);
  GoldOfferModeData::onGoldOfferBlocked.Remove(this, &UISpecialOffer::SpecialOfferBlocked);
  EventManager::moneyValueChanged.Remove(this, &UISpecialOffer::RefreshMoneyCount);
  GoldOffersModule::OfferWindowClosed();
  isOpenOfferPanel = false;
}

void UISpecialOffer::OnDestroyed() {
  AOfferWindow::OnDestroyed();
  if (instance.Get() == this) instance = nullptr;  // the next in the queue may be there already
  // The manager may be gone by now, so its pointer is tested before use.
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Unregister(this);
  // The fade works on buyButtonGroup and must not outlive the window.
  buyGroupTween.Kill();
}

void UISpecialOffer::GetAdditionalData(int cost) {
  const GamePrizeRewardItem& reward = currentOffer->offerReward;
  OfferedGood good = AppraiseOffered(reward);
  countHolder->SetActive(good.isCounted);
  countText->text = std::to_string(reward.itemCount);
  offerImage->sprite = good.picture;
  // A good without a picture switches the image off instead of leaving an empty frame.
  offerImage->SetEnabled(static_cast<bool>(good.picture));
  offerOldCost->text = std::to_string(good.value);
  offerCost->text = std::to_string(cost);
  offerDescription->SetLocalizationDynamic(GamePrizeHelper::GetItemDescription(reward));
  SetDiscountText(cost, good.value);
  offerImage->rect.SetPlace({});
}

void UISpecialOffer::SetDiscountText(int newCost, int oldCost) {
  // A cost of 750 against 1000 in the shop gives 100 - 75 = 25. Fractions are cut off, so 2
  // against 3 gives 33. A shop price of zero gives 0 and avoids the division.
  float percent = oldCost > 0 ? 100 - static_cast<float>(newCost) / static_cast<float>(oldCost) * 100 : 0;
  discountAmountText->text = Wording::Percent(std::to_string(static_cast<int>(percent)));
}

// Late, so that a finger that was about to aim buys nothing.
Routine UISpecialOffer::ShowBuyButton() {
  co_await While([] { return IsSceneLoading(); });
  // Counted in real time because this window pauses the game while it is open. The fade below uses
  // the same clock for the same reason.
  co_await RealSeconds(buyButtonShowTime);
  // Takes over from the endless wait begun in OnCreated. Without it the button would fade in but
  // go on refusing taps.
  sale.ComeIntoSight(0.15f);
  buyGroupTween = FadeTo(buyButtonGroup, 1, 0.75f).Clock(Clock::Real);
}

void UISpecialOffer::SetState(ButtonStates state) {
  currentState = state;
  // LOCK has no look of its own, so the button keeps the face of the state before it.
  if (state != ButtonStates::LOCK) buyButtonToggleable->SetObjectState(state == ButtonStates::BUY_ITEM);
}

void UISpecialOffer::OnButtonClickQuickBuy() {
  // A refused tap ends here, before the sound, so the player hears a click only for a tap that
  // counted.
  if (!sale.TakesTap()) return;
  SoundsManager::PlaySound("Click");
  if (currentState == ButtonStates::BUY_ITEM)
    Purchase();
  else if (currentState == ButtonStates::ADD_COINS && !isOpenDonatPanel)
    OpenCurrencyShop();
}

void UISpecialOffer::Purchase() {
  // A purchase that fails turns the button into the one that opens the currency shop.
  // RefreshMoneyCount turns it back when the gold changes.
  if (!GoldOffersModule::PurchaseOffer()) return SetState(ButtonStates::ADD_COINS);
  if (IsOpened()) HideWindow(false);
  // Keeps a further tap from buying again while the window is on its way out.
  SetState(ButtonStates::LOCK);
  GameMessages::OfferBought(currentOffer->offerName);
  DodIrAreZezuzuvirIrarar::GoldOfferWindow(currentOffer->offerName, "Bought");
  const GamePrizeRewardItem& reward = currentOffer->offerReward;
  // A projectile reward must carry its projectileData, which is dereferenced here. Other kinds
  // have no slot to point at.
  if (reward.itemType == ShopPanelDataType::Projectiles) PointLessonAtSlotOf(*reward.projectileData);
}

void UISpecialOffer::OpenCurrencyShop() {
  ClickSoundPlay();
  // Holds the button for the 0.05 seconds until the shop is created, so a second tap can't order
  // another one.
  SetState(ButtonStates::LOCK);
  CallAfter(0.05f, Clock::Real, this, [this] {
    WindowManager::CreateWindowImmediate(
        WindowHandler::DonatePanel,
        [opener = Ref<SceneObject>(object)](UIDonationPanel& shop) { shop.OnDonationPanelOpen(opener); });
    // Back to buying, so the next tap tries the purchase again with whatever gold the shop has
    // brought.
    SetState(ButtonStates::BUY_ITEM);
  });
}

void UISpecialOffer::OnButtonClickViewInShop() {
  GameMessages::ShowOfferInShop(currentOffer->offerName);
  DodIrAreZezuzuvirIrarar::GoldOfferWindow(currentOffer->offerName, "Shop");
  RedirectToShop::Create(currentOffer->offerReward).Register(false);
  OnButtonClickGoToShop();
}

Routine UISpecialOffer::ShowAdsPanel() {
  co_await While([] { return IsSceneLoading(); });
  co_await RealSeconds(adShowTime);
  // Waits without a limit. As long as CheckAdStatus refuses, the panel is not shown.
  co_await Until([] { return GamePurchaseManager::Instance().CheckAdStatus(); });
  adsPanel->Show();
}

// The offer may end while the advert plays. Whoever has watched it is paid all the same.
void UISpecialOffer::WatchAd() {
  SoundsManager::PlaySound("Click");
  // The reference is tested when the reward comes and not when the advert starts. A living window
  // also updates its button and counter, while a lost one leaves only the payment.
  auto reward = [self = Ref(this)] { self ? self->RewardVideoCallback() : PayForAd(); };
  GamePurchaseManager::Instance().ShowRewardedAd(reward, {});
}

void UISpecialOffer::RewardVideoCallback() {
  // The flag is set in the same step that reads it. AdRewarded leads here too, so if the reward is
  // reported both ways the second report pays nothing.
  if (!currentOffer || std::exchange(adCoinsRecieved, true)) return;
  SetState(ButtonStates::BUY_ITEM);
  // Comes before FlyAdCoins, which subtracts this gold from a balance that must already contain
  // it.
  PayForAd();
  StartRoutine(FlyAdCoins(GoldOffersModule::GoldForOfferAd()));
  GameMessages::OfferAd(currentOffer->offerName);
  DodIrAreZezuzuvirIrarar::GoldOfferWindow(currentOffer->offerName, "Ads");
}

Routine UISpecialOffer::FlyAdCoins(int gold) {
  co_await RealSeconds(0.25f);
  Ref counter = CurrencyPanels::Gold();
  // The gold is in the balance by now, so a missing counter costs the player only the show.
  if (!counter) co_return;
  Vector2 start = adCoinsStartPosition->Position();
  // The counter shows the new balance already, and must not count beyond it.
  SetMoney(static_cast<float>(DataManager::instance->GetPlayerMoney() - gold));
  // With 150 gold in hand, 50 of it new, the counter has just been set to 100 and the flight
  // brings the rest. The coins start at a random point within 2 units of the given position.
  counter->StartFlyEffect(gold, start + Random::Shared().InsideUnitCircle() * 2, false);
  // Stopped first, so that a sound still running from before starts afresh.
  SoundsManager::StopSound("GetDonateCoins");
  SoundsManager::PlaySound("GetDonateCoins");
  // Names no owner, unlike the other delayed calls here, because it needs nothing from the window
  // and the sound should end even after it closes.
  CallAfter(2, Clock::Real, [] { SoundsManager::StopSound("GetDonateCoins"); });
  HideAdsPanelSoon();
  RestartTreshold();
}

void UISpecialOffer::RewardedAdClosedCallback() {
  RestartTreshold();
  HideAdsPanelSoon();
}

void UISpecialOffer::HideAdsPanelSoon() {
  // The window is passed as the owner because the lambda reads its members half a second later.
  if (adsPanel) CallAfter(0.5f, Clock::Real, this, [this] { adsPanel->Hide(); });
}

// Saved as text in UTC, the form that IsTimerTresholdEnds parses and compares.
void UISpecialOffer::RestartTreshold() { Saved::SetText(AdsTimerPrefsKey, Calendar::UtcNow().ToText()); }

// Says whether a new advert may be offered. With no saved time, or one that can't be parsed, it
// may. After an advert at 12:00 it may from just past 12:05, as the comparison is strict. When
// BringBack reports a change, the present time is saved in place of the old one.
bool UISpecialOffer::IsTimerTresholdEnds() {
  std::optional<DateTime> lastAdvert = DateTime::Parse(Saved::GetText(AdsTimerPrefsKey));
  if (lastAdvert && Calendar::BringBack(*lastAdvert, Calendar::UtcNow())) RestartTreshold();
  return !lastAdvert || Calendar::UtcNow() > *lastAdvert + AdsTresholdDuration;
}

void UISpecialOffer::SpecialOfferTimer(LevelType type, const std::string& time) {
  // Ticks carry the level type they belong to, and those of another type must not change this
  // window's countdown.
  if (type != InitController::instance->levelType) return;
  // An empty text is taken as the end of the offer, so it closes the window and is not written to
  // the label.
  if (time.empty()) return CloseWhenOpened();
  offerTimer->object.SetActive(true);
  offerTimer->text = time;
}

void UISpecialOffer::SpecialOfferBlocked(LevelType type) {
  if (type == InitController::instance->levelType) CloseWhenOpened();
}

// Gold may come past the button that sends for more, as from the purse's own, and then buys at once.
void UISpecialOffer::RefreshMoneyCount() {
  // Done before the check for the topmost window, so a button left on ADD_COINS is ready to buy
  // even if the gold came while another window lay above.
  if (currentState == ButtonStates::ADD_COINS) SetState(ButtonStates::BUY_ITEM);
  if (!IsTopmostWindow()) return;
  // A failure to show the balance is only logged, so it does not travel back into whoever raised
  // the money event.
  try {
    SetMoney(static_cast<float>(DataManager::instance->GetPlayerMoney()));
  } catch (const std::exception& error) {
    GameMessages::Warn(std::string("Ui coins error ->") + error.what());
  }
}

void UISpecialOffer::SetMoney(float amount) { CurrencyPanels::Gold()->SetCurrencyAmount(amount); }

}  // namespace UICanvas::Window
