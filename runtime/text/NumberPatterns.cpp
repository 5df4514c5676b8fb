// How a number is written by a pattern.
#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>

#include "runtime/text/Format.h"

namespace {
// A number in decimal digits, which are rounded as a person would: 2.675 to 2.68, whatever its bits say.
struct Digits {
  std::string all;
  int point;  // how many of them stand before the decimal point; may lie outside
  bool negative;

  char At(int index) const { return index >= 0 && index < static_cast<int>(all.size()) ? all[index] : '0'; }

  void Round(int decimals) {
    int kept = point + decimals;
    bool goesUp = At(kept) >= '5';
    all.resize(std::clamp(kept, 0, static_cast<int>(all.size())));
    if (!goesUp) return;
    while (all.ends_with('9')) all.pop_back();
    if (!all.empty()) {
      all.back()++;
      return;
    }
    all = "1";
    point++;
  }
  bool IsZero() const { return all.find_first_not_of('0') == all.npos; }
  std::string Whole(size_t least) const {
    std::string text;
    for (int i = 0; i < point && !IsZero(); i++) text += At(i);
    return std::string(least - std::min(least, text.size()), '0') + text;
  }
  std::string Decimals(size_t least, size_t most) const {
    std::string text;
    for (size_t i = 0; i < most; i++) text += At(point + static_cast<int>(i));
    while (text.size() > least && text.back() == '0') text.pop_back();
    return text;
  }
};

// "N2" as "#,0.00"
std::string SpellOut(std::string_view pattern) {
  if (pattern.empty()) return "0";
  std::optional<int> count = pattern.size() <= 3 ? ParseInt(pattern.substr(1)) : std::nullopt;
  if (pattern.size() > 1 && (!count || *count < 0)) return std::string(pattern);
  std::string decimals(count.value_or(2), '0');
  switch (std::toupper(pattern[0])) {
    case 'D': return std::string(std::max(count.value_or(1), 1), '0');
    case 'F': return "0." + decimals;
    case 'N': return "#,0." + decimals;
    case 'P': return "#,0." + decimals + "%";
    default: return std::string(pattern);
  }
}

std::string Grouped(std::string whole, const std::string& separator) {
  for (int at = static_cast<int>(whole.size()) - 3; at > 0; at -= 3) whole.insert(at, separator);
  return whole;
}

std::string WriteDigits(Digits digits, const std::string& pattern, const Separators& separators) {
  size_t first = pattern.find_first_of("0#.");
  if (first == pattern.npos) return pattern;
  size_t end = std::min(pattern.find_first_not_of("0#.,", first), pattern.size());
  size_t point = std::min(pattern.find('.', first), end);
  std::string before = pattern.substr(first, point - first);
  std::string after = point < end ? pattern.substr(point + 1, end - point - 1) : "";
  bool isGrouped = std::erase(before, ',') > 0;

  if (pattern.find('%') != pattern.npos) digits.point += 2;
  digits.Round(static_cast<int>(after.size()));
  std::string whole = digits.Whole(before.size() - std::min(before.find('0'), before.size()));
  std::string decimals = digits.Decimals(after.rfind('0') + 1, after.size());
  return (digits.negative && !digits.IsZero() ? "-" : "") + pattern.substr(0, first) +
         (isGrouped ? Grouped(whole, separators.group) : whole) +
         (decimals.empty() ? "" : separators.decimal + decimals) + pattern.substr(end);
}
}  // namespace

std::string FormatValue::OfWhole(uint64_t size, bool negative, std::string_view pattern, const Separators& separators) {
  if (pattern.size() == 2 && std::toupper(pattern[0]) == 'X' && std::isdigit(pattern[1])) {
    char text[24];
    std::snprintf(text, sizeof text, pattern[0] == 'X' ? "%0*llX" : "%0*llx", pattern[1] - '0',
                  static_cast<unsigned long long>(negative ? static_cast<uint32_t>(0 - size) : size));
    return text;
  }
  std::string all = std::to_string(size);
  return WriteDigits({all, static_cast<int>(all.size()), negative}, SpellOut(pattern), separators);
}

std::string FormatValue::OfDecimal(double number, bool single, std::string_view pattern, const Separators& separators) {
  if (std::isnan(number)) return "NaN";
  if (std::isinf(number)) return number < 0 ? "-∞" : "∞";
  char text[40];
  char* end = single ? std::to_chars(text, text + sizeof text, static_cast<float>(std::abs(number)),
                                     std::chars_format::scientific)
                           .ptr
                     : std::to_chars(text, text + sizeof text, std::abs(number), std::chars_format::scientific).ptr;
  char* exponent = std::find(text, end, 'e');
  Digits digits{std::string(text, exponent), *ParseInt({exponent + 1, end}) + 1, number < 0};
  std::erase(digits.all, '.');
  int decimals = std::max(static_cast<int>(digits.all.size()) - digits.point, 0);
  return WriteDigits(digits, pattern.empty() ? "0." + std::string(decimals, '#') : SpellOut(pattern), separators);
}
