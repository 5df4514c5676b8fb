/*
 * Lets a script show the player the terms, by clearing the director's flag for skipping them; once
 * the game has started it fails instead.
 */
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace ConsentCommands {

void ShowTerms(Line&) {
  if (Director::HasStarted()) throw Failure("the game has started already");
  Director::skipsTerms = false;
}

const bool known = Commands::Add(
    "Consent", {{"show terms", "", "before the start: the player has not seen the terms in advance", &ShowTerms}});

}  // namespace ConsentCommands
