/*
 * Times the window that sells the game without adverts, and pays the bonus when the purchase goes
 * through. A saved number says which proposing run this is, and from it comes the count of adverts
 * after which the window opens. The window reports back when it is shown, closed or ordered from.
 * An order leaves a saved mark, by which a store event, even in a later run, is known to belong to
 * the offer.
 */
#include "game/economy/offers/IngameProposalManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/offers/NoAdsOfferData.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr int lastProposingRun = 3, advertsPerRun = 5, advertsBetweenProposals = 3, proposalsPerRun = 2;
constexpr int neverProposeAgain = 999;

bool IsNoAds(const std::string& productId) {
  return productId == IAPStoreManager::PRODUCT_no_ads || productId == IAPStoreManager::PRODUCT_no_ads_discount;
}
}  // namespace

bool IngameProposalManager::CanProposeOnLevel(int level, const std::string& shownKey, bool& isDiscounted) {
  // Cleared first, so each refusal also reports no discount. The adverts counted for the window
  // and its blocking play no part here.
  isDiscounted = false;
  if (!instance || !instance->noAdsOffer || IsShown(shownKey) || !IAPStoreManager::instance->IsAdsEnabled())
    return false;
  const auto& levels = instance->noAdsOffer->ProposeOnLevels;
  auto found = std::ranges::find(levels, level, &NoAdsPropositionOnLevel::Level);
  if (found == levels.end()) return false;
  isDiscounted = found->Discounted;
  return true;
}

bool IngameProposalManager::IsShown(const std::string& shownKey) {
  return Saved::GetInt(PrefsShownKey + shownKey) == 1;
}

void IngameProposalManager::SetShown(const std::string& shownKey) { Saved::SetInt(PrefsShownKey + shownKey, 1); }

void IngameProposalManager::OnEnabled() {
  EventManager::iapPurchaseCompleted.Add(this, &IngameProposalManager::OnPurchaseCompleted);
  EventManager::iapPurchaseFailed.Add(this, &IngameProposalManager::OnPurchaseFailed);
}

void IngameProposalManager::OnDisabled() {
  EventManager::iapPurchaseCompleted.Remove(this, &IngameProposalManager::OnPurchaseCompleted);
  EventManager::iapPurchaseFailed.Remove(this, &IngameProposalManager::OnPurchaseFailed);
}

void IngameProposalManager::OnStart() {
  instance = this;
  Scenes::Keep(object);
  CallAfter(0.5f, Clock::Game, this, [this] { CheckOffer(); });
}

void IngameProposalManager::CheckOffer() {
  if (!noAdsOffer) return;
  if (!IAPStoreManager::instance->Status_Ads_Purchase()) return BlockForGood();
  noAdsOffer->offerTermsFullfiled = noAdsOffer->offerShowed = false;
  currentInterCount = 0;
  noadsOfferSession = Saved::GetInt(NoadsOfferSaveString);
  // The very first run finds 0, stays without a proposal and saves 1 for the next. Numbers 1 to 3
  // may propose, and anything above is blocked.
  noAdsOffer->offerBlocked = noadsOfferSession < 1 || noadsOfferSession > lastProposingRun;
  // Run 1 waits for 5 adverts, run 2 for 10 and run 3 for 15.
  if (!noAdsOffer->offerBlocked) interCountToShowOffer = advertsPerRun * noadsOfferSession;
  if (noadsOfferSession == 0) Saved::SetInt(NoadsOfferSaveString, noadsOfferSession = 1);
}

void IngameProposalManager::BlockForGood() {
  noAdsOffer->offerBlocked = true;
  // Above lastProposingRun, so CheckOffer finds the offer blocked in later runs too.
  Saved::SetInt(NoadsOfferSaveString, neverProposeAgain);
}

bool IngameProposalManager::MayShow() const {
  return noAdsOffer && !noAdsOffer->offerBlocked && currentOfferShowCount < proposalsPerRun;
}

void IngameProposalManager::InterShowed() {
  if (!IAPStoreManager::instance->HasSubscription()) StartRoutine(CountInterstitial());
}

Routine IngameProposalManager::CountInterstitial() {
  co_await NextFrame();
  // The order matters: a blocked offer does not count adverts, and isReadyToShow is set only when
  // the threshold is reached. If it was set already, a window is still waiting or open, and no
  // second one is queued until NoAdsOfferClosed.
  if (!MayShow() || ++currentInterCount < interCountToShowOffer || std::exchange(isReadyToShow, true)) co_return;
  // In tank mode no window is created here; the flag remains for whoever asks
  // NoadsOfferReadyToShow.
  if (!Helper::IsActiveScene(SceneIndex::TankMode))
    WindowManager::CreateOrEnqueueWindow(WindowHandler::SpecialOfferNoAds.AsBase());
}

void IngameProposalManager::NoAdsOfferShowed() {
  // Also keeps a blocked offer from writing its run number over neverProposeAgain.
  if (!MayShow()) return;
  interCountToShowOffer = currentInterCount + advertsBetweenProposals;
  // A window shown after 5 adverts can come again after 8. Only the first showing moves the saved
  // number on, so a run with two windows uses up one of the three, and a run with none uses up
  // nothing.
  if (++currentOfferShowCount == 1) Saved::SetInt(NoadsOfferSaveString, ++noadsOfferSession);
}

void IngameProposalManager::NoAdsOfferOrdered() { Saved::SetInt(OrderedSaveString, 1); }

// The gold is for those who buy in the offer's window, not in the shop.
void IngameProposalManager::OnPurchaseCompleted(std::string productId) {
  if (!IsNoAds(productId) || !Saved::Has(OrderedSaveString)) return;
  // Removed before the bonus is paid, so a repeated report of the same purchase pays nothing more.
  Saved::Remove(OrderedSaveString);
  NoAdsOfferBought();
}

// The store also refuses whoever buys again while the first purchase, paid already, is on its way.
void IngameProposalManager::OnPurchaseFailed(std::string productId) {
  if (!IsNoAds(productId)) return;
  const StoreProduct* product = IAPStoreManager::instance->GetProduct(IAPPriceData::GetType(productId));
  // A product with a receipt keeps the mark, because the purchase already paid is still owed its
  // gold on delivery.
  if (!product || product->receipt.empty()) Saved::Remove(OrderedSaveString);
}

void IngameProposalManager::NoAdsOfferBought() {
  if (!noAdsOffer) return;
  Logic::Global::DataManager::instance->AddMoney(noAdsOffer->offerMoneyBonus, true);
  BlockForGood();
  AutosavegameManager::Instance().SaveGame();
  AutosavegameManager::Instance().SmartSaveGame();
}
