#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

#include "runtime/object/Enum.h"

// What stands between the digits of a number.
struct Separators {
  std::string decimal = ".";
  std::string group = ",";

  // Those of a locale such as "de" or "de_CH".
  static Separators Of(std::string_view locale);
  static Separators device;
};

// A value on its way into a text: a number, text, letter, truth value, enumeration, or whatever has ToText(pattern).
class FormatValue {
 public:
  template <class T>
  FormatValue(const T& value) : value(&value), write(&Write<T>) {}
  std::string Text(std::string_view pattern, const Separators& separators) const {
    return write(value, pattern, separators);
  }

 private:
  static std::string OfWhole(uint64_t size, bool negative, std::string_view pattern, const Separators& separators);
  static std::string OfDecimal(double number, bool single, std::string_view pattern, const Separators& separators);

  template <class T>
  static std::string Write(const void* place, [[maybe_unused]] std::string_view pattern,
                           [[maybe_unused]] const Separators& separators) {
    const T& value = *static_cast<const T*>(place);
    if constexpr (std::is_same_v<T, bool>)
      return value ? "True" : "False";
    else if constexpr (std::is_same_v<T, char>)
      return std::string(1, value);
    else if constexpr (std::is_unsigned_v<T>)
      return OfWhole(value, false, pattern, separators);
    else if constexpr (std::is_integral_v<T>)
      return OfWhole(value < 0 ? 0 - static_cast<uint64_t>(value) : value, value < 0, pattern, separators);
    else if constexpr (std::is_floating_point_v<T>)
      return OfDecimal(value, std::is_same_v<T, float>, pattern, separators);
    else if constexpr (std::is_enum_v<T>)
      return ToText(value);
    else if constexpr (std::is_convertible_v<const T&, std::string_view>)
      return std::string(value);
    else
      return value.ToText(pattern);
  }

  const void* value;
  std::string (*write)(const void*, std::string_view, const Separators&);
};

// Fills the places "{0}", "{1:D2}" and "{2,5}" (a least width); "{{" and "}}" are braces. A place that is malformed or
// has no value is a logged error and stays as it is.
//
// Patterns of numbers: "0" is a digit, "#" one that may be missing, "," groups thousands, "." is the decimal point and
// "%" makes hundredths; other letters stay. Or a letter and a count: D2 (digits), F2 (decimals), N0 (grouped), P0, X2.
// Halves are rounded away from zero.
std::string FormatWith(const Separators& separators, std::string_view text, std::initializer_list<FormatValue> values);

// For the screen, with the device's separators: Format("{0:D2}:{1:D2}", minutes, seconds)
template <class... Values>
std::string Format(std::string_view text, const Values&... values) {
  return FormatWith(Separators::device, text, {FormatValue(values)...});
}
// For keys, saved values and other programs: the same on every device.
template <class... Values>
std::string FormatFixed(std::string_view text, const Values&... values) {
  return FormatWith(Separators(), text, {FormatValue(values)...});
}

// One number: FormatNumber(share, "##0%"). Without a pattern it is as short as can be read back.
inline std::string FormatNumber(FormatValue number, std::string_view pattern = {}) {
  return number.Text(pattern, Separators::device);
}
inline std::string FormatNumberFixed(FormatValue number, std::string_view pattern = {}) {
  return number.Text(pattern, Separators());
}

// Numbers with fixed separators, blanks around them allowed. Nothing when the text is anything else, or too large.
std::optional<int> ParseInt(std::string_view text);
std::optional<int64_t> ParseInt64(std::string_view text);
std::optional<double> ParseDecimal(std::string_view text);
