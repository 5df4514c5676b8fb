/*
 * Gives the player puzzle cards by calling the manager's increment once for each card, so a count
 * of 0 or less gives none.
 */
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace SecretCommands {

void GiveCards(Line& line) {
  Director::Start();
  int cards = line.TakeWhole("how many");
  line.End();
  for (int i = 0; i < cards; i++) SecretLevelManager::Instance().IncrementValueCard();
}

const bool known =
    Commands::Add("Secret levels", {{"cards", "NUMBER", "the player gets so many cards of the puzzle", &GiveCards}});

}  // namespace SecretCommands
