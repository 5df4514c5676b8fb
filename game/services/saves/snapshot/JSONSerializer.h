#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "runtime/storage/Json.h"
#include "runtime/storage/JsonText.h"

namespace Model {
// Turns a record into a text and back. One that is read with more members than it is written with has ReadUnwritten.
template <class T>
class JSONSerializer {
 public:
  std::string GenerateString(const T& data, bool beautiful) const {
    return beautiful ? IndentJson(ToJson(data)) : ToJson(data);
  }
  // Nothing for an empty text. Throws what can't be read.
  std::optional<T> ParseString(const std::string& jsonString) const {
    if (jsonString.empty()) return std::nullopt;
    T data = FromJson<T>(jsonString);
    if constexpr (requires { data.ReadUnwritten(jsonString); }) data.ReadUnwritten(jsonString);
    return data;
  }
  std::vector<uint8_t> CodeToBinary(const std::string& jsonString) const {
    return {jsonString.begin(), jsonString.end()};
  }
  std::string DecodeBinary(const std::vector<uint8_t>& byteArray) const { return {byteArray.begin(), byteArray.end()}; }
};
}  // namespace Model
