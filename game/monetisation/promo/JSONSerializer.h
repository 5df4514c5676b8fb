#pragma once
#include "runtime/storage/Json.h"

namespace BigPromo {
// A record as the text of a document. Texts are UTF-8 throughout, so their bytes need no conversion.
template <class T>
struct JSONSerializer {
  static std::string GenerateString(const T& data) { return ToJson(data); }
  static T ParseString(const std::string& jsonString) { return FromJson<T>(jsonString); }
};
}  // namespace BigPromo
