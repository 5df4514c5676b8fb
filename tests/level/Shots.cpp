/*
 * Tests what becomes of projectiles: how shots count for accuracy, when they earn gold, and how
 * the pools hand them out. No test here begins a level; they work directly on the projectile
 * control and the statistics. The player's pool has to be prepared before a ball can be taken from
 * it, and reloading and missing are settled only as frames pass.
 */
#include "game/core/events/GameEventType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "tests/ExpectError.h"
#include "tests/level/LevelTest.h"

using Logic::Global::IShotToken;
using Logic::Global::PlayerShotsStatisticUpdater;
using Logic::Projectile::BaseProjectile;

namespace {
// Stands outside the fixture because the listener is a plain function with no object to keep a
// count in.
int goldChanges;
void OnGoldChange(const Hashtable&) { goldChanges++; }

class Shots : public LevelTest {
 protected:
  void SetUp() override {
    LevelTest::SetUp();
    // The statistics are one shared instance, so numbers left by an earlier test could otherwise
    // count here.
    Statistics().ResetStatisticLevel();
  }
  // As a launcher does it.
  Ref<BaseProjectile> Load(GameSide side) {
    // Needs a prepared pool. Even an enemy's ball is taken from the player's pool here; only the
    // side given to it on spawning makes it an enemy's.
    Ref<BaseProjectile> ball = projectiles->GetProjectileFromPlayerPool();
    ball->SpawnProjectileAtCatapult(side, projectiles->transform, 1);
    return ball;
  }
};
}  // namespace

TEST_F(Shots, CountOnceHoweverManyOfTheirProjectilesHit) {
  EXPECT_EQ(Statistics().AccuracyInLevel(), 0);
  std::shared_ptr<IShotToken> shots[3];
  for (auto& shot : shots) shot = PlayerShotsStatisticUpdater::RegisterPlayerShot();
  // This token belongs to the second shot, so its hit and that shot's own count as one. The
  // dummy's hit counts for nobody. One of three shots gives 33.3 percent, reported as 33, and with
  // no shots at all the accuracy is 0.
  auto second = shots[1]->GetSingleUseToken();
  shots[1]->Hit();
  second->Hit();
  PlayerShotsStatisticUpdater::DummyShotToken()->Hit();
  EXPECT_EQ(Statistics().amountHitWithWeapon, 1);
  EXPECT_EQ(Statistics().AccuracyInLevel(), 33);
}

TEST_F(Shots, HaveMissedWhenTheFrameEndsWithoutAHit) {
  projectiles->PreparePlayerProjectilesPool();
  for (bool hitsInTime : {true, false}) {
    auto shot = PlayerShotsStatisticUpdater::RegisterPlayerShot();
    Ref<BaseProjectile> ball = Load(GameSide::Player1);
    ball->SetStatisticsShotToken(shot);
    // Held beyond the ball's return to the pool, because the hit may be reported after it, as long
    // as the same frame lasts.
    auto own = ball->StatisticsShotToken();
    ball->ReturnToPool();
    if (hitsInTime) own->Hit();
    Wait(0.1f);
    // In the first round this repeats a hit that already counted; in the second it comes 6 frames
    // too late and the shot stays a miss.
    own->Hit();
    EXPECT_EQ(shot->IsHitted(), hitsInTime);
  }
}

TEST_F(Shots, HitWhatTheOtherSideHasShot) {
  projectiles->PreparePlayerProjectilesPool();
  for (GameSide other : {GameSide::Player1, GameSide::AI}) {
    auto shot = PlayerShotsStatisticUpdater::RegisterPlayerShot();
    Ref<BaseProjectile> mine = Load(GameSide::Player1), theirs = Load(other);
    mine->SetStatisticsShotToken(shot);
    // Meeting a ball of the player's own side must leave the shot without a hit; only the AI's
    // counts.
    PlayerShotsStatisticUpdater::TryRecordProjectilesHit(*mine, *theirs);
    EXPECT_EQ(shot->IsHitted(), other == GameSide::AI);
  }
}

TEST_F(Shots, ThatMeetAnEnemysInFlightEarnGoldOnce) {
  projectiles->PreparePlayerProjectilesPool();
  // Gold is paid only for an enemy's ball in flight: a resting one and one of the player's own
  // side bring 0. The second touch adds nothing, so the sum is 2 and not 4.
  for (auto [other, flies, gold] :
       {std::tuple{GameSide::AI, true, 2}, {GameSide::AI, false, 0}, {GameSide::Player1, true, 0}}) {
    Ref<BaseProjectile> mine = Load(GameSide::Player1), theirs = Load(other);
    mine->Shoot({10, 0}, true);
    if (flies) theirs->Shoot({-10, 0}, true);
    int before = Money();
    for (int touch = 0; touch < 2; touch++) theirs->CheckProjectileForDestruction(*mine);
    EXPECT_EQ(Money() - before, gold);
  }
}

TEST_F(Shots, LeaveTheFirstCauseOfALoss) {
  // The first cause stays until the statistics are reset; the second call changes nothing.
  Statistics().SetLostCause(LostCause::TowerKilled);
  Statistics().SetLostCause(LostCause::WeaponKilled);
  EXPECT_EQ(Statistics().LostCause(), LostCause::TowerKilled);

  // The coins are set before the listener is added, so the counter sees the reset alone: from 30
  // to 0 without an event.
  Statistics().SetCoinsValueInLevel(30);
  EventManager::AddListener(GameEventType::ON_GAME_GOLD_CHANGE, &OnGoldChange);
  goldChanges = 0;
  Statistics().ResetStatisticLevel();
  EXPECT_EQ(Statistics().LostCause(), LostCause::None);
  EXPECT_EQ(Statistics().CoinsValueInLevel(), 0);
  EXPECT_EQ(goldChanges, 0);
}

TEST_F(Shots, TakeTheOldestProjectileWhenAllAreFlying) {
  projectiles->PreparePlayerProjectilesPool();
  std::vector<Ref<BaseProjectile>> taken;
  // The 21st request gets the first ball again while the 19 after the first are others, so the
  // pool comes round after 20.
  for (int i = 0; i < 21; i++) taken.push_back(projectiles->GetProjectileFromPlayerPool());
  EXPECT_EQ(taken.back(), taken.front());
  for (size_t i = 1; i < 20; i++) EXPECT_NE(taken[i], taken[0]);
}

TEST_F(Shots, WaitUntilTheNextProjectileIsLoaded) {
  projectiles->PreparePlayerProjectilesPool();
  projectiles->ProjectileShooted(GameSide::Player1, true);
  // The two waits enclose the reload: after 1.9 seconds there is no ball yet, after 2.1 there is.
  Wait(1.9f);
  EXPECT_FALSE(projectiles->GetProjectileFromPlayerPool());
  Wait(0.2f);
  EXPECT_TRUE(projectiles->GetProjectileFromPlayerPool());
}

TEST_F(Shots, OfEnemiesComeOnlyFromKindsThatExist) {
  ExpectError("BlackHole");
  projectiles->PrepareEnemyProjectilesPool({ProjectileType::Steel, ProjectileType::BlackHole});
  projectiles->GenerateSpecialAIPool({ProjectileType::Stone}, "Target", false);
  // Thirty draws, so that an empty place left by the kind without a template would very likely
  // come up.
  for (int i = 0; i < 30; i++) EXPECT_TRUE(projectiles->GetProjectileFromAIPool());
  // A special pool belongs to the name it was generated for; any other name gets nothing.
  EXPECT_TRUE(projectiles->GetSpecialProjectileFromAiPool("Target"));
  EXPECT_FALSE(projectiles->GetSpecialProjectileFromAiPool("Somebody"));
}
