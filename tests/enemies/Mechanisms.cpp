/*
 * Runs enemies with moving mechanisms through whole attack cycles and checks what comes of it:
 * shots, broken parts, shields, wind and ghost state. A test calls Meet, which enlists and spawns
 * a unit and hands back one of its modules, and then lets game time pass with Wait, Within or
 * NextShot. Parts are looked up by name through Piece, and stones are thrown in as the player's
 * through ThrowStone. The helpers share the controller, unit and projectiles of the test base, so
 * Meet must come before the others.
 */
#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/air/UniversalWeaponVacuumCleaner.h"
#include "game/enemies/modules/cannons/UniversalWeaponBehindScreen.h"
#include "game/enemies/modules/defences/UniversalGhostMode.h"
#include "game/enemies/modules/defences/UniversalShieldSlider.h"
#include "game/level/weather/CustomWindZone.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "tests/enemies/EnemyTest.h"

namespace {

namespace Mechanism = Logic::Weapon::UniversalWeapon;

class Mechanisms : public EnemyTest {
 protected:
  // Module has to be one that the unit carries, since the lookup result is dereferenced at once. A
  // unit that counts as a ground weapon gets 3 seconds before the test goes on, others 0.2.
  template <class Module = Mechanism::UniversalWeaponBase>
  Module& Meet(const std::string& name, const std::string& plan = "") {
    Enlist(name, plan);
    Spawn();
    Wait(controller->CheckGroundWeapon() ? 3.0f : 0.2f);
    return *unit->GetBelow<Module>();
  }
  // Gives the first part of that name. The name must exist in the unit, as the iterator is
  // dereferenced without a comparison to the end.
  WeaponPart& Piece(const std::string& name) const {
    return **std::ranges::find(unit->weaponParts, name, [](const auto& part) { return part->Name(); });
  }
  // The stone is its own muzzle: it is put in place first, and its own transform is then passed as
  // the spawn point. The velocity is multiplied by the mass before Shoot, so callers can think in
  // speeds whatever the stone weighs.
  Ref<BaseProjectile> ThrowStone(Vector2 from, Vector2 velocity) {
    auto stone = Copy(Content::LoadTemplate("Projectiles/Stone"))->Get<BaseProjectile>();
    stone->InitProjectileInPool(projectiles);
    stone->transform.SetPosition(from);
    stone->SpawnProjectileAtCatapult(GameSide::Player1, stone->transform, 1);
    stone->object.SetActive(true);
    stone->Shoot(velocity * stone->GetBody()->Mass(), false);
    return stone;
  }
};

}  // namespace

TEST_F(Mechanisms, CoveredWeaponsFireOnAsTheyLoseTheirCovers) {
  for (auto [name, first, second] : {std::array{"Enemy_island_shutter_cannon", "UpperShutter", "LowerShutter"},
                                     std::array{"Enemy_island_covered_catapult", "Cover", "BackCover"}}) {
    Meet(name);
    // The second cover breaks while the first is already gone, so firing is tried with one cover
    // left and then with none. Two shots in a row also ask for a reload in between.
    for (const char* cover : {first, second}) {
      Break(Piece(cover));
      EXPECT_TRUE(NextShot() && NextShot()) << name << " without " << cover;
    }
    controller->object.SetActive(false);
  }
}

TEST_F(Mechanisms, ACrossbowLoosesItsVolleyInOneFrame) {
  Meet("Enemy_island_crossbow");
  for (int volley = 0; volley < 2; volley++) {
    ASSERT_TRUE(NextShot());
    // Read with no wait after NextShot, so bolts released over later frames would be missing from
    // the count.
    EXPECT_EQ(InfoGameplayController::instance->enemysProjectiles.size(), 3u);
  }
}

TEST_F(Mechanisms, ASpringThatThawsWhileIdleThrowsWithItsFullForce) {
  Meet("Enemy_island_balk");
  Piece("Piston").Freeze(1);
  // The piston is frozen for 1 second and this waits 1.5, so it has been free again for half a
  // second when the shot is awaited.
  Wait(1.5f);
  Ref<BaseProjectile> log = NextShot();
  ASSERT_TRUE(log);
  // Left is towards the player. Both limits together ask for a speed of more than about 26.9, the
  // root of 25 squared plus 10 squared.
  EXPECT_LT(log->GetBody()->Velocity().x, -25);
  EXPECT_GT(log->GetBody()->Velocity().y, 10);
}

TEST_F(Mechanisms, AStagedBarrelIsHurtAndShortenedFromTheFrontInEachLife) {
  Meet("Enemy_island_stage_cannon");
  // The second round runs on the same unit spawned again, so lost stages must be back and the
  // barrel long again.
  for (int life = 0; life < 2; life++) {
    for (const char* stage : {"Front", "Middle"}) {
      ASSERT_TRUE(NextShot());
      // Taken before the break, because the same point is tested again once the stage is gone:
      // inside the barrel's collider first, outside it afterwards.
      Vector2 place = Piece(stage).transform.Position();
      EXPECT_TRUE(Piece("Barrel").Get<Collider>()->Contains(place)) << stage;
      // The blow is dealt to the barrel, yet it is the foremost remaining stage that must be
      // destroyed: Front in the first pass, Middle in the second.
      Break(Piece("Barrel"));
      EXPECT_TRUE(Piece(stage).IsDestroyed());
      Wait(0.2f);
      EXPECT_FALSE(Piece("Barrel").Get<Collider>()->Contains(place)) << stage;
    }
    EXPECT_TRUE(NextShot());
    // With no stage left to take the blow, this one finishes the unit. The controller must have
    // gone inactive before it is spawned again.
    Break(Piece("Barrel"));
    ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));
    Spawn();
  }
}

TEST_F(Mechanisms, AStoneOnTheLastStageHurtsTheFirst) {
  Meet("Enemy_island_stage_cannon");
  float front = Piece("Front").GetHealth(), last = Piece("Barrel").GetHealth();
  ThrowStone(Piece("Barrel").transform.ToWorld({0, 7, 0}), {0, -50});
  Wait(0.3f);
  EXPECT_LT(Piece("Front").GetHealth(), front);
  // Exact equality is meant: the stone comes down on the barrel, but none of its damage may stay
  // there.
  EXPECT_EQ(Piece("Barrel").GetHealth(), last);
}

TEST_F(Mechanisms, AFanBlowsASlowStoneBackAsItsOwn) {
  Meet("Enemy_island_fan");
  auto wind = unit->GetBelow<Logic::Additional::CustomWindZone>();
  ASSERT_TRUE(Within(10, [&] { return wind->ActualForce() > 0; }));
  Wait(1);
  // Starts 14 units to the left in the barrel's own space and drifts right at only 5, slow enough
  // for the wind to turn it round.
  Ref<BaseProjectile> stone = ThrowStone(Piece("Barrel").transform.ToWorld({-14, 3, 0}), {5, 0});
  EXPECT_TRUE(Within(1, [&] { return stone->Side() == GameSide::AI; }));
  EXPECT_TRUE(Within(5, [&] { return !wind->AreaCollider()->Enabled(); }));
}

TEST_F(Mechanisms, AVacuumCleanerLobsBackWhatItHasSwallowed) {
  using State = Mechanism::UniversalWeaponVacuumCleaner::State;
  auto& cleaner = Meet<Mechanism::UniversalWeaponVacuumCleaner>("Enemy_island_vacuum_cleaner");
  // The second round shows that the count of swallowed stones starts again from zero after the
  // lob.
  for (int round = 0; round < 2; round++) {
    ASSERT_TRUE(Within(10, [&] { return cleaner.VacuumState() == State::Vacuuming; }));
    for (int fed = 0; fed < cleaner.maxAmountCollectedProjectiles; fed++) {
      // Checked before each stone, so the state may change only with the last one that fits, not
      // earlier.
      EXPECT_EQ(cleaner.VacuumState(), State::Vacuuming);
      Ref<BaseProjectile> stone = ThrowStone(Piece("Barrel").transform.ToWorld({-19, 2, 0}), {60, -10});
      // Being back in the pool is the sign that the stone was swallowed. Waiting for it keeps the
      // stones from arriving together.
      ASSERT_TRUE(Within(3, [&] { return stone->IsInPool(); }));
    }
    EXPECT_EQ(cleaner.VacuumState(), State::GeneratingProjectile);
    EXPECT_TRUE(NextShot());
  }
}

TEST_F(Mechanisms, ATurtleIsShieldedWhileItFiresAndByTurnsWithoutItsJaws) {
  auto& mast = Meet<Mechanism::UniversalShieldSlider>("Enemy_Ground_Turtle");
  // The operands run in order, so the shield has to be seen on and then off, with up to 12 seconds
  // for each.
  auto comesAndGoes = [&] {
    return Within(12, [&] { return mast.shield->object.IsActive(); }) &&
           Within(12, [&] { return !mast.shield->object.IsActive(); });
  };
  EXPECT_TRUE(comesAndGoes());
  Break(Piece("Cover"));
  Break(Piece("Jaw"));
  // Asked twice, as one round could be the rest of a cycle begun before the jaws broke.
  EXPECT_TRUE(comesAndGoes());
  EXPECT_TRUE(comesAndGoes());
  Break(Piece("Gun"));
  ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); })) << "a shield alone harms nobody";
  Spawn();
  // The flag must be off in a fresh life, whatever the previous one left in it.
  EXPECT_FALSE(mast.isIndependent);
}

TEST_F(Mechanisms, AGhostCannotBeHurtUntilItsUnitCallsItBack) {
  auto& ghost = Meet<Mechanism::UniversalGhostMode>("Enemy_Ground_Boar", "Modules/Trials/Ghost");
  WeaponPart& head = Piece("Head");
  ghost.EnableGhostMode();
  head.PartHit(nullptr, 1e6f, false, false);
  EXPECT_FALSE(head.IsDestroyed());
  // Triggers are left out of the query, so it asks whether anything solid is still found around
  // the head.
  EXPECT_TRUE(Physics::OverlapCircle(head.transform.Position(), 1, {.triggers = false}).empty());
  EXPECT_TRUE(head.GetSpriteRenderer()->material);
  ghost.DisableGhostMode();
  EXPECT_FALSE(head.GetSpriteRenderer()->material);
  // The same blow as before now destroys the head, which proves that it was the mode and not a
  // lack of force that spared it.
  head.PartHit(nullptr, 1e6f, false, false);
  EXPECT_TRUE(head.IsDestroyed());
}

TEST_F(Mechanisms, ABatteryBeyondTheViewSendsItsRocketWhereItIsTold) {
  auto& battery = Meet<Mechanism::UniversalWeaponBehindScreen>("Enemy_Ground_Boar", "Modules/Trials/Ghost");
  battery.weaponName = "Battery";
  // The pool is filled under the same name that the module was just given, and before SpawnRocket
  // needs a rocket from it.
  projectiles->GenerateSpecialAIPool({ProjectileType::SelfDirectedRocket}, "Battery", false);
  Vector2 target{-25, -5};
  battery.SpawnRocket(target);
  // The list grows at its end, so the last entry is the rocket just sent.
  Ref<BaseProjectile> rocket = InfoGameplayController::instance->enemysProjectiles.back();
  EXPECT_GT(rocket->transform.Position().x, InfoGameplayController::instance->HorizontalExtendRight());
  EXPECT_TRUE(Within(6, [&] { return (Vector2(rocket->transform.Position()) - target).Length() < 3; }));
}
