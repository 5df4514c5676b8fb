/*
 * Commands that set, move and check the game's calendar. Each change is also given to Launches as
 * a command line, so that a later launch can begin with the same clock and zone. Moments and spans
 * are read from the line by two shared helpers.
 */
#include "runtime/calendar/Calendar.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Launches.h"

namespace ClockCommands {

// The next launch finds the clock where this one has left it.
void CarryClock() {
  // Gives a function, not a finished text, as the clock goes on after the command. It writes UTC,
  // so the moment doesn't depend on the zone.
  Launches::Carry("clock", [] { return "clock utc " + Calendar::UtcNow().ToText("yyyy-MM-dd HH:mm:ss"); });
}

DateTime TakeMoment(Line& line) {
  std::string text = line.Take("the date").text;
  if (line.HasMore()) text += " " + line.Take("the time").text;
  if (std::optional<DateTime> moment = DateTime::Parse(text)) return *moment;
  throw Failure("a moment reads 2030-12-24 or 2030-12-24 18:30");
}

TimeSpan TakeSpan(Line& line) {
  double count = line.TakeNumber("the number");
  std::string unit = line.Take("the unit").text;
  // Takes both forms, "minute" and "minutes". Fractions work too: 1.5 hours are 5400 seconds.
  for (auto [name, seconds] : {std::pair{"seconds", 1}, {"minutes", 60}, {"hours", 3600}, {"days", 86400}})
    if (unit == name || unit + "s" == name) return TimeSpan::FromSeconds(count * seconds);
  throw Failure("it counts in seconds, minutes, hours or days");
}

void Set(Line& line) {
  bool isUtc = line.TakeIf("utc");
  // Keeps the digits as written and only marks them as UTC or local.
  Calendar::Set(DateTime(TakeMoment(line).Ticks(), isUtc ? DateKind::Utc : DateKind::Local));
  CarryClock();
}

void Forward(Line& line) {
  Calendar::Move(TakeSpan(line));
  CarryClock();
}

void Back(Line& line) {
  Calendar::Move(-TakeSpan(line));
  CarryClock();
}

void Zone(Line& line) {
  Calendar::SetZone(TimeSpan::FromHours(line.TakeNumber("the hours")));
  Launches::Carry("zone", line);
}

void Expect(Line& line) {
  // The named minute counts from its first second up to the next: 18:30 holds at 18:30:59, but not
  // at 18:29:59 or 18:31:00.
  TimeSpan late = Calendar::Now() - TakeMoment(line);
  if (late < TimeSpan() || late >= TimeSpan::FromMinutes(1))
    throw Failure("it is " + Calendar::Now().ToText("yyyy-MM-dd HH:mm:ss"));
}

const bool known = Commands::Add(
    "The calendar",
    {{"clock", "[utc] DATE [TIME]", "sets it, as 2030-12-24 18:30; from there it goes with the frames", &Set},
     {"clock forward", "NUMBER UNIT", "moves it by so many seconds, minutes, hours or days", &Forward},
     {"clock back", "NUMBER UNIT", "the same, into the past", &Back},
     {"clock zone", "HOURS", "how far local time is ahead of UTC", &Zone},
     {"expect clock", "DATE TIME", "the local time, to the minute", &Expect}});

}  // namespace ClockCommands
