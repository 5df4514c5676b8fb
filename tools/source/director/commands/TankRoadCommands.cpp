/*
 * Registers a command that drives the tank of a running level to the right and fails if it does
 * not get through. Each pass of the loop lets up to a second of play go by, asks whether the tank
 * still lives, lets the gunner act and measures the way gained. The loop ends with the level or
 * with a change of wave; Outcome, fed by the gameEnded event, then tells a loss from a win.
 */
#include <cstdio>

#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/SureGunner.h"

namespace TankRoadCommands {

constexpr float longestDrive = 300, longestHalt = 10, leastWayASecond = 1;

// What the level's end has said. Its listener stays.
struct Outcome {
  static inline bool isLost = false;
  static void Take(bool isWin) { isLost = !isWin; }
  static void Await() {
    // A static local is initialized once, so the listener is added on the first call only; later
    // calls just clear what an earlier run left in isLost.
    static const bool hears = (EventManager::gameEnded.Add(&Take), true);
    isLost = !hears;
  }
};

void Pass(Line& line) {
  Ref<TankModeLevelLogic> level = TankModeLevelLogic::Instance;
  if (!level || !level->CurrentPlayerTank || level->IsGameEnded) throw Failure("no tank level plays");
  SureGunner gunner{line.TakeNumber("the seconds"), line.TakeIf("unhurt")};
  Commands::Play(Line(line.number, "drive right"));

  Outcome::Await();
  Ref<TankModeTankFacade> tank = level->CurrentPlayerTank;
  float seconds = 0, halted = 0, furthest = tank->Center().x;
  int stage = TankModeEndlessLevelInitializer::Wave();
  for (; !level->IsGameEnded && TankModeEndlessLevelInitializer::Wave() == stage; seconds++) {
    float tilt = 0;
    auto isLost = [&] {
      if (!tank || tank->WeaponController()->weapon->IsDestroyed()) return true;
      // Kept from the last look at a living tank, for the message. remainder folds it into -180 to
      // 180, so 350 is told as -10.
      tilt = std::remainder(tank->MainCaterpillarPart()->transform.Angle(), 360.0f);
      return false;
    };
    if (Director::PlayUntil(isLost, 1))
      throw Failure(Format("the tank is lost beyond x = {0:F0}, tilted by {1:F0} degrees", furthest, tilt));
    gunner.Watch(1);
    // A second counts as halted unless it gains a full unit on the furthest point: from 200,
    // reaching 200.6 counts and 201 resets. Rolling back and forth counts as well, and the
    // eleventh such second in a row fails.
    halted = tank->Center().x < furthest + leastWayASecond ? halted + 1 : 0;
    furthest = std::max(furthest, tank->Center().x);
    if (halted > longestHalt || seconds > longestDrive)
      throw Failure(Format("the tank is stuck at x = {0:F0}", furthest));
  }
  if (Outcome::isLost) throw Failure(Format("the level is lost at x = {0:F0}", furthest));
  std::printf("passed %.0f units in %.0f s\n", furthest, seconds);
}

const bool known =
    Commands::Add("Tank levels", {{"tank pass", "SECONDS [unhurt]",
                                   "drives flat out to the finish or next stage; an enemy or a gate "
                                   "falls after so long in view; unhurt, the tank stands whatever hits it. Fails "
                                   "when stuck or lost",
                                   &Pass}});

}  // namespace TankRoadCommands
