/*
 * Each function brings the game into a state where one kind of offer is due, mostly through saved
 * progress and the offer logic in the store. They share one signature so that a caller can treat
 * them alike, though only SupporterPack uses the window it is given. The game must be running,
 * since they go through its live instances.
 */
#pragma once
#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/UIPackWindow.h"
#include "runtime/storage/Saved.h"

// An offer's window goes at once when it finds no offer. Each of these makes one.
namespace OfferIntroductions {

// Four losses are needed; three bring no offer.
inline void Paywall(AWindowBase&) { IAPStoreManager::instance->paywallIAP->RecheckPaywallItems(12, 4); }

inline void Doubling(AWindowBase&) {
  Logic::Global::DataManager::instance->LastOpenedLevel = 6;
  // The offer comes with the fifth doubling advert, so four would not do.
  for (int i = 0; i < 5; i++) IAPStoreManager::instance->paywallAdIap->AdWatched(Logic::IAP::AdsType::RewardedX2);
}

inline void StarterPack(AWindowBase&) {
  Saved::SetInt("StarterPackIAP_LastShowed", 1);
  IAPStoreManager::instance->specialPackIAP->CheckStarterPack();
}

inline void SupporterPack(AWindowBase& window) {
  // This one needs no state in the store: the window itself is told which pack to show, so it must
  // carry a UIPackWindow.
  window.Get<UICanvas::Window::UIPackWindow>()->Initialize(PurchaseType::PRODUCT_pack_top, false);
}

inline void Gold(AWindowBase&) {
  // The levels are completed first, so that the progress is there when the term is reported.
  for (int level = 0; level < 4; level++) Logic::Global::DataManager::instance->LevelCompleted(level, 3);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
}

}  // namespace OfferIntroductions
