/*
 * Tests skills that shield, slow, burn or turn shots back, each used through SkillUser in the
 * level that EnemyTest sets up. CastleSkills adds an InitController and a tower to it. A test uses
 * a skill, may send a shot or a thing against it, lets time go by and looks at what has changed.
 * Many waits end just before or just after the expected moment, so new timings in a skill's
 * content may break them.
 */
#include "game/abilities/skills/barriers/MovingShieldFacade.h"
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/combat/contacts/ContactReactionArea.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/player/tower/Tower.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/abilities/SkillUser.h"
#include "tests/enemies/EnemyTest.h"

namespace {

using Logic::Skills::MovingShieldFacade;
using Target = SkillUpgradeTarget;

class CastleSkills : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    SceneObject& sleeping = SceneObject::Create("Sleeping");
    sleeping.SetActive(false);
    sleeping.Add<InitController>();
    InfoGameplayController& level = *InfoGameplayController::instance;
    level.playerTower = sleeping.Add<Logic::Towers::Tower>();
    level.towerPosition = level.playerTower->shieldPosition = SceneObject::Create("Tower").transform;
  }
  void TearDown() override {
    Destroy(Ref<SceneObject>(InitController::instance->object));
    EnemyTest::TearDown();
  }

  static Ref<BaseProjectile> EnemyShot(Vector2 from, Vector2 velocity, const std::string& kind = "Steel") {
    auto shot = Copy(Content::LoadTemplate("Projectiles/" + kind))->Get<BaseProjectile>();
    shot->InitProjectileInPool(nullptr);
    shot->transform.SetPosition(from);
    shot->SpawnProjectileAtCatapult(GameSide::AI, shot->transform, 1);
    shot->object.SetActive(true);
    // Times the mass, so that the velocity asked for doesn't depend on the kind of shot; without
    // gravity it then flies straight.
    shot->Shoot(velocity * shot->GetBody()->Mass(), false);
    shot->GetBody()->SetGravityScale(0);
    return shot;
  }
};

}  // namespace

TEST_F(CastleSkills, EachMayBeEndedAtAnyMomentAndLeavesNothingBehind) {
  Enlist("Enemy_island_cannon");
  size_t before = FindAll<ParticleSystem>().size();
  for (const char* name : {"WeaponRepair", "TimeSlower", "FreezingWave", "FireWave", "DemolitionWave", "Bubbles",
                           "AcidPool", "FireWall", "MovingShield", "RandomShield"})
    for (float after : {0.0f, 0.4f, 12.0f}) {
      SCOPED_TRACE(name + std::to_string(after));
      auto skill = SkillUser::Use(name, controller);
      Wait(after);
      // At 0 and 0.4 seconds the skill must still be there, at 12 it must have ended by itself.
      EXPECT_EQ(!skill, after > 10);
      if (skill) skill->DeactivateSkill();
      Wait(10);
      EXPECT_FALSE(skill);
      EXPECT_EQ(FindAll<ParticleSystem>().size(), before);
      EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(CastleSkills, SlowTimeLastsInRealTimeAndStandsStillInPause) {
  SkillUser::Use("TimeSlower", nullptr, {{Target::Duration, "", 2}, {Target::Duration, "", 9}});
  Wait(1);
  EXPECT_EQ(Time::scale, 0.5f);
  // The step halves with the scale, from 0.02, so as many steps as before fit into a real second.
  EXPECT_FLOAT_EQ(Time::step, 0.01f);
  EventManager::slowMotionUnpaused();  // without a pause
  EventManager::slowMotionPaused();
  EventManager::slowMotionPaused();
  EventManager::slowMotionUnpaused();
  Wait(3);
  EventManager::slowMotionUnpaused();
  // 1 second before the pause and 0.9 after it make 1.9 of the 2 from the first Duration item; 0.2
  // more is past the end. The 3 in between don't count, for of two pauses one was still open.
  Wait(0.9f);
  EXPECT_EQ(Time::scale, 0.5f);
  Wait(0.2f);
  EXPECT_EQ(Time::scale, 1);
  EXPECT_FLOAT_EQ(Time::step, 0.02f);
}

TEST_F(CastleSkills, SlowTimeUsedAgainLastsItsOwnTime) {
  SkillUser::Use("TimeSlower", nullptr, {{Target::Duration, "", 4}});
  Wait(2);
  SkillUser::Use("TimeSlower", nullptr, {{Target::Duration, "", 4}});
  // The first use would end 2 seconds into this wait. At 3.8 the second still holds, at 4.1 its 4
  // are over.
  Wait(3.8f);
  EXPECT_EQ(Time::scale, 0.5f);
  Wait(0.3f);
  EXPECT_EQ(Time::scale, 1);
}

TEST_F(CastleSkills, SlowTimeThatEndsInAPauseDoesNotComeBackAfterIt) {
  SkillUser::Use("TimeSlower");
  Wait(1);
  PauseStack::Pause();
  EventManager::slowMotionPaused();
  EventManager::disableSlowmoAtSceneChange();
  // The end of the slow time must not write over the pause's 0, nor may the pause bring back 0.5
  // afterwards.
  EXPECT_EQ(Time::scale, 0);
  PauseStack::TryUnpause();
  EXPECT_EQ(Time::scale, 1);
  EXPECT_FALSE(InitController::instance->isSlowmotionPaused);
}

TEST_F(CastleSkills, AWaveWeakensWithTheDistance) {
  auto wave = SkillUser::Use("FireWave", nullptr, {{Target::Percent, "", 200}})->Get<Logic::Skills::WaveSkill>();
  Transform& target = SceneObject::Create("Target").transform;
  // The way from x = -20 to the right edge. With 200 percent the damage is doubled at its start, 2
  // times 0.368 at 0.6 of it, and nothing just beyond the edge.
  float field = 20 + InfoGameplayController::instance->HorizontalExtendRight();
  for (auto [share, factor] : {std::pair{0.0f, 2.0f}, {0.6f, 0.736f}, {1.01f, 0.0f}}) {
    target.SetPosition({-20 + share * field, 0, 0});
    EXPECT_NEAR(wave->GetWaveDamage(target), wave->damage * factor, 0.1f);
  }
}

TEST_F(CastleSkills, WavesTurnShotsBack) {
  for (const char* name : {"FreezingWave", "FireWave", "DemolitionWave"}) {
    SCOPED_TRACE(name);
    Ref<BaseProjectile> shot = EnemyShot({10, 5}, {-20, 0});
    SkillUser::Use(name);
    ASSERT_TRUE(Within(1.5f, [&] { return shot->Side() == GameSide::Player1; }));
    EXPECT_GT(shot->GetBody()->Velocity().x, 30);
    Wait(2);
  }
}

TEST_F(CastleSkills, TheFireWaveSetsOffABombWhereItMeetsIt) {
  Ref<BaseProjectile> bomb = EnemyShot({10, 5}, {-20, 0}, "Bomb");
  SkillUser::Use("FireWave");
  // Without the wave the bomb would fly from 10 to -10 in this second. Either sign tells that it
  // went off: hidden or switched off.
  EXPECT_TRUE(Within(1, [&] { return !bomb->Get<SpriteRenderer>()->Enabled() || !bomb->object.IsActive(); }));
  EXPECT_GT(bomb->transform.Position().x, -10);
  EXPECT_LT(bomb->transform.Position().x, 10);
}

TEST_F(CastleSkills, AnAreaActsAtTheEntryAndThenEachSecond) {
  auto area = SkillUser::Use("AcidPool", nullptr, {{Target::Duration, "", 20}})->Get<ContactReactionArea>();
  SceneObject& thing = SceneObject::Create("Thing");
  thing.transform.SetPosition(area->transform.Position());
  thing.Add<Body>().SetGravityScale(0);
  thing.Add<BoxCollider>();
  int contacts = 0;
  area->PostOnObjectDetected.Add(area, [&](Collider&) { contacts++; });
  // Contacts come at the entry, after 1 second and after 2.
  Wait(2.5f);
  EXPECT_EQ(contacts, 3);
  area->SetRepeatRate(0);
  Wait(2);
  // The rate is the time between contacts, and 0 stops them: 2.5 seconds at a rate of 2 bring just
  // one more.
  area->SetRepeatRate(2);
  Wait(2.5f);
  EXPECT_EQ(contacts, 4);
  thing.SetActive(false);
  Wait(3);
  EXPECT_EQ(contacts, 4);
}

TEST_F(CastleSkills, MovingShieldsAppearOneByOneAndRemoveShots) {
  SkillUser::Use("MovingShield");
  for (size_t count = 1; count <= 3; count++) {
    // One more every 0.3 seconds, counted in the middle: at 0.15, 0.45 and 0.75.
    Wait(0.15f);
    EXPECT_EQ(FindAll<MovingShieldFacade>().size(), count);
    Wait(0.15f);
  }
  Vector2 plate = FindAny<MovingShieldFacade>()->GetBelow<Collider>()->transform.Position();
  // 6 away at a speed of 60: it arrives after about 0.1 of the 0.2 seconds.
  Ref<BaseProjectile> shot = EnemyShot(plate + Vector2{6, 0}, {-60, 0});
  Wait(0.2f);
  EXPECT_FALSE(shot->object.IsActive());
}

TEST_F(CastleSkills, TwoOfFourMarkedNodesMirrorShots) {
  auto skill = SkillUser::Use("RandomShield");
  EXPECT_EQ(skill->GetAllBelow<ParticleSystem>().size(), 4u);
  Wait(1.5f);
  auto mirrors = FindAll<MovingShieldFacade>();
  ASSERT_EQ(mirrors.size(), 2u);
  // The mirror goes where the shot will fall: 10 at a speed of 40 takes 0.25 seconds, so by 0.3 it
  // is on its way up, as fast as it came.
  mirrors[0]->transform.SetPosition({-20, 0, 0});
  Ref<BaseProjectile> shot = EnemyShot({-20, 10}, {0, -40});
  Wait(0.3f);
  EXPECT_NEAR(shot->GetBody()->Velocity().y, 40, 3);
  EXPECT_NEAR(shot->GetBody()->Velocity().x, 0, 3);
}
