/*
 * Runs one sign-in from the consent check to the announced result. The automatic attempt after the
 * start and the one the player asks for both enter through SignIn, which stores the request,
 * activates the game service and starts a coroutine that makes the actual call. The answer comes
 * back through OnMainThread and is passed on as EventManager events. The analytics status goes 0,
 * 1, 2 along this path, so an attempt that fails ends at 1.
 */
#include "game/services/saves/PlayService_SavedGame.h"

#include <limits>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/OnMainThread.h"
#include "game/services/consent/Status_Scene.h"
#include "game/services/saves/LoadgameManager.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/graphics/Photo.h"
#include "runtime/time/Tween.h"

namespace {
void ReportConnection(int status) { GameMessages::SendAnalyticsEvent("PlayServicesConnect", {{"status", status}}); }
}  // namespace

void PlayService_SavedGame::OnStart() {
  // Has to come before BlockTip, which does nothing unless tipAllowed is 1, and that value is read
  // from storage here.
  tipData.CheckTipAllowed();
  if (!Saved::Has(pp_statusPlayService)) Saved::SetInt(pp_statusPlayService, 0);
  CallAfter(1, Clock::Game, this, [this] { SignIn(false); });
  tipData.BlockTip();
}

void PlayService_SavedGame::SignIn(bool signedManually) {
  if (!Status_Scene::Inst.GetAcces_GDPR_FirebaseCloud()) return PlayService_SignOUT();
  Log::Note("< --------------Step 1  ----------------- >");
  tipData.BlockTip();
  Saved::SetInt(pp_statusPlayService, 1);
  GameService::Current().Activate();
  ReportConnection(0);
  // Drops an attempt still in its one-second wait, so two quick requests reach the service as one.
  socialRoutine.Stop();
  Log::Note("< --------------  Step 2  ----------------- >");
  socialRoutine = StartRoutine(Authenticate(signedManually));
}

Routine PlayService_SavedGame::Authenticate(bool signedManually) {
  Log::Note("< --------------  Step 3  ----------------- >");
  co_await RealSeconds(1);
  LoadgameManager::IsCanceledLoadingSave = false;
  Log::Note("< --------------  Step 4  ----------------- >");
  // The attempt that nobody asked for covers no scene, however soon that has come.
  if (signedManually || IsActiveScene(SceneIndex::InitScene)) EventManager::pGamesConnectionStarted();
  ReportConnection(1);
  Log::Note("< --------------  Step 5  ----------------- >");
  GameService::Current().Authenticate(OnMainThread<bool, std::string>(
      this, [this](bool success, const std::string& error) { OnAuthenticated(success, error); }));
}

void PlayService_SavedGame::OnAuthenticated(bool success, const std::string& error) {
  // A failure raises no event, and the stored status stays 1 because it records the request, not
  // its outcome.
  if (!success) return Log::Note("can  not log in google services: " + error);
  isAuthenificated = true;
  EventManager::pGamesAuthenticated();
  EventManager::pGamesAutoConnectionCompleted();
  ReportConnection(2);
}

void PlayService_SavedGame::PlayService_SignOUT() {
  // Storage is cleared first, so listeners to the event already read the status as 0.
  PlayService_Reset();
  EventManager::pGamesConnectionCompleted();
}

void PlayService_SavedGame::PlayService_Reset() {
  Saved::SetInt(pp_statusPlayService, 0);
  Saved::SetInt(pp_statusPlayServiceUser, 0);
}

void PlayService_SavedGame::Save_GameInCloud(const std::string& savedArray, const Photo* image) {
  using Status = GameService::RequestStatus;
  if (status != Status::Success) return;
  // The cover is half the picture in each direction, rounded down: 1281 by 721 becomes 640 by 360.
  // Without a picture the cover is empty.
  GameService::SavedGameUpdate update{{std::numeric_limits<int64_t>::min()},
                                      "Saved game at " + Calendar::Now().ToText(),
                                      image ? Resize(*image, image->width / 2, image->height / 2).ToPng() : ""};
  GameService::Current().Commit(game, update, savedArray,
                                OnMainThread<Status>(this, [this](Status written) { SavedGameWritten(written); }));
}

Photo PlayService_SavedGame::Resize(const Photo& source, int newWidth, int newHeight) {
  return source.Resized(newWidth, newHeight);
}

void PlayService_SavedGame::SavedGameWritten(GameService::RequestStatus written) {
  if (written == GameService::RequestStatus::Success) synchronizeAfterSaveLoad = true;
}
