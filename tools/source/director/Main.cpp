/*
 * Reads a script from a file or the standard input, plays it and turns the outcome into an exit
 * code: 0 when it held, 1 otherwise.
 */
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <iostream>

#include "tools/source/director/Commands.h"
#include "tools/source/director/Launches.h"

namespace {
std::vector<Line> ReadFile(const std::string& file) {
  if (file == "-") return ReadScript(std::cin);
  std::ifstream stream(file);
  // Begins with a space because main puts "file:" before it, where a script's failure begins with
  // its line number.
  if (!stream) throw Failure(" there is no such file");
  return ReadScript(stream);
}
}  // namespace

int main(int count, char** arguments) {
  std::string file = count == 2 ? arguments[1] : "";
  if (file.empty() || file == "--help" || file == "-h") {
    std::fprintf(file.empty() ? stderr : stdout, "%s", Commands::Help().c_str());
    return file.empty() ? 1 : 0;
  }
  // Has to come before the game opens its audio; the 1 overrides a driver set outside.
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  try {
    return Launches::Play(file, ReadFile(file)) ? 0 : 1;
  } catch (const Failure& failure) {
    std::fprintf(stderr, "%s:%s\n", file.c_str(), failure.what());
    return 1;
  }
}
