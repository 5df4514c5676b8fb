#pragma once
#include <string>

// Reads prices that were written for the eye.
class StringPriceExtensions {
 public:
  // "1.99$" everywhere; "$1,299.50" and "1,99 €" where the device writes numbers so. False and 0 when it holds none.
  static bool TryParsePrice(const std::string& price, float& value);
};
