/*
 * Loads and shows interstitials, rewarded videos and the banner, and tells the rest of the game
 * how each advert ended. The service's callbacks are moved to the main thread before they touch
 * any state here. Showing a full-screen advert raises a flag, and the first ending to arrive, be
 * it closed, failed or forgotten, lowers it, so that later ones do nothing. An ending that counts
 * also loads the next advert. Rewards go to GamePurchaseManager, and scene changes wait for
 * LoadingScreen to hear that the interstitial is over.
 */
#include "game/monetisation/adverts/MediationADS.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/bonus/UIBonusLevelsWindow.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/analytics/ZELKAnalyticsManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offerwindows/UISpecialOffer.h"
#include "runtime/Log.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"
#include "runtime/platform/adverts/AdvertService.h"
#include "runtime/text/Format.h"
#include "runtime/time/MainThread.h"
#include "runtime/time/Time.h"

namespace {
constexpr float longestUntilAdvertShows = 5;

AdvertService& Adverts() { return AdvertService::Current(); }
GamePurchaseManager& Broker() { return *GamePurchaseManager::instance; }
// Without a store manager there is nothing that says the adverts were paid away, so they are
// allowed.
bool AreAdvertsAllowed() { return !IAPStoreManager::instance || IAPStoreManager::instance->Status_Ads_Purchase(); }

// A listener that fails must cost neither a reward nor the end of a scene change.
template <class... Steps>
void EachAlone(const Steps&... steps) {
  (Guarded("advert", steps), ...);
}

void ReportRevenue(const AdInfo& info) {
  // The info is captured by value, because the reference may be gone by the time the main thread
  // runs this.
  MainThread::Run([info] { ZELKAnalyticsManager::LogAdInfoToAnalytics(info); });
}

bool IsSparedInterstitials() {
  const InitController& level = *InitController::instance;
  bool isAmongTheFirst = level.currentMapLevel <= 2;
  // A secret level is always spared, a simple one only up to currentMapLevel 2: at 2 no
  // interstitial comes, at 3 it may.
  if (IsActiveScene(SceneIndex::LevelScene))
    return level.levelType == LevelType::Secret || (level.levelType == LevelType::Simpl && isAmongTheFirst);
  if (IsActiveScene(SceneIndex::TankMode)) return isAmongTheFirst;
  return IsActiveScene(SceneIndex::ShopScene);
}

bool IsGameTouched() {
  // Only a touch that begins now counts, and not one on an area that the advert service covers, as
  // that one did not reach the game.
  return Input::BackDown() || std::ranges::any_of(Input::Touches(), [](const Touch& touch) {
           return touch.phase == TouchPhase::Began && !Adverts().Covers(touch.position);
         });
}

// Measures the shorter side in inches: 750 pixels at 200 dots per inch are exactly 3.75 and count
// as a tablet, 1080 at 400 are 2.7 and do not.
bool IsTablet() { return static_cast<float>(std::min(Screen::width, Screen::height)) / Screen::dotsPerInch >= 3.75f; }
}  // namespace

void MediationADS::OnStart() {
  Adverts().Initialize(ZELKAnalyticsManager::GetUserID(), OnMainThread(&MediationADS::OnServiceInitialized));
}

std::function<void()> MediationADS::OnMainThread(void (MediationADS::*operation)()) {
  // Holds a Ref and looks at it only when the main thread gets there, since this object may be
  // gone by then.
  return [self = Ref<MediationADS>(this), operation] {
    MainThread::Run([self, operation] {
      if (self) (self.Get()->*operation)();
    });
  };
}

void MediationADS::OnServiceInitialized() {
  if (std::exchange(isSetUp, true)) return;
  // Rewarded videos are set up even for those who paid to end the adverts, because the player asks
  // for them. The other two kinds are not.
  SetUpRewardedVideos();
  if (!AreAdvertsAllowed()) return;
  SetUpInterstitials();
  SetUpBanner();
}

void MediationADS::LoadAgainLater(const std::string& unitId, Retry& retry) {
  // Raised before it is used, so the waits are 2, 4, 8, 16, 32 and then 64 seconds for every
  // further failure.
  retry.attempt = std::min(retry.attempt + 1, 6);
  // Drops a wait that is still running, so that a single load is pending.
  retry.wait.Kill();
  retry.wait =
      CallAfter(static_cast<float>(1 << retry.attempt), Clock::Real, this, [unitId] { Adverts().Load(unitId); });
}

// Some networks forget to tell of the close, and who waits for it would wait for ever. An advert takes all touches, so
// one that reaches the game shows that it is gone.
Routine MediationADS::NoticeForgottenClose(bool MediationADS::*isShowing, void (MediationADS::*giveUp)()) {
  // Until the advert is up, touches still reach the game and prove nothing.
  co_await RealSeconds(longestUntilAdvertShows);
  // Also ends when the close was reported as usual. The call below then finds the flag lowered and
  // does nothing.
  co_await Until([this, isShowing] { return !(this->*isShowing) || IsGameTouched(); });
  (this->*giveUp)();
}

void MediationADS::SetUpInterstitials() {
  AdvertService::Callbacks callbacks;
  callbacks.loaded = OnMainThread(&MediationADS::OnInterstitialLoaded);
  callbacks.loadFailed = OnMainThread(&MediationADS::OnInterstitialLoadFailed);
  // A scene change waits for the end in both cases, so a failed display is handled like a close.
  callbacks.displayFailed = callbacks.hidden = OnMainThread(&MediationADS::OnInterstitialOver);
  callbacks.revenuePaid = &ReportRevenue;
  Adverts().Listen(InterstitialAdUnitId, AdFormat::Interstitial, callbacks);
  // Counts from the setup, so the first interstitial has to wait out TimerShowInter as well.
  m_Time = Time::game;
  Adverts().Load(InterstitialAdUnitId);
}

bool MediationADS::IsInterstitialDue() const {
  return !IsSparedInterstitials() && Adverts().IsReady(InterstitialAdUnitId) && AreAdvertsAllowed() &&
         Time::game > m_Time + TimerShowInter;
}

void MediationADS::ShowInter_time() {
  // The loading screen must hear back on either path: here at once, otherwise from
  // OnInterstitialOver.
  if (!IsInterstitialDue()) return LoadingScreen::instance->InterAdProceeded();
  m_Time = Time::game;
  isInterstitialShowing = true;
  Adverts().Show(InterstitialAdUnitId);
  // A watcher left from the advert before would see the flag of this one and could end it too
  // early.
  forgottenInterstitial.Stop();
  forgottenInterstitial =
      StartRoutine(NoticeForgottenClose(&MediationADS::isInterstitialShowing, &MediationADS::OnInterstitialOver));
  // The advert is already on its way, so an error in the analytics must not reach the caller.
  try {
    Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::InterstitialAdShowed();
  } catch (const std::exception& error) {
    Log::Error(std::string("Error in inter analytic => ") + error.what());
  }
}

void MediationADS::OnInterstitialOver() {
  if (!std::exchange(isInterstitialShowing, false)) return;
  EachAlone([] { Adverts().Load(InterstitialAdUnitId); }, [] { LoadingScreen::instance->InterAdProceeded(); },
            [] { IAPStoreManager::instance->paywallAdIap->AdWatched(Logic::IAP::AdsType::Interstitial); });
}

void MediationADS::SetUpRewardedVideos() {
  Adverts().Listen(RewardedAdUnitId, AdFormat::Rewarded,
                   {.loaded = OnMainThread(&MediationADS::OnVideoLoaded),
                    .loadFailed = OnMainThread(&MediationADS::OnVideoLoadFailed),
                    .displayed = OnMainThread(&MediationADS::OnVideoDisplayed),
                    .displayFailed = OnMainThread(&MediationADS::OnVideoDisplayFailed),
                    .hidden = OnMainThread(&MediationADS::OnVideoHidden),
                    .rewarded = OnMainThread(&MediationADS::OnRewardReceived),
                    .revenuePaid = &ReportRevenue});
  Adverts().Load(RewardedAdUnitId);
}

bool MediationADS::IsRewardedVideoReady() const { return isSetUp && Adverts().IsReady(RewardedAdUnitId); }

void MediationADS::ShowRewardVideo() {
  if (!IsRewardedVideoReady()) return;
  // A rewarded video also puts off the next interstitial.
  m_Time = Time::game;
  // Two flags, because the reward may come before or after the close. Closing leaves isRewardOpen
  // as it is, so a late reward still counts.
  isVideoShowing = isRewardOpen = true;
  Adverts().Show(RewardedAdUnitId);
  forgottenVideo.Stop();
  forgottenVideo = StartRoutine(NoticeForgottenClose(&MediationADS::isVideoShowing, &MediationADS::OnVideoForgotten));
}

void MediationADS::OnVideoLoaded() {
  EachAlone([] { Broker().ADLoadedCallback(); }, Start_Ads::onRewardedAdLoaded);
  // The next failure starts again with a wait of 2 seconds.
  rewardedRetry.attempt = 0;
}

void MediationADS::OnVideoLoadFailed() {
  // Told on failure too, since the callback only says that there may be a change in whether a
  // video is ready.
  EachAlone([] { Broker().ADLoadedCallback(); });
  LoadAgainLater(RewardedAdUnitId, rewardedRetry);
}

void MediationADS::OnVideoDisplayed() {
  EachAlone(Start_Ads::onRewardedAdOpened, [] { Broker().AdStartedCallback(); });
}

void MediationADS::OnVideoDisplayFailed() {
  if (!std::exchange(isVideoShowing, false)) return;
  // A video that was not shown can earn nothing.
  isRewardOpen = false;
  EachAlone(Start_Ads::onFailedToShow, [] { Adverts().Load(RewardedAdUnitId); });
}

void MediationADS::OnVideoHidden() { EndVideo(&Start_Ads::onRewardedAdClosed); }

// Its reward may still come, for as long as the one who asked is there.
void MediationADS::OnVideoForgotten() {
  EndVideo([] { Broker().EndRequests(); });
}

void MediationADS::EndVideo(void (*tell)()) {
  if (!std::exchange(isVideoShowing, false)) return;
  // The close is told before the readiness, and each step runs even if the one before it fails.
  EachAlone([] { Broker().RewardedAdClosed(); }, [] { Broker().ADLoadedCallback(); }, tell,
            [] { Adverts().Load(RewardedAdUnitId); });
}

void MediationADS::OnRewardReceived() {
  // Pays once per shown video, however often the service reports the reward.
  if (!std::exchange(isRewardOpen, false)) return;
  EachAlone([] { Broker().RewardVideoCompleted(); }, Start_Ads::onRewardEarned);
}

void MediationADS::Start_TimerRewADS() {
  // The flag is true while no cooldown runs, so a call during the countdown does not start a
  // second one.
  if (std::exchange(bool_timerRewardAds, false)) StartRoutine(CoolDown());
}

std::string MediationADS::TimerText() const {
  // 95 seconds left gives "01:35".
  return FormatFixed("{0:D2}:{1:D2}", cooldownLeft / 60, cooldownLeft % 60);
}

Routine MediationADS::CoolDown() {
  co_await RealSeconds(1);
  // With 2 left this tells 00:01 and 00:00, then waits one more second before a video is offered
  // again.
  while (cooldownLeft > 0) {
    cooldownLeft--;
    EachAlone([this] { Broker().ADWaitingCallback(TimerText()); });
    co_await RealSeconds(1);
  }
  // The flag and the count are reset before the callback, so that whoever asks in answer to it
  // finds the cooldown over.
  bool_timerRewardAds = true;
  cooldownLeft = cooldownSeconds;
  Broker().ADLoadedCallback();
}

void MediationADS::SetUpBanner() {
  AdvertService::Callbacks callbacks;
  callbacks.revenuePaid = &ReportRevenue;
  Adverts().Listen(BannerAdUnitId, AdFormat::Banner, callbacks);
  Adverts().CreateBanner(BannerAdUnitId, IsTablet() ? 750 : 350);
}

void MediationADS::Show_Small_Banner() {
  if (!AreAdvertsAllowed()) return;
  status_ShowSmallBanner = true;
  Adverts().ShowBanner(BannerAdUnitId);
}

void MediationADS::Hide_Small_Baner() {
  // Does nothing unless the banner was shown through Show_Small_Banner.
  if (std::exchange(status_ShowSmallBanner, false)) Adverts().HideBanner(BannerAdUnitId);
}

void MediationADS::Show_BannerInScene(const std::string& sceneName) {
  Ref<MainMapController> map = MainMapController::instance;
  // Any other scene name, and any other state of the map, hides the banner.
  bool showsEpisodes =
      sceneName == "MapScene" && map && map->CurrentMapState() == MainMapController::MapState::EPISODES;
  if (showsEpisodes && !UICanvas::Window::UISpecialOffer::instance && !UIBonusLevelsWindow::windowOpened)
    Show_Small_Banner();
  else
    Hide_Small_Baner();
}
