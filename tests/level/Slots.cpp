/*
 * Tests which slot feeds the player's shots: the weapon's own projectiles, bought stock, a gift,
 * or the fixed counts of a bonus level. Each test prepares the pool and fills the slots, then
 * shoots through Shoot, which also waits out the reload, so that a missing ball means an empty
 * slot.
 */
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "tests/level/LevelTest.h"

namespace {

class Slots : public LevelTest {
 protected:
  static Logic::Global::ProjectileController& Stock() { return *Logic::Global::ProjectileController::instance; }
  // Whether there was anything to shoot.
  bool Shoot() {
    if (!projectiles->GetProjectileFromPlayerPool()) return false;
    projectiles->ProjectileShooted(GameSide::Player1, true);
    // Well above the reload of about two seconds, so the next call is not refused merely because
    // it comes early.
    Wait(5);
    return true;
  }
};

}  // namespace

TEST_F(Slots, FallBackToTheWeaponsOwnWhenTheStockIsSpent) {
  projectiles->PreparePlayerProjectilesPool();
  // One Steel feeds one shot, after which slot 1 is still the active one. The second shot finds
  // the stock at 0, yet it flies, from slot 0.
  Stock().SetProjectileCount(static_cast<int>(ProjectileType::Steel), 1);
  projectiles->SetProjectileInSlotIngame(ProjectileType::Steel);
  projectiles->ChangeSelectedSlot(1);
  EXPECT_TRUE(Shoot());
  EXPECT_EQ(projectiles->ActiveSlotIndex(), 1);
  EXPECT_EQ(Stock().GetCountByType(ProjectileType::Steel), 0);
  EXPECT_TRUE(Shoot());
  EXPECT_EQ(projectiles->ActiveSlotIndex(), 0);
}

TEST_F(Slots, HoldAGiftForItsShotsOrUntilTheyAreRebuilt) {
  projectiles->PreparePlayerProjectilesPool();
  auto own = projectiles->GetProjectileFromPlayerPool();
  projectiles->ChangeDefaultProjectiles(ProjectileType::Steel, 9);
  // The second gift replaces the first instead of adding to it: 2 shots use it up, not 9 or 11.
  projectiles->ChangeDefaultProjectiles(ProjectileType::Steel, 2);
  auto gift = projectiles->GetProjectileFromPlayerPool();
  Shoot();
  EXPECT_TRUE(projectiles->IsDefaultProjectilesChanged());
  Shoot();
  EXPECT_FALSE(projectiles->IsDefaultProjectilesChanged());
  // The weapon's own balls are only set aside during a gift and come back, while those of the gift
  // are destroyed.
  EXPECT_TRUE(own);
  EXPECT_FALSE(gift);

  projectiles->ChangeDefaultProjectiles(ProjectileType::Steel, 2);
  projectiles->PreparePlayerProjectilesPool();
  // Gives the old balls time to be destroyed, since the rebuild replaces even the weapon's own.
  Wait(0.1f);
  EXPECT_FALSE(projectiles->IsDefaultProjectilesChanged());
  EXPECT_FALSE(own);
}

TEST_F(Slots, OfABonusLevelLoseItWhenAllAreEmpty) {
  // A running level is needed here, for the player's weapon data and for someone to declare the
  // loss.
  Begin({WaveOf({Targets(1)})});
  Wait(1);
  auto* bonus = new BonusLevelData;
  bonus->spawnedWeapon = projectiles->GetCurrentWeaponData();
  bonus->firstSlotProjectile = bonus->secondSlotProjectile = ProjectileType::Steel;
  bonus->defaultSlotCount = bonus->firstSlotCount = bonus->secondSlotCount = 1;
  Content::Adopt(*bonus, "Bonus");
  InitController::instance->loadedData = bonus;
  InitController::instance->levelType = LevelType::Bonus;
  // Rebuilt only now, since the slots have to be filled from the bonus data set above.
  projectiles->PreparePlayerProjectilesPool();

  // Both slots ask for Steel but only one gets it, so there are 1 + 1 = 2 shots. The attempt
  // between them meets the spent slot, and the next one finds the other slot's ball.
  for (bool flies : {true, false, true}) EXPECT_EQ(Shoot(), flies);
  EXPECT_TRUE(display->ends.empty());
  EXPECT_FALSE(Shoot()) << "a kind gets one slot only";
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_EQ(Statistics().LostCause(), LostCause::ProjectilesWasted);
}
