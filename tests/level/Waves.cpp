/*
 * Tests how a level brings its enemies in, where it puts them and how it ends. Most tests describe
 * waves as data, call Begin, let enough time pass for the enemies to come, and then look at their
 * places or at the ends that the display noted. Places can differ from run to run, so some tests
 * ask for many of them and check a bound that each has to keep.
 */
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/core/scenes/InputManager.h"
#include "game/level/LevelView.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "tests/ExpectError.h"
#include "tests/level/LevelTest.h"

namespace {

class Waves : public LevelTest {
 protected:
  // In percent of the view's width, in the order in which they came.
  static std::vector<int> Lanes() {
    // Only for waves of drivers, since every enemy's StandInDriver is used unchecked. A
    // destination at 0.45 of the view's width becomes 45.
    std::vector<int> lanes;
    for (const auto& enemy : Enemies())
      lanes.push_back(RoundToInt(100 * LevelView::ToShare({enemy->Get<StandInDriver>()->destination, 0}).x));
    return lanes;
  }
  void Continue() {
    // Without this, FightToTheEnd would stop at the earlier loss before a single frame.
    display->ends.clear();
    EventManager::continueLevel();
  }
};

}  // namespace

TEST_F(Waves, PushEarlierDriversTowardsThePlayer) {
  Begin({WaveOf({Units("Driver", 9, 4)}, 4)});
  Wait(10);
  EXPECT_EQ(Lanes(), (std::vector{45, 65, 85})) << "the fourth finds no lane";
  // With the middle one gone, the third moves up from 85 to 65 and a newcomer takes 85, so the
  // list reads as before.
  Kill(Enemies().at(1));
  Wait(2);
  EXPECT_EQ(Lanes(), (std::vector{45, 65, 85}));

  level->PlayerKilled();
  Continue();
  Wait(10);
  EXPECT_EQ(Lanes(), (std::vector{45, 65, 85})) << "those that were taken back hold no lane";
}

TEST_F(Waves, SendADriverInBehindWhoHasOnlyJustSetOut) {
  Begin({WaveOf({Units("Driver", 2, 2)}, 2)});
  while (Enemies().empty()) Wait(0.1f);
  Enemies()[0]->partForCheckWeaponCanGetDamage = Enemies()[0]->object.Add<SimpleWeaponPart>();
  Wait(3);
  ASSERT_EQ(Enemies().size(), 2u);
  // These drivers stay where they came in, so the second has to appear more than 12 units further
  // right instead of on top of the first.
  EXPECT_GT(Enemies()[1]->transform.Position().x, Enemies()[0]->transform.Position().x + 12);
}

TEST_F(Waves, KeepIslandsAboveWhatDrives) {
  Begin({WaveOf({Targets(2, 2), Units("Driver", 1)}, 3)});
  Wait(8);
  ASSERT_EQ(Enemies().size(), 3u);
  // Comparing the two conditions checks both directions: what flies is in the upper half, what
  // drives is in the lower.
  for (const auto& enemy : Enemies())
    EXPECT_EQ(LevelView::ToShare(enemy->transform.Position()).y >= 0.5f, !enemy->CheckGroundWeapon());
}

TEST_F(Waves, SetAParasiteOnTheIslandOfItsHost) {
  LevelWaveCatapult hosts = Units("Host", 1);
  hosts.spawnRegions = EnemySpawnRegions::TopCenter;
  // The parasites are listed first and the order is binding, yet the host has to come before them,
  // as they need something to hang on.
  LevelWave wave = WaveOf({Units("Parasite", 2, 2), hosts}, 3);
  wave.orderedSpawn = true;
  Begin({wave});
  Wait(8);
  ASSERT_EQ(Enemies().size(), 3u);
  Ref<EnemyWeaponController> host = Enemies()[0], guest = Enemies()[1];
  EXPECT_EQ(host->GetWeaponName(), "Host") << "it comes first, whatever the order";
  EXPECT_EQ(guest->connectedTo, host);
  // The sum puts the guest 2 units to the left of its host.
  EXPECT_NEAR(guest->transform.Position().x, host->transform.Position().x - 6 + 2 + 2, 0.01f);
  EXPECT_FALSE(Enemies()[2]->connectedTo) << "a host takes one";
}

// Under the deck of the tower no shot reached it, and the day never ended.
TEST_F(Waves, HangNoParasiteOfItsOwnBelowTheTower) {
  for (int i = 0; i < 300; i++) {
    // Depends on the view alone, so no level has to begin. The lower left, up to 55 percent both
    // ways, is where no place may fall.
    Vector2 place = LevelView::ToShare(Logic::Global::LevelLogic::GetParasiteSpawnPosition());
    EXPECT_TRUE(place.x > 0.55f || place.y > 0.55f) << place.x << " " << place.y;
  }
}

// On a tablet the nearest places are above the tower, where an island's own rock kept every shot off, and most enemies
// threw over the player.
TEST_F(Waves, HangNoIslandOverThePlayersWeapon) {
  Begin({WaveOf({Targets(1)})});
  Wait(1);
  // With a height of 45 the view is now just 60 units wide, which moves the left region close to
  // the player.
  Camera::Main()->aspect = 4.0f / 3;
  // The muzzle comes to (-13, -0.6).
  const Vector2 weapon{-18, -4.6f}, muzzle = weapon + Vector2{5, 4};
  level->GetCurrentPlayer()->weapon->transform.SetPosition(weapon);
  for (int i = 0; i < 100; i++) {
    // The rim is taken 10 units left of the island's middle. An island at (20, 12) has it at (10,
    // 12), which is 23 across and 12.6 up from the muzzle, about 29 degrees, and so passes.
    Vector2 rim = level->GetSpawnPosition(EnemySpawnRegions::TopLeft) - Vector2{10, 0};
    EXPECT_LT((rim - muzzle).Angle(), 35);
  }
}

TEST_F(Waves, SinkNoIslandBehindTheRoadWhileThereIsRoom) {
  Begin({WaveOf({Targets(16)})});
  // One target at a time, killed before the next, so each of the 16 finds the room free.
  for (int i = 0; i < 16; i++) {
    Wait(3);
    ASSERT_EQ(Enemies().size(), 1u);
    EXPECT_TRUE(LevelView::IsOverRoad(Enemies()[0]->transform.Position()));
    Kill(Enemies()[0]);
  }
}

// The rocks that a wave hangs up stay until a shot breaks them, and nobody came to be shot at.
TEST_F(Waves, HangAnIslandElsewhereWhereARockFillsItsRegion) {
  LevelWaveCatapult island = Targets(1);
  island.spawnRegions = EnemySpawnRegions::TopCenter;
  Begin({WaveOf({island})});
  SceneObject& rock = SceneObject::Create("Rock");
  rock.SetTag("ObstaclePart");
  rock.transform.SetPosition(LevelView::ToWorld({0.63f, 0.655f}));
  // ToWorld gives a position, so the view's corner is subtracted to get a size. The rock spans
  // 0.57 to 0.69 across and 0.56 to 0.75 up, which fills the region.
  rock.Add<BoxCollider>().SetSize(LevelView::ToWorld({0.12f, 0.19f}) - LevelView::ToWorld({0, 0}));
  Wait(5);
  EXPECT_EQ(Enemies().size(), 1u);
  Destroy(Ref<SceneObject>(rock));
}

// Elsewhere than in its region, an island of Day 33 hung where the slingshot only struck its rim.
TEST_F(Waves, HangAnIslandWhereTheLastOneFellOnceThatIsGone) {
  LevelWaveCatapult first = Targets(1), second = Units("Host", 1);
  first.spawnRegions = second.spawnRegions = EnemySpawnRegions::TopCenter;
  LevelWave wave = WaveOf({first, second});
  wave.orderedSpawn = true;
  Begin({wave});
  Wait(3);
  ASSERT_EQ(Enemies().size(), 1u);
  // Enlarged so that the fallen one blocks the whole region until it is gone. The next has to wait
  // for that and not move elsewhere.
  Enemies()[0]->colliderForSpawnCheck->SetSize({16, 16});
  Kill(Enemies()[0]);
  Wait(8);
  ASSERT_EQ(Enemies().size(), 1u);
  Vector2 place = LevelView::ToShare(Enemies()[0]->transform.Position());
  // These bounds enclose the top centre region, the only one the second entry allows.
  EXPECT_TRUE(place.x > 0.56f && place.x < 0.7f && place.y > 0.55f) << place.x << " " << place.y;
}

TEST_F(Waves, AnnounceABossWhoseFallEndsAnEndlessEscort) {
  LevelWaveCatapult boss = Units("Boss", 1), escort = Targets(1);
  boss.useAdditionalSettings = escort.useAdditionalSettings = true;
  boss.settings.killEndsRound = escort.settings.unlimitedSpawn = true;
  LevelWave wave = WaveOf({boss, escort}, 2);
  // The boss has to come first, because the indexes below take him as 0 and his escort as 1.
  wave.orderedSpawn = true;
  // Created before the level begins, so that it is there to block the input when the boss arrives.
  SceneObject::Create("Entrance").Add<BlockInputWhenBossArrived>();
  Begin({wave});
  Wait(1);
  EXPECT_TRUE(level->IsBossInLevel);
  // The escort's count is 1, yet he comes again after each of three deaths, because his spawning
  // is unlimited.
  for (int round = 0; round < 3; round++) {
    Wait(8);
    ASSERT_EQ(Enemies().size(), 2u);
    Kill(Enemies()[1]);
  }
  EXPECT_TRUE(level->IsBossAppears());
  EXPECT_FALSE(InputManager::instance->IsInputActive());
  Kill(Enemies()[0]);
  // The boss's death alone ends the round and wins the level, though the escort would go on
  // coming.
  Wait(2);
  EXPECT_EQ(display->ends, std::vector{true});
  EXPECT_FALSE(level->IsBossAppears());
}

TEST_F(Waves, GoOnWithoutAnEnemyThatHasNoTemplate) {
  ExpectError("there is no enemy Missing");
  // The first wave holds nobody who can come and has to be passed over; the second leaves one
  // target, hence a single kill.
  Begin({WaveOf({Units("Missing", 2)}), WaveOf({Units("Missing", 1), Targets(1)})});
  EXPECT_EQ(FightToTheEnd(), 1);
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Waves, ComeAgainAfterALossThatOthersDeclared) {
  Begin({WaveOf({Targets(2)})});
  Wait(4);
  // Declared through the event and not by the level itself, while the first target is on screen.
  // He is taken back and not counted as beaten, so 2 kills are still needed afterwards.
  EventManager::EndGame(false);
  Wait(4);
  Continue();
  Wait(1);
  EXPECT_EQ(FightToTheEnd(), 2);
}

TEST_F(Waves, AreWonOnlyWhenTheBonusFlierHasLeft) {
  Begin({WaveOf({Targets(1)})});
  // Set by hand in place of a real flier. While it is true, the last kill only marks the level as
  // won, and the display hears of it with winLevel.
  InfoGameplayController::instance->isBirdOnScreen = true;
  Wait(4);
  Kill(Enemies().at(0));
  EXPECT_TRUE(display->ends.empty());
  EXPECT_TRUE(InfoGameplayController::instance->isLevelWin);
  InfoGameplayController::instance->isBirdOnScreen = false;
  EventManager::winLevel();
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Waves, AreWonByWhoFallsWhileHisWinWaits) {
  Begin({WaveOf({Targets(1)})});
  InfoGameplayController::instance->isBirdOnScreen = true;
  Wait(4);
  Kill(Enemies().at(0));
  // The win is already decided, so the player's fall delivers it at once instead of a loss. The
  // later winLevel must not add a second end.
  level->PlayerKilled();
  EXPECT_EQ(display->ends, std::vector{true});
  EventManager::winLevel();  // the flier leaves
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Waves, OfASecretLevelPayNothingYet) {
  Begin({WaveOf({Targets(2)})});
  Wait(4);
  // Changed after the start, so that the level begins as usual and only the reward is treated as
  // that of a secret level. The 20 gold goes to the statistics, while the player's money stays at
  // 0.
  InitController::instance->levelType = LevelType::Secret;
  Kill(Enemies().at(0));
  EXPECT_EQ(Money(), 0);
  EXPECT_EQ(Statistics().earnedGoldInSecretLevel, 20);
  EXPECT_EQ(Statistics().CoinsValueInLevel(), 20);
}
