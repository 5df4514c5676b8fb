/*
 * Walks a pattern once from left to right, turning each run of a known letter into digits and
 * copying the rest.
 */
#include "runtime/calendar/ClockPattern.h"

#include <algorithm>

#include "runtime/text/Format.h"

std::string FillClockPattern(std::string_view pattern, std::initializer_list<std::pair<char, int>> values) {
  std::string text;
  for (size_t at = 0; at < pattern.size();) {
    char letter = pattern[at];
    auto known = std::find_if(values.begin(), values.end(), [&](const auto& each) { return each.first == letter; });
    if (known == values.end()) {
      // A backslash at the very end has no letter to keep and is copied itself.
      if (letter == '\\' && at + 1 < pattern.size()) at++;
      text += pattern[at++];
      continue;
    }
    size_t count = std::min(pattern.find_first_not_of(letter, at), pattern.size()) - at;
    // The year 2024 gives 24 for "yy" and 2024 for "yyyy".
    bool isShortYear = letter == 'y' && count <= 2;
    text += FormatNumberFixed(isShortYear ? known->second % 100 : known->second, std::string(count, '0'));
    at += count;
  }
  return text;
}
