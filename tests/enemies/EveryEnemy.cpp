#include <filesystem>
#include <set>

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/abilities/skills/bubbles/Bubble.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/IGroupPartController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "tests/abilities/SkillUser.h"
#include "tests/enemies/EnemyTest.h"
#include "tools/source/director/Disarming.h"

namespace {

// An enemy that never shoots stands here: those that do their harm without a projectile, or shoot only at a tank or
// when they are fed.
const std::set<std::string> unarmedEnemies = {"Enemy_forsage",
                                              "Enemy_island_catcher",
                                              "Enemy_Extra_Capsule",
                                              "Enemy_Ground_Scarab",
                                              "Enemy_Ground_SkeletonArmy",
                                              "Enemy_Demolisher",
                                              "Enemy_Skeleton",
                                              "Enemy_Kamikaze",
                                              "Enemy_Extra_Secret_1",
                                              "Enemy_Extra_Secret_2",
                                              "Enemy_Extra_Secret_3",
                                              "Enemy_island_eel",
                                              "Enemy_island_inferno",
                                              "Enemy_island_spider",
                                              "Enemy_island_hive",
                                              "Enemy_Ground_Marauder",
                                              "Enemy_Wheel_Ram",
                                              "Enemy_Ground_JumpMachine",
                                              "Enemy_Ground_Goliath",
                                              "Enemy_island_fan",
                                              "Enemy_island_vacuum_cleaner"};

// Those that have one shot or none, or send others: Raiders.cpp follows them.
const std::set<std::string> raiders = {"Enemy_Fly_Dirigable",  "Enemy_Saw_Bike",       "Enemy_Plane",
                                       "Enemy_Plane_Kamikaze", "Enemy_Extra_Secret_4", "Enemy_Extra_Secret_5",
                                       "Enemy_Extra_Secret_6"};

// Those who have more than guns: a saw, a drill, the guns of the next stage, and a wheel that rolls at a tank. The
// hedgehog's rack is safe while it is in.
const std::set<std::string> fightOnDisarmed = {"EnemyBossDigger", "EnemyBossSandFortress", "EnemyBossPyramide",
                                               "EnemyBossTankSherman", "Enemy_Island_MRLS"};

std::vector<std::string> EnemyNames() {
  std::set<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(Content::Folder() / "Weapon Data/Enemy"))
    if (file.is_regular_file()) names.insert(file.path().stem().string());
  names.erase("DemoSantaBoss");  // it only passes by
  names.erase("EnemyExtraBug");  // only its boss sets it going
  return {names.begin(), names.end()};
}

class EveryEnemy : public EnemyTest, public testing::WithParamInterface<std::string> {
 protected:
  void ExpectArrival() {
    onlyKillsOf = controller;  // not of those that it sends
    Logic::Weapon::WeaponGeneric& enemy = *controller->weapon;
    auto* digger = dynamic_cast<IAnubisRetributionProtection*>(&enemy);
    if (dynamic_cast<IGroupPartController*>(&enemy)) digger = nullptr;  // it is armour that protects this one
    auto isUnderground = [&] { return digger && digger->IsProtectsFtomAnubisRetributionSkill(); };
    ASSERT_TRUE(Within(15, [&] { return enemy.IsWeaponInsideCameraView(4) && !isUnderground(); }))
        << "it comes into view; does a cart name its wheels?";
    EXPECT_FALSE(enemy.IsDestroyed() || enemy.IsFrozen());
    if (enemy.weaponParts.empty() || GetParam() == "DrillWormBoss") return;  // a worm has no upright
    if (digger) Wait(GetParam() == "Enemy_Ground_Marauder_2" ? 2.6f : 1);    // it comes up nose first
    EXPECT_LT(std::fabs(DeltaAngle(enemy.weaponParts.front()->transform.Angle(), 0)), 20) << "upright";
  }

  void ExpectAttack() {
    if (unarmedEnemies.contains(GetParam()) || raiders.contains(GetParam())) return;
    EXPECT_TRUE(NextShot() || NextShot())
        << "it shoots; does its record name its projectiles? One that never shoots belongs in the list "
           "unarmedEnemies at the head of tests/enemies/EveryEnemy.cpp";
  }

  void Freeze() {
    if (auto* flier = dynamic_cast<IFlyingWeapon*>(controller->weapon.Get())) return flier->FrozenAllPart();
    for (const Ref<WeaponPart>& part : controller->weapon->weaponParts) part->Freeze(30);
  }

  void Dance(bool begins) {
    auto* crew = dynamic_cast<ICharacterInWeapon*>(controller->weapon.Get());
    if (!crew) return;
    for (const auto& character : crew->GetAllCharacters()) {
      if (begins)
        character->BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_1");
      else
        character->StopCharacterForcedAnim(CharacterAnimType::Dancing);
    }
  }

  void ExpectCrewInBubble() {
    auto* crew = dynamic_cast<ICharacterInWeapon*>(controller->weapon.Get());
    if (!crew) return;
    const Transform& bubble = controller->bubble->transform;
    for (const auto& man : crew->GetAllCharacters()) {
      Vector3 away = man->transform.Position() - bubble.Position(), radius = bubble.LocalScale();
      EXPECT_LT(std::hypot(away.x / radius.x, away.y / radius.y), 1.1f) << man->Name() << " hangs beside the bubble";
    }
  }

  void ExpectEnd() {
    Logic::Weapon::WeaponGeneric& enemy = *controller->weapon;
    kills = 0;
    Within(50, [&] {  // a frozen train brings on its last wagons only when it has thawed
      for (const auto& dome : enemy.GetAllBelow<Logic::Shield::EnemyProtectingShield>()) {
        dome->ShieldHit(1e6f);
        dome->ForceDeactivate();
      }
      for (const Ref<WeaponPart>& part : enemy.weaponParts) Break(*part);
      auto* crew = dynamic_cast<ICharacterInWeapon*>(&enemy);
      if (crew && !enemy.IsDestroyed())
        for (const auto& character : crew->GetAllCharacters()) character->CharacteKilled();
      return enemy.IsDestroyed();
    });
    auto* crew = dynamic_cast<ICharacterInWeapon*>(&enemy);
    if (crew && controller->Island()) {
      for (const auto& man : crew->GetAllCharacters())
        EXPECT_TRUE(man->IsKilled() || man->IsEscaping() || man->IsFrozen()) << "nobody stays where all else falls";
    }
    EXPECT_TRUE(Within(10, [&] { return !controller->object.IsActive(); })) << "it is back in its pool";
    EXPECT_EQ(kills, 1);
  }
};

}  // namespace

// Each life ends right after a shot, while it recharges; the second one in frost.
TEST_P(EveryEnemy, ComesFightsAndFallsLifeAfterLife) {
  Enlist(GetParam());
  for (int life = 1; life <= 3; life++) {
    SCOPED_TRACE("life " + std::to_string(life));
    Spawn();
    bool isMachine = !controller->weapon->weaponParts.empty() && !raiders.contains(GetParam());
    if (isMachine && (controller->CheckGroundWeapon() || controller->CheckFlyingWeapon())) {
      EXPECT_TRUE(controller->partForCheckWeaponCanGetDamage) << "where it drives or flies it is found by this part";
    }
    ASSERT_NO_FATAL_FAILURE(ExpectArrival());
    ExpectAttack();
    if (life == 2 && !GetParam().starts_with("Enemy_Extra_Secret")) Freeze();  // frost alone ends a gold runner
    ExpectEnd();
  }
}

// A part that no shot can touch may have nothing to lie on. It breaks with whatever carries it.
TEST_P(EveryEnemy, LeavesNothingBelowTheRoad) {
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  Logic::Weapon::WeaponGeneric& enemy = *controller->weapon;
  if (GetParam() == "DrillWormBoss" || dynamic_cast<IAnubisRetributionProtection*>(&enemy)) return;  // they dig
  if (GetParam() == "Enemy_Mix_MonoWheel") return;  // nothing can hurt it between its first loss and the ground
  for (const Ref<WeaponPart>& part : enemy.weaponParts)
    if (!enemy.IsDestroyed()) Break(*part);
  Wait(1.8f);  // then it is cleared away
  if (!enemy.IsDestroyed()) return;
  for (const Ref<WeaponPart>& part : enemy.weaponParts) {
    if (!part->object.IsActive() || part->IsDestroyed()) continue;
    EXPECT_GT(part->transform.Position().y, -25) << part->object.Name() << " has fallen through it";
  }
}

TEST_P(EveryEnemy, FightsARightHandedPlayer) {
  PlayRightHanded();
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  ExpectAttack();
}

// A flier falls in the frost, and another unit may be felled by its own shot that the wave throws back.
TEST_P(EveryEnemy, FightsOnAfterAFreezingWave) {
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  SkillUser::Use("FreezingWave", controller, {{SkillUpgradeTarget::Percent, "", 0}});
  Wait(9);
  if (controller->CheckFlyingWeapon() || kills > 0) return;
  EXPECT_FALSE(controller->weapon->IsFrozen());
  ExpectAttack();
}

// Bosses have guns that the wave doesn't reach, as behind closed gates; fliers fall.
TEST_P(EveryEnemy, HoldsItsFireInTheIce) {
  if (GetParam() == "Enemy_Ground_MinerCar") return;  // it comes on the tank's road only, where nobody has frost
  Enlist(GetParam());
  if (controller->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss) || controller->CheckFlyingWeapon()) return;
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  SkillUser::Use("FreezingWave", controller,
                 {{SkillUpgradeTarget::Percent, "", 0}, {SkillUpgradeTarget::Duration, "", 30}});
  Wait(2);
  if (controller->weapon->IsFrozen()) {
    // Some thaw sooner than others.
    EXPECT_FALSE(NextShot() && controller->weapon->IsFrozen()) << "does the frost reach its launcher?";
  }
}

TEST_P(EveryEnemy, FightsOnAfterSlowMotion) {
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  Ref<SceneObject> game = SceneObject::Create("Sleeping");
  game->SetActive(false);
  game->Add<InitController>();
  SkillUser::Use("TimeSlower", controller, {{SkillUpgradeTarget::Duration, "", 2}});
  Wait(1);
  EXPECT_EQ(Time::scale, 0.5f);
  ASSERT_TRUE(Within(3, [] { return Time::scale == 1; }));
  Destroy(game);
  if (kills == 0) ExpectAttack();
}

// The dances catch it at several points of its cycle, and the last one outlasts it.
TEST_P(EveryEnemy, FightsOnAfterADanceAndAfterFallingInOne) {
  if (GetParam() == "Enemy_Extra_Capsule") return;  // it has no crew, and without a tower it hops out of view
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  for (float pause : {0.0f, 0.3f, 2.0f}) {
    Wait(pause);
    Dance(true);
    Wait(4);
    Dance(false);
    if (kills == 0) ExpectAttack();  // one that was bound for the tower may be gone
  }
  Dance(true);
  Wait(0.5f);
  if (!controller->weapon->IsDestroyed()) ExpectEnd();
  ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  ExpectAttack();
}

// A shot that was under way may still leave. Bosses shoot on, and so do those whose crew takes no part in it.
TEST_P(EveryEnemy, HoldsItsFireWhileItsCrewDances) {
  Enlist(GetParam());
  if (controller->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss) || raiders.contains(GetParam())) return;
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  Dance(true);
  Wait(3);
  auto* crew = dynamic_cast<ICharacterInWeapon*>(controller->weapon.Get());
  if (!crew || std::ranges::none_of(crew->GetAllCharacters(), [](auto& one) { return one->IsPlayingForcedAnim(); }))
    return;
  EXPECT_FALSE(NextShot()) << "do its guns name who serves them, and that they wait for him?";
}

// A continue takes the living off the field and brings them anew: nothing of a shot or a halt may stay with them.
TEST_P(EveryEnemy, FightsAgainAfterAContinue) {
  Enlist(GetParam());
  if (controller->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) return;  // none is brought a second time
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  for (float untilLoss : {0.0f, 1.3f, 3.1f}) {
    SCOPED_TRACE("lost after " + std::to_string(untilLoss));
    Wait(untilLoss);
    EventManager::gameEnded(false);
    Wait(3);
    EventManager::continueLevel();
    Wait(0.5f);
    controller->ReturnWeaponToPool();
    Wait(1);
    Spawn();
    Wait(0.1f);
    ASSERT_NO_FATAL_FAILURE(ExpectArrival());
    ExpectAttack();
  }
  ExpectEnd();
}

TEST_P(EveryEnemy, IsWholeAgainAfterABubble) {
  Enlist(GetParam());
  if (controller->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) return;
  for (bool isPopped : {true, false}) {
    SCOPED_TRACE(isPopped ? "popped" : "carried off");
    Spawn();
    if (isPopped) {  // the other is caught as it comes, perhaps out of the earth
      ASSERT_NO_FATAL_FAILURE(ExpectArrival());
      ExpectAttack();
    }
    auto skill = SkillUser::Use("Bubbles", controller, {{SkillUpgradeTarget::Duration, "", 60}});
    ASSERT_TRUE(Within(30, [&] { return controller->isImprisonedInBubble; }));
    skill->DeactivateSkill();
    kills = 0;
    Wait(1);
    ExpectCrewInBubble();
    if (isPopped) controller->bubble->BubbleCollision();
    ASSERT_TRUE(Within(25, [&] { return !controller->object.IsActive(); }));
    Wait(0.2f);
    EXPECT_EQ(kills, 1);
  }
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  ExpectAttack();
  ExpectEnd();
}

// One that hovers or stands there harmless would keep the fight open for good. A crew may fight on by hand.
TEST_P(EveryEnemy, DisarmedIsLostOrDrivesOn) {
  if (fightOnDisarmed.contains(GetParam())) return;
  Enlist(GetParam());
  Spawn();
  ASSERT_NO_FATAL_FAILURE(ExpectArrival());
  Logic::Weapon::WeaponGeneric& enemy = *controller->weapon;
  if (!Disarm(enemy)) return;
  auto place = [&] { return enemy.weaponParts.empty() ? 0 : enemy.weaponParts.front()->transform.Position().x; };
  Wait(5);  // what it had fired, and what it was about to
  InfoGameplayController::instance->enemysProjectiles.clear();
  float start = place();
  EXPECT_TRUE(Within(40, [&] {
    return enemy.IsDestroyed() || !controller->object.IsActive() || place() < start - 12 ||
           !InfoGameplayController::instance->enemysProjectiles.empty();
  }));
}

INSTANTIATE_TEST_SUITE_P(Enemies, EveryEnemy, testing::ValuesIn(EnemyNames()),
                         [](const auto& row) { return row.param; });
