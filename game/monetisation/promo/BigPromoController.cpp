/*
 * Decides whether another game may be promoted in this run, and schedules its window once. Data
 * flows from a JSON document, downloaded when due and otherwise read from disk, to the first game
 * in it, then through that game's saved block and run counter, and last to a picture kept on disk.
 * Downloads are routines, so scene changes may come before or after they finish; TryScheduleWindow
 * is therefore called from both sides and acts only when its conditions all hold.
 */
#include "game/monetisation/promo/BigPromoController.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/My_Analytics.h"
#include "game/monetisation/promo/PromoFiles.h"
#include "game/services/config/RemoteConfig.h"
#include "game/services/saves/snapshot/JSONSerializer.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/network/Download.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

namespace BigPromo {
namespace {
constexpr const char* documentFile = "BigPromo.json";
}

void BigPromoController::OnStart() {
  startTime = Calendar::Now();
  CheckShowPermissions();
}

void BigPromoController::CheckShowPermissions() {
  // Without a store manager, or with Status_Ads_Purchase false, nothing is fetched, promoAllowed
  // stays false and no window can be scheduled.
  if (!IAPStoreManager::instance || !IAPStoreManager::instance->Status_Ads_Purchase()) return;
  timeLeftToUpdate = PromoFiles::TimeUntilDue(BigPromoLastUpdateDate);
  StartRoutine(GetJsonData(false));
}

Routine BigPromoController::GetJsonData(bool forceUpdate) {
  co_await Seconds(1);
  co_await Until([] { return My_Analytics::instance && My_Analytics::instance->AnalyticsInitialized(); });
  // The fetch must be over before GetString, or a remote address would be missed in this run.
  co_await Until([] { return RemoteConfig::IsInitialized() && RemoteConfig::FetchIsCompleted(); });
  urlToJsonData = RemoteConfig::GetString("PromoAd_big_5_0_0", urlToJsonData);
  if (urlToJsonData.empty()) GameMessages::Warn("There is no big promo load path");
  if (urlToJsonData.empty() || !PromoFiles::CanReach(urlToJsonData)) co_return;
  // The count covers forced and ordinary passes alike, which keeps a broken document from being
  // fetched for ever. With mostAttempts at 2, the first two passes see 0 and 1 and go on; the
  // third sees 2 and gives up. A pass that ended above, for want of an address or a network, uses
  // up none.
  if (serverConnectionAttempts++ >= PromoFiles::mostAttempts) {
    promoAllowed = false;
    co_return;
  }
  if (timeLeftToUpdate <= TimeSpan() || forceUpdate) {
    Download document(PromoFiles::FullAddress(urlToJsonData), PromoFiles::documentLimit);
    co_await document;
    if (!document.Succeeded()) {
      co_await Seconds(PromoFiles::retrySeconds);
      StartRoutine(GetJsonData(forceUpdate));
      co_return;
    }
    PromoFiles::Write(documentFile, document.Bytes());
    // The date moves only after a successful download; a failed one leaves the old date standing.
    PromoFiles::SetDueInDays(BigPromoLastUpdateDate, daysToUpdateJson);
    // Makes the step below read the new file instead of keeping the game parsed earlier.
    promoDataLoaded = false;
  }
  // The empty text is not parsed, since ProcessJsonData skips Parse while promoDataLoaded is true.
  promoDataLoaded ? ProcessJsonData("") : ReadJsonDataFromFile();
}

void BigPromoController::ReadJsonDataFromFile() {
  if (std::optional<std::string> json = PromoFiles::Read(documentFile)) return ProcessJsonData(*json);
  // Forced, because the date may say that nothing is due although the file is gone.
  StartRoutine(GetJsonData(true));
}

void BigPromoController::ProcessJsonData(const std::string& json) {
  if (!promoDataLoaded && !Parse(json)) {
    StartRoutine(GetJsonData(true));
    return;
  }
  if (!PromoFiles::IsPackageName(game.PackageName)) return;
  std::string blockKey = BigPromoSaveString + game.PackageName;
  // The keys carry the package name, so each promoted game starts its own count at run 1, not
  // blocked.
  if (!Saved::Has(blockKey)) {
    Saved::SetInt(BigPromoSessionSaveString + game.PackageName, 1);
    Saved::SetInt(blockKey, 0);
  }
  // Cleared before the checks, so that each early return below leaves the promotion off.
  promoAllowed = false;
  if (Saved::GetInt(blockKey) == 1) return;
  if (IsAppInstalled(game.PackageName)) {
    GameMessages::SendMessage("====== (Big Promo) Game installed", false, false);
    return BlockPromoForCurrentBundle();
  }
  promoAllowed = IsShowingRun();
  if (promoAllowed) DownloadImage();
}

bool BigPromoController::Parse(const std::string& json) {
  if (json.empty()) {
    GameMessages::Warn("No data in big promo");
    return false;
  }
  try {
    BigPromoModuleData document = ::Model::JSONSerializer<BigPromoModuleData>().ParseString(json).value();
    // An empty list still counts as parsed; the empty PackageName is then turned down by
    // ProcessJsonData, without another download.
    game = document.fields.empty() ? BigPromoModuleData::Game() : document.fields.front();
    return promoDataLoaded = true;
  } catch (const std::exception& error) {
    GameMessages::Warn(std::string("Cannot parse JSON string at promo ->") + error.what());
    return false;
  }
}

bool BigPromoController::IsAppInstalled(const std::string& packageName) { return Device::IsAppInstalled(packageName); }

// A run before a chosen one counts at once; a chosen one only when the window has been seen.
bool BigPromoController::IsShowingRun() {
  // With sessionsToShowPromo {2, 3} and a saved 1, this run is not chosen but 2 lies ahead, so
  // CountRun saves 2 and nothing shows. At 2 and at 3 the window may show, and BigPromoOpened
  // moves the count on. At 4 no chosen run is left, and the game is blocked.
  std::string key = BigPromoSessionSaveString + game.PackageName;
  if (!Saved::Has(key)) return true;
  currentSessionIndex = Saved::GetInt(key);
  if (std::ranges::count(sessionsToShowPromo, currentSessionIndex)) return true;
  if (std::ranges::any_of(sessionsToShowPromo, [this](int run) { return run > currentSessionIndex; })) {
    CountRun();
  } else {
    GameMessages::SendMessage("====== (Big Promo) Blocked by show limit", false, false);
    BlockPromoForCurrentBundle();
  }
  return false;
}

void BigPromoController::CountRun() {
  Saved::SetInt(BigPromoSessionSaveString + game.PackageName, ++currentSessionIndex);
}

void BigPromoController::BlockPromoForCurrentBundle() {
  Saved::SetInt(BigPromoSaveString + game.PackageName, 1);
  promoAllowed = false;
}

std::string BigPromoController::PictureFile() const { return PromoFiles::PictureFile("BigPromo/", game.NameGame); }

void BigPromoController::DownloadImage() {
  promoDataLoadedAndReady = static_cast<bool>(PromoFiles::LoadPicture(PictureFile()));
  if (promoDataLoadedAndReady) return TryScheduleWindow();
  // Without a picture address the document itself is fetched again, which uses up one of its
  // attempts.
  StartRoutine(game.UrlImage.empty() ? GetJsonData(true) : DownloadingImage());
}

Routine BigPromoController::DownloadingImage() {
  if (!PromoFiles::IsPictureAddress(game.UrlImage)) co_return;
  Download picture(game.UrlImage, PromoFiles::pictureLimit);
  co_await picture;
  // Loading the file back proves that the bytes are a picture within the limits, not merely that
  // they were stored.
  promoDataLoadedAndReady = picture.Succeeded() && PromoFiles::Write(PictureFile(), picture.Bytes()) &&
                            PromoFiles::LoadPicture(PictureFile());
  TryScheduleWindow();
}

void BigPromoController::SceneEnter(const std::string& nextScene) {
  if (nextScene == ToText(SceneIndex::MainScene)) currentEnterCount++;
  TryScheduleWindow();
}

bool BigPromoController::CheckPromoRequirements() const {
  // No timer repeats this check. With the defaults, a second entry into the main scene after 200
  // seconds is too early, and the window waits for a scene change at 300 seconds or later.
  return currentEnterCount >= targetEnterCount && (Calendar::Now() - startTime).TotalSeconds() >= targetTime;
}

void BigPromoController::TryScheduleWindow() {
  if (windowScheduled || !promoAllowed || !promoDataLoadedAndReady || !CheckPromoRequirements()) return;
  windowScheduled = true;
  WindowManager::ScheduleWindowCreation(UIWindowManager::SceneType::SceneMainMenu, WindowHandler::BigPromoWindow, {},
                                        {}, true);
}

Ref<Sprite> BigPromoController::LoadingLocalImage(std::string& applicationName) const {
  Ref<Sprite> picture = PromoFiles::LoadPicture(PictureFile());
  applicationName = picture ? game.NameGame : "";
  return picture;
}

void BigPromoController::BigPromoOpened() {
  // The exchange lets one showing count once, even if the window is enabled again.
  if (std::exchange(promoAllowed, false)) CountRun();
}

void BigPromoController::BigPromoClickItem() {
  BlockPromoForCurrentBundle();
  PromoFiles::OpenStorePage(game.PackageName);
  GameMessages::BigPromoOpened(game.PackageName);
}
}  // namespace BigPromo
