/*
 * Checks how numbers and places in a text are written, and that the device's separators affect
 * only what is shown. The cases go from single patterns to whole format strings and then to the
 * shared separators.
 */
#include <gtest/gtest.h>

#include "runtime/text/Format.h"

namespace {
TEST(Formats, WriteNumbersByPatterns) {
  struct Case {
    double number;
    const char *pattern, *text;
  };
  // Halves are rounded away from zero, so -1234.5 gives -1,235. The double nearest to 2.675 lies
  // just below it, yet 2.68 is expected, so rounding has to go by the decimal digits. Rounding
  // comes before optional digits are dropped: 999.96 becomes 1000.0 and then 1,000. A value that
  // rounds to zero loses its minus sign.
  for (const auto& [number, pattern, text] : std::vector<Case>{{1234567, "#,0", "1,234,567"},
                                                               {-1234.5, "#,##0.", "-1,235"},
                                                               {0.123, "0.#", "0.1"},
                                                               {2.675, "0.00", "2.68"},
                                                               {999.96, "#,0.#", "1,000"},
                                                               {12, "0.000", "12.000"},
                                                               {0, "#", ""},
                                                               {0.5, "#", "1"},
                                                               {-0.04, "0.#", "0"},
                                                               {0.006, "F2", "0.01"},
                                                               {0.0006, "F2", "0.00"},
                                                               {7, "#00", "07"},
                                                               {0.255, "##0%", "26%"},
                                                               {0, "0%", "0%"},
                                                               {1.5, "F", "1.50"},
                                                               {1234.4, "N0", "1,234"},
                                                               {1.5, "x0.0 s", "x1.5 s"},
                                                               {0.05, "", "0.05"},
                                                               {1e6, "", "1000000"}})
    EXPECT_EQ(FormatNumber(number, pattern), text) << number << " as " << pattern;
  // Widened to double, 0.1f would show digits such as 0.10000000149.
  EXPECT_EQ(FormatNumber(0.1f), "0.1");
  // This value has no positive counterpart in 64 bits, so it can't simply be negated and written
  // with a minus sign.
  EXPECT_EQ(FormatNumber(INT64_MIN), "-9223372036854775808");
}

TEST(Formats, FillPlaces) {
  EXPECT_EQ(Format("{1:D2}:{0:00} {2}{3} {4:X2}", 5, -3, "up", '!', 171), "-03:05 up! AB");
  // Doubled braces stand for one. Of the three at the end, the first closes the place and the
  // other two make the last brace.
  EXPECT_EQ(Format("{{0:0.{0}}}", std::string("##")), "{0:0.##}");
  EXPECT_EQ(Format("[{0,3}|{0,-3}]", 1), "[  1|1  ]");
}

TEST(Formats, KeepTheDevicesSeparatorsOutOfSavedValues) {
  // The separators are shared by the whole program, so they are put back below before other tests
  // run.
  Separators::device = Separators::Of("de_DE");
  EXPECT_EQ(Format("{0:#,0.#}", 1234.5), "1.234,5");
  EXPECT_EQ(FormatFixed("{0}", 1234.5), "1234.5");
  EXPECT_EQ(ParseDecimal(" 1234.5"), 1234.5);
  Separators::device = {};
  for (const char* wrong : {"", "1,5", "12x", "+-1", "99999999999"}) EXPECT_FALSE(ParseInt(wrong)) << wrong;
}
}  // namespace
