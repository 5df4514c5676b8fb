/*
 * Tests shields that count hits, spin, freeze or cover the tower. Charged shields come from
 * Charge, which registers their data with the shield manager before it initializes them; spinning
 * ones come from Raise, and the ice and the barrier are copied and shown by hand. Shots are fired
 * from the right and given time to arrive, after which the tests look at the shield's active
 * state, its angle or the invulnerability it lends to others.
 */
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/rechargeable/ForceHybridShield.h"
#include "game/abilities/shields/spinning/DoubleSpinningShield.h"
#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/characters/CharacterBase.h"
#include "game/data/inventory/ShieldController.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "tests/abilities/shields/ShieldTest.h"

class ChargedShieldTest : public ShieldTest {
 protected:
  // The manager's list is replaced, not extended, so after a call it holds the data of this one
  // shield.
  template <class Kind = Logic::Shield::CircleRechargable>
  Ref<Kind> Charge(const std::string& name) {
    auto& shields = Logic::Global::ShieldController::Instance();
    shields.shieldList = {Content::Load<ShieldData>("Data/Shields/" + name)};
    Ref<Kind> shield = Copy(Content::LoadTemplate("Shields/" + name), air, {})->Get<Kind>();
    shield->InitShield(*player, 0, 1);
    Wait(0.4f);
    return shield;
  }
  // A shot needs 0.2 s for its 16 units at 80 a second, so it has arrived before the next one is
  // fired.
  void Hit(int times) {
    for (int i = 0; i < times; i++) {
      FireAt(air);
      Wait(0.5f);
    }
  }
};

TEST_F(ChargedShieldTest, CountsEachShotOnceForgivesOneAndComesBack) {
  for (const char* name : {"BlueCharged", "RedCharged"}) {
    auto shield = Charge(name);
    Hit(shield->maxHitCount - 1);
    // One hit is forgiven here. With a maximum of 3 the count runs 2, 1, then 2 after the next
    // shot, which the shield survives, and 3 after the last, which brings it down.
    Wait(shield->oneHitRecharge);
    Hit(1);
    EXPECT_TRUE(shield->shieldItself->IsActive()) << name;
    Hit(1);
    EXPECT_FALSE(shield->shieldItself->IsActive()) << name;
    EXPECT_FALSE(player->weapon->IsInvulnerability) << name;
    // Part of the recharge already passed inside Hit, so this stops less than a second before the
    // shield is due.
    Wait(shield->fullShieldRecharge - 1);
    // A hit on a lowered shield must neither raise it early nor start the recharge anew, or it
    // would not be back one second later.
    shield->ShieldHit(0);
    EXPECT_FALSE(shield->shieldItself->IsActive()) << name;
    Wait(1);
    EXPECT_TRUE(shield->shieldItself->IsActive()) << name;
    Destroy(shield->object);
  }
}

TEST_F(ChargedShieldTest, UnderALaserTheAmberOneFallsWithOneWave) {
  auto shield = Charge("Demolition");
  // A laser asks again in each frame. These 20 calls take a third of a second, and the wave they
  // set off is a SkillBase, so counting those shows that the later calls added none.
  for (int frame = 0; frame < 20; frame++) {
    shield->ForceDeactivateShield();
    Wait(1 / 60.0f);
  }
  EXPECT_FALSE(shield->shieldItself->IsActive());
  EXPECT_EQ(FindAll<Logic::Skills::SkillBase>().size(), 1u);
}

TEST_F(ChargedShieldTest, TheHybridCannotBeForcedDownUntilItsBladesAreBack) {
  auto shield = Charge<Logic::Shield::ForceHybridShield>("Hybrid");
  shield->spinShield->HideShield();
  shield->spinShield->StartRechargeVisibleState();
  Wait(0.5f);
  // Half a second into their recharge, a reaction must not bring the blades back.
  shield->spinShield->ShieldReact();
  shield->ForceDeactivateShield();
  // At 4.5 s the blades are still away and the round part has withstood the force. One second
  // later the same call works, and it leaves the blades up.
  Wait(4);
  EXPECT_FALSE(shield->spinShield->IsShieldEnable());
  EXPECT_TRUE(shield->shieldItself->IsActive());
  Wait(1);
  shield->ForceDeactivateShield();
  Wait(0.5f);
  EXPECT_FALSE(shield->shieldItself->IsActive());
  EXPECT_TRUE(shield->spinShield->IsShieldEnable());
}

TEST_F(ShieldTest, BladesWhirlEvenlyFromFrameToFrame) {
  auto shield = Raise<Logic::Shield::SpinningShield>("Shields/BlueWhirl");
  shield->Activate(false);
  // The sprite's own transform is measured, since the shield could turn evenly while the picture
  // on it stutters.
  Transform& look = shield->GetBelow<SpriteRenderer>()->transform;
  Wait(1 / 60.0f);
  float before = look.Angle();
  for (int frame = 0; frame < 13; frame++) {
    Wait(1 / 60.0f);
    // At 1000 degrees a second a frame turns 16.67 degrees. DeltaAngle takes the short way round,
    // so passing a full turn does not look like a jump.
    EXPECT_NEAR(DeltaAngle(before, look.Angle()), -1000 / 60.0f, 0.1f) << frame;
    before = look.Angle();
  }
}

TEST_F(ShieldTest, TwoRingsWhirlAgainstEachOtherAndTheOuterSlowsDown) {
  auto pair = Raise<Logic::Shield::DoubleSpinningShield>("Shields/RedWhirl");
  // The wait must keep the turn below half a circle. In 0.15 s a ring turns 150 degrees, which
  // remainder returns with its sign; in 0.2 s it would be 200 and read as -160.
  auto speedOf = [&](Ref<Logic::Shield::SpinningShield> ring) {
    float before = ring->transform.Angle();
    Wait(0.15f);
    return std::remainder(ring->transform.Angle() - before, 360.0f) / 0.15f;
  };
  EXPECT_NEAR(speedOf(pair->innerShield), -1000, 150);
  EXPECT_NEAR(speedOf(pair->outerShield), 1000, 150);
  pair->Deactivate();
  // By now the inner ring is switched off, while the outer one still turns at a tenth of its
  // speed.
  Wait(1.1f);
  EXPECT_FALSE(pair->innerShield->object.IsActive());
  EXPECT_NEAR(speedOf(pair->outerShield), 100, 15);
}

TEST_F(ShieldTest, ABladeStopsAShotAndAGapDoesNot) {
  auto shield = Raise<Logic::Shield::SpinningShield>("Shields/BlueWhirl");
  // Without rotation the angle set below stays put while the shot is under way: at 0 a blade is in
  // its path, at 90 a gap.
  shield->rotationSpeed = 0;
  for (float angle : {0.0f, 90.0f}) {
    shield->transform.SetAngle(angle);
    auto shot = FireAt(air);
    Wait(0.25f);
    EXPECT_EQ(!shot || shot->IsInPool(), angle == 0);
  }
}

TEST_F(ShieldTest, IceFitsItsUnitAndBreaksWhenItsHealthIsGone) {
  SceneObject& unit = SceneObject::Create("Unit");
  unit.transform.SetPosition(air);
  CapsuleCollider& capsule = unit.Add<CapsuleCollider>();
  auto ice = Copy(Content::LoadTemplate("Shields/Frozen"), air, {})->Get<Logic::Shield::FrozenShield>();
  ice->InitShield(*player);
  ice->ShowShield(capsule, {});
  Wait(1.2f);
  EXPECT_NEAR(ice->transform.Position().x, capsule.Bounds().x + 2, 0.01f);
  EXPECT_NEAR(ice->transform.LocalScale().y, capsule.Bounds().height / 3, 0.01f);
  ice->ShieldHit(ice->maxHP);
  // The hit takes the whole health and the reaction follows it. The ice then destroys its object,
  // which empties the reference.
  ice->ShieldReact();
  Wait(0.6f);
  EXPECT_FALSE(ice);
}

TEST_F(ShieldTest, TheBarrierSwallowsAShotOutlastsAFlickerAndCoversTheWeaponUntilItHasClosed) {
  auto dome = Copy(Content::LoadTemplate("Castles/SpecialWeapons/EnergeticBarrier"), air, {})
                  ->GetBelow<Logic::Shield::EnergeticTowerShield>();
  dome->maxHP = 5000;  // a stone as fast as these would break it
  dome->InitShield(*player);
  dome->Activate(false);
  Wait(0.4f);
  // The hit animation is played by hand once the barrier is open, and the barrier must still stop
  // a shot when it is over.
  dome->shieldAnimator->Play("shield_emphit");
  Wait(0.6f);
  auto shot = FireAt(dome->transform.Position() + Vector3{10, 0, 0});
  // The shot starts 26 to the right and covers 32 in this time, so unhindered it would be 6 beyond
  // the centre.
  Wait(0.4f);
  EXPECT_TRUE(!shot || shot->IsInPool());
  EXPECT_LT(dome->GetHP(), dome->maxHP);
  EXPECT_TRUE(player->weapon->IsInvulnerability);
  dome->Deactivate();
  Wait(0.4f);
  EXPECT_FALSE(dome->object.IsActive());
  EXPECT_FALSE(player->weapon->IsInvulnerability);
}

TEST_F(ShieldTest, TheBarrierCoversWhoeverIsSwitchedOnBeneathIt) {
  auto dome = Copy(Content::LoadTemplate("Castles/SpecialWeapons/EnergeticBarrier"), air, {})
                  ->GetBelow<Logic::Shield::EnergeticTowerShield>();
  dome->InitShield(*player);
  dome->Activate(false);
  Ref<Logic::Character::CharacterBase> gunner = InfoGameplayController::instance->playerCharacters[0];
  Ref<Logic::Towers::TowerPart> block = player->GetTowerParts().front();
  // Created when the barrier is already up, so the mount cannot owe its cover to the activation.
  Ref<Logic::Towers::TowerWeaponPart> mount = SceneObject::Create("Mount").Add<Logic::Towers::TowerWeaponPart>();
  auto covered = [&] {
    return std::vector<bool>{player->weapon->IsInvulnerability, gunner->IsInvulnerability, block->IsInvulnerability,
                             mount->isInvulnerability};
  };
  // Going off and on again makes each of them enter beneath a barrier that is already active,
  // where it has to pick up the cover by itself.
  for (SceneObject* thing : {&player->weapon->object, &gunner->object, &block->object, &mount->object}) {
    thing->SetActive(false);
    thing->SetActive(true);
  }
  EXPECT_EQ(covered(), std::vector(4, true));
  dome->Deactivate();
  Wait(0.4f);
  EXPECT_EQ(covered(), std::vector(4, false));
}
