/*
 * Plays whole levels in game time and checks their course: when waves come, how many enemies stand
 * at once, what is paid, and how a level is won, lost or continued. A test sets up waves, begins
 * the level, waits and then compares the enemies, the money and what the display was told. The
 * times waited lie just before and just after the moment something is due. The last two tests ask
 * the level directly for places to spawn at.
 */
#include <numeric>

#include "game/level/LevelView.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "tests/level/LevelTest.h"

using Course = LevelTest;

TEST_F(Course, LeadsFromTheFirstEnemyToTheWin) {
  LevelWave first = WaveOf({Targets(1)});
  // This pause is checked below: 1.9 seconds after the kill nobody has come, and 1.2 seconds later
  // the next enemy is there.
  first.nextWaveSpawnDelay = 2;
  display->windowsClosed = false;
  Begin({first, WaveOf({Targets(2, 1, 2)})});
  Wait(5);
  EXPECT_FALSE(level->GetCurrentPlayer()) << "first the windows before the level are closed";
  EXPECT_EQ(display->total, 3);

  display->windowsClosed = true;
  // The player may shoot first; the enemy comes only in the 0.3 seconds after this.
  Wait(2.6f);
  EXPECT_TRUE(level->GetCurrentPlayer()->IsWeaponEnabled);
  EXPECT_TRUE(Enemies().empty());
  Wait(0.3f);
  ASSERT_EQ(Enemies().size(), 1u);

  Kill(Enemies().front());
  EXPECT_EQ(Money(), 20);
  Wait(1.9f);
  EXPECT_TRUE(Enemies().empty()) << "the next wave lets the player breathe";
  Wait(1.2f);
  EXPECT_EQ(Enemies().size(), 1u);

  EXPECT_EQ(FightToTheEnd(), 2);
  EXPECT_EQ(display->ends, std::vector{true});
  EXPECT_EQ(display->killed, 3);
  // The one enemy of the first wave paid 20, the two of the second 35 each, which makes 90.
  EXPECT_EQ(Money(), 20 + 35 + 35);
  EXPECT_EQ(Statistics().CoinsValueInLevel(), 90);
  EXPECT_EQ(Statistics().enemiesKilledInLevel, 3);
  EXPECT_FALSE(level->GetCurrentPlayer()->IsWeaponEnabled);

  // The level has ended already, so a late loss must not add a second entry to the ends.
  level->PlayerKilled();
  EXPECT_EQ(display->ends, std::vector{true}) << "what is won stays won";
}

TEST_F(Course, IsLostWithThePlayersWeapon) {
  Begin({WaveOf({Targets(3, 2)}, 2)});
  Wait(5);
  ASSERT_EQ(Enemies().size(), 2u);
  level->GetCurrentPlayer()->weapon->WeaponDestroyed();
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_FALSE(Enemies().front()->IsWeaponEnabled);

  Kill(Enemies().front());
  EXPECT_EQ(Money(), 20) << "a last shot that hits is still paid";
  // The money is paid, but after the loss the kill no longer counts on the display.
  EXPECT_EQ(display->killed, 0);
  Wait(5);
  EXPECT_EQ(Enemies().size(), 2u) << "nobody else comes";
}

TEST_F(Course, BringsBackTheWholeWaveAfterAContinue) {
  Begin({WaveOf({Targets(3, 2)}, 2)});
  Wait(5);
  Ref<WeaponController> lost = level->GetCurrentPlayer();
  lost->weapon->WeaponDestroyed();
  Wait(3);
  EventManager::continueLevel();
  Wait(1);
  EXPECT_FALSE(lost);
  EXPECT_TRUE(level->GetCurrentPlayer()->IsWeaponEnabled);
  EXPECT_TRUE(Enemies().empty());
  // The loss is already noted there, and only what follows the continue is to be compared.
  display->ends.clear();
  EXPECT_EQ(FightToTheEnd(), 3);
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Course, SendsBirdsAgainAfterAContinue) {
  Begin({WaveOf({Targets(3)})});
  Wait(3.5f);
  level->PlayerKilled();
  Wait(3);
  // The count is taken 3 seconds after the loss, so that what was already under way does not
  // disturb it.
  int before = level->birdsAwaited;
  Wait(3);
  EXPECT_EQ(level->birdsAwaited, before) << "none comes to a lost tower";
  EventManager::continueLevel();
  Wait(3.5f);
  EXPECT_GE(level->birdsAwaited, before + 3);
}

TEST_F(Course, TellsTwoGroupsOfTheSameEnemyApart) {
  // Both groups hold the same enemy. If their counts were mixed up, fewer or more than 1 + 2 would
  // have to be killed.
  LevelWave wave = WaveOf({Targets(1), Targets(2)});
  wave.orderedSpawn = true;
  Begin({wave});
  EXPECT_EQ(FightToTheEnd(), 3);
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Course, SendsNoMoreAtOnceThanTheWaveAllows) {
  struct {
    int onScreen, ofOneGroup;
    // The smaller of the two limits decides. Each row has more enemies waiting than may come, and
    // 12 seconds are enough for one too many to show.
    size_t come;
  } limits[] = {{1, 3, 1}, {3, 1, 1}, {2, 3, 2}};
  for (auto [onScreen, ofOneGroup, come] : limits) {
    Begin({WaveOf({Targets(3, ofOneGroup)}, onScreen)});
    Wait(12);
    EXPECT_EQ(Enemies().size(), come) << onScreen << " on the screen, " << ofOneGroup << " of one group";
    // Each row needs a fresh level. The last SetUp leaves one for the TearDown that the test
    // framework calls itself.
    TearDown();
    SetUp();
  }
}

TEST_F(Course, PaysForSeveralWithOneShot) {
  Begin({WaveOf({Targets(1)})});
  Wait(1);
  struct {
    int number, gold;
  } rewards[] = {{2, 10}, {3, 20}, {4, 30}, {5, 40}, {6, 0}};
  // Each enemy beyond the first adds 10, up to 40 for five; six pay nothing. Together this makes
  // the 100 checked at the end.
  for (auto [number, gold] : rewards) {
    int before = Money();
    projectiles->MultiKill(number);
    EXPECT_EQ(Money() - before, gold) << number;
  }
  EXPECT_EQ(Statistics().CoinsAmountForKilledEnemies, 100);
}

TEST_F(Course, PaysNothingForAnEnemyThatBlowsItselfUp) {
  Begin({WaveOf({Targets(1)})});
  Wait(3);
  // Such an enemy pays nothing but still counts as killed, so the level can be won.
  Enemies().front()->IsSelfDestructs = true;
  Kill(Enemies().front());
  EXPECT_EQ(Money(), 0);
  EXPECT_EQ(Statistics().enemiesKilledInLevel, 1);
  EXPECT_EQ(display->ends, std::vector{true});
}

TEST_F(Course, PlacesEnemiesWhereTheWaveWantsThem) {
  Begin({WaveOf({Targets(1)})});
  Wait(0.1f);
  // Two flags in one value. Their areas are the upper right and the lower left part of the whole
  // region, and do not touch.
  auto corners = static_cast<EnemySpawnRegions>(4 + 64);
  struct {
    EnemySpawnRegions regions;
    std::vector<Rect> areas;
  } wishes[] = {{EnemySpawnRegions::None, {{0.45f, 0.2f, 0.36f, 0.57f}}},
                {EnemySpawnRegions::MiddleCenter, {{0.57f, 0.37f, 0.12f, 0.19f}}},
                {corners, {{0.69f, 0.56f, 0.12f, 0.19f}, {0.45f, 0.2f, 0.12f, 0.17f}}}};
  for (int hand : {1, 0}) {
    DataManager::instance->SetControlHand(hand);
    // For the other hand the camera looks from behind, which swaps left and right. Below, x is
    // turned back with 1 - x, so the same areas serve both hands.
    Camera::Main()->transform.SetLocalAngles({0, hand ? 0 : 180.0f, 0});
    level->GetCurrentPlayer()->weapon->transform.SetPosition(LevelView::ToWorld({0.1f, 0.3f}));
    for (const auto& [regions, areas] : wishes) {
      std::vector<int> hits(areas.size());
      for (int i = 0; i < 100; i++) {
        Vector2 share = Camera::Main()->WorldToViewport(level->GetSpawnPosition(regions));
        if (!hand) share.x = 1 - share.x;
        for (size_t area = 0; area < areas.size(); area++) hits[area] += areas[area].Contains(share);
      }
      // Each area must be hit at least once, and as the areas of a wish do not overlap, a sum of
      // 100 means that no place fell outside.
      for (int count : hits) EXPECT_GT(count, 0) << ToText(regions);
      EXPECT_EQ(std::accumulate(hits.begin(), hits.end(), 0), 100) << ToText(regions);
    }
  }
}

TEST_F(Course, KeepsEnemiesApartAndInView) {
  Begin({WaveOf({Targets(2, 2)}, 2)});
  Wait(3);
  Ref<EnemyWeaponController> there = Enemies().at(0);
  // The unit, the tower and the stone are set far apart, so that each place below is refused for a
  // single reason. The first place is 10 units from both the unit and the stone and is free; 6
  // from the unit or 3 from the stone is too near.
  there->transform.SetPosition({20, 0});
  level->GetCurrentPlayer()->weapon->transform.SetPosition({-18, -4});
  SceneObject& stone = SceneObject::Create("Stone");
  stone.SetTag("Projectile");
  stone.transform.SetPosition({0, 0});
  stone.Add<BoxCollider>();
  struct {
    Vector2 place;
    bool free;
    const char* why;
  } places[] = {{{10, 0}, true, "free"},
                {{14, 0}, false, "another unit"},
                {{3, 0}, false, "something flies there"},
                {{37, -10}, false, "cut off"},
                {{-13, 0}, false, "on the player's tower"},
                {{10, 18}, false, "under the upper edge"}};
  for (auto [place, free, why] : places)
    EXPECT_EQ(level->CheckSpawnPlace(0, there, place, {}, true, true), free) << why;
}
