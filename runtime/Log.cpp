/*
 * Counts and writes an error before telling the listeners of it.
 */
#include "runtime/Log.h"

#include <cstdio>
#include <exception>
#include <utility>

std::function<void(const std::string&)> Log::onError;
int Log::errorCount = 0;

void Log::Error(const std::string& text) {
  errorCount++;
  write(text);
  if (onError) onError(text);
  // A listener that throws comes back here through Guarded; the flag keeps that error from being
  // told again without end.
  static bool isTelling = false;
  if (std::exchange(isTelling, true)) return;
  Guarded("a listener of the log", [&] { errorLogged(text); });
  isTelling = false;
}

void Log::Exception(const std::exception& exception, const std::string& where) {
  Error(where + ": " + exception.what());
}

void Log::Note(const std::string& text) { std::fprintf(stderr, "%s\n", text.c_str()); }
