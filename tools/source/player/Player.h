#pragma once
#include "runtime/math/Random.h"
#include "tools/source/player/Fight.h"
#include "tools/source/player/Shopper.h"

namespace AutoPlay {

// How a level went. Stars, seconds, accuracy and health are those of the last try.
struct LevelReport {
  Road road = Road::Tank;
  int number = 0;
  Fight::End end = Fight::End::Stalled;
  int tries = 0, stars = 0, accuracy = 0;
  int health = 0;  // percent, at its lowest
  float seconds = 0;
  int earned = 0, purse = 0;  // gold: of all tries, and what is left after the shop
  std::vector<std::string> bought;

  bool IsWon() const { return end == Fight::End::Won; }
  static std::string Heading();
  std::string Line() const;
};

// How a wave of the castle's endless mode went.
struct WaveReport {
  int number = 0;
  Fight::End end = Fight::End::Stalled;
  float seconds = 0;
  int health = 0, earned = 0;
  std::vector<std::string> left;  // the enemies on the field at its end
  std::string boss;

  static std::string Heading();
  std::string Line() const;
};

// Who gives less than all tries each level once, and buys nothing.
enum class Effort { Full, OnlyPedal, None };

// Plays the game as a decent person would: he sees what is on the screen, and acts by touches alone. He finds his way
// from any screen, so whoever has started the game may hand it over:
//   AutoPlay::Player player([] { Loop::Frame(AutoPlay::Hands::frame); });
//   LevelReport report = player.PlayLevel(Road::Tank, 3);
// His chance is his own, and takes nothing from the game's. Where he finds no way on he throws DeadEnd.
class Player {
 public:
  int mostTries = 3;
  bool shops = true;  // after each try
  Effort effort = Effort::Full;
  float sloppiness = 1;  // scales the errors of his aim

  explicit Player(std::function<void()> playFrame) : hands(std::move(playFrame)) {}
  void Seed(uint64_t seed) { chance.Seed(seed); }

  // The way there, the tries, their windows and the shop. Levels count from 1.
  LevelReport PlayLevel(Road road, int number);
  // Only the fight of the level that is running; it leaves the windows of its end alone.
  Fight::End PlayFight(const std::function<bool()>& goal = {});
  // The next wave of the castle's endless mode. Outside a run he begins one.
  WaveReport PlayWave();
  std::vector<std::string> GoShopping(Road road);
  void ClearView() { navigator.ClearView(); }

  bool IsFighting() const { return isFighting; }
  static int LevelCount(Road road);

 private:
  void Try(LevelReport& report);
  Fight::End PlayWithEffort(Fight& fight, const std::function<bool()>& goal) const;

  Hands hands;
  Navigator navigator{hands};
  Random chance;
  bool isFighting = false;
  float leastHealth = 1;  // in the last fight
};

}  // namespace AutoPlay
