/*
 * Gathers the errors that the game logs, from Watch on, and keeps apart those the script expects.
 * Check fails on an error that no expectation mentions, while Take uses up one that did come.
 */
#include "tools/source/director/LoggedErrors.h"

#include "runtime/Log.h"

namespace {
std::vector<std::string> loggedErrors;  // and not taken yet
std::vector<std::string> namedErrors;

bool Mentions(const std::string& error, const std::string& text) { return error.find(text) != std::string::npos; }
}  // namespace

void LoggedErrors::Watch(const std::vector<Line>& script) {
  // Works on a copy of the line, since TakeIf moves its position and the script is still to be
  // played.
  for (Line line : script)
    if (line.TakeIf("expect") && line.TakeIf("error") && line.HasMore()) namedErrors.push_back(line.Next().text);
  Log::errorLogged.Add([](const std::string& error) { loggedErrors.push_back(error); });
}

void LoggedErrors::Check() {
  if (allowed) return;
  for (const std::string& error : loggedErrors)
    if (std::ranges::none_of(namedErrors, [&](const std::string& named) { return Mentions(error, named); }))
      throw Failure("an error was logged: " + error);
}

void LoggedErrors::Take(const std::string& text) {
  auto found = std::ranges::find_if(loggedErrors, [&](const std::string& error) { return Mentions(error, text); });
  if (found == loggedErrors.end()) throw Failure("no such error was logged");
  // Taken once only: expecting the same text twice needs two errors.
  loggedErrors.erase(found);
}
