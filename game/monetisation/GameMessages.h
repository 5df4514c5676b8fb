#pragma once
#include <string>

// Tells the developers of what went wrong on a player's device.
class GameMessages {
 public:
  // Neither a warning nor an error: nothing is told.
  static void SendMessage(const std::string& message, bool isWarning, bool isError);
  static void Warn(const std::string& message) { SendMessage(message, true, false); }
  static void Report(const std::string& message) { SendMessage(message, false, true); }
};
