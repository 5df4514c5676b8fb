/*
 * Moves the game from one scene to another behind a cover that fades in and out. LoadScene,
 * ReturnToLastScene and ReturnFromShop settle the target and pass it to ChangeTo, which sets the
 * state and starts ChangeScene; that routine leaves the old scene, loads the new one and may show
 * an advert. isLoading shuts out further requests until the cover is gone. oldSceneName remembers
 * a single step back, and sceneName already names the target while the old scene is still there.
 * Work for other systems runs guarded, so a failing one can't leave the cover up.
 */
#include "game/core/scenes/LoadingScreen.h"

#include <filesystem>
#include <numbers>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/LevelResult.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/My_Analytics.h"
#include "game/monetisation/promo/BigPromoController.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

namespace {
// SaveWhenLeavingShop reads this sum, and ReturnToLastScene clears it once a smart save has been
// made.
constexpr const char* goldSpentInShop = "SmartSave_ShopWastedCoins";

// Whatever somebody does wrong who is told of a change, the next scene must be uncovered.
template <class Work>
bool StepOfChange(Work&& work) {
  return Guarded("scene change", work);
}

// The same for a manager, which a scene played by itself may lack.
template <class Manager, class Work>
bool StepOfChange(Ref<Manager> manager, Work&& work) {
  // A missing manager gives false just as failed work does; ShowAdvert and SaveWhenLeavingShop
  // depend on that.
  return manager && StepOfChange([&] { work(*manager); });
}

// Nothing for a scene that doesn't exist.
std::optional<std::string> CheckedSceneName(const std::string& name) {
  if (name.empty()) return ToText(SceneIndex::MainScene);
  // Checked before anything is loaded, so a wrong name ends the request while the old scene is
  // still whole.
  if (std::filesystem::is_regular_file(Content::Folder() / "Scenes" / (name + ".json"))) return name;
  Dev::Logger::LogError("there is no scene '" + name + "' to change to");
  return std::nullopt;
}

void ReportSceneChange(const std::string& name) {
  StepOfChange([&] { Grindle::Assets::Scripts::Analytics::Analytics::Scene_change(name); });
}

LoadingScreen::LastSceneData SceneOfNow() {
  InitController& choice = *InitController::instance;
  return {ActiveScene(), choice.currentMapLevel, choice.levelType == LevelType::Bonus};
}

// Who comes back from the shop into a level beside the road still leaves it for the place where he chose it.
std::string EntryOfSideLevel() {
  switch (InitController::instance->levelType) {
    case LevelType::Bonus: return ToText(SceneIndex::MapScene);
    case LevelType::Secret: return ToText(SceneIndex::PuzzleScene);
    default: return "";
  }
}
}  // namespace

std::string LoadingScreen::LastSceneData::ToString() const {
  return "Scene->" + ToText(sceneName) + " index->" + std::to_string(levelIndex) + " bonus->" +
         (bonusLevel ? "True" : "False");
}

void LoadingScreen::OnStart() {
  loadingBackground->alpha = 0;
  loadingText->color.a = 0;
  for (const Ref<Image>& gear : loadingGears) gear->color.a = 0;
  // Hidden at the start, unless a change is already running and needs the cover.
  object.SetActive(isLoading);
  Scenes::loaded.Add(this, &LoadingScreen::OnSceneLoaded);
}

void LoadingScreen::OnSceneLoaded(const std::string&) {
  // Loads that don't go through this class, such as the first one to the main menu, leave the old
  // picture alone.
  if (isLoading) Drawing::DropOldScene();
}

// Each gear drives the next: their teeth are equally fast, and they turn against each other.
void LoadingScreen::OnFrame() {
  // The way is the arc each rim covers in this frame, by real time since the game is paused. Over
  // one second, a gear 120 wide with margin 10 has radius 55 and turns -110 / 55 = -2 radians,
  // about -115 degrees. The next, 230 wide, has radius 110 and turns +1 radian, about 57 degrees.
  float way = 110 * Time::realFrame;
  for (const Ref<Image>& gear : loadingGears) {
    float radius = (gear->rect.Width() - gearMargin) / 2;
    gear->transform.Turn((way = -way) / radius * 180 / std::numbers::pi_v<float>);
  }
}

void LoadingScreen::LoadScene(const std::string& name, bool withAd) {
  Log::Note(name);
  if (isLoading) return;
  std::optional<std::string> next = CheckedSceneName(name);
  if (!next) return;
  // sceneName is still the scene being left, as ChangeTo assigns it later. Reloading the same
  // scene neither saves nor alters the way back, and during a test drive the way back stays what
  // it was before.
  if (*next != sceneName) {
    SaveWhenLeavingShop();
    if (!WeaponTestDriveManager::IsInTestDrive()) oldSceneName = sceneName;
  }
  ReportSceneChange(*next);
  ChangeTo(*next, withAd);
}

void LoadingScreen::ReturnToLastScene(bool withAd) {
  if (isLoading) return;
  std::optional<std::string> next = CheckedSceneName(SceneToReturnTo());
  if (!next) return;
  // The sum goes only after a smart save. Smaller spending stays and adds to that of the next
  // visit.
  if (SaveWhenLeavingShop()) Saved::Remove(goldSpentInShop);
  ReportSceneChange(*next);
  oldSceneName = *next == ToText(SceneIndex::LevelScene) ? EntryOfSideLevel() : "";
  ChangeTo(*next, withAd);
}

void LoadingScreen::ReturnFromShop(bool withAd) {
  if (isLoading) return;
  // Takes oldSceneName as it stands, without the checks of SceneToReturnTo, and leaves it set.
  if (std::optional<std::string> next = CheckedSceneName(oldSceneName)) ChangeTo(*next, withAd);
}

void LoadingScreen::OnLeaveBonusLevels() {
  // Changes the way back only where it would lead into the level just left; any other target is
  // kept.
  if (oldSceneName == ToText(SceneIndex::LevelScene)) ForceSetLastSceneToReturn(SceneIndex::MapScene);
}

// The event may be over by now, and the endless mode wants its tickets anew, unless its classic waves were left.
std::string LoadingScreen::SceneToReturnTo() const {
  if (oldSceneName == ToText(SceneIndex::ChristmasLevelScene)) {
    using namespace Logic::Global::GameEvents;
    Ref<GameEventModel> event = GameEventsManager::MainModel();
    return ToText(!event || event->GetEventState() == EventState::Ended ? SceneIndex::MainScene : event->mapScene);
  }
  if (oldSceneName == ToText(SceneIndex::SingleScene)) {
    // Comes before Mode() is asked, so that the answer is for the type that was left.
    EndlessModeSelector::ReturnToTypeLeft();
    if (EndlessModeSelector::Mode() == ABEndlessModeTestType::Old) return oldSceneName;
    Ref<EndlessAccessModule> access = EndlessAccessModule::instance;
    // Without the access module there are no tickets to count, so the way leads to the map as
    // well.
    if (!access || !access->HaveEnoughTickets()) return ToText(SceneIndex::MapScene);
    access->EnterThroughMenu();
  }
  return oldSceneName;
}

bool LoadingScreen::SaveWhenLeavingShop() const {
  if (sceneName != ToText(SceneIndex::ShopScene)) return false;
  // 499 is not enough, 500 is.
  bool hasSpentMuch = Saved::GetInt(goldSpentInShop) > 499;
  bool isSaved = StepOfChange(AutosavegameManager::instance, [&](AutosavegameManager& saves) {
    saves.SaveGame();
    if (hasSpentMuch) saves.SmartSaveGame();
  });
  // False too when the save failed or there is no manager, so the caller keeps the sum for another
  // try.
  return isSaved && hasSpentMuch;
}

void LoadingScreen::ChangeTo(const std::string& name, bool withAd) {
  StepOfChange(&LevelResult::GiveRest);
  // From the shop a level is begun anew. Everywhere else it is over, by whatever way the player has left it.
  if (name != ToText(SceneIndex::LevelScene) && name != ToText(SceneIndex::ShopScene))
    StepOfChange(InitController::instance, [](InitController& choice) { choice.BonusLevelEnded(); });
  sceneName = name;
  showAd = withAd;
  // Set before the routine starts, so a request made by any listener during the change is turned
  // away.
  isLoading = true;
  object.SetActive(true);
  StepOfChange([] { EventManager::disableSlowmoAtSceneChange(); });
  HoldPause();
  StartRoutine(ChangeScene());
}

void LoadingScreen::HoldPause() const {
  // One change calls this three times under the same id, and ChangeScene releases that id once,
  // after the loading and the advert.
  StepOfChange([&] { PauseStack::Pause(InstanceId()); });
}

// The game is paused, so all of this goes by real time.
Routine LoadingScreen::ChangeScene() {
  co_await LeaveOldScene();
  co_await LoadBehindCover();
  if (IsAdvertDue()) co_await ShowAdvert();

  // The pause ends before the cover fades, so the new scene is already running when it comes into
  // sight.
  StepOfChange([&] { PauseStack::TryUnpause(InstanceId()); });
  co_await FadeBackground(0);
  StepOfChange(Start_Ads::instance, [&](Start_Ads& adverts) { adverts.Show_BannerInScene(sceneName); });
  // Cleared before the listeners are told, or their own LoadScene would be dropped.
  isLoading = false;
  object.SetActive(false);
  TapRest::BeginWithScene();
  Drawing::DropUnseen();
  // A test drive is no place to come back to: neither lastSceneData nor the listeners learn of it.
  if (WeaponTestDriveManager::IsInTestDrive()) co_return;
  StepOfChange([&] { SaveLastScene(); });
  // The name is copied because a listener's LoadScene assigns sceneName while the event is still
  // passing a reference around.
  StepOfChange([entered = sceneName] { SceneLoadedAndActivated(entered); });  // a listener may ask for the next
}

Routine LoadingScreen::LeaveOldScene() {
  StepOfChange([&] { SceneLoadingRequested(sceneName); });
  StepOfChange(BigPromo::BigPromoController::instance, [&](auto& promotion) { promotion.SceneEnter(sceneName); });
  StepOfChange(Start_Ads::instance, [](Start_Ads& adverts) { adverts.Hide_Small_Baner(false); });
  // Clears what an earlier advert may have left, so only ShowAdvert can make this change wait.
  adWorking = false;
  StepOfChange(My_Analytics::instance, [&](My_Analytics& analytics) { analytics.SendSceneEnter(sceneName); });
  StepOfChange(TutorialManager::instance, [](TutorialManager& tutorial) { tutorial.HideFinger(); });
  co_await RealSeconds(0.1f);

  StepOfChange([&] { Logic::Additional::SimplificationModule::SimplificationModule::SceneChanged(sceneName); });
  StepOfChange([] { GoldOffersModule::CheckIfOfferWillBeShowed(); });
  co_await RealSeconds(0.1f);

  StepOfChange([] { SoundsManager::ReleaseAllSounds(); });
  co_await FadeBackground(1);
  // Done once the cover is opaque, so the switch of the night isn't seen.
  StepOfChange(DarkModeManager::instance, [](DarkModeManager& night) {
    if (night.IsEnabledAndInitialized()) night.SetDarkModeState();
  });
}

Routine LoadingScreen::LoadBehindCover() {
  SceneLoad load = Scenes::Load(sceneName);
  // The finished scene is held back until the gears have begun to appear; its activation could
  // otherwise come before their first frame.
  load.HoldActivation(true);
  co_await RealSeconds(0.1f);
  Tween gearsAppear = FadeGearsAndText(1);
  co_await NextFrame();

  HoldPause();  // the button that led here may have ended all pauses since
  load.HoldActivation(false);
  co_await Until([&load] { return load.IsDone(); });
  HoldPause();  // the window of a win or a loss has forbidden it until now

  sceneName = Scenes::Active().Name();  // still the old one when the new one cannot be read
  StepOfChange([] { EventManager::sceneLoad(); });
  StepOfChange(&Saved::Rest);

  // With the default of one second, a scene ready after 0.4 seconds still waits about 0.6 for the
  // gears, and then another second while they fade.
  co_await gearsAppear.End();  // most scenes are there sooner
  FadeGearsAndText(0);
  co_await RealSeconds(timeToFadeGearsAndText);
}

bool LoadingScreen::IsAdvertDue() const {
  auto levels = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  // The last opened tank level must be above 1, whichever road is being played; without a levels
  // model there is no advert.
  return showAd && levels && levels->LastOpenedLevel() > 1;
}

Routine LoadingScreen::ShowAdvert() {
  // Set before the call, since InterAdProceeded may answer at once. Set afterwards, it would wipe
  // out that answer and the wait would never end.
  adWorking = true;
  if (!StepOfChange(Start_Ads::instance, [](Start_Ads& adverts) { adverts.ShowInter_time(); })) adWorking = false;
  co_await While([this] { return adWorking; });
  co_await RealSeconds(0.5f);
}

Routine LoadingScreen::FadeBackground(float alpha) {
  FadeTo(loadingBackground, alpha, timeToFadeBackground).Clock(Clock::Real);
  // Waits as long as the fade takes, by the same real clock; changing one duration alone would
  // uncover too early or too late.
  co_await RealSeconds(timeToFadeBackground);
}

Tween LoadingScreen::FadeGearsAndText(float alpha) {
  // Halfway in, OutCubic has reached 1 - 0.5³ = 0.875. Halfway out, InCubic has gone only 0.125 of
  // the way, which again leaves 0.875.
  Ease ease = alpha > 0 ? Ease::OutCubic : Ease::InCubic;  // they are solid for most of their short time
  auto fade = [&](Ref<Graphic> what) {
    return FadeTo(what, alpha, timeToFadeGearsAndText).Ease(ease).Clock(Clock::Real);
  };
  for (const Ref<Image>& gear : loadingGears) fade(gear);
  // All the fades share one length, so the text's tween can stand for the gears when
  // LoadBehindCover waits for its end.
  return fade(loadingText);
}

void LoadingScreen::SaveLastScene() { lastSceneData = SceneOfNow(); }
// A second snapshot under the same key replaces the first.
void LoadingScreen::MakeSceneSnapShot(const std::string& key) { SceneSnapshots[key] = SceneOfNow(); }

void LoadingScreen::AllowShowInter() {
  if (!Saved::Has(InterPlayerPref)) Saved::SetInt(InterPlayerPref, 1);
}
