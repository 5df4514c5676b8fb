/*
 * Builds a receipt from the innermost document outwards, each result becoming a text field of the
 * next, and reads it from the outside in.
 */
#include "runtime/platform/store/Receipt.h"

#include "runtime/storage/Json.h"

namespace {
struct ReceiptCover {
  std::string Payload;
  RECORD(Payload)
};
struct ReceiptPayload {
  std::string json;
  RECORD(json)
};
struct ReceiptOrder {
  // Optional, so that a missing time differs from 0, a valid moment.
  std::optional<int64_t> purchaseTime;
  RECORD(purchaseTime)
};
}  // namespace

std::string Receipt::Write(int64_t purchaseTime) {
  return ToJson(ReceiptCover{ToJson(ReceiptPayload{ToJson(ReceiptOrder{purchaseTime})})});
}

std::optional<int64_t> Receipt::PurchaseTime(const std::string& receipt) {
  // A failure in any of the three layers ends here.
  try {
    return FromJson<ReceiptOrder>(FromJson<ReceiptPayload>(FromJson<ReceiptCover>(receipt).Payload).json).purchaseTime;
  } catch (const std::exception&) {
    return std::nullopt;
  }
}
