#include "game/monetisation/analytics/PurchaseAndMoneyReport.h"

#include "runtime/calendar/Calendar.h"
#include "runtime/platform/store/Receipt.h"
#include "runtime/platform/store/StoreService.h"

bool PurchaseAndMoneyReport::IsNewPurchase(const StoreProduct& purchase) {
  std::optional<int64_t> milliseconds = Receipt::PurchaseTime(purchase.receipt);
  if (!milliseconds) return false;
  return Calendar::UtcNow() - DateTime::FromUnixSeconds(static_cast<double>(*milliseconds) / 1000) <=
         TimeSpan::FromHours(48);
}
