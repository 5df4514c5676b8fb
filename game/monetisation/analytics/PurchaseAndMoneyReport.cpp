/*
 * Works out what a purchase earned in dollars and whether it is recent. A dollar price is answered
 * at once, inside the call; another currency needs a download, so its answer comes later from a
 * routine on the persistent holder. Failure to find a rate ends as 0 and not as an exception.
 */
#include "game/monetisation/analytics/PurchaseAndMoneyReport.h"

#include "game/core/util/CoroutineHolder.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/network/Download.h"
#include "runtime/platform/store/Receipt.h"
#include "runtime/platform/store/StoreService.h"
#include "runtime/storage/Json.h"

namespace {
constexpr double shareAfterStore = 0.7;

struct RateDocument {
  struct Rate {
    double doubleValue = 0;  // units to the dollar
    RECORD(doubleValue)
  };
  struct Members {
    Rate rate;
    RECORD(rate)
  };
  Members fields;
  RECORD(fields)
};

double RateIn(const Download& document) {
  try {
    // 0 stands for "no rate", whether the download failed or its content could not be read.
    return document.Succeeded() ? FromJson<RateDocument>(document.Bytes()).fields.rate.doubleValue : 0;
  } catch (const std::exception&) {
    return 0;
  }
}

// Takes its arguments by value, because the routine outlives the call that started it.
Routine ConvertToDollars(std::string address, double price, std::function<void(double)> callback) {
  Download document(address, 64'000);
  co_await document;
  double rate = RateIn(document);
  // The rate is units to the dollar, hence the division: a price of 92 at a rate of 0.92 is 100
  // dollars, of which 70 are left. The test also prevents a division by 0.
  callback(rate > 0 ? price / rate * shareAfterStore : 0);
}
}  // namespace

void PurchaseAndMoneyReport::CentsInUsdMinusThirtyPercent(std::function<void(double)> callback,
                                                          const StoreProduct& purchase) {
  const std::string& code = purchase.isoCurrencyCode;
  if (code == "USD") return callback(purchase.localizedPrice * shareAfterStore);
  // The code becomes part of the address, so nothing but capital letters may pass.
  bool isCode = std::ranges::all_of(code, [](char letter) { return letter >= 'A' && letter <= 'Z'; });
  if (!isCode || exchangeRatesAddress.empty()) return callback(0);
  CoroutineHolder::Persistant()->StartRoutine(
      ConvertToDollars(exchangeRatesAddress + "currencies/" + code, purchase.localizedPrice, std::move(callback)));
}

bool PurchaseAndMoneyReport::IsNewPurchase(const StoreProduct& purchase) {
  std::optional<int64_t> milliseconds = Receipt::PurchaseTime(purchase.receipt);
  // A receipt without a readable time does not count as new.
  if (!milliseconds) return false;
  return Calendar::UtcNow() - DateTime::FromUnixSeconds(static_cast<double>(*milliseconds) / 1000) <=
         TimeSpan::FromHours(48);
}
