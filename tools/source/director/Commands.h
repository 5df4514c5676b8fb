#pragma once
#include <initializer_list>

#include "tools/source/director/Script.h"

struct Command {
  std::string name;  // may be several words, such as "expect saved": the longest that fits is meant
  std::string arguments;
  std::string explanation;
  void (*play)(Line& line);
};

// All that a script can say. Each file of commands/ brings one subject, and announces it itself:
//   const bool known = Commands::Add("Weather", {{"rain", "SECONDS", "lets it rain", &Rain}});
class Commands {
 public:
  static bool Add(const std::string& subject, std::initializer_list<Command> commands);
  static void Play(Line line);
  static std::string Help();
};
