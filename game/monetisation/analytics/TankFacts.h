#pragma once
#include <optional>
#include <string>
#include <vector>

// What analytics tell of the player's tank and of its level. Outside tank mode all of it is empty or 0.
struct TankFacts {
  struct Piece {
    std::string name;  // of its record; empty when there is none
    int upgrade = 0;
  };

  Piece weapon, platform, shield;
  std::vector<int> moduleUpgrades;
  int starsForWin = 0;
  std::optional<float> elapsedSeconds;

  static TankFacts Current();

  // Such as "Cannon #2"; a tank goes by the mean of its platform and its modules.
  static std::string Describe(const Piece& piece);
  std::string DescribeTank() const;
};
