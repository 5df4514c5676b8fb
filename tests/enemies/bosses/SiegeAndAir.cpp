/*
 * Takes siege and air bosses through their stages, and several of them through a second life as
 * well. A boss that falls is not created anew: NextLife spawns the same controller again, and the
 * tests go on using the reference they got at first. Anything a life breaks, loosens or moves must
 * therefore be put back by the next spawn, which is what the repeated loops check. Waits come
 * before most measurements, since flight, wind and rolling need game time.
 */
#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/bosses/air/EnemyBossGigaFan.h"
#include "game/enemies/bosses/air/EnemyBossHindenburg.h"
#include "game/enemies/bosses/air/EnemyBossLightCruiser.h"
#include "game/enemies/bosses/air/FlySawBoss.h"
#include "game/enemies/bosses/siege/EnemyBossBigBallist.h"
#include "game/enemies/bosses/siege/EnemyBossTrojanHorse.h"
#include "game/enemies/bosses/tanks/EnemyBossTankSherman.h"
#include "game/enemies/modules/air/UniversalWeaponFan.h"
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"
#include "game/level/LevelView.h"
#include "game/level/bonuses/GoldenTreasure.h"
#include "game/level/weather/CustomWindZone.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/input/Screen.h"
#include "tests/enemies/bosses/BossFight.h"

namespace {

class SiegeAndAirBoss : public BossFight {
 protected:
  // Counts the destroyed parts in a list, such as the plates lost from a boss's armour.
  static int Lost(const std::vector<Ref<WeaponPart>>& parts) {
    return static_cast<int>(std::ranges::count_if(parts, [](const auto& part) { return part->IsDestroyed(); }));
  }
  // Spawning has to wait until the fallen unit has gone inactive. A failed ASSERT leaves only this
  // helper, without spawning, and the calling test carries on.
  void NextLife(float seconds) {
    ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));
    Spawn();
    Wait(seconds);
  }
};

}  // namespace

TEST_F(SiegeAndAirBoss, TheBallistaFiresItsHarpoonInEachLifeAndAFrozenCoilHaltsIt) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossBigBallist>("EnemyBossBigBallist", 12);
  EXPECT_LT(boss.arrow->transform.Position().x, -20);
  // The coil stays frozen for ten seconds. The half second lets the boss come to a halt before its
  // x is taken, and the three seconds of measuring end well before the thaw.
  Piece("Coil").Freeze(10);
  Wait(0.5f);
  float x = boss.CurrentPosition().x;
  Wait(3);
  EXPECT_NEAR(boss.CurrentPosition().x, x, 0.5f);
  Hit({"Hull"});
  NextLife(1.5f);
  EXPECT_LT(boss.arrow->transform.Position().x, -20);
}

TEST_F(SiegeAndAirBoss, TheBallistaNeedsAsLongToTheTowerOnATablet) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  auto takeTime = [&] {
    auto& boss = BringIn<Logic::Weapon::EnemyBossBigBallist>("EnemyBossBigBallist", 0);
    // Time is counted in steps of 1/60 second, so 300 frames give 5 seconds. The cap of 6000
    // frames ends the loop after about 100 seconds if the boss never gets there.
    int frames = 0;
    while (boss.CurrentPosition().x > view.HorizontalExtendLeft() + 27 && frames++ < 6000) Wait(1 / 60.0f);
    // The first boss must be gone before the next run brings in another.
    Destroy(controller->object);
    return frames / 60.0f;
  };
  float onPhone = takeTime();
  // exchange returns the old width while setting a 4:3 screen. The extent must be reset
  // afterwards, as takeTime reads the left edge from it.
  int usual = std::exchange(Screen::width, Screen::height * 4 / 3);
  view.ResetHorizontalExtend();
  EXPECT_NEAR(takeTime(), onPhone, onPhone * 0.15f);
  // The width is static and would otherwise leak into later tests.
  Screen::width = usual;
}

TEST_F(SiegeAndAirBoss, TheHorseReachesItsStopWithoutItsPullerAndRollsOnWithoutItsGuns) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossTrojanHorse>("EnemyBossTrojanHorse", 2);
  EXPECT_FALSE(boss.IsRopeLoose());
  boss.ropeCharacter->CharacteKilled();
  EXPECT_TRUE(boss.IsRopeLoose());
  Wait(14);
  // The stop is given as a share of the view and turned into world units, so it follows the
  // camera.
  float stop = LevelView::ToWorld({0.8f, 0}).x;
  EXPECT_NEAR(boss.CurrentPosition().x, stop, 3);
  // Losing its guns must send the horse on, at least eight units beyond the stop where it stood.
  Hit({"Barrel", "Head"});
  ASSERT_TRUE(Within(10, [&] { return boss.CurrentPosition().x < stop - 8; }));
  Hit({"Belly"});
  NextLife(0.5f);
  EXPECT_FALSE(boss.IsRopeLoose());
  // The rope's end must hang on the head again after the respawn, not where the last life left it.
  EXPECT_EQ(boss.endRopePos->transform.Parent().Get(), &boss.headPart->transform);
}

TEST_F(SiegeAndAirBoss, TheHorseRollsOnOnceItsFrozenPullerHasFallen) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossTrojanHorse>("EnemyBossTrojanHorse", 2);
  // The puller is killed while still frozen, so its frost must not keep holding the horse once it
  // has fallen.
  boss.ropeCharacter->SetFrozen(GameConsts::frozenDuration, true);
  Wait(1);
  float x = boss.CurrentPosition().x;
  boss.ropeCharacter->CharacteKilled();
  EXPECT_TRUE(Within(10, [&] { return boss.CurrentPosition().x < x - 5; }));
}

TEST_F(SiegeAndAirBoss, TheFanStopsWithItsBatteryAndListsByItsPropellers) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossGigaFan>("EnemyBossGigaFan", 9);
  auto& fan = *boss.Get<Logic::Weapon::UniversalWeapon::UniversalWeaponFan>();
  ASSERT_TRUE(Within(10, [&] { return !fan.IsBlowing(); }));
  Hit({"Battery", "Pod1", "Pod2"});
  EXPECT_EQ(Piece("Rotor").GetHealth(), boss.rotorHealthWhenBatteryDestroyed);
  EXPECT_FALSE(Within(10, [&] { return fan.IsBlowing(); }));
  // Two of four propellers are gone, so the roll is twice the angle for one.
  EXPECT_NEAR(boss.transform.Angle(), 2 * boss.rollAngleForOnePropeller, 0.1f);
  Hit({"Pod3", "Pod4"});
  EXPECT_TRUE(boss.IsDestroyed());
}

TEST_F(SiegeAndAirBoss, TheFansWindEndsBeforeThePlayersWeaponHoweverNearItIs) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossGigaFan>("EnemyBossGigaFan", 9);
  auto& fan = *boss.Get<Logic::Weapon::UniversalWeapon::UniversalWeaponFan>();
  PlayerWeaponController& player = *InfoGameplayController::instance->playerWeaponController;
  // The clearing stands in for the player's weapon area, and its collider is moved about to set
  // the distance the wind may blow.
  BoxCollider& clearing = SceneObject::Create("Clearing").Add<BoxCollider>();
  player.clearZones = {&clearing};
  // The clearing is moved only while the fan is still, so that the next gust is measured against
  // the new place. The checks here are EXPECT because an ASSERT cannot be used in a lambda that
  // returns a value.
  auto lengthOfWind = [&](float distance) {
    EXPECT_TRUE(Within(15, [&] { return !fan.IsBlowing(); }));
    clearing.transform.SetPosition({fan.windZone->transform.Position().x - distance, 0});
    EXPECT_TRUE(Within(15, [&] { return fan.IsBlowing(); }));
    Wait(0.1f);
    EXPECT_GT(fan.windZone->AreaCollider()->Bounds().x, clearing.Bounds().Max().x);
    return fan.windZone->AreaCollider()->Bounds().width;
  };
  const ParticleSystem& gusts = *fan.fanParticles.front();
  // Declarators are evaluated from left to right, so the particle lifetime is read after the near
  // gust has set it.
  float near = lengthOfWind(25), livesNear = gusts.life.to;
  EXPECT_GT(lengthOfWind(60), near + 10);
  EXPECT_GT(gusts.life.to, livesNear) << "they are drawn as far as it blows";
  ASSERT_TRUE(Within(15, [&] { return !fan.IsBlowing(); }));
  // The freeze falls in a pause between gusts; when it ends after half a second, the thaw must not
  // start wind or particles by itself.
  Piece("Barrel").Freeze(0.5f);
  Wait(1);
  EXPECT_FALSE(fan.IsBlowing() || gusts.emitting) << "a thaw brings none";
}

TEST_F(SiegeAndAirBoss, TheAirshipsBalloonIsSafeWhileItsEnvelopeHolds) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossHindenburg>("EnemyBossHindenburg", 9);
  for (int life = 1; life <= 2; life++) {
    // The damage is 55% of the envelope's health, which costs three plates but leaves it standing,
    // so the hull hit that follows must not count.
    boss.OnPartHit(Piece("Envelope"), Piece("Envelope").GetHealth() * 0.55f);
    EXPECT_EQ(Lost(boss.armourParts), 3);
    Hit({"Hull"});
    EXPECT_FALSE(boss.IsDestroyed());
    Hit({"Envelope", "Hull"});
    EXPECT_TRUE(boss.IsDestroyed());
    NextLife(9);
  }
}

TEST_F(SiegeAndAirBoss, TheCruiserLosesShieldThenArmourAndNeverGoesBackAStage) {
  using Stages = Logic::Weapon::EnemyBossLightCruiser::Stages;
  auto& boss = BringIn<Logic::Weapon::EnemyBossLightCruiser>("EnemyBossLightCruiser", 5);
  for (int life = 1; life <= 2; life++) {
    Hit({"Ward", "Hull"});
    // Stage1 has to hold against an early shutdown of the shield; it takes the full damage and the
    // reaction to it to move on.
    boss.weaponShield->ForceDeactivate();
    ASSERT_EQ(boss.Stage(), Stages::Stage1);
    boss.weaponShield->ShieldHit(boss.weaponShield->maxHP);
    boss.weaponShield->ShieldReact();
    // 56% of the armour costs two plates.
    boss.OnPartHit(Piece("Ward"), boss.maxArmourHealth * 0.56f);
    EXPECT_EQ(Lost(boss.armourParts), 2);
    ASSERT_EQ(boss.Stage(), Stages::Stage2);
    Hit({"Ward"});
    // Switching the shield off again at Stage3 must not throw the boss back to an earlier stage.
    boss.weaponShield->ForceDeactivate();
    EXPECT_EQ(boss.Stage(), Stages::Stage3);
    Hit({"Hull"});
    NextLife(5);
  }
}

TEST_F(SiegeAndAirBoss, TheDisarmedSawFlingsItsBladesAndDivesButRoamsAgainInItsNextLife) {
  auto& boss = BringIn<Logic::Weapon::FlySawBoss>("FlySawBoss", 9);
  auto saws = boss.GetAllBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponSaw>();
  // Each saw carries its own flag, so the count shows how many blades have left the boss so far.
  auto flung = [&] { return std::ranges::count_if(saws, [](const auto& saw) { return saw->IsShooted; }); };
  Hit({"Saw1"});
  EXPECT_EQ(flung(), 1);
  // With its last weapons gone the boss flings the two remaining blades, 1 + 2 = 3, and then
  // destroys itself in its dive without a further hit.
  Hit({"Barrel", "Spoon"});
  EXPECT_EQ(flung(), 3);
  ASSERT_TRUE(Within(20, [&] { return boss.IsDestroyed(); }));
  NextLife(15);
  EXPECT_GT(boss.transform.Position().x, 0);
}

TEST_F(SiegeAndAirBoss, TheRhinoEndsOnlyWhenBothHullAndWheelAreGone) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossTankSherman>("EnemyBossTankSherman", 10);
  // Both orders are played on the same boss, so the second pass also shows that the wheel's full
  // health returned with the respawn.
  for (auto [first, second] : {std::pair{"Hull", "Wheel"}, {"Wheel", "Hull"}}) {
    EXPECT_GT(boss.wheel->GetHealth(), boss.launchedWheelHp);
    Hit({first});
    EXPECT_FALSE(boss.IsDestroyed());
    // If the hull goes first, the wheel lives on with its launched health; if the wheel goes
    // first, it is already broken or disabled.
    EXPECT_TRUE(boss.IsWheelPartBrokenOrDisabled() || boss.wheel->GetHealth() == boss.launchedWheelHp);
    Hit({second});
    EXPECT_TRUE(boss.IsDestroyed());
    NextLife(10);
  }
}

TEST_F(SiegeAndAirBoss, AGoldenTreasureBreaksOnlyOnceItIsShown) {
  Enlist("Enemy_island_cannon");
  auto& treasure = *Copy(Content::Load<SceneObject>("Prefabs/Bonuses/GoldenTreasure"))
                        ->GetBelow<Logic::Additional::GoldenTreasure>();
  treasure.InitializeTreasure(controller);
  // The coin is one piece of the debris, and its activity tells whether the treasure really burst.
  SceneObject& coin = treasure.debris->particleList.at(0)->object;
  // Destroying it before it was activated must throw no debris; the same call after activation
  // must.
  treasure.DestroyTreasure();
  EXPECT_FALSE(treasure.object.IsActive() || coin.IsActive());
  treasure.ActivateTreasure();
  EXPECT_TRUE(treasure.object.IsActive());
  treasure.DestroyTreasure();
  EXPECT_TRUE(coin.IsActive());
  EXPECT_FALSE(treasure.object.IsActive() || treasure.IsActivated);
}
