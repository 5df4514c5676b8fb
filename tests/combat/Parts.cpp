/*
 * Hits, burns, freezes, shocks, breaks and repairs weapon parts, then checks their health, their
 * events and what is left of them. Row builds a unit of plain parts, Beam adds to such a unit a
 * part with a body, a drawing and debris, and WingOfAFlier hangs a flying part below a unit that
 * merely adds up its hits. A plain part starts with 100 health, so most expected values are 100
 * less the damage dealt. Lasting effects are checked by waits that end just before or after a
 * change is due.
 */
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/dependency/PartChainedDependencies.h"
#include "game/combat/part/dependency/PartDependency.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Time.h"
#include "tests/ExpectError.h"
#include "tests/combat/CombatTest.h"

namespace {

// Validators whose arithmetic shows the order they ran in: adding five and halving give different
// results when swapped. The hit is passed by reference, so each one works on the damage left by
// those before it.
class PartValidators : public Component {
  FIELDS(PartValidators, Component)
  using Hit = Logic::Part::DamageValidationArgs;

  void AddFive(WeaponPart&, Hit& hit) { hit.Damage += 5; }
  void Halve(WeaponPart&, Hit& hit) { hit.Damage /= 2; }
  void Forbid(WeaponPart&, Hit& hit) { hit.DisallowDamage(); }
  void Fail(WeaponPart&, Hit&) { throw std::runtime_error("out of order"); }
};

// Doubles a part's base health, so a full part has 200 and a mix-up of scaled and base health
// shows in the numbers.
struct DoubleHealth : Logic::Part::IWeaponPartHealthScalerProvider {
  float GetHealthScalerFor(const WeaponPart&) override { return 2; }
};

// Adds up the force of its hits and does nothing else with it, so a test can read how much its
// parts handed over and no hit brings the unit down.
class CountingFlier : public Logic::Weapon::FlyWeaponGeneric {
  FIELDS(CountingFlier, FlyWeaponGeneric)

  float taken = 0;
  void WeaponHit(float hitForce) override { taken += hitForce; }
  void FrozenAllPart() override {}
  void CollisionWithGround() override {}
  void CollisionWithTower(Ref<Logic::Towers::TowerPart>) override {}
  void CollisionWithObstacle(Ref<Logic::Additional::Obstacle::ObstaclePart>) override {}
};

}  // namespace

class Parts : public CombatTest {
 protected:
  void TearDown() override {
    // The scale is static and would otherwise slow or stop the tests that follow one that changed
    // it.
    Time::scale = 1;
    CombatTest::TearDown();
  }
  // The first is critical.
  std::vector<Ref<WeaponPart>> Row(int count) {
    // Places lie 3 apart along x, starting at 0. Tests that break a part of a row take a later one
    // than the first, so that the loss of the critical part doesn't decide the result.
    std::vector<Vector2> places;
    for (int i = 0; i < count; i++) places.push_back({3.0f * static_cast<float>(i), 0});
    return MakeUnit(places)->weaponParts;
  }
  // Nothing here lists the wing among the flier's parts: its place below the flier's transform is
  // their one link. It is therefore created before the controller initializes and spawns the unit.
  FlyingPart& WingOfAFlier() {
    SceneObject& object = SceneObject::Create("Flier");
    EnemyWeaponController& controller = object.Add<EnemyWeaponController>();
    controller.weapon = object.Add<CountingFlier>();
    FlyingPart& wing = SceneObject::Create("Wing", object.transform).Add<FlyingPart>();
    controller.InitializeWeapon(nullptr, projectiles);
    controller.SpawnWeapon({});
    return wing;
  }
  // With a body, a drawing and debris.
  static WeaponPart& Beam(WeaponPart& neighbour, const std::string& source = "Enemy/Part",
                          const std::string& drawing = "Units/Cannon/Carriage") {
    // The copy joins the neighbour's unit by hand: it goes under the same parent, and InitPart is
    // given the same WeaponBase. The reset and the short wait then bring it into its starting
    // state before a test touches it.
    Ref<SceneObject> beam = Copy(Content::LoadTemplate(source), neighbour.transform.Parent());
    beam->Get<SpriteRenderer>()->sprite = Content::Load<Sprite>(drawing);
    WeaponPart& part = *beam->Get<WeaponPart>();
    part.spriteIndexInAtlas = -1;
    part.InitPart(*neighbour.WeaponBase());
    part.ResetPart(true);
    Wait(0.05f);
    return part;
  }
};

TEST_F(Parts, AskTheirValidatorsByPriority) {
  WeaponPart& part = *Row(1).front();
  auto* rules = &part.object.Add<PartValidators>();
  part.DamageValidation.AddValidator(rules, &PartValidators::AddFive, 0);
  part.DamageValidation.AddValidator(rules, &PartValidators::Halve, 100);
  part.PartHit(nullptr, 20, false, false);
  // The higher priority runs first: 20 is halved to 10, then five are added, which leaves 100 - 15
  // = 85. The other order would take 12.5 and leave 87.5.
  EXPECT_EQ(part.GetHealth(), 85);

  // Priority 50 puts the ban between the other two, so the five added after it must not bring
  // damage back. Once it is removed, the same hit costs 15 again.
  part.DamageValidation.AddValidator(rules, &PartValidators::Forbid, 50);
  part.PartHit(nullptr, 20, false, false);
  EXPECT_EQ(part.GetHealth(), 85);
  part.DamageValidation.RemoveValidator(rules, &PartValidators::Forbid);
  part.PartHit(nullptr, 20, false, false);
  EXPECT_EQ(part.GetHealth(), 70);
}

TEST_F(Parts, TakeTheWholeHitWhenAValidatorFails) {
  WeaponPart& part = *Row(1).front();
  auto* rules = &part.object.Add<PartValidators>();
  part.DamageValidation.AddValidator(rules, &PartValidators::Halve, 100);
  part.DamageValidation.AddValidator(rules, &PartValidators::Fail, 0);
  ExpectError("out of order");
  part.PartHit(nullptr, 20, false, false);
  // Halve has already run when Fail throws, yet the full 20 is lost and not 10: a failure discards
  // what earlier validators made of the hit.
  EXPECT_EQ(part.GetHealth(), 80);
}

TEST_F(Parts, AreSafeWhileAllTheirShieldPartsStand) {
  auto parts = Row(4);
  parts[1]->shieldParts = {parts[2], parts[3]};
  parts[1]->PartHit(nullptr, 20, true, false);
  EXPECT_EQ(parts[1]->GetHealth(), 100);
  // Losing one of the two shield parts is enough to end the protection. The next hit has a force
  // of -20 and still costs 20, so the sign doesn't turn damage into healing.
  parts[3]->PartHit(nullptr, 100, false, false);
  EXPECT_TRUE(parts[3]->IsDestroyed());
  parts[1]->PartHit(nullptr, -20, false, false);
  EXPECT_EQ(parts[1]->GetHealth(), 80);
}

TEST_F(Parts, AreRepairedByAShareOfTheirBaseHealth) {
  WeaponPart& part = *Row(2).back();
  part.SetHealthScaleProvider(std::make_shared<DoubleHealth>());
  std::vector<float> told;
  part.Repaired.Add(Ref(part), [&](Ref<WeaponPart> repaired) { told.push_back(repaired->GetHealth()); });
  part.PartHit(nullptr, 130, false, false);
  part.RepairPart(50.0f);
  EXPECT_TRUE(part.object.IsActive());
  // The listener is told twice, first at the full scaled health of 200 and then at 50, which is 50
  // per cent of the base 100. A share of the scaled health would have been 100.
  EXPECT_EQ(told, (std::vector<float>{200, 50}));
}

TEST_F(Parts, ThatLaunchKeepTheirAimWhenRepairedUnlessTheyWereBroken) {
  WeaponPart& arm = *Row(2).back();
  arm.SetAsLauncher();
  // A hit of 10 leaves the arm standing, and the repair keeps its angle of 40. A hit of 130 breaks
  // it, and the repair brings it back at angle 0.
  for (float damage : {10.0f, 130.0f}) {
    arm.transform.SetLocalAngle(40);
    arm.PartHit(nullptr, damage, false, false);
    arm.RepairPart(true);
    EXPECT_NEAR(arm.transform.LocalAngle(), damage < 100 ? 40 : 0, 0.01f);
  }
}

TEST_F(Parts, GainNoHealthByAPreview) {
  WeaponPart& part = *Row(1).front();
  part.WeaponBase()->WeaponController()->weaponSide = GameSide::Player1;
  part.WeaponBase()->InitializeWeapon(projectiles, *part.WeaponBase()->WeaponController());
  part.SetHealthScaleProvider(std::make_shared<DoubleHealth>());
  // The reset fills the part to 2 * 100 = 200. Trying an upgrade and taking it back must end at
  // that same number, with the scale applied neither twice nor not at all.
  part.ResetPart(true);
  part.PreviewUpgrade(1);
  part.RevertPreviewUpgrade();
  EXPECT_EQ(part.GetHealth(), 200);
}

TEST_F(Parts, TakeTheirDependentsAlong) {
  auto parts = Row(5);
  PartDependency& own = parts[1]->object.Add<PartDependency>();
  own.depedencies = {parts[2], parts[3]};
  own.isReverseDestroy = true;
  // The second list works through another part's dependency: part 0 is named there, but it is part
  // 4, which depends on part 0, that loses health.
  own.dependenciesToReduceHealth = {parts[0]->object.Add<PartDependency>()};
  own.dependenciesToReduceHealth[0]->depedencies = {parts[4]};
  std::vector<Ref<WeaponPart>> broken;
  for (Ref<WeaponPart> part : parts) part->BrokenBase.Add(part, [&](Ref<WeaponPart> each) { broken.push_back(each); });
  parts[1]->PartDestroyed(false);
  // With isReverseDestroy set, the dependents break from the last to the first and the owner
  // reports after them. Parts 0 and 4 are not in the list, so part 4 is only weakened, from 100 to
  // 35.
  EXPECT_TRUE(broken == (std::vector{parts[3], parts[2], parts[1]}));
  EXPECT_EQ(parts[4]->GetHealth(), 35);
}

TEST_F(Parts, ThatHoldEachOtherFallWithTheirLastAnchor) {
  auto parts = Row(5);
  // Plank 3 rests on anchor 1 and plank 4, and plank 4 on anchor 2 and plank 3. OnCreated is
  // called by hand so that it runs with the list already filled.
  for (auto [plank, anchor, other] : {std::array{3, 1, 4}, std::array{4, 2, 3}}) {
    auto& chain = parts[plank]->object.Add<PartChainedDependencies>();
    chain.dependsOf = {parts[anchor], parts[other]};
    chain.OnCreated();
  }
  parts[1]->PartDestroyed(false);
  // Without anchor 1, plank 3 still hangs on plank 4, which anchor 2 holds. Once anchor 2 goes
  // too, the planks have nothing but each other, and such a ring must not count as support.
  EXPECT_FALSE(parts[3]->IsDestroyed());
  parts[2]->PartDestroyed(false);
  EXPECT_TRUE(parts[3]->IsDestroyed() && parts[4]->IsDestroyed());
}

TEST_F(Parts, BurnOnceAndOnlyIfTheyCan) {
  auto parts = Row(2);
  parts[0]->fireDamageMultiplier = 1.5f;
  parts[1]->partMaterial = WeaponPartMaterial::Metal;
  for (Ref<WeaponPart> part : parts) part->SetOnFire(2, 10);
  // A part that already burns ignores a second fire. The loss is thus 2 seconds * 10 * 1.5 = 30,
  // and the metal part loses nothing.
  parts[0]->SetOnFire(9, 99);
  Wait(3);
  EXPECT_NEAR(parts[0]->GetHealth(), 70, 0.6f);
  EXPECT_FALSE(parts[0]->isOnFire);
  EXPECT_EQ(parts[1]->GetHealth(), 100);
}

TEST_F(Parts, OfTheEnemyDissolveInRealTimeInSlowMotionAndNotAtAllInAPause) {
  WeaponPart& part = *Row(1).front();
  InitController::instance->isSlowmotionActive = true;
  Time::scale = 0.25f;
  Wait(0.1f);
  part.SetUnderAcid(2, 10);
  // At a quarter of the normal speed one second still costs the full 10. The five seconds at scale
  // 0 cost nothing and don't use up the acid's time, so the second 10 is lost after the pause.
  Wait(1);
  Time::scale = 0;
  Wait(5);
  EXPECT_NEAR(part.GetHealth(), 90, 0.4f);
  Time::scale = 0.25f;
  Wait(1.1f);
  EXPECT_NEAR(part.GetHealth(), 80, 0.4f);
  EXPECT_FALSE(part.isUnderAcid);
}

TEST_F(Parts, SufferMoreTheNearerABlackHoleIs) {
  // The loss is 1 second * 0.5 / distance: 0.25 at 2 and 1 at 0.5. At distance 0 it stays finite
  // at 5, the same as a distance of 0.1 would give.
  for (auto [distance, lost] : {std::pair{2.0f, 0.25f}, {0.5f, 1.0f}, {0.0f, 5.0f}}) {
    WeaponPart& part = *Row(1).front();
    launcher->SetPosition({distance, 0});
    part.SetBlackHoleEffect(1, 0.5f, launcher);
    Wait(1.5f);
    EXPECT_NEAR(100 - part.GetHealth(), lost, lost * 0.05f) << distance;
  }
}

TEST_F(Parts, ThawWhenTheLastFrostEndsAndMoveAsBeforeTheFirst) {
  WeaponPart& part = Beam(*Row(1).front());
  part.isPartCanStopMovingEnemy = true;
  part.Freeze(3);
  Wait(1);
  // The later frost replaces the time left of the first: it ends at second 2, not at second 3. The
  // checks at 1.9 and 2.1 stand on both sides of that moment.
  part.Freeze(1);
  Wait(0.9f);
  EXPECT_EQ(part.GetRigidbody()->Kind(), BodyKind::Static);
  Wait(0.2f);
  EXPECT_FALSE(part.IsFrozen());
  // The body was already static when the second frost came. Had that frost noted the kind to go
  // back to, the part would stay static after the thaw.
  EXPECT_EQ(part.GetRigidbody()->Kind(), BodyKind::Kinematic);
}

TEST_F(Parts, ThatBreakInTheFrostHoldUpTheirUnitNoLonger) {
  auto parts = Row(3);
  for (const auto& part : parts) part->Freeze(9);
  parts[1]->PartHit(nullptr, 1e6f, true, false);
  EXPECT_TRUE(parts[1]->IsDestroyed() && !parts[1]->IsFrozen());
  // Parts 0 and 2 are still frozen and keep the unit frozen. After part 2 breaks and part 0 thaws,
  // the broken parts must not count as frozen, or the unit would never move again.
  EXPECT_TRUE(parts[1]->WeaponBase()->IsFrozen());
  parts[2]->PartHit(nullptr, 1e6f, true, false);
  parts[0]->DisableFrozen(-1);
  EXPECT_FALSE(parts[0]->WeaponBase()->IsFrozen());
}

TEST_F(Parts, ThatFreezeEachOtherThawTogether) {
  Ref<WeaponPart> first = Row(1).front(), pair[] = {Beam(*first), Beam(*first)};
  for (int i : {0, 1}) {
    pair[i]->frozenDependency = pair[i]->object.Add<PartFrozenDependency>();
    // Each part names the other, so the frost is passed round a ring of two. It has to stop there,
    // and neither part may keep the other frozen past the one second.
    pair[i]->frozenDependency->depedencies = {pair[1 - i]->object};
    pair[i]->frozenDependency->OnCreated();
  }
  pair[0]->Freeze(1);
  EXPECT_TRUE(pair[1]->IsFrozen());
  Wait(1.2f);
  EXPECT_FALSE(pair[0]->IsFrozen() || pair[1]->IsFrozen());
}

TEST_F(Parts, AreShockedAtOnceAndThenEverySecond) {
  WeaponPart& part = *Row(1).front();
  part.Implementation().ImposeDamage = 5;
  part.Implementation().TryStart(2.5f);
  // The first 5 are lost inside the call, before any time passes. Another 10 go by 1.5 seconds and
  // 10 more by 4.5, well after the 2.5 seconds asked for, and no child object may be left on the
  // part.
  EXPECT_EQ(part.GetHealth(), 95);
  Wait(1.5f);
  EXPECT_EQ(part.GetHealth(), 85);
  Wait(3);
  EXPECT_EQ(part.GetHealth(), 75);
  EXPECT_EQ(part.transform.ChildCount(), 0);
}

TEST_F(Parts, BeginTheirNextLifeWithoutWhatTheLastSuffered) {
  WeaponPart& part = Beam(*Row(1).front());
  // The first round resets a part that still stands, the second a broken one. The effects are
  // started for 9 seconds, so any that outlived the reset would still be at work during the
  // two-second wait and show in the health, the mask or the particles.
  for (bool breaks : {false, true}) {
    part.SetOnFire(9, 1);
    part.SetUnderAcid(9, 1);
    part.SetBlackHoleEffect(9, 0.01f, launcher);
    part.Implementation().TryStart(9);
    part.Freeze(9);
    if (breaks) part.PartDestroyed(false);
    Wait(0.2f);
    part.ResetPart(true);
    Wait(2);
    EXPECT_EQ(part.GetHealth(), 100);
    EXPECT_FALSE(part.IsFrozen() || part.FrozenPart());
    EXPECT_EQ(part.GetSpriteRenderer()->mask, MaskInteraction::None);
    EXPECT_TRUE(std::ranges::none_of(FindAll<ParticleSystem>(), [](auto each) { return !each->Particles().empty(); }));
  }
}

TEST_F(Parts, BreakIntoShardsOfTheirDrawingWhichAreClearedAway) {
  WeaponPart& part = Beam(*Row(1).front());
  Rect whole = part.GetSpriteRenderer()->Bounds();
  part.PartDestroyed(false);
  // A reference to the part's own list, so the checks after the wait look at the same three
  // pieces, which stay listed when they are switched off.
  const auto& pieces = part.destroyedPart->particleList;
  ASSERT_EQ(pieces.size(), 3u);
  for (const auto& piece : pieces) {
    EXPECT_TRUE(piece->object.IsActive() && piece->Tags().Contains("Enemy"));
    EXPECT_TRUE(whole.Contains(piece->transform.Position()));
    EXPECT_LT(piece->Renderer()->sprite->Size().x, whole.width / 2);
  }
  Wait(6.5f);
  for (const auto& piece : pieces) EXPECT_FALSE(piece->object.IsActive() || piece->Tags().Contains("Enemy"));
}

// Its strut lies across its drawing, so that a piece of it is longer than it looks from its size.
TEST_F(Parts, OfThePlayersWeaponLeaveNoPieceOnEnd) {
  // Measures the box round the outline's corners in world space, so it follows the piece's
  // rotation and real shape, which the sprite's size doesn't.
  auto rectOf = [](const WeaponDebrisParticle& piece) {
    std::vector<Vector3> corners;
    for (const auto& ring : piece.Renderer()->sprite->Outline())
      for (Vector2 corner : ring) corners.push_back(piece.transform.ToWorld(corner));
    return Rect::Around(corners);
  };
  Physics::gravity = {0, -9.81f};
  SceneObject& deck = SceneObject::Create("Deck");
  deck.transform.SetPosition({0, -10});
  deck.Add<BoxCollider>().SetSize({400, 2});
  WeaponPart& part = Beam(*Row(1).front(), "Player/Part", "Player/Catapult/Support");
  part.PartDestroyed(false);
  int longOnes = 0;
  for (const auto& piece : part.destroyedPart->particleList) {
    float tallest = 0, upright = 0, flattest = INFINITY;
    // Turning in steps of 15 degrees finds the angle at which the piece stands tallest. 180 is
    // left out because it gives the same height as 0.
    for (float angle = 0; angle < 180; angle += 15) {
      piece->transform.SetAngle(angle);
      float height = rectOf(*piece).height;
      flattest = std::min(flattest, height);
      if (height > tallest) tallest = height, upright = angle;
    }
    // A piece of nearly equal height at every angle has no end to stand on, so it is left where it
    // fell.
    if (tallest < 1.4f * flattest) continue;
    longOnes++;
    piece->transform.SetAngle(upright);
    // The deck's top is at -10 + 1 = -9, so half the height above it stands the piece on its end.
    // Long pieces go to x = 30, 60 and so on, clear of each other, and the check below picks them
    // out by x > 25. Speed and spin are cleared so that the burst doesn't tip them over.
    piece->transform.SetPosition({30.0f * static_cast<float>(longOnes), -9 + tallest / 2});
    piece->Get<Body>()->SetVelocity({});
    piece->Get<Body>()->SetSpin(0);
  }
  ASSERT_GT(longOnes, 0);
  Wait(2);
  for (const auto& piece : part.destroyedPart->particleList) {
    if (piece->transform.Position().x > 25) {
      EXPECT_LT(rectOf(*piece).height, rectOf(*piece).width);
    }
  }
}

TEST_F(Parts, OfAFlierHandTheirHitsToItUnlessTheyAreFrozen) {
  FlyingPart& wing = WingOfAFlier();
  auto& flier = dynamic_cast<CountingFlier&>(*wing.WeaponBase());
  // 150 would break a part with 100 health, but the wing passes the force on and stays whole. Once
  // frozen it keeps the hit of 10 to itself, so the flier's total stays at 150.
  wing.PartHit(nullptr, 150, false, false);
  EXPECT_FALSE(wing.IsDestroyed());
  wing.Freeze(1);
  wing.PartHit(nullptr, 10, false, false);
  EXPECT_EQ(flier.taken, 150);
}

// The projectile itself hears of the contact only once the flier is gone.
TEST_F(Parts, OfAFlierCountTheShotThatFellsIt) {
  FlyingPart& wing = WingOfAFlier();
  auto shot = Logic::Global::PlayerShotsStatisticUpdater::RegisterPlayerShot();
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {});
  stone->SetStatisticsShotToken(shot);
  wing.ProjectileReact(*stone);
  EXPECT_TRUE(shot->IsHitted());
}
