#pragma once
#include "game/core/util/Singleton.h"
#include "game/services/saves/ServiceLoginTipData.h"
#include "runtime/platform/games/GameService.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Routine.h"

struct Photo;

// Signs the player in to the platform's game service: by itself at the start, and whenever he asks.
class PlayService_SavedGame : public Singleton<PlayService_SavedGame> {
 public:
  ServiceLoginTipData tipData;
  FIELDS(PlayService_SavedGame, Singleton, tipData)

  static constexpr const char* mAutoSaveName = "Autosaved_catapult";
  static constexpr const char* pp_statusPlayService = "statplayservice";
  static constexpr const char* pp_statusPlayServiceUser = "statplayserviceuser";
  static inline bool isAuthenificated = false;

  // Whether a sign-in was asked for, whatever came of it.
  static bool GetStatus_PlayService() { return Saved::GetInt(pp_statusPlayService) == 1; }
  static bool GetStatus_PlayUser() { return true; }
  void PlayService_SignIN() { SignIn(true); }
  void PlayService_SignOUT();
  void PlayService_Reset();
  OPERATIONS(Singleton, PlayService_SignIN, PlayService_SignOUT)

  // No saved game is ever opened, so none is committed.
  void OpenSavedGame(const std::string& /*filename*/) {}
  void ShowSelectUI() {}
  void ClearAchievements() {}
  void Save_GameInCloud(const std::string& savedArray, const Photo* image);
  static Photo Resize(const Photo& source, int newWidth, int newHeight);
  void SavedGameWritten(GameService::RequestStatus written);

  void OnStart() override;

 private:
  void SignIn(bool signedManually);
  Routine Authenticate(bool signedManually);
  void OnAuthenticated(bool success, const std::string& error);

  GameService::RequestStatus status = GameService::RequestStatus::None;
  std::string game;
  bool synchronizeAfterSaveLoad = false;
  RoutineHandle socialRoutine;
};
