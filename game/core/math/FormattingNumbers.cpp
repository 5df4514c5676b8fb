/*
 * Writes numbers as short texts by dividing them by a power of 1000 and adding the suffix of that
 * power. FormatShort picks the power by the length of the plain text, FormatCompact by the size of
 * the number. The two limit variants try the full text first and turn to FormatCompact when
 * SymbolsLeft reports that it is too long.
 */
#include "game/core/math/FormattingNumbers.h"

#include "runtime/text/Format.h"

namespace Utils::FormattingNumbers {
namespace {
constexpr std::string_view sufix = " KMBT???????";  // for each power of 1000
constexpr int largestNamedPower = 4;
constexpr int leastLimit = 3;

// The digit is '0' for decimals that are always written, '#' for those that may be missing.
template <class Grouping>
std::string Digits(double number, Grouping format, int decimals = 0, char digit = '#') {
  std::string pattern = format == Grouping::GROUPED ? "#,##0" : "0";
  if (decimals > 0) pattern += "." + std::string(static_cast<size_t>(decimals), digit);
  return FormatNumber(number, pattern);
}

// Of the limit, below 0 when the text is longer. A separator may take several bytes.
int SymbolsLeft(const std::string& text, int limit) {
  // Bytes of the form 10xxxxxx continue a UTF-8 symbol, so they are left out of the count.
  auto symbols = std::count_if(text.begin(), text.end(), [](char byte) { return (byte & 0xc0) != 0x80; });
  return std::max(limit, leastLimit) - static_cast<int>(symbols);
}
}  // namespace

std::string FormatShort(double number, int maxSymbolsCount, ShortFormat format) {
  // Measured without separators, whatever format is asked for.
  std::string plain = Digits(number, ShortFormat::SHORT);
  int left = SymbolsLeft(plain, maxSymbolsCount);
  if (left >= 0) return plain;
  // The extra 1 leaves room for the suffix: 12345678 with a limit of 5 has left = -3, so power is
  // 2 and the text 12M.
  int power = -left / 3 + 1;
  double scaled = number / std::pow(1000.0, power);
  // With a limit of 3, 123456 gets power 2 and scaled 0.123; the one decimal keeps it from reading
  // as 0.
  return (scaled >= 1 ? Digits(std::trunc(scaled), format) : Digits(scaled, format, 1)) +
         sufix.at(static_cast<size_t>(power));
}

std::string FormatCompact(double number, int precision, CompactFormat format, bool explicitPrecition) {
  // Infinity and NaN must end here, since dividing them never brings them below 1000 and the
  // recursion would not stop.
  if (number < 1000 || !std::isfinite(number)) return Digits(number, format, precision, explicitPrecition ? '0' : '#');
  int power = 1;
  while (power < largestNamedPower && number >= std::pow(1000.0, power + 1)) power++;
  // From 1000T on the recursion adds a second suffix: 2e15 becomes 2KT.
  return FormatCompact(number / std::pow(1000.0, power), precision, format, explicitPrecition) +
         sufix[static_cast<size_t>(power)];
}

std::string FormatCompactLimit(double number, int precision, int symbolsCountLimit, CompactFormat format) {
  std::string full = Digits(number, format, precision);
  return SymbolsLeft(full, symbolsCountLimit) >= 0 ? full : FormatCompact(number, precision, format);
}

std::string FormatCompactLimitExplicitPresicion(double number, int symbolsCountLimit, CompactFormat format) {
  if (int left = SymbolsLeft(Digits(number, format), symbolsCountLimit); left >= 0)
    return Digits(number, format, left, '0');
  // The text without decimals tells how many fit: 1M leaves 3 of 5 symbols, so three decimals
  // follow, their separator not counted. A negative rest gives none.
  return FormatCompact(number, SymbolsLeft(FormatCompact(number, 0, format), symbolsCountLimit), format, true);
}

}  // namespace Utils::FormattingNumbers
