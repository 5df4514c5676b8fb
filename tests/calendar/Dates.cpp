/*
 * Checks date arithmetic, the running clock, time zones, and the stored and written forms of a
 * date. The clock and the zone belong to the whole program, so the fixture resets them after each
 * test.
 */
#include <gtest/gtest.h>

#include "runtime/calendar/Calendar.h"
#include "runtime/text/Format.h"
#include "runtime/time/Loop.h"

namespace {
class Dates : public testing::Test {
  void TearDown() override { Calendar::Reset(); }
};

TEST_F(Dates, KnowTheCalendar) {
  DateTime late(2024, 3, 31, 23, 59, 7);
  EXPECT_EQ(late.DayOfWeek(), Weekday::Sunday);
  // 2024 is a leap year: 31 + 29 + 31 = 91.
  EXPECT_EQ(late.DayOfYear(), 91);
  // February has no 31st, so the day is cut to its last, the 29th. DaysUntil below counts
  // midnights: one minute is enough for a day.
  EXPECT_EQ(late.AddMonths(-1).ToText(), "02/29/2024 23:59:07");
  EXPECT_EQ(late.AddMonths(-3).ToText("yyyy-MM-dd"), "2023-12-31");
  EXPECT_EQ(late.DaysUntil(late.AddMinutes(1)), 1);
  EXPECT_EQ(Format("{0:hh\\:mm\\:ss}", late - late.Date()), "23:59:07");
  // Going back before the first day stays on it.
  EXPECT_EQ(DateTime().AddDays(-1), DateTime(1, 1, 1));
  EXPECT_EQ(DateTime::Latest().ToText(), "12/31/9999 23:59:59");
}

TEST_F(Dates, GoWithTheFramesOnceTheyAreSet) {
  Calendar::SetZone(TimeSpan::FromHours(3));
  Calendar::Set(DateTime(2025, 12, 31, 23, 59, 59));
  Loop::Frame(2);
  EXPECT_EQ(Calendar::Today(), DateTime(2026, 1, 1));
  // Two seconds on, it is 00:00:01 in the zone, and three hours less in UTC.
  EXPECT_EQ(Calendar::UtcNow().ToText(), "12/31/2025 21:00:01");
}

TEST_F(Dates, AreStoredAsTheSameInstantInEveryZone) {
  Calendar::SetZone(TimeSpan::FromHours(3));
  std::string stored = DateTime(1970, 1, 1, 3, 0, 0, DateKind::Local).ToStored();
  // Three o'clock in a zone of +3 is midnight UTC, here in steps of 100 nanoseconds since the year
  // 1. Adding INT64_MIN sets the top bit, which goes with a local date.
  EXPECT_EQ(stored, std::to_string(INT64_MIN + 621355968000000000));
  Calendar::SetZone(TimeSpan::FromHours(-5));
  EXPECT_EQ(DateTime::FromStored(stored), DateTime(1969, 12, 31, 19));
  EXPECT_EQ(DateTime::FromStored(Calendar::UtcNow().ToStored())->Kind(), DateKind::Utc);
  // The last number lies beyond the steps that the year 9999 reaches, about 3.16e18.
  for (const char* wrong : {"", "soon", "-1", "4000000000000000000"})
    EXPECT_FALSE(DateTime::FromStored(wrong)) << wrong;
}

TEST_F(Dates, AreReadFromTextOrNotAtAll) {
  EXPECT_EQ(DateTime::Parse("02/29/2024 23:59:07"), DateTime(2024, 2, 29, 23, 59, 7));
  EXPECT_EQ(DateTime::Parse("2024-02-29"), DateTime(2024, 2, 29));
  for (const char* wrong : {"", "02/29/2023", "2024-02-01 25:00", "2024-02-01 x"})
    EXPECT_FALSE(DateTime::Parse(wrong)) << wrong;
}
}  // namespace
