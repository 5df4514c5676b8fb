/*
 * Follows the tags of a text for a reader that walks through it byte by byte. Take cuts out a tag
 * and gives it to Open or Close, which change the stacks of scales and colours and the one current
 * link; Now puts these together as the look of the next character. An unknown tag leaves the
 * position alone, so the reader takes its bracket as a letter.
 */
#include "runtime/graphics/text/Markup.h"

#include <map>
#include <string>

#include "runtime/text/Format.h"

namespace {
bool ChangesNothing(std::string_view tag) { return tag == "b" || tag == "i" || tag == "material"; }

std::optional<Color> ColorOfTag(std::string_view value) {
  static const std::map<std::string_view, std::string_view> named = {
      {"white", "#ffffff"}, {"black", "#000000"},  {"red", "#ff0000"},    {"green", "#008000"},
      {"blue", "#0000ff"},  {"yellow", "#ffff00"}, {"orange", "#ffa500"}, {"grey", "#808080"}};
  if (named.contains(value)) value = named.at(value);
  if (!value.starts_with('#') || (value.size() != 7 && value.size() != 9) ||
      value.find_first_not_of("0123456789abcdefABCDEF", 1) != value.npos)
    return std::nullopt;
  // "#ffa500" gives 255/255 = 1, 165/255 = 0.65 and 0; position 7 lies behind its end, so alpha
  // becomes 1.
  auto share = [&](size_t at) {
    return at < value.size() ? static_cast<float>(std::stoi(std::string(value.substr(at, 2)), nullptr, 16)) / 255 : 1;
  };
  return Color{share(1), share(3), share(5), share(7)};
}
}  // namespace

bool Markup::Take(std::string_view text, size_t& at) {
  // The position must lie within the text. A line break before the closing bracket means that this
  // is no tag.
  size_t end = text[at] == '<' ? text.find_first_of(">\n", at) : text.npos;
  if (end == text.npos || text[end] != '>') return false;
  std::string_view tag = text.substr(at + 1, end - at - 1);
  size_t equals = tag.find('=');
  bool known = tag.starts_with('/') ? Close(tag.substr(1))
                                    : Open(tag.substr(0, equals), equals == tag.npos ? "" : tag.substr(equals + 1));
  if (known) at = end + 1;
  return known;
}

Markup::Look Markup::Now() const {
  return {scales.empty() ? 1 : scales.back(), colors.empty() ? std::nullopt : std::optional(colors.back()), link};
}

bool Markup::Open(std::string_view name, std::string_view value) {
  if (name == "color") {
    std::optional<Color> color = ColorOfTag(value);
    if (color) colors.push_back(*color);
    return color.has_value();
  }
  if (name == "link") {
    link = value.size() >= 2 && value.starts_with('"') ? value.substr(1, value.size() - 2) : value;
    return true;
  }
  if (name != "size") return ChangesNothing(name);
  // A size that was put in by Format may have the device's decimal comma.
  bool isShare = value.ends_with('%');
  std::string digits(value.substr(0, value.size() - isShare));
  std::replace(digits.begin(), digits.end(), ',', '.');
  std::optional<double> size = ParseDecimal(digits);
  if (!size || *size < 0 || ownSize <= 0) return false;
  // For a text of size 30, 60 becomes 60/30 = 2 and 150% becomes 1.5. Nested sizes don't multiply,
  // as Now reads the innermost one alone.
  scales.push_back(static_cast<float>(*size) / (isShare ? 100 : ownSize));
  return true;
}

bool Markup::Close(std::string_view name) {
  // A closing tag without an open one changes nothing but is still stepped over.
  if (name == "size" && !scales.empty()) scales.pop_back();
  if (name == "color" && !colors.empty()) colors.pop_back();
  if (name == "link") link = {};
  return name == "size" || name == "color" || name == "link" || ChangesNothing(name);
}
