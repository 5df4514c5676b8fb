#include "game/monetisation/store/StringPriceExtensions.h"

#include <algorithm>

#include "runtime/text/Format.h"

bool StringPriceExtensions::TryParsePrice(const std::string& price, float& value) {
  std::string number = price;
  std::erase_if(number, [](char sign) { return (sign < '0' || sign > '9') && sign != '.' && sign != ','; });
  if (number.find('.') == std::string::npos) std::ranges::replace(number, ',', '.');
  std::erase(number, ',');
  std::optional<double> parsed = ParseDecimal(number);
  value = static_cast<float>(parsed.value_or(0));
  return parsed.has_value();
}
