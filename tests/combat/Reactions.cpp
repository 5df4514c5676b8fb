/*
 * Throws projectiles and calls their reactions to shields, frost, repellers, slow motion, magnets
 * and wood directly, then checks velocity, side, damage and pool state. Throw gives each shot a
 * known velocity and a height of its own, MakeShield supplies shields that do nothing themselves,
 * and Flies compares velocities. Counted events go through a static counter that SetUp clears. A
 * last test reads the layer table alone.
 */
#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/combat/CombatTest.h"

// Its own reactions are empty, so what happens to a shot comes from the projectile's side of the
// meeting.
class PlainShield : public Logic::Shield::ShieldBase {
  FIELDS(PlainShield, Logic::Shield::ShieldBase)

 public:
  void Activate(bool) override {}
  void ActivateForShop() override {}
  void Deactivate() override { object.SetActive(false); }
  void ShieldReact() override {}
  void ProjectileReact(SceneObject&) override {}
};

namespace {
class Reactions : public CombatTest {
 protected:
  // Static because Count is handed over as a plain function, and so it would carry over from test
  // to test without the reset in SetUp.
  static inline int events;
  static void Count(Ref<BaseProjectile>) { events++; }

  void SetUp() override {
    CombatTest::SetUp();
    events = 0;
  }
  void TearDown() override {
    Time::scale = 1;
    CombatTest::TearDown();
  }

  // Each shot starts 3 lower than the one before, the first at 9, so that shots in one test don't
  // meet by chance. The random part of a reflection is turned off, or the exact velocities
  // expected below would not hold.
  Ref<BaseProjectile> Throw(ProjectileType type, Vector2 velocity, GameSide side = GameSide::Player1) {
    Ref<BaseProjectile> shot = Load(type, {0, nextHeight -= 3}, side);
    shot->IsAddRandomVelocityReflect = false;
    shot->Shoot(velocity * shot->GetBody()->Mass(), true);
    return shot;
  }
  static PlainShield& MakeShield(ShieldType type, GameSide side) {
    PlainShield& shield = SceneObject::Create("Shield").Add<PlainShield>();
    shield.shieldType = type;
    shield.gameSide = side;
    return shield;
  }
  static void SetSlowMotion(float scale) {
    // Scale and flag are set before the event goes out, so its listeners already see the new
    // state.
    Time::scale = scale;
    InitController::instance->isSlowmotionActive = scale < 1;
    scale < 1 ? EventManager::slowMotionStarted() : EventManager::slowMotionEnded();
  }
  static testing::AssertionResult Flies(Ref<BaseProjectile> shot, Vector2 wanted) {
    Vector2 velocity = shot->GetBody()->Velocity();
    if (Distance(velocity, wanted) < 0.01f) return testing::AssertionSuccess();
    return testing::AssertionFailure() << "it flies at " << velocity.x << ", " << velocity.y;
  }

  float nextHeight = 12;
};
}  // namespace

TEST_F(Reactions, AReflectorSendsAShotBackAsItsOwn) {
  // A shot flying at the shield is turned round with its height speed reversed, but not at its old
  // pace: 30 comes back as 40 and 120 as 90. The second shot already flies the way the shield
  // would send it and keeps its velocity, yet it changes sides like the others.
  struct {
    GameSide side, shield;
    Vector2 before, after;
  } cases[] = {{GameSide::AI, GameSide::Player1, {-30, 5}, {40, -5}},
               {GameSide::AI, GameSide::Player1, {50, 5}, {50, 5}},
               {GameSide::Player1, GameSide::AI, {120, 10}, {-90, -10}}};
  for (auto [side, shield, before, after] : cases) {
    Ref<BaseProjectile> shot = Throw(ProjectileType::Steel, before, side);
    shot->ProjectileShieldReaction(MakeShield(ShieldType::ReflectorFull, shield));
    EXPECT_TRUE(Flies(shot, after));
    EXPECT_EQ(shot->Side(), shield);
    EXPECT_EQ(shot->GetReflectedFrom(), shield);
  }
}

TEST_F(Reactions, ShieldsLetPassTheirOwnSideAndWhatIsHeld) {
  Ref<BaseProjectile> shot = Throw(ProjectileType::Steel, {10, 0});
  shot->BaseShieldReacted.Add(&Count);
  PlainShield& enemys = MakeShield(ShieldType::DestroyerFull, GameSide::AI);
  // Four meetings that must go unnoticed: a shield of the shot's side, one of no side, one that
  // lets this type through, and a shot that is stuck. The list is emptied before the last, so that
  // being stuck is the sole reason left.
  shot->ProjectileShieldReaction(MakeShield(ShieldType::DestroyerFull, GameSide::Player1));
  shot->ProjectileShieldReaction(MakeShield(ShieldType::DestroyerFull, GameSide::None));
  enemys.canPenetrateProjectile = {ProjectileType::Steel};
  shot->ProjectileShieldReaction(enemys);
  enemys.canPenetrateProjectile = {};
  shot->IsStuck = true;
  shot->ProjectileShieldReaction(enemys);
  EXPECT_EQ(events, 0);

  // The tag overrides the stuck state: the same shield now reacts, and the shot ends in the pool.
  shot->CustomTags.push_back(std::make_shared<PlainShield::ReactWithShieldEvenIfProjectileIsStuck>());
  shot->ProjectileShieldReaction(enemys);
  EXPECT_EQ(events, 1);
  EXPECT_TRUE(shot->IsInPool());
}

TEST_F(Reactions, FrostLastsItsTimeAndNeverIntoTheNextFlight) {
  Ref<BaseProjectile> shot = Throw(ProjectileType::Steel, {10, 0});
  Ref<SpriteRenderer> sprite = shot->Get<SpriteRenderer>();
  shot->Frozen.Add(&Count);
  shot->ProjectileShieldReaction(MakeShield(ShieldType::FrozenFull, GameSide::AI));
  EXPECT_TRUE(Flies(shot, {}));
  // The frost ends between 6.8 and 7.2 seconds after it began.
  Wait(6.8f);
  EXPECT_TRUE(shot->IsFrozen() && sprite->material);
  Wait(0.4f);
  EXPECT_FALSE(shot->IsFrozen() || sprite->material);

  // Going back to the pool ends the frost, and one that arrives while the shot lies there must not
  // take hold, or the next flight would begin frozen. The count of 4 shows that it raised no event
  // either.
  shot->SetFrozen(5);
  shot->ReturnToPool();
  shot->SetFrozen(5);  // by a burst that caught it before
  Park(shot, {});
  EXPECT_FALSE(shot->IsFrozen() || sprite->material);
  EXPECT_EQ(events, 4);

  shot->ContactsDetector->damagesData->SetTempFrozenIgnore(true);
  shot->SetFrozen(5);
  EXPECT_FALSE(shot->IsFrozen());
}

TEST_F(Reactions, ARepellerTurnsAShotAndTakesItsCharges) {
  Ref<BaseProjectile> shot = Throw(ProjectileType::Steel, {20, 10});
  shot->SetCanIgnoreShield(2);
  // Two charges let the shot through twice, and the third request is refused.
  for (bool passes : {true, true, false}) EXPECT_EQ(shot->IgnoreShieldsUsed(1), passes);

  shot->SetCanIgnoreShield(2);
  Logic::Projectile::RepelSettings settings;
  settings.changeLaunchgedSize = settings.integerVelocityScaler = settings.disableIgnoringShields = true;
  settings.changedLaunchSize = GameSide::AI;
  // As integers the scalers keep only their sign, -0.4 counting as -1 and 1.7 as 1. So {20, 10}
  // becomes {-20, 10}, and the added 2 makes it {-20, 12}.
  settings.velocityScaler = Vector2{-0.4f, 1.7f};
  settings.additionalVelocity = Vector2{0, 2};
  shot->Repel(settings);
  EXPECT_TRUE(Flies(shot, {-20, 12}));
  EXPECT_EQ(shot->Side(), GameSide::AI);
  // The two charges given again above are gone after the repelling, together with the flag for
  // piercing damage.
  EXPECT_FALSE(shot->IgnoreShieldsUsed(1) || shot->ContactsDetector->damagesData->HasShieldPenetratingDamageRuntime);
}

TEST_F(Reactions, SlowMotionSparesThePlayersShotsAlone) {
  Ref<BaseProjectile> early = Throw(ProjectileType::Steel, {20, 0});
  SetSlowMotion(0.5f);
  // One shot is in the air when time slows and the other is thrown afterwards. Both must fly at 20
  // / 0.5 = 40 to look unslowed, while the enemy's stays at 20.
  Ref<BaseProjectile> late = Throw(ProjectileType::Steel, {20, 0});
  EXPECT_TRUE(Flies(Throw(ProjectileType::Steel, {20, 0}, GameSide::AI), {20, 0}));
  EXPECT_TRUE(Flies(early, {40, 0}));
  EXPECT_TRUE(Flies(late, {40, 0}));
  Wait(0.3f);
  EXPECT_NEAR(early->ContactsDetector->GetHitDamage(), 20 * 1.35f, 0.01f) << "no harder for being faster";
  SetSlowMotion(1);
  EXPECT_TRUE(Flies(early, {20, 0}));
  // Mass and gravity must come back with the speed, or the shot would fly and hit differently once
  // time runs normally.
  EXPECT_FLOAT_EQ(early->GetBody()->Mass(), 10);
  EXPECT_FLOAT_EQ(early->GetBody()->GravityScale(), early->DefaultGravityScale());
}

TEST_F(Reactions, TeethAndFireCutAsDeepInSlowMotion) {
  for (ProjectileType kind : {ProjectileType::Saw, ProjectileType::FireStone, ProjectileType::StoneSelfDirected}) {
    Ref<BaseProjectile> shot = Throw(kind, {20, 0});
    float damage = shot->ContactsDetector->GetHitDamage(), onBosses = shot->GetProjectileDefaultDamage();
    SetSlowMotion(0.5f);
    // Without this, a kind that deals no damage at all would pass the comparison as 0 = 0.
    EXPECT_GT(damage, 0);
    EXPECT_FLOAT_EQ(shot->ContactsDetector->GetHitDamage(), damage) << shot->object.Name();
    EXPECT_FLOAT_EQ(shot->GetProjectileDefaultDamage(), onBosses) << shot->object.Name();
    SetSlowMotion(1);
  }
}

TEST_F(Reactions, InAMagnetAShotHurtsNothing) {
  WeaponPart& part = *MakeUnit({{20, 15}})->weaponParts.front();
  Ref<BaseProjectile> shot = Throw(ProjectileType::Steel, {10, 0});
  int layer = shot->object.Layer();
  shot->DeactivateAllLogic();
  // The second call must not take the switched-off layer for the original one, or the single
  // activation below would restore the wrong layer.
  shot->DeactivateAllLogic();
  Touch(*shot, part);
  EXPECT_EQ(part.CurrentComponentHealth(), 100);
  shot->ActivateAllLogic();
  EXPECT_EQ(shot->object.Layer(), layer);
  Touch(*shot, part);
  EXPECT_LT(part.CurrentComponentHealth(), 100);
}

TEST_F(Reactions, AMeetingInMidAirIsPaidOnce) {
  // Returns the gain and not the total, as the statistics are shared and keep what the earlier
  // meeting earned. Both shots are told of the contact, and still it pays once.
  auto earnings = [this] {
    int before = Logic::Global::StatisticController::Instance().CoinsAmountForKilledEnemies;
    Ref<BaseProjectile> own = Throw(ProjectileType::Steel, {10, 0}),
                        enemys = Throw(ProjectileType::Stone, {-10, 0}, GameSide::AI);
    Touch(*own, *enemys);
    Touch(*enemys, *own);
    return Logic::Global::StatisticController::Instance().CoinsAmountForKilledEnemies - before;
  };
  EXPECT_EQ(earnings(), 2);
  auto wearer = MakeUnit({{20, 15}}, {2, 2}, "CannonOperator")->GetAllCharacters().front();
  wearer->ArmourLogic().ActiveArmour = wearer->object.Add<AnubisArmourModule>();
  // The module counts through the list of player characters, so its wearer is entered there by
  // hand. The same meeting then pays 1 in place of 2.
  InfoGameplayController::instance->playerCharacters = {wearer};
  EXPECT_EQ(earnings(), 1);
}

TEST_F(Reactions, ADroppedBombTurnsSolidLateAndOnlyInItsOwnFlight) {
  Ref<BaseProjectile> bomb = Load(ProjectileType::Steel, {});
  bomb->DropBomb({}, 0.5f, 0);
  Wait(0.3f);
  EXPECT_FALSE(bomb->physicCollider->Enabled());
  bomb->ReturnToPool();
  // The bomb starts a new flight 0.3 seconds into the first delay of 0.5. The next wait runs past
  // the end of that delay, which must not turn the collider on in a flight it doesn't belong to.
  Park(bomb, {});
  Wait(0.5f);
  EXPECT_FALSE(bomb->physicCollider->Enabled());
  bomb->DropBomb({}, 0.5f, 0);
  Wait(0.6f);
  EXPECT_TRUE(bomb->physicCollider->Enabled());
}

TEST_F(Reactions, AnAxeSticksInWoodAndLeavesTheListWithItsReturn) {
  // The first throw starts at height 9, level with the wall's middle. The wall gets 1000 health so
  // that it outlasts the cut, which takes between 100 and 150.
  WeaponPart& wall = *MakeUnit({{8, 9}}, {2, 6})->weaponParts.front();
  wall.SetCurrentHealth(1000);
  Ref<BaseProjectile> axe = Throw(ProjectileType::Axe, {30, 0});
  EXPECT_EQ(InfoGameplayController::instance->playerProjectiles.size(), 1u);
  Wait(1);
  EXPECT_TRUE(axe->IsStuck && axe->transform.IsBelow(wall.transform));
  EXPECT_GT(axe->transform.ToWorld({1, 0.6f}).x - axe->transform.Position().x, 1);  // its blade, not its handle
  EXPECT_NEAR(wall.CurrentComponentHealth(), 875, 25);
  Wait(4.5f);
  EXPECT_TRUE(axe->IsInPool());
  EXPECT_TRUE(InfoGameplayController::instance->playerProjectiles.empty());
}

TEST_F(Reactions, AnAxeGlancesOffIronAndIsRepelledUpwards) {
  WeaponPart& plate = *MakeUnit({{20, 15}})->weaponParts.front();
  plate.partMaterial = WeaponPartMaterial::Metal;
  Ref<BaseProjectile> axe = Throw(ProjectileType::Axe, {30, 10});
  axe->ProjectileCatapultReaction(plate);
  // Iron sends the axe back with a tenth of its speed: {30, 10} becomes {-3, -1}.
  EXPECT_TRUE(Flies(axe, {-3, -1}));
  axe = Throw(ProjectileType::Axe, {30, -20});
  axe->Repel({});
  // The x speed is mirrored, and a fall of 20 turns into a rise of 22.
  EXPECT_TRUE(Flies(axe, {-30, 22}));
}

TEST(Layers, KeepThePlayersShieldsAndSkillsOffThePlayersSide) {
  for (const char* area : {"Shield", "PlayerSkill"}) {
    for (const char* own : {"PlayerWeaponLayer", "PlayerTrackPart", "PlayerProjectileLayer",
                            "AdditionalPlayerProjectileLayer", "PlayerUnitProjectileLayer"})
      EXPECT_FALSE(Layers::Meet(Layers::Number(area), Layers::Number(own))) << area << " and " << own;
    // The foes are checked as well, since a table in which these areas met nothing would pass the
    // first half.
    for (const char* foe : {"EnemyWeaponLayer", "EnemyProjectileLayer", "PartLayer 1"})
      EXPECT_TRUE(Layers::Meet(Layers::Number(area), Layers::Number(foe))) << area << " and " << foe;
  }
}
