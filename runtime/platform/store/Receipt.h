#pragma once
#include <cstdint>
#include <optional>
#include <string>

// A store's receipt: three JSON documents, each a text in the one around it. Times are milliseconds since 1970, in UTC.
class Receipt {
 public:
  static std::string Write(int64_t purchaseTime);
  // Nothing when the receipt can't be read.
  static std::optional<int64_t> PurchaseTime(const std::string& receipt);
};
