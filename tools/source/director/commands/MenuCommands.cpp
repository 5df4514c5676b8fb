/*
 * Lets a script start the game as a newcomer, by clearing a flag of the Director that must be set
 * before the start.
 */
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace MenuCommands {

void LaunchAsNewcomer(Line&) {
  if (Director::HasStarted()) throw Failure("the game has started already");
  Director::skipsFirstLevel = false;
}

const bool known = Commands::Add(
    "The menu",
    {{"newcomer", "", "before the start: the player has never entered a level, so the menu leads into the first",
      &LaunchAsNewcomer}});

}  // namespace MenuCommands
