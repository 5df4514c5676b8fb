/*
 * Checks which objects the contact detectors report and how much damage or effect follows, using
 * small stand-alone owners, effects and domes. Charge puts an owner, its damage data and a
 * detector on one object and subscribes Note, which writes the name of what is reported into the
 * shared list found. DetectObjectsInRadius starts a splash that works through its finds over the
 * following frames, so the tests step or wait before they read results. Other tests hand a
 * collider straight to a detector, shoot projectiles that see by rays, or let a spray run.
 */
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"
#include "game/combat/contacts/kinds/FramePredictionRaycastProjectileContactsDetector.h"
#include "game/combat/contacts/kinds/NewExplosiveContactsDetector.h"
#include "game/combat/contacts/kinds/ParticlesContactsDetector.h"
#include "game/combat/contacts/kinds/RaycastProjectileContactsDetector.h"
#include "game/combat/frost/FrozenExplosionEffect.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/projectile/addons/NuclearRocketTargetSetter.h"
#include "game/combat/projectile/addons/ProjectileDamageDataInitializator.h"
#include "game/core/pools/ObjectPools.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/props/ContactRouterToRigidbodyPart.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "tests/combat/CombatTest.h"

// The owner of a blast or of a spray.
class TestCharge : public Component, public IExplosive, public ICommonContactsDetectorObject, public ICanBeExploded {
  FIELDS(TestCharge, Component)

 public:
  // ExplosiveSide and sourceSide both answer from this one field, so the blast and the contact
  // agree on whose it is.
  GameSide side = GameSide::Player1;
  // A count and not a flag, so that a charge set off twice by one splash shows up as 2.
  int explosions = 0;
  GameSide ExplosiveSide() const override { return side; }
  GameSide sourceSide() const override { return side; }
  Ref<SceneObject> sourceObject() const override { return object; }
  void Explode() override { explosions++; }
};

class TestStatusEffect : public EffectContactsReaction {
  FIELDS(TestStatusEffect, EffectContactsReaction)

 public:
  int parts = 0;
  void OnDetectWeaponPart(WeaponPart&) override { parts++; }
};

// The reactions are empty, so the tests go by currentHP. Deactivate switches off the whole object,
// its collider included.
class TestDome : public Logic::Shield::EnergeticTowerShield {
  FIELDS(TestDome, Logic::Shield::EnergeticTowerShield)

 public:
  void Activate(bool) override {}
  void ActivateForShop() override {}
  void Deactivate() override { object.SetActive(false); }
  void ShieldReact() override {}
  void ProjectileReact(SceneObject&) override {}
};

namespace {
using namespace Logic::Projectile;

class Detectors : public CombatTest {
 protected:
  // Static because Note is subscribed as a plain function and has no fixture to write to. It
  // outlives a test, and Charge empties it, so names must be read before the next charge is made.
  static inline std::vector<std::string> found;
  static void Note(ContactSource, SceneObject& object, float) { found.push_back(object.Name()); }

  // Name and tag are the same string, so the names in found also tell which tags were met.
  static SceneObject& Thing(const std::string& tag, Vector2 place = {}) {
    SceneObject& thing = SceneObject::Create(tag);
    thing.SetTag(tag);
    thing.transform.SetPosition(place);
    thing.Add<BoxCollider>();
    return thing;
  }
  // The side is set and the damage data is in place before Initialize is given the charge. The
  // list is emptied before Note is subscribed, so it starts without the finds of an earlier
  // charge.
  template <class Detector, class Damages>
  static Detector& Charge(GameSide side) {
    SceneObject& object = SceneObject::Create("Charge");
    TestCharge& charge = object.Add<TestCharge>();
    charge.side = side;
    object.Add<Damages>();
    Detector& detector = object.Add<Detector>();
    detector.Initialize(charge);
    found.clear();
    detector.ObjectDetected.Add(&Note);
    return detector;
  }
  static ExplosiveContactsDetector& Barrel(GameSide side = GameSide::Player1) {
    return Charge<ExplosiveContactsDetector, ExplosiveDamagesData>(side);
  }
  // A projectile without a shape: only its detector's rays find anything.
  template <class Detector>
  Ref<BaseProjectile> Bullet() {
    SceneObject& object = SceneObject::Create("Bullet");
    object.Add<Body>();
    object.Add<ProjectileDamagesData>();
    object.Add<Detector>();
    Ref<BaseProjectile> bullet = object.Add<BaseProjectile>();
    bullet->InitProjectileInPool(projectiles);
    return bullet;
  }
};
}  // namespace

// The counts are running totals, and the first is taken before a frame has passed, so it is what
// the call itself handled. Three things give 0 and then one a frame. Of 220 things at 60 frames a
// second, 50 go at once, then 51 a frame, and the last 17 in the fourth frame. At 30 frames a
// second a frame takes 102, twice as many, so the pace follows time and not the number of frames.
TEST_F(Detectors, SpreadASplashOverFrames) {
  struct {
    int things, framesASecond;
    std::vector<size_t> afterEachFrame;
  } cases[] = {
      {3, 60, {0, 1, 2, 3}}, {220, 60, {50, 101, 152, 203, 220}}, {220, 30, {50, 152, 220}}, {20, 20, {5, 20}}};
  float x = 0;
  for (const auto& [things, framesASecond, afterEachFrame] : cases) {
    // Each case gets its own place 100 further on, out of the radius of 5, because the things of
    // earlier cases stay in the scene.
    x += 100;
    for (int i = 0; i < things; i++) Thing("Untagged", {x, 0});
    ExplosiveContactsDetector& barrel = Barrel();
    barrel.transform.SetPosition({x, 0});
    barrel.DetectObjectsInRadius({x, 0}, 5, -5);
    for (size_t count : afterEachFrame) {
      EXPECT_EQ(found.size(), count) << "of " << things << " at " << framesASecond;
      Loop::Frame(1 / static_cast<float>(framesASecond));
    }
  }
}

// The shield is created first and must still be reported last, after the things that it could
// cover.
TEST_F(Detectors, SplashEachThingOnceAndShieldsLast) {
  Thing("Shield");
  Thing("CharacterPart");
  TestCharge& neighbour = Thing("Explosive").Add<TestCharge>();
  // A second collider on the same object: it must neither be reported twice nor explode twice.
  neighbour.object.Add<CircleCollider>();
  // As a trigger the platform must be passed over, which is why its name is missing from the
  // expected list.
  Thing("Platform").Get<Collider>()->SetTrigger(true);
  Barrel().DetectObjectsInRadius({}, 5, -5);
  Wait(0.2f);
  EXPECT_EQ(found, (std::vector<std::string>{"Explosive", "CharacterPart", "Shield"}));
  EXPECT_EQ(neighbour.explosions, 1);
}

// Both children sit below one body. The routed one is reported as its carrier and its own name,
// Untagged, does not turn up, while the one tagged for transfer is reported as well as the
// carrier.
TEST_F(Detectors, HandAContactOnToTheBodyThatCarriesIt) {
  SceneObject& carrier = SceneObject::Create("Carrier");
  carrier.Add<Body>();
  SceneObject &routed = Thing("Untagged"), &transferring = Thing("TransferContactToParent");
  routed.Add<Logic::Global::ContactRouterToRigidbodyPart>();
  ExplosiveContactsDetector& barrel = Barrel();
  for (SceneObject* child : {&routed, &transferring}) child->transform.SetParent(carrier.transform);
  Wait(0.1f);
  for (SceneObject* child : {&routed, &transferring}) barrel.OnTriggerEnter(*child->Get<Collider>());
  EXPECT_EQ(found, (std::vector<std::string>{"Carrier", "Carrier", "TransferContactToParent"}));
}

// Damage is full within the effective radius and then shrinks as radius over distance, measured to
// the centre of a part: at 1 it is 80, at 4 it is 80 * 2 / 4 = 40, and at 8 it is 80 * 2 / 8 = 20.
// The unit belongs to the AI, so an AI blast hurts it only with friendly fire, and a player's
// blast stops hurting it once only friends may be hurt.
TEST_F(Detectors, OfBlastsWeakenWithDistanceAndMindTheirSide) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{1, 0}, {0, 4}, {-8, 0}});
  struct {
    GameSide side;
    bool friendlyFire, onlyFriends, hurts;
  } cases[] = {{GameSide::Player1, false, false, true},
               {GameSide::AI, false, false, false},
               {GameSide::AI, true, false, true},
               {GameSide::AI, true, true, true},
               {GameSide::Player1, true, true, false}};
  for (auto [side, friendlyFire, onlyFriends, hurts] : cases) {
    // The same unit serves all the cases, so the losses of the last one have to be undone first.
    for (const Ref<WeaponPart>& part : unit->weaponParts) part->SetCurrentHealth(100);
    ExplosiveContactsDetector& barrel = Barrel(side);
    barrel.damagesData->SetSplashMaxDamage(80);
    barrel.damagesData->SetSplashEffectiveRadiusRuntime(2);
    barrel.damagesData->SetFriendlyFire(friendlyFire);
    barrel.damagesData->OnlyFriendlyFire = onlyFriends;
    barrel.DetectObjectsInRadius({}, 10, -5);
    Wait(0.2f);
    float losses[] = {80, 40, 20};
    for (size_t i = 0; i < 3; i++)
      EXPECT_NEAR(unit->weaponParts[i]->CurrentComponentHealth(), hurts ? 100 - losses[i] : 100, 0.01f)
          << ToText(side) << friendlyFire << onlyFriends;
  }
}

// One barrel goes off twice, because only a reused detector could carry the dome over. The second
// blast is 20 away from where the dome stood, and all four parts must take the same full loss of
// 16.
TEST_F(Detectors, OfABlastForgetTheDomeThatTheLastOneBroke) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{20, 0}, {20, 1}, {20, 2}, {20, 3}}, {2, 2}, "", GameSide::Player1);
  TestDome& dome = Thing("TowerShieldSkill").Add<TestDome>();
  dome.currentHP = 1;
  ExplosiveContactsDetector& barrel = Barrel(GameSide::AI);
  barrel.DetectObjectsInRadius({}, 5, -5);
  Wait(0.2f);
  // An assertion that ends the test, since a dome that survived would make the second blast prove
  // nothing.
  ASSERT_LT(dome.currentHP, 0);
  barrel.transform.SetPosition({20, 0});
  barrel.DetectObjectsInRadius({20, 0}, 5, -5);
  Wait(0.2f);
  for (const Ref<WeaponPart>& part : unit->weaponParts) EXPECT_NEAR(part->CurrentComponentHealth(), 84, 0.01f);
}

// Damage falls in a straight line to nothing at radius 5, but not below the minimum: at 2.5 it is
// 150 * (1 - 2.5 / 5) = 75, and at 5 and beyond it is 10. As a relative value the same figure is a
// percentage of the 400 passed in: 75 gives 300 and 10 gives 40. At distance 0 the 150 percent
// would be 600, and the result stops at the whole 400.
TEST_F(Detectors, OfTrapsFallToALeastDamageThatMayBeAShare) {
  auto& trap = Charge<NewExplosiveContactsDetector, NewExplosiveDamagesData>(GameSide::Player1);
  trap.damagesData->SetMinSplashDamage(10);
  trap.damagesData->SetMaxSplashDamage(150);
  trap.damagesData->SetMaxDamageRadius(5);
  struct {
    float distance, absolute, relative;
  } cases[] = {{0, 150, 400}, {2.5f, 75, 300}, {5, 10, 40}, {9, 10, 40}};
  for (auto [distance, absolute, relative] : cases) {
    trap.damagesData->SetDamageType(NewExplosiveDamagesData::DamageValueType::Absolute);
    EXPECT_FLOAT_EQ(trap.GetSplashDamage(distance, 400), absolute);
    trap.damagesData->SetDamageType(NewExplosiveDamagesData::DamageValueType::Relative);
    EXPECT_FLOAT_EQ(trap.GetSplashDamage(distance, 400), relative);
  }
}

// The fast projectile could jump over a part 0.1 wide between two frames, and the slow one stays
// for many frames inside a part 30 wide. Either way a flight must cost exactly one hit. Health is
// not restored in between, so the second flight ends at 60 and 80, which also shows that a new
// flight may hit the same part again.
TEST_F(Detectors, WithRaysHitEachThingOnceAFlight) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 0}}, {0.1f, 4}), thick = MakeUnit({{0, 10}}, {30, 4});
  Ref<BaseProjectile> fast = Bullet<FramePredictionRaycastProjectileContactsDetector>();
  fast->Get<FramePredictionRaycastProjectileContactsDetector>()->enemyLayers = {Layers::Mask({"EnemyWeaponLayer"})};
  Ref<BaseProjectile> slow = Bullet<RaycastProjectileContactsDetector>();
  for (float flight : {1.0f, 2.0f}) {
    Park(fast, {-9, 0});
    fast->RuntimeDamageMultiplier = 0.1f;
    fast->Shoot({2000, 0}, true);
    Park(slow, {-18, 10});
    slow->Shoot({100, 0}, true);
    Wait(2);
    EXPECT_NEAR(unit->weaponParts[0]->CurrentComponentHealth(), 100 - 20 * flight, 0.1f);
    EXPECT_NEAR(thick->weaponParts[0]->CurrentComponentHealth(), 100 - 10 * flight, 0.1f);
    slow->ReturnToPool();
  }
}

// The unit is the AI's, so just the player's spray may reach the effect. Each pass builds a new
// spray with a counter of its own that starts at 0.
TEST_F(Detectors, OfParticlesImposeTheirEffectOnTheOtherSideOnly) {
  MakeUnit({{0, 4}});
  for (GameSide side : {GameSide::Player1, GameSide::AI}) {
    SceneObject& spray = SceneObject::Create("Spray");
    ParticleSystem& drops = spray.Add<ParticleSystem>();
    drops.speed = {10, 10};
    // With all bits set the mask lets drops hit every layer, which leaves the side as the reason
    // for a miss.
    drops.hitLayers = {-1};
    TestStatusEffect& acid = spray.Add<TestStatusEffect>();
    spray.Add<CommonDamagesData>().imposeEffect = acid;
    TestCharge& owner = spray.Add<TestCharge>();
    owner.side = side;
    spray.Add<ParticlesContactsDetector>().Initialize(owner);
    Wait(1);
    EXPECT_EQ(acid.parts > 0, side == GameSide::Player1);
  }
}

TEST_F(Detectors, TakeALaunchersChangesForOneFlight) {
  using Fields = ProjectileDamagesData::Fields;
  auto& changes = SceneObject::Create("Launcher").Add<ProjectileDamageDataInitializator>();
  // The entries are applied in order, and two of them set the same field: the later false has to
  // win over the true before it.
  changes.overrideFields = {{Fields::HitDamageMultiplierRuntime, 2},
                            {Fields::HasFriendlyFireRuntime, 0, true},
                            {Fields::HasFriendlyFireRuntime, 0, false},
                            {Fields::EffectDurationRuntime, 9}};
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {});
  ProjectileDamagesData& damages = *stone->ContactsDetector->damagesData;
  damages.AllDamageMultipliers.Set(1, 1.5f);
  stone->DamageMultiplierSpecial = 4;
  stone->ProjectileInitializators.push_back(IInitializator::Of(changes));
  stone->Shoot({100, 0}, true);
  // The base of 10 times the special 4, the launcher's 2 and the general 1.5 makes 120.
  EXPECT_FLOAT_EQ(stone->ContactsDetector->GetHitDamage(), 10 * 4 * 2 * 1.5f);
  EXPECT_FALSE(damages.HasFriendlyFireRuntime);
  Park(stone, {});
  stone->Shoot({100, 0}, true);
  EXPECT_FLOAT_EQ(stone->ContactsDetector->GetHitDamage(), 10 * 4) << "only the special factor stays";
}

// The target is given only after the shot, yet the path must lead to it. The two waits put the
// start of the flight between 0.4 and 0.6 seconds.
TEST_F(Detectors, ARocketGetsItsTargetAfterTheDelay) {
  Ref<BaseProjectile> rocket = Load(ProjectileType::Steel, {30, 10}, GameSide::AI);
  TrajectoryByPointsFly& flight = rocket->object.Add<TrajectoryByPointsFly>();
  flight.SetEnabled(false);
  // Without random points the path is fixed and can be compared exactly: straight up from x = 30
  // to height 30, then level to x = -15, which is 5 short of the target.
  flight.maxRandomPathPoins = 0;
  flight.Init();
  rocket->object.Add<NuclearRocketTargetSetter>();
  rocket->Shoot({}, true);
  rocket->SetTarget({-20, 0});
  Wait(0.4f);
  EXPECT_FALSE(flight.Enabled());
  Wait(0.2f);
  EXPECT_TRUE(flight.Enabled());
  EXPECT_EQ(flight.Path(), (std::vector<Vector2>{{30, 30}, {-15, 30}}));
}

// A mask still below the effect goes into the pool along with it, while one that was moved out
// must be left alone. The second pass asks the pool again after a return, so the first two checks
// also cover the state in which the mask came back.
TEST_F(Detectors, AFrozenExplosionTakesBackOnlyTheMaskThatItStillHolds) {
  for (bool isMoved : {false, true}) {
    Ref<SceneObject> effect = ObjectPools::GetOrCreate(Content::LoadTemplate("Effects/FrozenExplosion"));
    SceneObject& mask = effect->Get<FrozenExplosionEffect>()->CurrentMask()->object;
    EXPECT_EQ(mask.transform.SiblingIndex(), 0);
    EXPECT_FALSE(mask.IsActive());
    if (isMoved) mask.transform.SetParent(nullptr);
    ObjectPools::Return(effect);
    EXPECT_EQ(ObjectPools::IsInPool(mask), !isMoved);
  }
}
