/*
 * Leads the player through the game's screens by looking and touching, with no stored route. Each
 * public errand hands Walk a test for arrival and a step; Walk looks, answers whatever window is
 * in the way, and otherwise takes the step, until the test holds or the time runs out. The steps
 * judge the current scene afresh, so they work from any order of screens. The two counters live on
 * between looks and tell when waiting has gone on too long.
 */
#include "tools/source/player/Navigator.h"

#include "game/core/scenes/InitController.h"
#include "game/meta/map/markers/TankModeMainMapMarker.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/ui/level/windows/UIPauseWindow.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
constexpr float longestWalk = 120, glance = 0.5f;
constexpr int looksBeforeBackKey = 8, looksBeforeTouch = 16;
constexpr const char* siegeGate = "SingleMasterLost";
// In the order in which he would rather press them.
constexpr const char* harmlessButtons[] = {"Take",  "Open", "Barrel(Clone)", "Keep",    "Main",    "Apply",
                                           "Later", "Home", "Leave",         "Decline", "Discard", "Close"};
// They are no windows of the game: cards that come from outside, and the comics.
constexpr const char* cardButtons[] = {
    "TermsPrivacyPopup/Panel/Continue", "ConsentCard/Panel/Accept", "LeaderboardCard/Panel/Accept",
    "ShareCard/Panel/Accept",           "Advert/Panel/Close",       "ComicsCanvas/Skip",
    "Purchase/Panel/Buttons/Cancel"};

bool IsOnMap() { return Sight::IsScene("MapScene") || Sight::IsScene("TankModeMapScene"); }

// Levels count from 1 here and from 0 in the game: level 3 is running when the index is 2.
bool IsPlaying(Road road, int number) {
  return Sight::IsScene(road == Road::Tank ? "TankMode" : "LevelScene") &&
         InitController::instance->GetLevelIndex() == number - 1;
}

bool IsSiegeOn() {
  auto run = Logic::Global::SingleLevelLogic::Instance;
  return run && run->IsGameStarted && !run->IsGameEnded;
}

// Far episodes are not on the map yet: then it is the marker that lies nearest to them.
Ref<MainMapMarker> NearestMarker(Road road, int number) {
  Ref<MainMapMarker> nearest;
  for (const Ref<MainMapMarker>& marker : FindAll<MainMapMarker>()) {
    // Both roads share the marker type; a tank marker is known by its additional component.
    if (static_cast<bool>(marker->Get<Logic::Global::GameMode::TankModeMainMapMarker>()) != (road == Road::Tank))
      continue;
    // With level 30 wanted and markers 1 to 12 on the map, this gives 12. Of two equally near, the
    // first found stays.
    if (!nearest || std::abs(marker->levelIndex - number) < std::abs(nearest->levelIndex - number)) nearest = marker;
  }
  return nearest;
}
}  // namespace

bool Navigator::IsInLevel() {
  return Sight::IsScene("TankMode") || Sight::IsScene("LevelScene") || Sight::IsScene("ChristmasLevelScene") ||
         Sight::IsScene("SingleScene");
}

void Navigator::EnterLevel(Road road, int number) {
  Walk(
      Format("level {0}", number), [=] { return IsPlaying(road, number); }, [=, this] { StepToLevel(road, number); });
}

void Navigator::EnterShop() {
  Walk(
      "the shop", [] { return Sight::IsScene("ShopScene") && !Sight::Window(); }, [this] { StepToShop(); });
}

void Navigator::EnterSiege() {
  Walk(
      "the siege", [] { return IsSiegeOn(); }, [this] { StepToSiege(); }, siegeGate);
}

void Navigator::LeaveLevel() {
  Walk(
      "the way out of the level", [] { return !IsInLevel(); }, [this] { StepOutOfLevel(); });
}

// The step does nothing, since Walk already answers windows and cards. The advert is tested apart
// because Sight::Window does not know it.
void Navigator::ClearView() {
  Walk(
      "a clear view", [] { return !Sight::Window() && !Sight::Find("Advert/Panel"); }, [] {});
}

void Navigator::Walk(const std::string& goal, const std::function<bool()>& hasArrived,
                     const std::function<void()>& step, std::string_view gate) {
  // A scene can bear the right name while the loading screen still covers it, so arrival waits for
  // both.
  auto isThere = [&] { return !Sight::IsLoading() && hasArrived(); };
  // Each round waits up to half a second for the arrival, and only then looks for something to do.
  // The 120 seconds are checked between rounds.
  for (float end = hands.Now() + longestWalk; !hands.WaitUntil(isThere, glance);) {
    Ref<SceneObject> window = Sight::Window();
    if (hands.Now() > end)
      throw DeadEnd(Format("the player does not find {0}; he is in {1}{2}", goal, Scenes::Active().Name(),
                           window ? ", before " + window->Name() : ""));
    // At the gate AnswerWindow is not called at all, or it might close the very window that the
    // step has to deal with. In other cases an answered window uses up the round, and the step
    // waits for the next look.
    bool isAtGate = window && !gate.empty() && Sight::IsCalled(*window, gate);
    if ((isAtGate || !AnswerWindow()) && !Sight::IsLoading()) step();
  }
}

bool Navigator::AnswerWindow() {
  for (const char* path : cardButtons)
    if (hands.Tap(Sight::Find(path))) return true;
  looksAtCover = Sight::IsLoading() ? looksAtCover + 1 : 0;
  // The count grows only while looks in a row find the game loading. The first touch comes at the
  // 15th such look, the next at the 31st.
  if (looksAtCover % looksBeforeTouch == looksBeforeTouch - 1)
    hands.Tap(Sight::Pixel(0.5f, 0.5f));  // as anybody does when nothing comes
  Ref<SceneObject> window = Sight::Window();
  if (!window || Sight::IsLoading()) return false;
  // Who declines here is only asked again.
  if (hands.Tap(Sight::Find("RewriteGameData/Panel/Buttons/Confirm"))) return true;
  // Without jewels, buying leads to the currency shop and back here for ever.
  if (hands.Tap(Sight::Find("BoostersBuyPopUpWindow/Panel/Close"))) return true;
  // The pause asks whether he really wants to leave the fight.
  bool isLeaving = FindAny<UICanvas::Window::UIPauseWindow>() && Sight::IsCalled(*window, "DialogWindow");
  if (isLeaving && hands.Tap(Sight::ButtonOn(*window, "Accept"))) return true;
  // Stops at the first button that takes the tap, so the order of the list decides, and one look
  // gives at most one touch.
  bool isAnswered =
      std::ranges::any_of(harmlessButtons, [&](const char* name) { return hands.Tap(Sight::ButtonOn(*window, name)); });
  unanswered = isAnswered ? 0 : unanswered + 1;
  // The back key comes at the 8th look without a button, then at the 16th. The result is still
  // true, as the window covers the scene and no step should be taken.
  if (unanswered > 0 && unanswered % looksBeforeBackKey == 0) hands.Back();
  return true;
}

void Navigator::StepToLevel(Road road, int number) {
  if (IsInLevel()) return StepOutOfLevel();
  if (Sight::IsScene("MainScene")) {
    hands.Tap(Sight::Find(road == Road::Tank ? "Menu/Tank" : "Menu/Campaign"));
    return;
  }
  // Away from the map there is no marker, and the back key is pressed until a known scene turns
  // up.
  Ref<MainMapMarker> marker = IsOnMap() ? NearestMarker(road, number) : nullptr;
  if (!marker) return hands.Back();
  if (marker->levelIndex == number && hands.Tap(marker->object)) return;
  Vector2 middle = Sight::Pixel(0.5f, 0.5f);
  // If the level's own marker is there but took no tap, its place on the screen gives the
  // direction; otherwise the numbers do. With 12 nearest to a wanted 30 the way leads ahead, and
  // the finger drags left to bring in what lies to the right.
  bool liesAhead =
      marker->levelIndex == number ? Sight::PixelOf(marker->object).x > middle.x : marker->levelIndex < number;
  hands.Drag(Sight::Pixel(0.5f, 0.85f), Sight::Pixel(liesAhead ? 0.25f : 0.75f, 0.85f), 0.3f);
}

void Navigator::StepToSiege() {
  if (Sight::IsScene("SingleScene"))
    hands.Tap(Sight::Find("Buttons/Play"));
  else if (Sight::IsScene("MainScene"))
    hands.Tap(Sight::Find("SingleBtn"));
  else
    hands.Back();
}

void Navigator::StepToShop() {
  if (IsInLevel()) return StepOutOfLevel();
  if (Sight::IsScene("VipPromoScene") || Sight::IsScene("PuzzleScene")) return hands.Back();
  // The map's shop button comes first, then that of the main menu.
  if (!hands.Tap(Sight::Find("MapScreen/Overlay/Shop"))) hands.Tap(Sight::Find("Menu/Shop"));
}

// The windows of its end come by themselves. Where none does, the pause has a way home.
void Navigator::StepOutOfLevel() {
  // Gives the end of the level 12 seconds to show a window or a loading screen, which Walk then
  // handles in its next round. Only without either is the back key pressed.
  if (!hands.WaitUntil([] { return Sight::Window() || Sight::IsLoading(); }, 12)) hands.Back();
}

}  // namespace AutoPlay
