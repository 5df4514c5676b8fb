#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/abilities/shields/ShieldTest.h"

using Logic::Shield::EnemyUniversalShield;

class ShieldedStandIn : public StandInUnit, public Logic::Shield::IShieldedEnemyWeapon {
  FIELDS(ShieldedStandIn, StandInUnit)

 public:
  int ChargesLeft() const override { return shield->maxHitCount - shield->CurrentHitCount(); }
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  // The shield leaves the decision to its weapon: without this call the last hit would be reported
  // and nothing here would lower the shield.
  void ShieldDefenceHitted(bool maxHit) override {
    if (maxHit) shield->ForceDeactivate();
  }
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return this; }

  Ref<EnemyUniversalShield> shield;
};

// Three hits bring it down; it forgives one in 2 s, and is back after 4 s.
class EnemyShieldTest : public ShieldTest {
 protected:
  void SetUp() override {
    ShieldTest::SetUp();
    unit = SceneObject::Create("Unit").Add<ShieldedStandIn>();
    unit->transform.SetPosition(air);
    SceneObject& controller = SceneObject::Create("Controller");
    // Stays inactive, as it merely supplies the side and the weapon that InitShield is given.
    controller.SetActive(false);
    controller.Add<StandInPlayer>().weaponSide = GameSide::AI;
    controller.Get<WeaponController>()->weapon = unit;
    shield = unit->shield = Copy(Content::LoadTemplate("Shields/Enemy"), unit->transform)->Get<EnemyUniversalShield>();
    generator = shield->shieldGenerator = player->weapon->weaponParts.back();  // any part will do
    // Short times of the test's own, set before the shield is initialized and enabled.
    shield->hitRechargeTime = 2, shield->fullRechargeTime = 4;
    shield->InitShield(*controller.Get<WeaponController>());
    shield->EnableShield();
    Wait(0.3f);
  }
  void Hit(int passes = 0) {
    auto shot = FireAt(air, passes, GameSide::Player1);
    Wait(0.3f);
    // A shot that got through must not fly on into the next check.
    if (!shot->IsInPool()) shot->ReturnToPool();
  }

  Ref<ShieldedStandIn> unit;
  Ref<EnemyUniversalShield> shield;
  Ref<WeaponPart> generator;
};

TEST_F(EnemyShieldTest, PalesForgivesFallsAndComesBack) {
  Hit(), Hit();
  EXPECT_NEAR(shield->GetBelow<SpriteRenderer>()->color.a, 0.667f, 0.001f);
  // One of two hits is forgiven, so the next two bring the count from 1 to 3 and the shield down.
  Wait(2);
  EXPECT_EQ(shield->CurrentHitCount(), 1);
  EXPECT_TRUE(unit->IsInvulnerability);
  Hit(), Hit();
  EXPECT_FALSE(shield->IsUp() || unit->IsInvulnerability);
  Wait(4);
  EXPECT_TRUE(shield->IsUp() && unit->IsInvulnerability);
  EXPECT_EQ(shield->CurrentHitCount(), 0);
}

TEST_F(EnemyShieldTest, AFrozenGeneratorHoldsTheRechargeAndABrokenOneEndsIt) {
  Hit(1);
  EXPECT_FALSE(shield->IsUp()) << "a shot with a pass brings it down at once";
  generator->SetIsFrozen(true);
  // Longer than the 4 s recharge, so the frost must be what keeps the shield down; the recharge
  // then runs its course after the thaw.
  Wait(6);
  EXPECT_FALSE(shield->IsUp());
  generator->SetIsFrozen(false);
  Wait(4);
  EXPECT_TRUE(shield->IsUp());
  generator->SetIsDestroyed(true);
  Wait(6);
  EXPECT_FALSE(shield->IsUp());
}
