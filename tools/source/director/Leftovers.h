#pragma once
#include <string>

// What a part of the game has left behind for the next one to suffer from: slowed time, dead touches, foreign
// music, lent equipment. Nothing when all is as it should be.
class Leftovers {
 public:
  static std::string Find();

  // What the player has put on. A level may lend him other things, but only for itself.
  static std::string Equipment();
};
