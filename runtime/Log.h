#pragma once
#include <functional>
#include <string>
#include <vector>

#include "runtime/object/Event.h"

// What the developers must hear of. It goes to the standard error stream; whoever needs it elsewhere (crash reports,
// tests) listens.
class Log {
 public:
  static void Error(const std::string& text);
  static void Exception(const std::exception& exception, const std::string& where);
  // Not an error: shown to developers only, and not passed on.
  static void Note(const std::string& text);

  // Every error, for as many listeners as there are. What a listener logs itself is not passed on again.
  static inline Event<const std::string&> errorLogged;
  // Where errors are written; the tests keep them to themselves.
  static inline void (*write)(const std::string& error) = [](const std::string& error) { Note("error: " + error); };
  static std::function<void(const std::string&)> onError;
  static int errorCount;
};

// Runs a piece of foreign code, so that an exception ends that piece only.
template <class Work>
bool Guarded(const char* where, Work&& work) {
  try {
    work();
    return true;
  } catch (const std::exception& exception) {
    Log::Exception(exception, where);
  }
  return false;
}
