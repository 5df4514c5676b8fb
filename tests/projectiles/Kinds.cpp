/*
 * Goes through the special behaviour of single kinds of projectile: companions, fuses, shells with
 * a budget, things that stick, guided rockets, snowballs, fire and rotors. Fire readies a
 * projectile and shoots it at a chosen velocity; the tests then let time run, or hand over
 * contacts and damage directly where the path does not matter. Results are read from flags such as
 * IsStuck and IsInPool, from health and from positions. Several tests park the same object again
 * after a flight, because state left over from the last one would spoil the next.
 */
#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/frost/ExtraSnowBallProjectile.h"
#include "game/projectiles/rockets/NuclearRocketProjectile.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "game/projectiles/rotors/RotorDestroyer.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "game/projectiles/shells/BertaCluster.h"
#include "game/projectiles/shells/BertaPellet.h"
#include "game/projectiles/thrown/BalkProjectile.h"
#include "tests/combat/CombatTest.h"

namespace {
class ProjectileKinds : public CombatTest {
 protected:
  using Bomb = Logic::Projectile::BombProjectile;

  // Multiplies by the mass because Shoot takes an impulse; kinds of different weight thus leave at
  // the same velocity.
  Ref<BaseProjectile> Fire(ProjectileType type, Vector2 place, Vector2 velocity, GameSide side = GameSide::Player1) {
    Ref<BaseProjectile> projectile = Load(type, place, side);
    projectile->Shoot(velocity * projectile->GetBody()->Mass(), true);
    return projectile;
  }
  // The box is 4 high around -7, so its top lies at -5 and its underside at -9; the tests below
  // count on both.
  static void LayGround() {
    SceneObject& ground = SceneObject::Create("Ground");
    ground.SetTag(Tags::Ground);
    ground.SetLayer(Layers::Number("Ground"));
    ground.transform.SetPosition({0, -7});
    ground.Add<BoxCollider>().SetSize({60, 4});
  }
};
}  // namespace

TEST_F(ProjectileKinds, ADoubleStoneFiresItsCompanionAFifthHigher) {
  projectiles->PreparePlayerProjectilesPool();
  Ref<BaseProjectile> stone = Load(ProjectileType::Double, {}, GameSide::Player1);
  // Added before the shot, since the companion appears during Shoot and has to carry the same
  // threefold damage.
  stone->ProjectileInitializators.push_back(
      std::make_shared<Logic::Boosters::Implementations::Model::ProjectileDamageDoubler>(1, 3.0f));
  stone->Shoot(Vector2{10, 20} * stone->GetBody()->Mass(), true);
  // Works on a copy, so taking out the first stone leaves the game's own list as it was; what
  // remains is the companion.
  std::vector<Ref<BaseProjectile>> flying = InfoGameplayController::instance->playerProjectiles;
  std::erase(flying, stone);
  ASSERT_EQ(flying.size(), 1u);
  EXPECT_NEAR(flying[0]->GetBody()->Velocity().x, 10, 0.01f);
  // A fifth more than 20 is 24, while the sideways speed stays at 10.
  EXPECT_NEAR(flying[0]->GetBody()->Velocity().y, 24, 0.01f);
  EXPECT_EQ(flying[0]->ContactsDetector->damagesData->HitDamageMultiplierRuntime(), 3) << "as strong as the first";
}

TEST_F(ProjectileKinds, ABlastSetsOffOnlyTheBombsOfTheOtherSide) {
  Ref<BaseProjectile> own = Fire(ProjectileType::Bomb, {-6, 0}, {}),
                      others = Fire(ProjectileType::Bomb, {6, 0}, {}, GameSide::AI);
  // It goes off midway between the two, 6 units from each, so only their side can make the
  // difference.
  Fire(ProjectileType::Bomb, {}, {})->Get<Bomb>()->DetonateProjectile();
  Wait(0.1f);
  EXPECT_FALSE(own->Get<Bomb>()->IsDetonated());
  EXPECT_TRUE(others->Get<Bomb>()->IsDetonated());
}

TEST_F(ProjectileKinds, ADelayedBombWaitsInTheGroundAndItsFuseEndsWithItsFlight) {
  LayGround();
  Ref<BaseProjectile> bomb = Fire(ProjectileType::BombDelayed, {}, {0, -40}, GameSide::AI);
  Wait(2);
  EXPECT_TRUE(bomb->IsStuck);
  // Taken back while its fuse burns. The 2 seconds in the ground and the 2 on the launcher outlast
  // the 3-second fuse, so a fuse that survived the return would go off here.
  bomb->ReturnToPool();
  Park(bomb, {}, GameSide::AI);
  Wait(2);
  ASSERT_TRUE(bomb->object.IsActive()) << "the old fuse has set it off on its launcher";
  bomb->Shoot({0, -400}, true);
  // The second flight gets a full fuse of its own: nothing at 2.9 seconds, gone off by 3.2.
  Wait(2.9f);
  EXPECT_FALSE(bomb->Get<Bomb>()->IsDetonated());
  Wait(0.3f);
  EXPECT_TRUE(bomb->Get<Bomb>()->IsDetonated());
}

TEST_F(ProjectileKinds, OnlyTheFragileOnesEndOnTheGround) {
  LayGround();
  using enum ProjectileType;
  for (auto [type, ends] : {std::pair{Stone, false},
                            {Dart, false},
                            {BombMine, false},
                            {FireStone, true},
                            {AcidBarrel, true},
                            {SteelExplode, true},
                            {Berta, true},
                            {ExplosionBarrel, true},
                            {Bullet, true}}) {
    Ref<BaseProjectile> projectile = Fire(type, {}, {0, -30});
    // At a speed of 30 the ground, 5 units below, is reached in about 0.17 seconds, which leaves
    // time to end there.
    Wait(0.6f);
    EXPECT_EQ(projectile->IsInPool(), ends) << ToText(type);
    projectile->ReturnToPool();
  }
}

TEST_F(ProjectileKinds, AHeavyShellStrikesWithWhatIsLeftOfItsBudget) {
  // The parts stand 25 units above the shell's path, so the only contacts are those given by
  // Touch.
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 15}, {10, 15}});
  WeaponPart &weak = *unit->weaponParts[1], &strong = *unit->weaponParts[0];
  weak.SetCurrentHealth(100);
  strong.SetCurrentHealth(1000);
  Ref<BaseProjectile> shell = Fire(ProjectileType::Berta, {-20, -10}, {20, 0});
  Touch(*shell, weak);
  EXPECT_TRUE(weak.IsDestroyed());
  EXPECT_NEAR(shell->GetBody()->Velocity().x, 18, 0.1f);
  Touch(*shell, strong);
  // The weak part used up 100 and the strong one loses 150, so the budget was 250. The first hit
  // also took a tenth of the speed, from 20 to 18.
  EXPECT_NEAR(strong.CurrentComponentHealth(), 850, 0.1f);
  Wait(0.3f);
  EXPECT_TRUE(shell->IsInPool());
}

TEST_F(ProjectileKinds, AClusterShellFansOutPelletsThatExpireAtTheirLastHit) {
  WeaponPart& part = *MakeUnit({{0, 15}})->weaponParts.front();
  part.SetCurrentHealth(1000);
  Ref<BaseProjectile> shell = Fire(ProjectileType::BertaCluster, {-20, -10}, {20, 0});
  const auto& pellets = shell->Get<Logic::Projectile::BertaCluster>()->pelletProjectiles;
  Touch(*shell, part);
  EXPECT_NEAR(pellets.front()->GetBody()->Velocity().Angle(), -30, 0.1f);
  EXPECT_NEAR(pellets.back()->GetBody()->Velocity().Angle(), 20, 0.1f);
  // Asking for the damage uses up a hit. The first two calls give the same value, the third gives
  // 0 and lets the pellet expire, so the order and number of these calls matter.
  float first = pellets[0]->GetProjectileDefaultDamage();
  EXPECT_NEAR(pellets[0]->GetProjectileDefaultDamage(), first, 0.1f);
  EXPECT_EQ(pellets[0]->GetProjectileDefaultDamage(), 0);
  Wait(0.4f);
  EXPECT_FALSE(pellets[0]->object.IsActive());
  // Nobody asked this pellet for its damage, so it has hits left and stays.
  EXPECT_TRUE(pellets[3]->object.IsActive());

  pellets[3]->DeactivateAllLogic();  // a magnet holds it
  // Parking the shell must also restore its pellets, including one that was held with its logic
  // switched off.
  Park(shell, {-20, -10});
  EXPECT_TRUE(pellets[3]->object.HasTag(Tags::Projectile) && pellets[3]->IsCanDetonate);
  EXPECT_FALSE(pellets[3]->IsStuck || pellets[3]->IsInMagneticField);
}

TEST_F(ProjectileKinds, ABalkIsShotDownAndWholeAgainForItsNextFlight) {
  auto balk = Fire(ProjectileType::Balk, {}, {-10, 0}, GameSide::AI)->Get<Logic::Projectile::BalkProjectile>();
  balk->TakeDamage(balk->maxHealth - 1);
  EXPECT_FALSE(balk->IsInPool());
  // Switched off by hand, so that the check after parking proves it is set again and not merely
  // untouched.
  balk->followTrajectory = false;
  balk->TakeDamage(1);
  EXPECT_TRUE(balk->IsInPool());
  Park(balk, {}, GameSide::AI);
  EXPECT_EQ(balk->GetHealth(), balk->maxHealth);
  EXPECT_TRUE(balk->followTrajectory);
}

TEST_F(ProjectileKinds, ABalkTumblesAfterTheFirstZoneThatItEntersOutsideItsUnitsRoom) {
  auto addZone = [](const char* name, float x) -> SceneObject& {
    SceneObject& object = SceneObject::Create(name);
    object.transform.SetPosition({x, 0});
    BoxCollider& zone = object.Add<BoxCollider>();
    zone.SetSize({4, 40});
    zone.SetTrigger(true);
    return object;
  };
  // The room spans 8 to 12 and the balk starts inside it, so this zone must not make it tumble.
  // The wind zone spans -2 to 2 and is reached after about 0.4 seconds at a speed of 20.
  addZone("Room", 10).SetTag(Tags::CheckingCapsule);
  addZone("Wind", 0).Get<BoxCollider>()->SetUsedByEffector(true);
  auto balk = Fire(ProjectileType::Balk, {10, 0}, {-20, 0}, GameSide::AI)->Get<Logic::Projectile::BalkProjectile>();
  Wait(0.1f);
  EXPECT_TRUE(balk->followTrajectory);
  Wait(0.6f);
  EXPECT_FALSE(balk->followTrajectory);
}

TEST_F(ProjectileKinds, ASnipersBulletFallsOnceItIsFrozen) {
  Physics::gravity = {0, -9.81f};
  Ref<BaseProjectile> bullet = Load(ProjectileType::BulletPierce, {}, GameSide::AI);
  bullet->Shoot(Vector2{-60, 0} * bullet->GetBody()->Mass(), true);
  Wait(0.1f);
  // Plain gravity would already have pulled it down by about 0.05 in this time, so the tolerance
  // of 0.01 proves that it flies straight.
  EXPECT_NEAR(bullet->transform.Position().y, 0, 0.01f);
  bullet->SetFrozen(1);
  Wait(1);
  // A fall from rest at 9.81 covers only about 4.9 units in a second; the frozen bullet must drop
  // more than twice as far.
  EXPECT_LT(bullet->transform.Position().y, -10);
}

TEST_F(ProjectileKinds, ANetTakesAStoneOutOfTheAir) {
  Ref<BaseProjectile> net = Fire(ProjectileType::Grid, {10, 0}, {-20, 0}, GameSide::AI),
                      stone = Fire(ProjectileType::Stone, {-10, 0}, {20, 0});
  // Both cover 10 units at a speed of 20 and meet in the middle after half a second.
  Wait(0.7f);
  EXPECT_TRUE(net->IsInPool());
  EXPECT_TRUE(stone->IsInPool());
}

TEST_F(ProjectileKinds, AHarpoonStaysInWoodUntilItIsClearedAndGlancesOffMetalAndRotors) {
  for (std::string wall : {"wood", "metal", "rotor"}) {
    SCOPED_TRACE(wall);
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 0}}, {4, 30});
    WeaponPart& part = *unit->weaponParts.front();
    // Far more than the harpoon can take, so the wall outlives the hit and the material alone
    // decides the outcome.
    part.SetCurrentHealth(100000);
    if (wall == "metal") part.partMaterial = WeaponPartMaterial::Metal;
    if (wall == "rotor") part.object.Add<RotorRepel>();
    Ref<BaseProjectile> harpoon = Fire(ProjectileType::HarpoonSimple, {-12, 0}, {50, 0});
    Wait(0.5f);
    EXPECT_EQ(harpoon->IsStuck, wall == "wood");
    if (wall == "wood") {
      // Once it sticks it does no more damage, though it stays in the wood until it is cleared
      // within the next 6 seconds.
      EXPECT_EQ(harpoon->GetProjectileDefaultDamage(), 0);
      Wait(6);
      EXPECT_TRUE(harpoon->IsInPool());
    }
    harpoon->ReturnToPool();
    Destroy(Ref<SceneObject>(unit->object));
    // Lets the old unit disappear before the next one is built in the same place.
    Wait(0.1f);
  }
}

TEST_F(ProjectileKinds, ABoltOrArrowThatWhirlsStandsInTheGroundOnItsPoint) {
  LayGround();
  for (ProjectileType type : {ProjectileType::HarpoonSimple, ProjectileType::Arrow, ProjectileType::ArrowStickman})
    for (float angle : {-60.0f, 40.0f, 140.0f}) {
      SCOPED_TRACE(std::to_string(static_cast<int>(type)) + " at " + std::to_string(angle));
      Ref<BaseProjectile> arrow = Fire(type, {}, {0, -20});
      // Otherwise the arrow would turn along its fall and undo the angle set on the next line.
      arrow->followTrajectory = false;
      arrow->transform.SetAngle(angle);
      Wait(1);
      ASSERT_TRUE(arrow->IsStuck);
      Vector2 point = arrow->transform.ToWorld(arrow->physicCollider->Offset());
      // The collider's offset marks the point. It must lie below the arrow's centre and near the
      // ground's top at -5, whichever way the arrow was turned.
      EXPECT_LT(point.y, arrow->transform.Position().y);
      EXPECT_NEAR(point.y, -5, 2);
      arrow->ReturnToPool();
    }
}

TEST_F(ProjectileKinds, AnArrowThatGrazesAMachineBitesIntoIt) {
  constexpr float top = 2;
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 0}}, {4, 2 * top});
  unit->weaponParts.front()->SetCurrentHealth(100000);
  for (ProjectileType type : {ProjectileType::Arrow, ProjectileType::ArrowStickman, ProjectileType::Harpoon}) {
    // Flies 0.35 above the machine's upper edge, so it only grazes it.
    Ref<BaseProjectile> arrow = Fire(type, {-10, top + 0.35f}, {50, 0});
    Wait(0.5f);
    ASSERT_TRUE(arrow->IsStuck);
    std::vector<Ref<Collider>> colliders = arrow->GetAll<Collider>();
    auto tip = std::ranges::find_if(colliders, [](const auto& collider) { return collider->IsTrigger(); });
    // The trigger collider sits at the tip. It must have come down to the edge, 2.02 at most, and
    // not have stopped at the height of its flight.
    EXPECT_LT((*tip)->Bounds().Center().y, top + 0.02f) << "it hangs in the air";
    arrow->ReturnToPool();
  }
}

TEST_F(ProjectileKinds, AnArrowSticksInAWallAsItFlew) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 0}}, {4, 30});
  unit->weaponParts.front()->SetCurrentHealth(100000);
  for (ProjectileType type : {ProjectileType::Arrow, ProjectileType::ArrowStickman, ProjectileType::Harpoon}) {
    SCOPED_TRACE(static_cast<int>(type));
    constexpr Vector2 velocity{50, -30};
    // The wall's face is at -2, reached after 0.2 seconds, by which time the arrow has come down
    // from 6 to about 0, well within the wall's height.
    Ref<BaseProjectile> arrow = Fire(type, {-12, 6}, velocity);
    Wait(0.5f);
    ASSERT_TRUE(arrow->IsStuck);
    Vector2 nose = arrow->transform.ToWorld(arrow->physicCollider->Offset()) - Vector2(arrow->transform.Position());
    // The line from the arrow's centre to its point must keep the direction of flight, about -31
    // degrees, within 10 degrees.
    EXPECT_NEAR(DeltaAngle(nose.Angle(), velocity.Angle()), 0, 10);
    arrow->ReturnToPool();
  }
}

TEST_F(ProjectileKinds, ASawThatGrazesTheGroundFromBelowBitesIntoIt) {
  LayGround();
  constexpr float underside = -9;
  // Starts 1.8 below the underside and rises at a slant; to count as biting in, its centre has to
  // end less than 1 below that face.
  Ref<BaseProjectile> saw = Fire(ProjectileType::Saw, {0, underside - 1.8f}, {20, 20});
  Wait(0.5f);
  ASSERT_TRUE(saw->IsStuck);
  EXPECT_GT(saw->transform.Position().y, underside - 1) << "it hangs in the air";
}

TEST_F(ProjectileKinds, ASelfDirectedRocketCurvesToABlockOfTheTowerAsTheEnemys) {
  SceneObject& block = SceneObject::Create("Block");
  block.transform.SetPosition({-25, -3});
  block.SetLayer(Layers::Number("Ground"));
  block.Add<BoxCollider>().SetSize({3, 3});
  InfoGameplayController::instance->towerParts = {block};
  // Fired for the player, and yet after 1.1 seconds it has to belong to the enemy and head for the
  // only tower part listed.
  Ref<BaseProjectile> rocket = Fire(ProjectileType::SelfDirectedRocket, {20, 0}, {0, -5});
  Wait(1.1f);
  EXPECT_EQ(rocket->Side(), GameSide::AI);
  auto& guided = *rocket->Get<Logic::Projectile::SelfDirectedRocketProjectile>();
  // Looks every 0.05 seconds for at most 2 seconds and stops at the blast, so the position below
  // is read close to where it went off.
  for (int i = 0; i < 40 && !guided.IsDetonated(); i++) Wait(0.05f);
  ASSERT_TRUE(guided.IsDetonated());
  EXPECT_LT((rocket->transform.Position() - block.transform.Position()).Length(), 4);
}

TEST_F(ProjectileKinds, ANuclearRocketGoesOffAtItsTargetAndRestsOnItsNextLauncher) {
  Ref<BaseProjectile> rocket = Fire(ProjectileType::NuclearRocket, {20, 0}, {0, 1}, GameSide::AI);
  auto& nuclear = *rocket->Get<Logic::Projectile::NuclearRocketProjectile>();
  Wait(0.6f);
  // Given in mid-flight, so the rocket has to leave the course it started on.
  nuclear.FlyByPointsController()->SetFinalTarget(Vector2{-15, 10});
  for (int i = 0; i < 200 && !nuclear.IsDetonated(); i++) Wait(0.05f);
  ASSERT_TRUE(nuclear.IsDetonated());
  EXPECT_LT((Vector2(rocket->transform.Position()) - Vector2{-15, 10}).Length(), 3.5f);
  Wait(0.5f);
  Park(rocket, {20, 0}, GameSide::AI);
  Wait(1);
  // A second on the launcher without moving shows that the old course no longer drives it.
  EXPECT_NEAR(rocket->transform.Position().x, 20, 0.01f);
}

TEST_F(ProjectileKinds, AHugeSnowballBurstsWithItsLastHealthAndFreezesWhatIsNear) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{5, 0}});
  unit->weaponParts.front()->SetCurrentHealth(100000);
  auto ball = Fire(ProjectileType::ExtraSnowball, {}, {})->Get<Logic::Projectile::ExtraSnowBallProjectile>();
  // Its health is 2000: after 1999 it holds with 1 left, and the next point bursts it.
  ball->TakeDamage(1999);
  EXPECT_FALSE(ball->IsDetonated());
  ball->TakeDamage(1);
  Wait(0.1f);
  EXPECT_TRUE(unit->weaponParts.front()->IsFrozen());
}

TEST_F(ProjectileKinds, AFireStreamBurnsOnlyAfterItsDelayAndThenAtEveryStep) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{10, 0}});
  WeaponPart& part = *unit->weaponParts.front();
  part.SetCurrentHealth(10000);
  Fire(ProjectileType::FireStream, {}, {});
  Wait(0.9f);
  // Nothing burns during the first 0.9 seconds; by 2 seconds the loss must be above 50, more than
  // a single light touch.
  EXPECT_EQ(part.CurrentComponentHealth(), 10000);
  Wait(1.1f);
  EXPECT_LT(part.CurrentComponentHealth(), 10000 - 50);
}

TEST_F(ProjectileKinds, ARotorShredsWhatFliesIntoItWhileItTurns) {
  for (bool turns : {true, false}) {
    SceneObject& blade = SceneObject::Create("Rotor");
    blade.SetLayer(Layers::Number("EnemyWeaponLayer"));
    BoxCollider& reach = blade.Add<BoxCollider>();
    reach.SetSize({2, 8});
    reach.SetTrigger(true);
    RotorDestroyer& rotor = blade.Add<RotorDestroyer>();
    rotor.effect = SceneObject::Create("Chips", blade.transform);
    rotor.isActive = turns;
    Ref<BaseProjectile> ball = Fire(ProjectileType::Steel, {-8, 0}, {30, 0});
    // The ball reaches the blade after about 0.23 seconds, so by now it has been shredded or has
    // flown through.
    Wait(0.6f);
    EXPECT_EQ(ball->IsInPool(), turns);
    // Removed before the next round, or the turning rotor would still take the ball meant for the
    // idle one.
    Destroy(Ref<SceneObject>(blade));
  }
}
