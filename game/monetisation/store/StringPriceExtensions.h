#pragma once
#include <string>

// Reads prices that were written for the eye.
class StringPriceExtensions {
 public:
  // "1.99$", "1,99 €" and "$1,299.50", whatever the device's separators. False and 0 when it holds no number.
  static bool TryParsePrice(const std::string& price, float& value);
};
