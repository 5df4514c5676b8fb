/*
 * Puts the tank's launchers in place of the tower's weapon and checks their flight, recoil, bounds
 * and dots. SetUp first lets PlayerTest start the level, then switches off the weapon there and
 * points the shared controller at the tank's, so Pull, Dots and the others act on that. Recoil
 * collects each impulse the launcher reports. It is added in SetUp and removed in TearDown while
 * the weapon still exists.
 */
#include "game/data/progress/DataManager.h"
#include "game/enemies/framework/TargetBounds.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/player/weapon/IHasRecoil.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Smoothing.h"
#include "tests/player/PlayerTest.h"

namespace {
// On a hull that is held in the air, tilted as on a slope.
class TankLaunchers : public PlayerTest, public testing::WithParamInterface<std::string> {
 protected:
  void SetUp() override {
    PlayerTest::SetUp();
    // Switched off while the controller still points at it; two active weapons would both follow
    // the finger.
    player->DisableWeapon();
    Logic::Global::DataManager::instance->SetControlHand(1);
    player = Copy(Content::LoadTemplate("Tank/Weapons/" + GetParam()))->Get<PlayerWeaponController>();
    player->DelegatedSpawnTower = nullptr;
    player->InitializeWeapon(nullptr, FindAny<Logic::Global::LevelProjectileControll>());
    player->SpawnWeapon({0, 0});
    player->EnableWeapon();
    // The first part is the hull. Made static, it neither falls nor gives way to recoil, so the
    // dots stay valid during a flight.
    player->weapon->weaponParts[0]->SetPartStatic();
    player->transform.SetAngle(12);
    dynamic_cast<IHasRecoil&>(*player->weapon).LauncherShoot.Add(this, &TankLaunchers::Recoil);
    Wait(1.5f);
  }
  void TearDown() override {
    // Comes before the base's TearDown, which clears the scene and the weapon with it.
    dynamic_cast<IHasRecoil&>(*player->weapon).LauncherShoot.Remove(this, &TankLaunchers::Recoil);
    PlayerTest::TearDown();
  }
  void Recoil(Vector2 impulse) { recoils.push_back(impulse); }

  std::vector<Vector2> recoils;
};
}  // namespace

INSTANTIATE_TEST_SUITE_P(Launchers, TankLaunchers, testing::Values("Cannon", "Ballista", "Catapult", "DoubleCatapult"));

TEST_P(TankLaunchers, FiresThroughTheDotsAndRecoilsOnce) {
  ExpectFlightThroughTheDots(7, 30);
  // One shot, one impulse. The assertion also guards the access to the first element below.
  ASSERT_EQ(recoils.size(), 1u);
  EXPECT_GT(recoils[0].x, 50);
}

TEST_P(TankLaunchers, IsNoLargerATargetWhileItAims) {
  // The right edge of the first crew member's bounds together with the weapon.
  auto edge = [this] {
    return Logic::Weapon::BoundsWithWeapon(*InfoGameplayController::instance->playerCharacters[0]).Max().x;
  };
  float before = edge();
  Pull(7);
  Wait(0.5f);
  // The dots reach far past that edge, so bounds that took them in would grow by more than the 2
  // units allowed for the moving launcher.
  ASSERT_GT(Dots().back().x, before + 5);
  EXPECT_NEAR(edge(), before, 2);
}

TEST_P(TankLaunchers, DrawsTheDotsWithoutATremorWhileItDrives) {
  Pull(7);
  Wait(0.5f);
  Ref<Body> hull = player->weapon->weaponParts[0]->GetRigidbody();
  // A kinematic body keeps the speed it is given, so the hull moves 30 / 60 = 0.5 units in each
  // frame.
  hull->SetKind(BodyKind::Kinematic);
  hull->SetVelocity({30, 0});
  Wait(0.1f);
  std::vector<float> places;
  for (int frame = 0; frame < 13; frame++) {
    Wait(1 / 60.0f);
    // In force until the end of the loop's body, so it has to stand before the dots are read.
    Smoothing asDrawn;
    ASSERT_FALSE(Dots().empty());
    places.push_back(Dots().front().x);
  }
  // Thirteen places give twelve distances. Each is checked by itself, since an average would hide
  // a tremor.
  for (size_t i = 1; i < places.size(); i++) EXPECT_NEAR(places[i] - places[i - 1], 0.5f, 0.1f) << i;
}

TEST_P(TankLaunchers, LeavesTheDrivingHalfOfTheScreenAlone) {
  // The press falls on the other half of the screen from the one Pull uses. Where the finger went
  // down decides, so moving it over to the aiming half must not show the dots.
  Input::Press(0, OnScreen({20, 0}));
  Wait(0.05f);
  Input::Move(0, OnScreen({-10, -5}));
  Wait(0.1f);
  EXPECT_TRUE(Dots().empty());
}
