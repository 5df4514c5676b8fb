/*
 * Turns the text of an enum declaration into pairs of name and value, then looks them up in either
 * direction by a linear search in which the first match wins. Values count on as in the language:
 * "None = 999, Left = 0, Right" gives 999, 0 and 1.
 */
#include "runtime/object/Enum.h"

#include <charconv>
#include <stdexcept>

namespace {
std::string_view Trim(std::string_view text) {
  size_t from = text.find_first_not_of(" \t\n");
  if (from == std::string_view::npos) return {};
  return text.substr(from, text.find_last_not_of(" \t\n") - from + 1);
}
}  // namespace

EnumNames::EnumNames(const char* type, const char* declaration, bool areFlags) : type(type), areFlags(areFlags) {
  std::string_view rest = declaration;
  int next = 0;
  while (!Trim(rest).empty()) {
    std::string_view entry = rest.substr(0, rest.find(','));
    rest.remove_prefix(std::min(rest.size(), entry.size() + 1));
    size_t equals = entry.find('=');
    if (equals != std::string_view::npos) {
      std::string_view text = Trim(entry.substr(equals + 1));
      bool hexadecimal = text.starts_with("0x");
      std::string_view digits = hexadecimal ? text.substr(2) : text;
      auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), next, hexadecimal ? 16 : 10);
      if (error != std::errc() || end != digits.data() + digits.size()) {
        // Not a plain number, so it may be the name of an entry declared before this one.
        std::optional<int> earlier = Value(text);
        if (!earlier) throw std::logic_error(this->type + ": give '" + std::string(text) + "' as a plain number");
        next = *earlier;
      }
    }
    entries.push_back({std::string(Trim(entry.substr(0, equals))), next++});
  }
}

const std::string& EnumNames::Name(int value) const {
  for (const Entry& entry : entries)
    if (entry.value == value) return entry.name;
  // Shared by all calls: the text behind the returned reference changes with the next value that
  // has no exact name.
  static std::string text;
  text.clear();
  int left = value;
  for (const Entry& entry : entries) {
    // With Island = 1 and Ground = 2, 3 gives "Island, Ground", while 5 leaves 4 over and gives
    // "5".
    if (!areFlags || entry.value == 0 || (left & entry.value) != entry.value) continue;
    text += (text.empty() ? "" : ", ") + entry.name;
    left &= ~entry.value;
  }
  if (left != 0 || text.empty()) text = std::to_string(value);
  return text;
}

std::optional<int> EnumNames::Value(std::string_view name) const {
  for (const Entry& entry : entries)
    if (entry.name == name) return entry.value;
  return std::nullopt;
}
