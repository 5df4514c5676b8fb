/*
 * Makes and keeps the player's id, and reports it and advert earnings straight to the analytics
 * service. Both reports run as routines on the persistent holder, and wait there until
 * My_Analytics has finished its set-up, so they may be started before it. What must last between
 * runs is in Saved: the id itself, and a mark that it has been reported.
 */
#include "game/monetisation/analytics/ZELKAnalyticsManager.h"

#include "game/core/util/CoroutineHolder.h"
#include "game/monetisation/analytics/My_Analytics.h"
#include "game/monetisation/analytics/PurchaseAndMoneyReport.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/math/Random.h"
#include "runtime/platform/adverts/AdvertService.h"
#include "runtime/storage/Saved.h"

namespace {
// Tests the instance as well, as the routines may ask before My_Analytics exists.
bool IsAnalyticsUp() { return My_Analytics::instance && My_Analytics::instance->AnalyticsInitialized(); }
}  // namespace

std::string ZELKAnalyticsManager::GetUserID() {
  if (!Saved::Has(KeyUseId)) {
    auto seconds = static_cast<int64_t>(Calendar::UtcNow().UnixSeconds());
    // The two numbers are joined as text, not added: 1700000000 and 12345678 give
    // "170000000012345678". The random part keeps apart players who start in the same second.
    Saved::SetText(KeyUseId, std::to_string(seconds) + std::to_string(Random::Shared().Range(10000000, 19999999)));
  }
  return Saved::GetText(KeyUseId);
}

void ZELKAnalyticsManager::OnBeforeSceneLoad() { CoroutineHolder::Persistant()->StartRoutine(setCustomUserIdKey()); }

Routine ZELKAnalyticsManager::setCustomUserIdKey() {
  co_await Until([] { return IsAnalyticsUp(); });
  // The mark outlasts the run, so later runs stop here.
  if (Saved::Has("zelkcustomuserid")) co_return;
  // Both calls of GetUserID give the same id, because the first one saves it.
  AnalyticsService::Current().LogEvent("zelkcustomuserid", {{"customkey", GetUserID()}});
  AnalyticsService::Current().SetUserId(GetUserID());
  // Written last, so that a run which ends during the wait reports the id next time.
  Saved::SetInt("zelkcustomuserid", 1);
}

void ZELKAnalyticsManager::LogAdInfoToAnalytics(const AdInfo& info) {
  CoroutineHolder::Persistant()->StartRoutine(LogImpression(info));
}

// Takes info by value, since the wait can outlast the caller's object.
Routine ZELKAnalyticsManager::LogImpression(AdInfo info) {
  co_await Until([] { return IsAnalyticsUp(); });
  AnalyticsService::Current().LogEvent("ad_impression", {{"ad_platform", "AdsMediation"},
                                                         {"ad_source", info.networkName},
                                                         {"ad_unit_name", info.adUnitId},
                                                         {"ad_format", info.adFormat},
                                                         {"value", info.revenue},
                                                         {"currency", "USD"}});
}

void ZELKAnalyticsManager::PaidEventAfterPurchase(const StoreProduct& purchase) {
  PurchaseAndMoneyReport::IsNewPurchase(purchase);
}
