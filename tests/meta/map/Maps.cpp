/*
 * Opens the campaign map, and once the tank map, in a simulated game and checks what the player
 * sees and can do there. Most tests set progress with Win, load the scene with Open, send touches
 * or clicks, let time pass and then read the camera, markers or windows. Progress has to be set
 * before Open where the test concerns how the map is laid out. Level data and the manager
 * singletons are shared, so a changed record can outlast the map that was built from it.
 */
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/meta/map/EpisodeContainer.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/UIMainMap.h"
#include "game/meta/map/islands/MainMapIsland.h"
#include "game/meta/map/islands/TankModeIslandTitle.h"
#include "game/meta/map/islands/TankModeLockedInfoPresenter.h"
#include "game/meta/map/markers/MainMapLevelCardMarker.h"
#include "game/meta/map/markers/MainMapMarker.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"
#include "tests/ExpectError.h"
#include "tests/modes/garage/TankProgress.h"
#include "tests/ui/UiTest.h"

namespace {
using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::StarsMapRewards;
using Logic::Global::GameMode::TankMode::TankModeManager;

// A campaign of ninety days, whatever the game has.
class Maps : public UiTest {
 protected:
  // The count has to be changed before the player data is initialized, which then runs with ninety
  // days.
  void SetUp() override {
    UiTest::SetUp();
    Progress().allowedLevelCount = 90;
    Progress().InitializePlayerData();
    Saved::SetInt("TutorialMapOwlTable", 1);  // this lesson would pull the map to the first owl
  }
  static DataManager& Progress() { return *DataManager::instance; }
  static MainMapController& Map() { return *MainMapController::instance; }
  static MainMapCameraController& View() { return *MainMapCameraController::instance; }
  static float X() { return View().transform.Position().x; }

  // Gives the first days one star each, so the star total equals the number of days.
  // LastOpenedLevel = days then points, counted from zero, at the first day not yet won.
  static void Win(int days) {
    for (int day = 0; day < days; day++) Progress().SetLevelStatistic(day, 1);
    Progress().LastOpenedLevel = days;
  }
  static void Open() {
    Scenes::LoadNow("MapScene");
    Wait(0.5f);
  }
  // The waits let frames see the press and the release separately; two calls in a row take about
  // 0.2 seconds, close enough to count as a double tap.
  static void TapRightButton() {
    Input::Press(0, {1548, 452});
    Wait(0.05f);
    Input::Release(0);
    Wait(0.05f);
  }

  // The second stands in for summer, which needs no bundle.
  void MakeTwoIslands() {
    // With ten days to an episode, the first island holds days 1 to 20 and the second begins at
    // day 21.
    first.amountEpisodes = 2;
    second.amountEpisodes = 7;
    second.relatedFromIsland = first;
    MapIslandContainer::Instance().summer = second;
    MapIslandContainer::Instance().allIslands = {first, second};
  }

  // The container refers to these objects, which is why tests compare CurrentIsland() with their
  // addresses. They have to live as long as the map uses them.
  MapIslandData first, second;
};

TEST_F(Maps, OpenOnTheDayToPlayAndEndInTheClosingEpisode) {
  Win(44);
  Open();
  ASSERT_EQ(Map().LevelMarkers().size(), 90u);
  // Marker 44 stands for day 45, the first one after the 44 that were won.
  EXPECT_FLOAT_EQ(X(), Map().LevelMarkers()[44]->Position().x);
  EXPECT_EQ(Map().StarsValue(), 44);
  EXPECT_FALSE(Map().NextSeasonAvailable);
  // Ninety days fill nine episodes, at positions 0 to 8, so the closing one stands nine widths
  // along.
  EXPECT_NEAR(Map().lastEpisodeTemplate->transform.Position().x, 9 * Map().ContainerSize().x, 0.01f);
}

TEST_F(Maps, MoveFifteenUnitsAtATapAndFiftyAtTwo) {
  Open();
  // Each round measures from where the last one ended. The three seconds let the move finish and
  // keep the next tap from joining the previous ones.
  for (auto [taps, way] : {std::pair{1, 15.0f}, {2, 50.0f}}) {
    float before = X();
    for (int i = 0; i < taps; i++) TapRightButton();
    Wait(3);
    EXPECT_NEAR(X() - before, way, 0.01f);
  }
}

TEST_F(Maps, FollowAFingerInLayersAndGlideForASecondAtMost) {
  Win(44);
  Open();
  struct Layer {
    Ref<Transform> transform;
    // Taken from the transform declared above it, which is initialized first. It records where the
    // layer stood before the finger moved.
    float rate, start = transform->Position().x;
  } layers[] = {{View().background, 0.15f},
                {View().middleground1, 0.175f},
                {View().foreground1, -0.25f},
                {View().foreground2, -0.35f}};
  float start = X();
  Input::Press(0, {1200, 700});
  // Twenty steps, the first without movement, drag the finger left from 1200 to 630. The short
  // waits spread the drag over several frames.
  for (float x = 1200; x > 600; x -= 30) {
    Wait(0.01f);
    Input::Move(0, {x, 700});
  }
  Input::Release(0);
  Wait(0.02f);
  // Read just after the release, so that any further travel is the glide: more than half a unit
  // within a second, then none at all.
  float released = X();
  Wait(1);
  float rested = X();
  Wait(0.5f);
  EXPECT_GT(rested, released + 0.5f);
  EXPECT_FLOAT_EQ(X(), rested);
  // Each layer moves by its rate times the camera's way. If the camera goes 10 units, the
  // background goes 1.5 along with it and foreground2 goes 3.5 the other way.
  for (const Layer& layer : layers)
    EXPECT_NEAR(layer.transform->Position().x - layer.start, layer.rate * (X() - start), 0.01f);
}

TEST_F(Maps, StayNearAFingerWhoseFlickFallsIntoOneLongFrame) {
  Win(44);
  Open();
  float start = X();
  Input::Press(0, {1200, 700});
  Wait(0.05f);
  Input::Move(0, {700, 700});
  // The whole 500-pixel move lands in one frame of 0.3 seconds. The map must follow it, yet the
  // speed drawn from that frame must not throw it far away.
  Loop::Frame(0.3f);
  Input::Release(0);
  Wait(2);
  EXPECT_GT(X(), start + 5);
  EXPECT_LT(X(), start + 25);
}

TEST_F(Maps, OpenADayUnderAFingerThatSlipsAndNotUnderOneThatPullsTheMap) {
  Open();
  auto pull = [](float pixels, int frames) {
    // The marker's place on screen is worked out anew for each pull, because the pull before may
    // have moved the map.
    Vector2 day = Camera::Main()->WorldToScreen(SceneObject::FindInScenes("Marker (1)")->transform.Position());
    Input::Press(0, day);
    Loop::Frame(0.02f);
    for (int i = 1; i <= frames; i++) {
      Input::Move(0, day + Vector2{pixels * static_cast<float>(i) / static_cast<float>(frames), 0});
      Loop::Frame(0.02f);
    }
    Input::Release(0);
    Wait(0.5f);
    return Saved::Has("MapMarkerClicked");
  };
  // This pull goes only 1.5 pixels a frame but 90 in all, so the total has to count and not the
  // single step. It must come first: the saved click flag would stay set and spoil a later check
  // for false.
  EXPECT_FALSE(pull(-90, 60));
  EXPECT_TRUE(pull(Touchables::dragThreshold - 1, 2));
}

TEST_F(Maps, OpenADayThoughAThumbThatHoldsThePhoneLiesOnAnArrow) {
  // Finger 1 is already down when the map loads and stays down during the tap of finger 0, which
  // still has to reach the marker.
  Input::Press(1, {1590, 450});
  Wait(0.05f);
  Open();
  Input::Press(0, Camera::Main()->WorldToScreen(SceneObject::FindInScenes("Marker (1)")->transform.Position()));
  Wait(0.05f);
  Input::Release(0);
  Wait(0.05f);
  EXPECT_TRUE(Saved::Has("MapMarkerClicked"));
  Input::Release(1);
  Wait(0.05f);
}

TEST_F(Maps, RockTheNextDayOrLetItBlinkByNight) {
  Ref<LevelData> day = InitController::GetLevelDataByIndex(0);
  // A reference into the shared level record, so each round changes what the next Open reads.
  // Night comes first, which leaves the flag off at the end.
  bool& isNight = day->darkModeContainer.isDarkModeEnable;
  for (bool night : {true, false}) {
    isNight = night;
    Open();
    Ref<SpriteRenderer> plate = SceneObject::FindInScenes("Marker (1)")->Get<MainMapMarker>()->nameplate0;
    float widestAngle = 0;
    int flashes = 0;
    for (int frame = 0; frame < 7 * 60; frame++) {
      bool wasLit = plate->sprite == Map().darkModeMarkerLightOn;
      Wait(0.01f);
      // Counts only the change from unlit to lit, so a light that stays on for many frames is one
      // flash.
      flashes += !wasLit && plate->sprite == Map().darkModeMarkerLightOn;
      // The remainder folds the angle into -180 to 180 degrees, so a swing to 350 counts as 10 and
      // not as 350.
      widestAngle = std::max(widestAngle, std::fabs(std::remainder(plate->transform.LocalAngle(), 360.f)));
    }
    EXPECT_EQ(flashes, night ? 2 : 0);
    EXPECT_NEAR(widestAngle, night ? 0 : 10, 0.5f);
  }
}

TEST_F(Maps, LoadNothingForADayThatIsNotInstalled) {
  Open();
  // Raised after the map was built, so the allowed count alone would let day 95 through; the click
  // still must not start loading.
  Progress().allowedLevelCount = 100;
  Map().LastOpenedLevelMarker()->OnClickPlateLevel(95);
  EXPECT_FALSE(LoadingScreen::instance->IsLoading());
}

TEST_F(Maps, StayFreeWhenAWindowDoesNotOpen) {
  ExpectError("LoadDLC");
  Open();
  // The window fails to load here, and a block on the map's input that was set for it would
  // otherwise never be lifted.
  FindAny<Logic::UI::UIMainMap>()->OnButtonClickLoadLevel();
  Wait(1);
  EXPECT_FALSE(InputManager::Instance().isMapBlockInput);
}

TEST_F(Maps, StandOnTheLastMarkerWhenTheSavedLevelLiesBeyond) {
  // A saved level far past the last marker has to be brought down to the last valid index.
  TankModeManager::LevelsModel()->SetLastLevel(500);
  Scenes::LoadNow("TankModeMapScene");
  Wait(1);
  EXPECT_EQ(View().GetLastOpenedLevelAtMap(), std::ssize(Map().LevelMarkers()) - 1);
}

TEST_F(Maps, SayNothingOfALockOnTheOpenTankIsland) {
  Open();
  SceneObject& object = SceneObject::Create("TankIsland");
  // Kept inactive while it is put together, so the island has its data before the presenter's
  // OnCreated is called by hand.
  object.SetActive(false);
  auto& island = object.Add<MainMapIsland>();
  island.islandData = MapIslandContainer::Instance().tankSummer;
  object.Add<TankModeLockedInfoPresenter>().OnCreated();
  auto& title = SceneObject::Create("Title").Add<TankModeIslandTitle>();
  island.ClickedWhenLocked(island);
  Wait(1);
  EXPECT_FALSE(title.object.IsActive());
  EXPECT_EQ(Window(), "");
}

TEST_F(Maps, LeadToTheNextIslandOnlyAfterTheLastDay) {
  MakeTwoIslands();
  Win(19);
  Open();
  Ref<CanvasGroup> onward = SceneObject::FindInScenes("Right")->transform.Find("Slide/NextIsland")->Get<CanvasGroup>();
  ASSERT_TRUE(Map().cloudsAtEnd->IsActive());
  // A target far beyond the end brings the camera to the edge of the map; with 19 of 20 days won
  // the way onward stays shut even there.
  View().MoveTo(999);
  Wait(1);
  EXPECT_FALSE(onward->interactive);

  // The map isn't opened again, so the button has to take up the new progress while the scene
  // runs.
  Win(20);
  Wait(1);
  ASSERT_TRUE(onward->interactive);
  onward->Get<Button>()->Click();
  // Caught in the middle of the passage, when input must be blocked; two seconds later the block
  // has to be gone again.
  Wait(0.6f);
  EXPECT_TRUE(InputManager::Instance().isMapBlockInput);
  Wait(2);
  EXPECT_FALSE(InputManager::Instance().isMapBlockInput);
  EXPECT_EQ(Map().CurrentIsland().Get(), &second);
  EXPECT_EQ(Map().LevelMarkers().front()->Name(), "Marker 21");
}

TEST_F(Maps, ReturnOnceToTheIslandOfALevelLeftInPause) {
  MakeTwoIslands();
  Win(25);
  // Day 21 onward lies on the second island, so without this snapshot 25 wins would open that one.
  // The snapshot works for one opening, and one from the tank mode doesn't count at all.
  LoadingScreen::instance->SceneSnapshots["UIPauseWindow"] = {SceneIndex::LevelScene, 3, false};
  Open();
  EXPECT_EQ(Map().CurrentIsland().Get(), &first);
  Open();
  EXPECT_EQ(Map().CurrentIsland().Get(), &second);
  LoadingScreen::instance->SceneSnapshots["UIPauseWindow"] = {SceneIndex::TankMode, 3, false};
  Open();
  EXPECT_EQ(Map().CurrentIsland().Get(), &second) << "the castle's road leads to no tank";
}

TEST_F(Maps, CountTheStarsOfTheThirtyDaysThatArePlayed) {
  // Thirty days of three stars make 90. After 44 wins the player is in the second thirty, where 44
  // - 30 = 14 stars are earned.
  for (auto [days, stars] : {std::pair{10, "10/90"}, {44, "14/90"}}) {
    Win(days);
    Open();
    Wait(2);
    EXPECT_EQ(SceneObject::FindInScenes("StarsOfThirtyDays")->GetBelow<Text>()->text, stars);
  }
}

TEST_F(Maps, ShowTheClosingEpisodeAloneOnAnIslandWithoutEpisodes) {
  MakeTwoIslands();
  Win(25);
  // Only the first island's 20 days are allowed, while 25 wins lead to the second, which is left
  // with none to show.
  Progress().allowedLevelCount = 20;
  ExpectError("has no episode");
  Open();
  EXPECT_TRUE(Map().lastEpisodeTemplate->object.IsActive());
  FindAny<Logic::UI::UIMainMap>()->OnButtonClickMainMenu();
  EXPECT_TRUE(LoadingScreen::instance->IsLoading());
}

TEST_F(Maps, PutAnOwlOverADayThatHasCards) {
  Ref<LevelData> day = InitController::GetLevelDataByIndex(1);
  // The shared record gets two owls and a crow for as long as the map is being built, and its own
  // list straight afterwards. The marker counts the owls only, hence "0/2".
  auto gifts = std::exchange(day->birdSettings.bonusInLevel, {{BonusType::Owl}, {BonusType::Crow}, {BonusType::Owl}});
  Open();
  day->birdSettings.bonusInLevel = gifts;
  Ref<MainMapLevelCardMarker> owl = SceneObject::FindInScenes("Marker (2)")->Get<MainMapMarker>()->levelCardMarker;
  ASSERT_TRUE(owl);
  EXPECT_EQ(owl->text->text, "0/2");
}

TEST_F(Maps, MarkADayWithABossAndOpenItsChestOnceWon) {
  for (bool won : {false, true}) {
    // Nine wins make day 10 the next to play, with its chest closed; the tenth win opens it. The
    // boss plate stays the same.
    Win(won ? 10 : 9);
    Open();
    Ref<MainMapMarker> day = SceneObject::FindInScenes("Marker (10)")->Get<MainMapMarker>();
    EXPECT_EQ(day->nameplate0->sprite, Content::Load<Sprite>("Map/Markers/BossPlate"));
    EXPECT_EQ(day->chestToggle->Get<SpriteRenderer>()->sprite,
              Content::Load<Sprite>(won ? "Map/Markers/OpenChest" : "Map/Markers/Chest"));
  }
}

TEST_F(Maps, PayEachStarRewardOnceWhenItIsEarned) {
  TankProgress tank;
  // The first ten levels hold 24 stars and the next ten 30. Reward 1 accordingly pays on page 1
  // but not on page 0, and page 2 has nothing to pay for.
  TankModeManager::LevelsModel()->SetLevelStatistics({3, 3, 3, 3, 3, 3, 3, 3, 0, 0, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3});
  struct {
    int reward, page, gold;
  } claims[] = {{0, 0, 50}, {0, 0, 0}, {1, 0, 0}, {0, 1, 100}, {1, 1, 200}, {0, 2, 0}, {2, 1, 390}};
  for (auto [reward, page, gold] : claims) {
    EXPECT_TRUE(StarsMapRewards::IsAnyRewardNotReceived());
    // Emptied before each claim, so the money afterwards is exactly what that claim paid. A
    // repeated claim, such as the second {0, 0}, pays 0.
    Progress().SetPlayerMoney(0);
    StarsMapRewards::GiveReward(reward, page);
    EXPECT_EQ(Progress().GetPlayerMoney(), gold) << reward << " on page " << page;
  }
  EXPECT_FALSE(StarsMapRewards::IsAnyRewardNotReceived());
}
}  // namespace
