#pragma once
#include "runtime/math/Random.h"
#include "tools/source/player/Fight.h"
#include "tools/source/player/Shopper.h"

namespace AutoPlay {

// How a try at a level went.
struct TryReport {
  Road road = Road::Tank;
  int number = 0;
  Fight::End end = Fight::End::Stalled;
  int which = 0, stars = 0, accuracy = 0;
  Condition health;  // at its lowest
  float seconds = 0;
  int earned = 0, purse = 0;  // gold: of this try, and what is left after the shop
  bool isEased = false;
  std::string defeat;  // by what, and before whom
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
//   TryReport report = player.PlayLevel(Road::Tank, 3);
// His chance is his own, and takes nothing from the game's. Where he finds no way on he throws DeadEnd.
class Player {
 public:
  int mostTries = 3;
  bool shops = true;  // after each try
  Effort effort = Effort::Full;
  Person person;
  std::function<void(const TryReport&)> afterTry = [](const TryReport&) {};

  explicit Player(std::function<void()> playFrame) : hands(std::move(playFrame)) {}
  void Seed(uint64_t seed) { chance.Seed(seed); }

  // The way there, the tries, their windows and the shop. Levels count from 1. Gives the last try.
  TryReport PlayLevel(Road road, int number);
  // Only the fight of the level that is running; it leaves the windows of its end alone.
  Fight::End PlayFight(const std::function<bool()>& goal = {});
  // The next wave of the castle's endless mode. Outside a run he begins one.
  WaveReport PlayWave();
  std::vector<std::string> GoShopping(Road road);
  void ClearView() { navigator.ClearView(); }

  bool IsFighting() const { return isFighting; }
  static int LevelCount(Road road);

 private:
  void Try(TryReport& report);
  Fight::End PlayWithEffort(Fight& fight, const std::function<bool()>& goal) const;

  Hands hands;
  Navigator navigator{hands};
  Random chance;
  bool isFighting = false;
  Condition leastHealth;  // in the last fight
};

}  // namespace AutoPlay
