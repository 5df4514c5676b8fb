/*
 * Tests skills that strike enemies, used through SkillUser, and lightning bolts and chains on
 * their own. Bring puts an enemy into the level and gives one of its crew, whose health, animation
 * and shots show what a skill has done. Events count into struck, which outlasts a test, so a test
 * that counts sets it to 0 first. The last test needs no level: it checks points on a path.
 */
#include "game/abilities/skills/lightning/LightningStrikeChain.h"
#include "game/abilities/skills/lightning/NormalizedLineLengthProvider.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/AnimationManager.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "tests/abilities/SkillUser.h"
#include "tests/enemies/EnemyTest.h"

namespace {

using Logic::Character::CharacterBase;

class StrikingSkills : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    SceneObject& sleeping = SceneObject::Create("Sleeping");
    sleeping.SetActive(false);
    sleeping.Add<InitController>();
  }
  void TearDown() override {
    Destroy(Ref<SceneObject>(InitController::instance->object));
    EnemyTest::TearDown();
  }

  // Gives the first of its crew.
  Ref<CharacterBase> Bring(const std::string& name) {
    Enlist(name);
    Spawn(true);
    InfoGameplayController& level = *InfoGameplayController::instance;
    // Listed once at most, whether or not spawning has listed it already.
    if (!std::ranges::count(level.enemys, controller)) level.enemys.push_back(controller);
    Wait(controller->CheckGroundWeapon() ? 5 : 0.5f);
    return unit->GetAllCharacters().at(0);
  }
  static void CountStruck(int count) { struck += count; }

  // Static, for the listeners are a static function and lambdas without captures, which can't
  // reach the fixture.
  static inline int struck;
};

}  // namespace

TEST_F(StrikingSkills, EachMayBeEndedAtAnyMomentAndLeavesNothingBehind) {
  size_t before = FindAll<ParticleSystem>().size();
  for (const char* name : {"AcidMist", "LightningStrike", "SunRay", "Tornado", "AnubisRetribution", "Fury"})
    for (float after : {0.0f, 1.0f, 12.0f}) {
      SCOPED_TRACE(name + std::to_string(after));
      auto skill = SkillUser::Use(name);
      Wait(after);
      if (skill) skill->DeactivateSkill();
      Wait(5);
      EXPECT_FALSE(skill);
      EXPECT_EQ(FindAll<ParticleSystem>().size(), before);
    }
}

TEST_F(StrikingSkills, WhatFallsFromTheSkyIsThePlayersAndIsGoneAfterwards) {
  for (const char* name : {"StoneRain", "FireRain", "Bombardment"}) {
    SCOPED_TRACE(name);
    auto skill = SkillUser::Use(name);
    Wait(1.9f);
    // These refs are kept to the end: there they must be empty, so the projectiles are destroyed,
    // not just switched off.
    std::vector<Ref<BaseProjectile>> falling = FindAll<BaseProjectile>();
    EXPECT_GE(falling.size(), 3u);
    for (const Ref<BaseProjectile>& one : falling) EXPECT_EQ(one->CahcedLaunchSide(), GameSide::Player1);
    Wait(20);
    EXPECT_FALSE(skill);
    for (const Ref<BaseProjectile>& one : falling) EXPECT_FALSE(one);
  }
}

TEST_F(StrikingSkills, FourOfThemKillACrew) {
  for (const char* name : {"AcidMist", "LightningStrike", "Tornado", "AnubisRetribution"}) {
    SCOPED_TRACE(name);
    Ref<CharacterBase> driver = Bring("Enemy_Ground_Boar");
    ASSERT_FALSE(driver->IsKilled());
    SkillUser::Use(name, controller);
    EXPECT_TRUE(Within(6, [&] { return driver->IsKilled(); }));
    Wait(10);
  }
}

TEST_F(StrikingSkills, TheMistStopsBitingWhenTheGameEnds) {
  Ref<CharacterBase> driver = Bring("Enemy_Ground_Boar");
  auto mist = SkillUser::Use("AcidMist");
  EventManager::gameEnded(true);
  // The game ends before the mist has had any time, so the driver may not be bitten at all, and
  // 4.2 seconds later the mist itself must be gone.
  EXPECT_FALSE(Within(4.2f, [&] { return driver->IsUnderAcid(); }));
  EXPECT_FALSE(mist);
}

TEST_F(StrikingSkills, LightningWaitsForTheInvulnerableAndCountsEachOnce) {
  Ref<CharacterBase> gunner = Bring("Enemy_island_cannon");
  struck = 0;
  EventManager::lightningKilledCharacter.Add(&CountStruck);
  SkillUser::Use("LightningStrike", controller, {{SkillUpgradeTarget::Duration, "", 5}});
  Wait(1);
  // The gunner must outlive the first second, then 2 more as invulnerable; a strike in the fourth
  // second must kill him.
  gunner->IsInvulnerability = true;
  Wait(2);
  EXPECT_FALSE(gunner->IsKilled());
  gunner->IsInvulnerability = false;
  Wait(1);
  EXPECT_TRUE(gunner->IsKilled());
  // The whole crew, each once: a second count for someone would make it larger.
  EXPECT_EQ(struck, std::ssize(unit->GetAllCharacters()));
  // The event outlives the test and would go on counting in others.
  EventManager::lightningKilledCharacter.Remove(&CountStruck);
}

TEST_F(StrikingSkills, TheBlindDoNotShootAndSeeAgainHoweverTheSunEnds) {
  Ref<CharacterBase> gunner = Bring("Enemy_island_cannon");
  for (bool isCutShort : {false, true}) {
    auto sun = SkillUser::Use("SunRay", controller, {{SkillUpgradeTarget::Duration, "", 14}});
    Wait(2);
    EXPECT_EQ(gunner->AnimType(), CharacterAnimType::Blind);
    EXPECT_FALSE(NextShot());
    // Once the sun runs out by itself, once it is cut short; sight must come back in both cases.
    isCutShort ? sun->DeactivateSkill() : Wait(2.2f);
    EXPECT_EQ(gunner->AnimType(), CharacterAnimType::Default);
    EXPECT_FALSE(gunner->IsNotDancingPlay);
    EXPECT_TRUE(NextShot());
  }
}

TEST_F(StrikingSkills, ABoltHurtsOnlyWhenItArrives) {
  Ref<CharacterBase> gunner = Bring("Enemy_island_cannon");
  auto bolt = Copy(Content::LoadTemplate("Skills/LightningBolt"))->Get<LightningStrike>();
  Vector2 target = gunner->transform.Position();
  float health = gunner->GetHealth();
  bolt->Strike(target + Vector2{0, 90}, target);
  Wait(0.45f);
  EXPECT_EQ(gunner->GetHealth(), health);
  Wait(0.15f);
  EXPECT_LT(gunner->GetHealth(), health);
}

TEST_F(StrikingSkills, AChainHitsEachOnceAndNoMoreThanItMay) {
  std::vector<Ref<CharacterBase>> crews;
  for (int i = 0; i < 3; i++) {
    Enlist("Enemy_island_cannon");
    controller->SetWeaponUpgrade(0);
    // At x = -10, 7 and 24, so a radius of 1 reaches no neighbour and 60 reaches all.
    controller->SpawnWeapon({-10.0f + 17 * i, 0});
    crews.push_back(unit->GetAllCharacters().at(0));
  }
  Wait(0.5f);
  // Radius 1 gives 1 hit, a most of 2 gives 2, and a most of 5 still gives 3, as nobody is hit
  // twice. The end adds 100, so 102 means two hits and one end.
  for (auto [radius, most, hit] : {std::tuple{1.0f, 5, 1}, {60.0f, 2, 2}, {60.0f, 5, 3}}) {
    auto chain = Copy(Content::LoadTemplate("Skills/LightningChain"))->Get<LightningStrikeChain>();
    chain->chainRadius = radius;
    chain->maxHitCount = most;
    chain->LightningSettings.hitDetection = LightningStrike::HitDetectionType::None;
    struck = 0;
    chain->ChainEnds.Add(+[] { struck += 100; });
    chain->Strike();
    chain->GetBelow<LightningStrike>()->Hits.Add(+[](LightningStrike::HitArgs) { struck++; });
    Wait(2);
    EXPECT_EQ(struck, 100 + hit);
  }
}

TEST(NormalizedLineLengthProvider, FindsThePlaceAtAShareOfTheLength) {
  // The sides are 3, 0 and 4 long, the 0 from a repeated point. Half of 7 is 3.5: 3 along and 0.5
  // up. Looped, the way back adds 5: half of 12 is 6, so 3 along and 3 up. Shares below 0 or above
  // 1 stop at the ends.
  std::vector<Vector3> corner{{0, 0}, {3, 0}, {3, 0}, {3, 4}};
  for (auto [looped, share, place] : {std::tuple{false, -1.0f, Vector2{0, 0}},
                                      {false, 0.5f, Vector2{3, 0.5f}},
                                      {false, 2.0f, Vector2{3, 4}},
                                      {true, 0.5f, Vector2{3, 3}},
                                      {true, 1.0f, Vector2{0, 0}}})
    EXPECT_NEAR(Distance(NormalizedLineLengthProvider(corner, looped).GetPathPosition(share), place), 0, 1e-4f);
}
