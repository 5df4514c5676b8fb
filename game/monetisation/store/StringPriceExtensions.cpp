#include "game/monetisation/store/StringPriceExtensions.h"

#include <algorithm>

#include "runtime/text/Format.h"

// The prices that come with the game have a decimal point on every device: "4.99" is no 499 where points group.
static bool HasOnlyPoint(const std::string& number) {
  size_t point = number.rfind('.');
  return point != std::string::npos && number.size() - point != 4 && number.find(',') == std::string::npos;
}

bool StringPriceExtensions::TryParsePrice(const std::string& price, float& value) {
  std::string number = price;
  std::erase_if(number, [](char sign) { return (sign < '0' || sign > '9') && sign != '.' && sign != ','; });
  if (Separators::device.decimal == "," && !HasOnlyPoint(number)) {
    std::erase(number, '.');
    std::ranges::replace(number, ',', '.');
  }
  std::erase(number, ',');
  std::optional<double> parsed = ParseDecimal(number);
  value = static_cast<float>(parsed.value_or(0));
  return parsed.has_value();
}
