#pragma once
#include <functional>

#include "runtime/object/Event.h"
#include "tools/source/director/Script.h"

// Plays a script in one process after the other, all on the same saved data: the game keeps much in static places, so
// only a new process is a new launch.
class Launches {
 public:
  // Says what does not hold, or where the game crashed, as "file:12: the line: what was found". True when all holds.
  static bool Play(const std::string& file, const std::vector<Line>& script);

  // The next launch goes on with the next line.
  [[noreturn]] static void Quit();
  [[noreturn]] static void Kill();
  static void KillIn(int microseconds);  // of real time; until then the game goes on

  // Before the launch ends, unless it is killed. What is printed then is still seen.
  static inline Event<> ending;

  // What belongs to the device and not to the game is the same in the next launch, which first plays this command.
  static void Carry(const std::string& what, std::function<std::string()> command);
  static void Carry(const std::string& what, const Line& line);
};
