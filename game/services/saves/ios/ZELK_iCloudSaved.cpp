/*
 * Joins the iOS sign-in, a queue of achievement reports and the saved text in the keychain. A
 * successful sign-in sets userAuthenticated, which releases the waiting SendNext. That sends one
 * report and ends; the answer arrives in AchievementSubmitted, which starts it for the next.
 * Keychain errors stop here: reading gives an empty text and writing leaves a note in the log.
 */
#include "game/services/saves/ios/ZELK_iCloudSaved.h"

#include "game/meta/progression/AchievementManager.h"
#include "game/services/saves/SavegameManager.h"
#include "game/services/saves/ios/ZELK_GameCenter.h"
#include "game/services/saves/ios/ZELK_LeaderBoard.h"
#include "runtime/Log.h"
#include "runtime/platform/keychain/Keychain.h"
#include "runtime/time/Tween.h"

void ZELK_iCloudSaved::AuthenticateUser() {
  // Subscribes once only. A second subscription would handle each answer twice and so start two
  // SendNext routines.
  if (!GameCenterHandler) {
    GameCenterHandler = &ZELK_GameCenter::SharedCenter();
    GameCenterHandler->GCUserAuthenticated.Add(this, &ZELK_iCloudSaved::OnAuthenticate);
    GameCenterHandler->GCAchievementSubmitted.Add(this, &ZELK_iCloudSaved::AchievementSubmitted);
  }
  ActualAuthenticate();
}

void ZELK_iCloudSaved::ActualAuthenticate() { GameCenterHandler->AuthenticateGameCentr(); }

void ZELK_iCloudSaved::OnAuthenticate(const std::string& result) {
  if (result != ZELK_GameCenter::authenticated) {
    // Each failure plans the next attempt, so the tries go on every 30 seconds until one succeeds.
    CallAfter(30, Clock::Game, this, [this] { ActualAuthenticate(); });
    return;
  }
  userAuthenticated = true;
  ZELK_LeaderBoard::Instance().AuthenticateUser();
  CallAfter(2, Clock::Real, this, [this] { Synchronizing(); });
}

void ZELK_iCloudSaved::Synchronizing() {
  if (auto achievements = Logic::Global::AchievementManager::instance) achievements->PlayerAuthentificatedAtServices();
}

std::string ZELK_iCloudSaved::ICloud_Read() const {
  try {
    return Keychain::Current().GetValue(mAutoSaveName);
  } catch (const std::exception&) {
    return "";
  }
}

void ZELK_iCloudSaved::ICloud_Write(const std::string& str_data) {
  try {
    Keychain::Current().SetValue(mAutoSaveName, str_data);
  } catch (const std::exception& error) {
    Log::Note(error.what());
  }
}

void ZELK_iCloudSaved::LoadDataFromCloud() {
  // An empty text stands for a failed read too and is not parsed. What the parser throws goes on
  // to the caller.
  if (std::string text = ICloud_Read(); !text.empty()) Model::SavegameManager::Instance().LoadGameData(text);
}

void ZELK_iCloudSaved::SaveDataToCloud(const std::string& data) {
  if (!data.empty()) ICloud_Write(data);
}

void ZELK_iCloudSaved::IOS_AchivmentsSend_Incriment(const std::string& achievementId, float percent) {
  incrementSet.emplace_back(achievementId, percent);
  // Only the first call starts the routine. Three calls in a row queue three reports but start one
  // SendNext, which takes them in order.
  if (!std::exchange(dataSendingStarted, true)) StartRoutine(SendNext());
}

void ZELK_iCloudSaved::FetchAchievement(const std::string& achievementId, bool achievementCompleted) {
  if (achievementCompleted && !IsCompleteThere(achievementId)) IOS_AchivmentsSend_Incriment(achievementId, 100);
}

bool ZELK_iCloudSaved::IsCompleteThere(const std::string& achievementId) const {
  return GameCenterHandler && GameCenterHandler->FetchAchievementData(achievementId).isComplete;
}

// The answer to a report starts it again. One that needs no report gets no answer, so the next is taken here.
Routine ZELK_iCloudSaved::SendNext() {
  co_await Until([this] { return userAuthenticated; });
  while (!incrementSet.empty()) {
    co_await Seconds(0.05f);
    Increment next = incrementSet.front();
    // Taken out before it is sent, so a report that fails is not repeated and the queue moves on.
    incrementSet.pop_front();
    if (IsCompleteThere(next.first)) continue;
    SubmitData(next);
    // dataSendingStarted stays true while the answer is pending, so new reports only join the
    // queue.
    co_return;
  }
  // Reached only with an empty queue; the next report then starts the routine anew.
  dataSendingStarted = false;
}

void ZELK_iCloudSaved::SubmitData(const Increment& pair) {
  GameCenterHandler->SubmitIncrementalAchievement(pair.second, pair.first, false);
}

void ZELK_iCloudSaved::AchievementSubmitted(const std::string& achId, const std::string& error) {
  if (error.empty()) return CheckReward(achId);
  StartRoutine(SendNext());
}

void ZELK_iCloudSaved::CheckReward(const std::string& achievementId) {
  auto achievements = Logic::Global::AchievementManager::instance;
  // A report of 50 percent adds no complete record and is not marked as sent; one of 100 is.
  if (achievements && IsCompleteThere(achievementId)) achievements->MarkAchievementSended(achievementId);
  StartRoutine(SendNext());
}
