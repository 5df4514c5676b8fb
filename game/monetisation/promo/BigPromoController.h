#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/calendar/DateTime.h"

class Sprite;

namespace BigPromo {
struct BigPromoModuleData {
  struct Game {
    std::string PackageName, NameGame, NameImage, UrlImage, IosID;
    RECORD(PackageName, NameGame, NameImage, UrlImage, IosID)
  };
  std::vector<Game> fields;  // only the first counts
  RECORD(fields)
};

// Shows another of the maker's games in a window of its own: in a few chosen runs, to players who see adverts and
// don't have that game.
class BigPromoController : public Singleton<BigPromoController> {
 public:
  static constexpr const char* BigPromoSaveString = "BigPromoSave_";  // 1: never again
  static constexpr const char* BigPromoSessionSaveString = "BigPromoCountSave_";
  static constexpr const char* BigPromoLastUpdateDate = "DateBigPromo";

  std::vector<int> sessionsToShowPromo{2, 3};
  int daysToUpdateJson = 1;
  std::string urlToJsonData;  // unless a remote value names another
  int targetEnterCount = 2;   // of the main menu, in this run
  int targetTime = 300;       // seconds since the start
  FIELDS(BigPromoController, Singleton, sessionsToShowPromo, daysToUpdateJson, urlToJsonData, targetEnterCount,
         targetTime)

  void SceneEnter(const std::string& nextScene);
  std::string GetBigPromoBundle() const { return game.PackageName; }
  Ref<Sprite> LoadingLocalImage(std::string& applicationName) const;
  void BigPromoOpened();
  void BigPromoClosed() { promoAllowed = false; }
  void BigPromoClickItem();
  static bool IsAppInstalled(const std::string& packageName);

  void OnStart() override;

 private:
  void CheckShowPermissions();
  Routine GetJsonData(bool forceUpdate);
  void ReadJsonDataFromFile();
  void ProcessJsonData(const std::string& json);
  bool Parse(const std::string& json);
  bool IsShowingRun();
  void CountRun();
  void BlockPromoForCurrentBundle();
  std::string PictureFile() const;
  void DownloadImage();
  Routine DownloadingImage();
  bool CheckPromoRequirements() const;
  void TryScheduleWindow();

  BigPromoModuleData::Game game;
  int currentSessionIndex = 1, serverConnectionAttempts = 0, currentEnterCount = 0;
  TimeSpan timeLeftToUpdate;
  DateTime startTime;
  bool promoDataLoaded = false, promoAllowed = false, promoDataLoadedAndReady = false, windowScheduled = false;
};
}  // namespace BigPromo
