/*
 * Checks how a projectile's flight ends and that the next one starts clean. Stones are loaded,
 * shot, touched against parts and returned, and OnReturned counts the returns. Pooling is what
 * ties the tests together: the same object flies again, so state, listeners and timers of one
 * flight must not reach into the next. The last test sets which of two colliding projectiles
 * breaks.
 */
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "tests/combat/CombatTest.h"

namespace {
class Flights : public CombatTest {
 protected:
  // Shared by all tests and never reset on its own, so a test sets it to 0 before it subscribes.
  static inline int returns;
  static void OnReturned(Ref<BaseProjectile>) { returns++; }
};
}  // namespace

// Everything that a flight can change is changed here, then the stone is returned, parked and
// looked at again. The first touch takes 10 * 3 * 2 = 60 and leaves 40. The second takes the plain
// 10, although no time has passed, so the memory of what was hit must be gone too.
TEST_F(Flights, LeaveNothingBehindOnTheProjectile) {
  struct Note : Logic::Projectile::ITag {};
  struct Nothing : IInitializator {
    void Init(SceneObject&) override {}
  };
  WeaponPart& part = *MakeUnit({{0, 15}})->weaponParts.front();
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, 0});
  float mass = stone->GetBody()->Mass();
  stone->Tags().Add("Rain");
  stone->CustomTags.push_back(std::make_shared<Note>());
  stone->ProjectileInitializators.push_back(std::make_shared<Nothing>());
  stone->RuntimeDamageMultiplier = 3;
  stone->ContactsDetector->damagesData->SetTempHitDamageMultiplier(2);
  stone->IsCanOutOfScreen = true;
  stone->Shoot({100, 0}, true);
  stone->GetBody()->SetDrag(0.5f);
  stone->GetBody()->SetLocks({.rotation = true});
  stone->IsStuck = stone->IsOnGround = true;
  Touch(*stone, part);
  EXPECT_NEAR(part.CurrentComponentHealth(), 40, 0.1f);

  returns = 0;
  stone->BaseReturned.Add(&OnReturned);
  stone->ReturnToPool();
  // A second return must do nothing, so listeners are told once.
  stone->ReturnToPool();
  EXPECT_EQ(returns, 1);
  EXPECT_EQ(stone->CahcedLaunchSide(), GameSide::Player1) << "whose it was can still be asked";

  part.SetCurrentHealth(100);
  Park(stone, {-10, 0});
  EXPECT_FALSE(stone->Tags().Contains("Rain"));
  EXPECT_TRUE(stone->CustomTags.empty());
  EXPECT_TRUE(stone->ProjectileInitializators.empty());
  EXPECT_FALSE(stone->IsStuck || stone->IsOnGround || stone->IsCanOutOfScreen);
  EXPECT_EQ(stone->GetBody()->Mass(), mass);
  EXPECT_EQ(stone->GetBody()->Drag(), 0);
  EXPECT_EQ(stone->GetBody()->Locks(), BodyLocks{});
  stone->Shoot({100, 0}, true);
  Touch(*stone, part);
  EXPECT_NEAR(part.CurrentComponentHealth(), 90, 0.1f) << "hit again at once, by an unchanged stone";
}

TEST_F(Flights, EndWhenThePoolNeedsTheStoneAgain) {
  projectiles->PreparePlayerProjectilesPool();
  Ref<BaseProjectile> stone = projectiles->GetProjectileFromPlayerPool();
  Park(stone, {-10, 0});
  stone->Shoot({100, 50}, true);
  // A return that is still pending when the pool takes the stone back. If it were not called off,
  // it would pull the stone out of its new use during the last wait.
  stone->ReturnToPool(0.5f);
  Wait(0.1f);
  returns = 0;
  stone->BaseReturned.Add(&OnReturned);
  // With the stone these make 20 taken and none given back. The next request has to reuse the
  // oldest, which ends its flight and tells the listener at that moment.
  for (int i = 0; i < 19; i++) projectiles->GetProjectileFromPlayerPool();
  EXPECT_EQ(returns, 0);
  ASSERT_EQ(projectiles->GetProjectileFromPlayerPool(), stone);
  EXPECT_EQ(returns, 1);

  Park(stone, {5, 5});
  EXPECT_TRUE(InfoGameplayController::instance->playerProjectiles.empty());
  Wait(1);
  EXPECT_LT(Distance(Vector2(stone->transform.Position()), Vector2{5, 5}), 0.01f) << "it lies still, and stays";
  EXPECT_FALSE(stone->IsInPool() || stone->IsLaunched());
}

// Many launchers of enemies throw what they have loaded without a look at it.
TEST_F(Flights, DoNotBeginWithAStoneThatWasBrokenOnItsLauncher) {
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, 0});
  stone->ReturnToPool();
  // Makes the object look ready although the stone is still returned. Shoot must go by the stone's
  // own state and switch the object off again, until Park prepares it properly.
  stone->object.SetActive(true);
  stone->Shoot({-100, 50}, true);
  EXPECT_FALSE(stone->object.IsActive() || stone->IsLaunched());

  Park(stone, {-10, 0});
  stone->Shoot({-100, 50}, true);
  EXPECT_TRUE(stone->object.IsActive() && stone->IsLaunched());
}

TEST_F(Flights, EndForTheSofterOfTwoProjectiles) {
  using Logic::Projectile::ProjectileDestructible;
  using Hardness = Logic::Projectile::ProjectileDestroyСhance;
  // The player's stone breaks against an equal or harder one, so Medium against Medium loses, but
  // two indestructible ones leave each other whole. The enemy's projectile stays out of the pool
  // in all four pairings.
  struct {
    Hardness own, other;
    bool breaks;
  } meetings[] = {{Hardness::Medium, Hardness::Easy, false},
                  {Hardness::Medium, Hardness::Medium, true},
                  {Hardness::Medium, Hardness::Indestructible, true},
                  {Hardness::Indestructible, Hardness::Indestructible, false}};
  for (auto [own, other, breaks] : meetings) {
    Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-5, 0}),
                        enemy = Load(ProjectileType::Steel, {5, 0}, GameSide::AI);
    stone->Get<ProjectileDestructible>()->chance = own;
    enemy->Get<ProjectileDestructible>()->chance = other;
    stone->Shoot({200, 0}, true);
    enemy->Shoot({-200, 0}, true);
    Wait(0.4f);
    EXPECT_EQ(stone->IsInPool(), breaks) << ToText(own) << " meets " << ToText(other);
    EXPECT_FALSE(enemy->IsInPool());
    // Whatever survived is cleared away, or it could meet the next pair.
    stone->ReturnToPool();
    enemy->ReturnToPool();
  }
}
