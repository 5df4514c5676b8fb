#include "runtime/text/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "runtime/Log.h"

Separators Separators::device;

Separators Separators::Of(std::string_view locale) {
  auto isAmong = [&](std::initializer_list<std::string_view> names) {
    return std::any_of(names.begin(), names.end(), [&](std::string_view name) {
      return name == locale || name == locale.substr(0, locale.find('_'));
    });
  };
  if (isAmong({"de_CH", "it_CH"})) return {".", "'"};
  if (isAmong({"es_MX", "es_US"})) return {};
  if (isAmong({"ru", "uk", "fr", "pl", "cs", "sk", "sv", "fi", "nb", "hu", "bg", "be", "kk", "pt_PT"}))
    return {",", "\u00a0"};
  if (isAmong({"de", "es", "it", "pt", "tr", "vi", "id", "nl", "da", "el", "ro", "hr", "sr"})) return {",", "."};
  return {};
}

namespace {
// What stands between the braces: "1,5:D2"
std::optional<std::string> FillPlace(std::string_view place, std::initializer_list<FormatValue> values,
                                     const Separators& separators) {
  size_t colon = place.find(':');
  std::string_view head = place.substr(0, colon);
  size_t comma = head.find(',');
  std::optional<int> index = ParseInt(head.substr(0, comma));
  std::optional<int> width = comma == head.npos ? 0 : ParseInt(head.substr(comma + 1));
  if (!index || !width || *width < -1000 || *width > 1000 || static_cast<size_t>(*index) >= values.size())
    return std::nullopt;
  std::string text = values.begin()[*index].Text(colon == place.npos ? "" : place.substr(colon + 1), separators);
  std::string blanks(std::max(std::abs(*width) - static_cast<int>(text.size()), 0), ' ');
  return *width < 0 ? text + blanks : blanks + text;
}

template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
  size_t first = text.find_first_not_of(" \t\r\n");
  if (first == text.npos) return std::nullopt;
  text = text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  Number number{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return std::nullopt;
  return number;
}
}  // namespace

std::string FormatWith(const Separators& separators, std::string_view text, std::initializer_list<FormatValue> values) {
  std::string result;
  for (size_t at = 0; at < text.size(); at++) {
    bool isDoubled = (text[at] == '{' || text[at] == '}') && at + 1 < text.size() && text[at + 1] == text[at];
    if (isDoubled || text[at] != '{') {
      result += text[isDoubled ? at++ : at];
      continue;
    }
    size_t end = text.find('}', at);
    if (auto filled =
            end == text.npos ? std::nullopt : FillPlace(text.substr(at + 1, end - at - 1), values, separators)) {
      result += *filled;
      at = end;
    } else {
      Log::Error("the text '" + std::string(text) + "' has a place that can't be filled");
      result += '{';
    }
  }
  return result;
}

std::optional<int> ParseInt(std::string_view text) { return ParseNumber<int>(text); }
std::optional<int64_t> ParseInt64(std::string_view text) { return ParseNumber<int64_t>(text); }
std::optional<double> ParseDecimal(std::string_view text) { return ParseNumber<double>(text); }
