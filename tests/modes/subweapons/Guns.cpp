/*
 * Lets the hinged guns of the tank fire at units in a running physics scene and counts their
 * shots. Enemy places the targets, Mount sets up the gun and has its state machine report each
 * shot to OnShot, and Wait then lets time pass. Most checks compare the count before and after a
 * wait, so they depend on the firing pace of the gun templates.
 */
#include "game/core/events/GameEventType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"
#include "game/modes/tank/subweapons/guns/HingedGun.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/ExpectError.h"
#include "tests/combat/CombatTest.h"

namespace AutomaticWeapons {

// One gun on a post, and a unit that can take any number of hits.
class SubWeapon : public CombatTest {
 protected:
  // The post is kinematic, so neither gravity nor recoil moves the gun from its place. Another
  // projectile type has to be set before Initialize, so that the gun is set up with it.
  void Mount(const std::string& name, std::optional<ProjectileType> shot = {}) {
    Physics::gravity = {0, -9.81f};
    SceneObject& post = SceneObject::Create("Post");
    post.transform.SetPosition({-25, -10});
    post.Add<Body>().SetKind(BodyKind::Kinematic);
    gun = Copy(Content::LoadTemplate("Tank/SubWeapons/" + name), post.transform)->Get<HingedGun>();
    gun->transform.SetLocalPosition({});
    if (shot) gun->projectileSettings.type = *shot;
    gun->Initialize(1, 11);
    gun->StateMachine()->RegisterCallback(EventCallback(this, &SubWeapon::OnShot));
  }
  Ref<SimpleWeaponGeneric> Enemy(const std::vector<Vector2>& parts) {
    Ref<SimpleWeaponGeneric> unit = MakeUnit(parts, {4, 4});
    for (const Ref<WeaponPart>& part : unit->weaponParts) part->SetCurrentHealth(health);
    InfoGameplayController::instance->enemys.push_back(unit->Get<EnemyWeaponController>());
    return unit;
  }
  void OnShot(const ShotEventArgs&) { shots++; }

  static constexpr float health = 10000;
  Ref<HingedGun> gun;
  int shots = 0;
};

// The parameters are the gun template and the fewest and most shots expected within 2.1 seconds.
class EverySubWeapon : public SubWeapon, public testing::WithParamInterface<std::tuple<const char*, int, int>> {};
INSTANTIATE_TEST_SUITE_P(Guns, EverySubWeapon,
                         testing::Values(std::tuple("SwivelGun", 1, 1), std::tuple("MachineGun", 4, 4),
                                         std::tuple("ArrowGun", 3, 5)));

TEST_P(EverySubWeapon, HitsThePartThatIsInView) {
  auto [name, fewest, most] = GetParam();
  // This unit comes first in the list but is 95 units to the right of the post. Of the second
  // unit, 45 to the right, the first part is 50 above the post and the other just 18. A gun that
  // took the first unit or the first part would aim at the wrong one.
  Enemy({{70, 0}});
  auto unit = Enemy({{20, 40}, {20, 8}});
  Mount(name);
  Wait(2.1f);
  EXPECT_GE(shots, fewest);
  EXPECT_LE(shots, most);
  EXPECT_LT(unit->weaponParts[1]->GetHealth(), health);
}

TEST_F(SubWeapon, HoldsFireForABossAndStaysOffOnceRetired) {
  Enemy({{20, 0}});
  Mount("SwivelGun");
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS);
  Wait(5);
  EXPECT_EQ(shots, 0);
  // The same event wakes the gun after the boss, and must no longer do so once it is retired.
  EventManager::bossHideffect(0);
  Wait(1);
  EXPECT_EQ(shots, 1);
  gun->Retire();
  EventManager::bossHideffect(0);
  Wait(5);
  EXPECT_EQ(shots, 1);
}

TEST_F(SubWeapon, ArrowGunGlowsAndRestsWhenTooHot) {
  Enemy({{20, 0}});
  Mount("ArrowGun");
  // The burst must be over within these 12 seconds. No arrow may follow up to second 31, and
  // firing has to start again by second 37.
  Wait(12);
  int burst = shots;
  EXPECT_GT(burst, 15);
  // The glow takes green out of the barrel's colour.
  EXPECT_LT(gun->transform.Find("Whole/Barrel")->Get<SpriteRenderer>()->color.g, 0.7f);
  Wait(19);
  EXPECT_EQ(shots, burst);
  Wait(6);
  EXPECT_GT(shots, burst);
}

TEST_F(SubWeapon, ArrowGunSearchesAgainWhenItsTargetIsGoneAndHoardsNoArrows) {
  Mount("ArrowGun");
  // Each round lets the unit vanish two frames later after the second shot than the round before,
  // so that the loss meets the gun at different moments of its cycle.
  for (int frames = 0; frames < 24; frames += 2) {
    auto unit = Enemy({{20, 0}});
    int wanted = shots + 2;
    // Gives up after 2000 steps, so a gun that finds no target fails the test and does not hang
    // it.
    for (int patience = 2000; shots < wanted && patience > 0; patience--) Wait(1 / 60.0f);
    ASSERT_EQ(shots, wanted);
    Wait(static_cast<float>(frames) / 60);
    Destroy(Ref<SceneObject>(unit->object));
    Wait(3);
  }
  auto arrows = gun->GetAllBelow<BaseProjectile>(Inactive::Include);
  // At least 24 arrows were shot by now. All but two must be back in the pool, where they may be
  // inactive and would be missed without Include.
  EXPECT_LE(std::ranges::count_if(arrows, [](const auto& arrow) { return !arrow->IsInPool(); }), 2);
}

TEST_F(SubWeapon, SwitchesOffWithoutAProjectileTemplate) {
  // Both messages have to be announced before the gun is set up with a type that has no template.
  ExpectError("Cannot load projectile type None");
  ExpectError("Projectile prefab for None not found");
  Enemy({{20, 0}});
  Mount("SwivelGun", ProjectileType::None);
  Wait(1);
  EXPECT_FALSE(gun->Enabled());
}

}  // namespace AutomaticWeapons
