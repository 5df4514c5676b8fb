/*
 * Holds an amount with its currency sign and turns it into plain or rich text. Scaling makes a new
 * price and keeps the currency.
 */
#pragma once
#include "runtime/object/Fields.h"
#include "runtime/text/Format.h"

namespace UI::Iap::Promotions {
// A price in real money.
struct CurrencyPrice {
  float price = 0;
  std::string currency = "$";
  RECORD(price, currency)

  CurrencyPrice(float price = 0, std::string currency = "$") : price(price), currency(std::move(currency)) {}

  CurrencyPrice operator*(float multiplier) const { return {price * multiplier, currency}; }
  CurrencyPrice operator/(float divider) const { return {price / divider, currency}; }
  // At most two decimals, without trailing zeros: 4.99 gives "4.99$" and 5 gives "5$".
  std::string ToString() const { return Format("{0:0.##}{1}", price, currency); }
};

struct CurrencyPriceExtensions {
  // The sizes are shares of the lettering's own.
  static std::string ToStringRich(const CurrencyPrice& price, float priceSizePercentage, float currencySizePercentage) {
    // For 4.99 with shares 1 and 0.6: "<size=100%>4.99<size=60%>$</size>".
    return Format("<size={0:0%}>{1:0.##}<size={2:0%}>{3}</size>", priceSizePercentage, price.price,
                  currencySizePercentage, price.currency);
  }
};
}  // namespace UI::Iap::Promotions
