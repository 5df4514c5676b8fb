#pragma once
#include <string>

// Large numbers in few letters, with the device's separators: 1,234K, 1.2M. A limit below 3 counts as 3.
namespace Utils::FormattingNumbers {

// Whether thousands are grouped.
enum class ShortFormat { GROUPED, SHORT };
enum class CompactFormat { GROUPED, SHORT };

// Drops thousands until its digits fit; what is dropped is cut off, not rounded.
std::string FormatShort(double number, int maxSymbolsCount = 5, ShortFormat format = ShortFormat::SHORT);
// From 1000 on with K, M, B or T, and up to so many decimals; with explicitPrecition just so many.
std::string FormatCompact(double number, int precision = 0, CompactFormat format = CompactFormat::SHORT,
                          bool explicitPrecition = false);
// Compact only when it would not fit in full.
std::string FormatCompactLimit(double number, int precision = 0, int symbolsCountLimit = 5,
                               CompactFormat format = CompactFormat::SHORT);
// The same, with as many decimals as fill the limit.
std::string FormatCompactLimitExplicitPresicion(double number, int symbolsCountLimit = 5,
                                                CompactFormat format = CompactFormat::SHORT);

}  // namespace Utils::FormattingNumbers
