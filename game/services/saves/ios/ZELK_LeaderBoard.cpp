/*
 * Signs in for the leaderboards and opens them. Analytics get status 10 before the request, then
 * 11 or -10 with the answer, and only success raises the event. Opening depends on the flag set by
 * ZELK_GameCenter, not on this sign-in.
 */
#include "game/services/saves/ios/ZELK_LeaderBoard.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/OnMainThread.h"
#include "game/services/saves/ios/ZELK_GameCenter.h"
#include "runtime/platform/games/GameService.h"

void ZELK_LeaderBoard::AuthenticateUser() {
  GameMessages::SendAnalyticsEvent("PlayServicesConnect", {{"status", 10}});
  GameService::Current().Authenticate(OnMainThread<bool, std::string>(this, [](bool success, const std::string&) {
    if (success) EventManager::pGamesAuthenticated();
    GameMessages::SendAnalyticsEvent("PlayServicesConnect", {{"status", success ? 11 : -10}});
  }));
}

void ZELK_LeaderBoard::Show_LeaderBoard() const {
  if (ZELK_GameCenter::isAuthenticatedGameCenter) GameService::Current().ShowLeaderboard("");
}
