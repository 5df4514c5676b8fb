#pragma once
#include "tools/source/director/Script.h"

// What the game has logged while a script plays. An error ends it, unless the script names that error anywhere.
class LoggedErrors {
 public:
  static void Watch(const std::vector<Line>& script);
  static void Check();
  // Takes away the first with this text; fails when there is none.
  static void Take(const std::string& text);

  static inline bool allowed = false;
};
