/*
 * Drives single machines through their own tricks: dodging, catching stones, landing, pulsing,
 * jumping and dancing. Bring enlists and spawns a unit and hands it back as its real type, while
 * Drop supplies a falling stone for it to react to. The tests then let game time run and compare
 * positions, states and the kill count with those taken before. Several wait a second first,
 * because the island is still arriving and a resting place read too early would be wrong.
 */
#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/mixed/FlyWeaponGenericSubmodule.h"
#include "game/enemies/units/machines/EnemyIslandDesertSail.h"
#include "game/enemies/units/machines/EnemyMixMonoWheel.h"
#include "game/enemies/units/machines/EnemySnowMan.h"
#include "game/enemies/units/machines/EnemySpaceMarines.h"
#include "game/enemies/units/machines/EnemyislandEMP.h"
#include "game/enemies/units/machines/EnemyislandWarMagnite.h"
#include "game/enemies/units/machines/EnemyislandYinYang.h"
#include "game/enemies/units/machines/MagniteField.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "tests/enemies/EnemyTest.h"

namespace {
using namespace Logic::Weapon;

class Machines : public EnemyTest {
 protected:
  // The cast to a reference throws bad_cast if the enlisted unit is of another kind, so a wrong
  // name stops the test at once. The short wait lets the unit run a few frames first.
  template <class Kind>
  Kind& Bring(const std::string& name) {
    Enlist(name);
    Spawn();
    Wait(0.3f);
    return dynamic_cast<Kind&>(*unit);
  }

  // A stone that begins to fall at this place.
  Ref<BaseProjectile> Drop(Vector2 place, GameSide side = GameSide::Player1) {
    Ref<BaseProjectile> stone = Copy(Content::LoadTemplate("Projectiles/Stone"))->Get<BaseProjectile>();
    // The stone is set up with the pool before it is placed at a hand and shot. The shot has no
    // force of its own, so it simply drops.
    stone->InitProjectileInPool(projectiles);
    Transform& hand = SceneObject::Create("Hand").transform;
    hand.SetPosition(place);
    stone->SpawnProjectileAtCatapult(side, hand, 1);
    stone->Shoot({}, false);
    return stone;
  }

  // The first weapon part stands for the unit's place, since the root may stay behind while the
  // parts move.
  Vector2 Place() const { return unit->weaponParts.front()->transform.Position(); }
};
}  // namespace

TEST_F(Machines, YachtDodgesOnlyThePlayersShotsAndSailsHome) {
  using enum EnemyIslandDesertSail::StateMove;
  auto& yacht = Bring<EnemyIslandDesertSail>("Enemy_island_desert_sail");
  Vector2 home = Place();
  // A stone of the AI's own side falls at the same spot as the later ones, so that the side alone
  // makes the difference.
  Drop(home + Vector2{-12, 5}, GameSide::AI);
  Wait(0.3f);
  EXPECT_EQ(yacht.State(), STOP);
  // Three trips show that it comes home each time and does not drift: after every return it must
  // lie within 1.5 units of where it began.
  for (int trip = 0; trip < 3; trip++) {
    Drop(home + Vector2{-12, 5});
    ASSERT_TRUE(Within(3, [&] { return yacht.State() == LEFT; }));
    EXPECT_GT(Place().x, home.x + 6);
    ASSERT_TRUE(Within(4, [&] { return yacht.State() == STOP; }));
    Wait(1);
    EXPECT_LT((Place() - home).Length(), 1.5f);
  }
}

TEST_F(Machines, YachtWithAFrozenSailorWaitsAtTheFarPoint) {
  using enum EnemyIslandDesertSail::StateMove;
  auto& yacht = Bring<EnemyIslandDesertSail>("Enemy_island_desert_sail");
  Wait(1);  // its island has arrived
  Vector2 home = Place();
  Drop(home + Vector2{-12, 5});
  ASSERT_TRUE(Within(1, [&] { return yacht.State() == RIGHT; }));
  // The sailor freezes for four seconds on the way out. After three the yacht must still be in
  // RIGHT and level with home, and after the thaw it may finish its trip.
  yacht.weaponCharacters.front()->SetFrozen(4, true);
  Wait(3);
  EXPECT_EQ(yacht.State(), RIGHT);
  EXPECT_NEAR(Place().y, home.y, 0.3f);
  EXPECT_TRUE(Within(6, [&] { return yacht.State() == STOP; }));
}

TEST_F(Machines, MonowheelSurvivesItsJetPackAndRollsToAndFro) {
  auto& wheel = Bring<EnemyMixMonoWheel>("Enemy_Mix_MonoWheel");
  Wait(5);
  // Without its jet pack the machine drops to the ground but is not killed; only the hit on its
  // body at the end counts as the kill.
  Break(*wheel.jetPackPart);
  ASSERT_TRUE(Within(4, [&] { return Place().y < -12; }));
  // Multiplying by the wanted direction makes one test serve both ways: a speed of -5 times -1
  // gives 5, which is above 4. It must roll left, right and left again.
  for (float way : {-1, 1, -1})
    EXPECT_TRUE(Within(15, [&] { return wheel.weaponParts.front()->GetRigidbody()->Velocity().x * way > 4; }));
  EXPECT_TRUE(NextShot());
  EXPECT_EQ(kills, 0);
  wheel.weaponParts.front()->PartHit(nullptr, 500, false, false);
  EXPECT_EQ(kills, 1);
}

TEST_F(Machines, MonowheelFrozenInFlightShatters) {
  auto& wheel = Bring<EnemyMixMonoWheel>("Enemy_Mix_MonoWheel");
  Wait(5);
  // All parts are frozen at once in mid-air, which must end the machine, its crew and the fight
  // with a single kill.
  wheel.Get<FlyWeaponGenericSubmodule>()->FrozenAllPart();
  EXPECT_TRUE(Within(5, [&] { return wheel.IsDestroyed(); }));
  EXPECT_TRUE(wheel.weaponCharacters.front()->IsKilled());
  EXPECT_EQ(kills, 1);
}

TEST_F(Machines, MagnetFillsUpThenBurstsAndLetsItsCatchGo) {
  auto& magnet = Bring<EnemyislandWarMagnite>("Enemy_island_war_magnet");
  std::vector<Ref<BaseProjectile>> stones;
  // Stones arrive 1.3 seconds apart. The alarm lights from the fifth on, and even with the seventh
  // caught the magnet still lives; it bursts within the 2.5 seconds after the loop.
  for (int count = 1; count <= 7; count++) {
    stones.push_back(Drop(magnet.magniteField->transform.Position() + Vector3(-3, 3)));
    Wait(1.3f);
    EXPECT_TRUE(stones.back()->IsInMagneticField);
    EXPECT_EQ(magnet.alarmLighting->IsActive(), count >= 5);
    EXPECT_EQ(kills, 0);
    if (count == 5) {
      // The second shot is asked for only if the first cannot ignore shields, so one of two in a
      // row is enough.
      EXPECT_TRUE(NextShot()->GetCanIgnoreShield() || NextShot()->GetCanIgnoreShield());
    }
  }
  Wait(2.5f);
  EXPECT_EQ(kills, 1);
  for (const auto& stone : stones) EXPECT_FALSE(stone->IsInMagneticField);
}

TEST_F(Machines, MagnetsFlashDoesNotColourThePlayersOne) {
  Bring<EnemyislandWarMagnite>("Enemy_island_war_magnet");
  ASSERT_TRUE(NextShot());
  Wait(3.5f);
  constexpr auto kind = EffectManager::EffectsType::ElectromagneticShoot;
  // Inactive systems are included on both sides, so the two lists match by index and can be
  // compared one by one.
  auto authored = EffectManager::GetEffectPrefab(kind)->GetAllBelow<ParticleSystem>(Inactive::Include);
  auto shown = EffectManager::GetContinuosEffect(kind, {})->GetAllBelow<ParticleSystem>(Inactive::Include);
  ASSERT_FALSE(authored.empty());
  ASSERT_EQ(shown.size(), authored.size());
  for (size_t i = 0; i < shown.size(); i++) EXPECT_EQ(shown[i]->color, authored[i]->color);
}

TEST_F(Machines, CapsuleLandsUprightAndOnlyThenOpensFire) {
  auto& capsule = Bring<EnemySpaceMarines>("Enemy_Space_Marines");
  EXPECT_GT(Place().y, 15);
  ASSERT_TRUE(NextShot());
  EXPECT_NEAR(Place().y, EnemySpaceMarines::groundStuckYPos, 0.01f);
  // DeltaAngle gives the shortest turn, so the cover must have swung more than 60 degrees to
  // either side.
  EXPECT_GT(std::fabs(DeltaAngle(capsule.cover->transform.Angle(), 0)), 60);
}

// An island over the whole field leaves no clear way down.
TEST_F(Machines, CapsuleNeverLandsInAnotherUnit) {
  Bring<EnemySpaceMarines>("Enemy_Space_Marines");
  ASSERT_TRUE(NextShot());
  // The next Bring replaces unit, so the first capsule's part is kept here to measure the distance
  // from it.
  Ref<WeaponPart> first = unit->weaponParts.front();
  SceneObject& roof = SceneObject::Create("Roof");
  roof.SetTag("Platform");
  roof.transform.SetPosition(Vector2{0, 24});
  roof.Add<BoxCollider>().SetSize({200, 1});
  for (int last = 0; last < 4; last++) {
    // The last index is shared by all capsules; setting it by hand tries four different starting
    // points for the choice of a landing place.
    EnemySpaceMarines::lastSpawnPositionIndex = last;
    Bring<EnemySpaceMarines>("Enemy_Space_Marines");
    ASSERT_TRUE(Within(4, [&] { return Place().y < EnemySpaceMarines::groundStuckYPos + 0.1f; }));
    EXPECT_GT(std::fabs(Place().x - first->transform.Position().x), 5) << last;
    // Each newcomer is removed before the next, leaving the first capsule as the one to avoid.
    unit->WeaponDestroyed();
    Wait(1);
  }
}

TEST_F(Machines, PulseComesEverySevenSecondsAndWaitsInFrost) {
  auto& emp = Bring<EnemyislandEMP>("Enemy_island_EMP");
  auto isPulsing = [&] { return emp.empEffect->IsActive(); };
  // Three seconds of frost hold the first pulse back; by the time it comes, the frozen look must
  // have gone.
  emp.empMechanism.front()->Freeze(3);
  EXPECT_FALSE(Within(4, isPulsing));
  ASSERT_TRUE(Within(1.5f, isPulsing));
  EXPECT_FALSE(emp.empMechanismAnimator.front()->Get<FrozenLook>()->Enabled());
  // The silence lasts 2.2 + 4.6 = 6.8 seconds and the next pulse must follow within another 0.5,
  // which brackets the seven-second rhythm.
  Wait(2.2f);
  EXPECT_FALSE(Within(4.6f, isPulsing));
  EXPECT_TRUE(Within(0.5f, isPulsing));

  // Losing a mechanism does not kill the unit; losing the barrel does.
  Break(*emp.empMechanism.front());
  Wait(0.1f);
  EXPECT_EQ(kills, 0);
  Break(*emp.transform.Find("Barrel")->Get<WeaponPart>());
  Wait(0.1f);
  EXPECT_EQ(kills, 1);
}

TEST_F(Machines, PulseRayThatLosesItsGunnerFallsWithItsCoilsAndWithoutItsBlades) {
  auto& emp = Bring<EnemyislandEMP>("Enemy_island_EMP");
  Wait(1);  // its island has arrived
  Transform& coil = emp.empMechanism.front()->transform;
  // The height of the coil over the body is taken before the fall. If the coils stayed behind,
  // this gap would grow.
  float above = coil.Position().y - Place().y;
  emp.weaponCharacters.front()->CharacteKilled();
  Wait(0.8f);
  EXPECT_LT(Place().y, emp.transform.Position().y);
  EXPECT_NEAR(coil.Position().y - Place().y, above, 0.5f);
  EXPECT_FALSE(emp.shield->object.IsActive());
}

TEST_F(Machines, MortarJumpsWithEachShotAndSinksBack) {
  Bring<SimpleWeaponGeneric>("Enemy_island_mortar_2");
  Wait(1);  // its island has arrived
  float rest = Place().y;
  ASSERT_TRUE(NextShot());
  // The jump is caught 0.6 seconds after the shot, and 1.5 seconds later the mortar must be back
  // at rest.
  Wait(0.6f);
  EXPECT_GT(Place().y, rest + 0.5f);
  Wait(1.5f);
  EXPECT_NEAR(Place().y, rest, 0.1f);
}

TEST_F(Machines, PandaLightsShowItsLastShot) {
  auto& panda = Bring<EnemyislandYinYang>("Enemy_island_yin_yang");
  for (int shot = 0; shot < 2; shot++) {
    // The kind of the shot decides which light is expected, so the test holds whichever of the two
    // comes first.
    bool isBlue = NextShot()->projectileType == ProjectileType::SteelExplode;
    Wait(0.6f);
    EXPECT_EQ(panda.blueLight->IsActive(), isBlue);
    EXPECT_EQ(panda.redLight->IsActive(), !isBlue);
  }
}

TEST_F(Machines, SnowmanHandsHitsToItsBodyAndLosesItsCarrot) {
  auto& snowman = Bring<EnemySnowMan>("Enemy_Snowman");
  float health = snowman.weaponParts[0]->GetHealth();
  // The second part is hit for 30, and the loss must show on the first.
  snowman.weaponParts[1]->PartHit(nullptr, 30, false, false);
  EXPECT_EQ(snowman.weaponParts[0]->GetHealth(), health - 30);
  EXPECT_TRUE(snowman.carrot->IsDestroyed());
}

TEST_F(Machines, SnowmanShootsAgainOnlyWhenDanceAndBlindnessAreBothOver) {
  auto& snowman = Bring<EnemySnowMan>("Enemy_Snowman");
  ASSERT_TRUE(NextShot());
  snowman.BeginDance();
  Wait(0.1f);
  EXPECT_EQ(snowman.animatorController->State(), "Dance_Snowman");
  // Blindness begins during the dance, so ending the dance alone must leave the snowman blind and
  // silent; shots return once both are over.
  snowman.BeginBlind();
  snowman.StopDance();
  EXPECT_FALSE(NextShot());
  EXPECT_EQ(snowman.animatorController->State(), "Blind_Snowman");
  snowman.StopBlind();
  EXPECT_TRUE(NextShot());
}
