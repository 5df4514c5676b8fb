/*
 * Tests the dome, arc, tank, reflection and particle shields against single shots. Raise gives a
 * shield that is fully up in the open air, FireAt sends a stone through that place, and the result
 * is read from the shot's side, speed and pool state or from the shield's health and layers.
 * Several tests lower a shield and raise it again before it is gone, or set two against each
 * other, because the invulnerability they lend is shared state on the weapon and the character.
 */
#include "game/abilities/shields/CircleShield.h"
#include "game/abilities/shields/ReflectionShield.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/shields/SuicideShieldParticles.h"
#include "game/abilities/shields/TankLayeredShield.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/repel/ProjectileRepeller.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "tests/abilities/shields/ShieldTest.h"

using Logic::Shield::TankLayeredShield;

TEST_F(ShieldTest, BlueOnesRemoveAShotAndRedOnesSendItBack) {
  for (std::string kind : {"Shields/BlueArc", "Shields/BlueDome", "Shields/RedArc", "Shields/RedDome",
                           "Tank/Shields/BlueHalfSphere", "Tank/Shields/BlueFull", "Tank/Shields/BlueLayered",
                           "Tank/Shields/RedHalfSphere", "Tank/Shields/RedFull", "Tank/Shields/RedLayered"}) {
    auto shield = Raise(kind);
    auto shot = FireAt(air);
    Wait(0.25f);
    // The path decides what is expected. A stopped shot may be destroyed or pooled, so an empty
    // reference counts too, while a returned one must still exist, belong to the player and keep
    // at least half of its speed of 80.
    if (kind.find("Red") == std::string::npos) {
      EXPECT_TRUE(!shot || shot->IsInPool()) << kind;
    } else {
      EXPECT_EQ(shot->Side(), GameSide::Player1) << kind;
      EXPECT_GE(shot->GetBody()->Velocity().x, 40) << kind;
    }
    Destroy(shield->object);
  }
}

TEST_F(ShieldTest, OwnShotsAndThoseWithAPassGetThrough) {
  Raise("Shields/BlueDome");
  for (auto [side, passes] : {std::pair{GameSide::Player1, 0}, {GameSide::AI, 1}}) {
    auto shot = FireAt(air, passes, side);
    Wait(0.35f);
    ASSERT_FALSE(shot->IsInPool());
    // In 0.35 s the shot flies 28 from its start at 16, to 12 beyond the middle, so -8 leaves some
    // room.
    EXPECT_LT(shot->transform.Position().x, air.x - 8);
    EXPECT_FALSE(shot->IgnoreShieldsUsed(1)) << "its pass is spent";
    shot->ReturnToPool();
  }
}

TEST_F(ShieldTest, AFullDomeCoversTheWeaponUntilItHasShrunk) {
  auto dome = Raise<Logic::Shield::CircleShield>("Shields/BlueDome");
  // The handler is a plain function pointer and cannot capture, so the count is static and has to
  // be reset for a repeated run.
  static int lowered;
  lowered = 0;
  dome->Deactivating.Add(+[](Ref<Logic::Shield::CircleShield>) { lowered++; });
  EXPECT_TRUE(player->weapon->IsInvulnerability);
  dome->Deactivate();
  // The second call must not report again: the two lowerings in this test add up to 2, not 3.
  dome->Deactivate();
  Wait(0.1f);
  // The dome is 0.1 s into its shrinking. The end of that shrinking must no longer switch it off,
  // and it has to grow back to its full scale.
  dome->Activate(false);
  Wait(0.5f);
  EXPECT_TRUE(dome->object.IsActive()) << "raised again while it shrank";
  EXPECT_EQ(dome->transform.LocalScale(), dome->activeScale);
  dome->Deactivate();
  Wait(0.3f);
  EXPECT_FALSE(dome->object.IsActive());
  EXPECT_FALSE(player->weapon->IsInvulnerability);
  EXPECT_EQ(lowered, 2);
}

TEST_F(ShieldTest, OfTwoDomesTheLastOneCoversToItsEnd) {
  // Also checks at each call that the weapon and the character agree, since both are covered by
  // the same domes.
  auto isCovered = [&] {
    EXPECT_EQ(player->weapon->IsInvulnerability,
              InfoGameplayController::instance->playerCharacters[0]->IsInvulnerability);
    return player->weapon->IsInvulnerability;
  };
  auto first = Raise("Shields/BlueDome"), second = Raise("Shields/RedDome");
  // The first dome must not take away the cover that the second still gives.
  first->Deactivate();
  Wait(0.5f);
  EXPECT_TRUE(isCovered());
  second->Deactivate();
  Wait(0.5f);
  EXPECT_FALSE(isCovered());
}

TEST_F(ShieldTest, ABlackHoleInItsMiddleDrainsAFiniteAmountAndElectricityTicksOnce) {
  auto shield = Raise("Shields/BlueDome");
  // The hole lies on the shield's own transform, at distance zero, where a drain that grows with
  // nearness would have no bound.
  shield->SetBlackHoleEffect(1, 1, shield->transform);
  Wait(2);
  EXPECT_NEAR(shield->GetHP(), 90, 0.5f);
  shield->Implementation().ImposeDamage = 10;
  shield->Implementation().TryStart(5);
  // One tick of 10 takes the health from 90 to 80. A tick each second would take about 50, and a
  // hole that still drained would show here as well.
  Wait(5);
  EXPECT_NEAR(shield->GetHP(), 80, 0.5f);
}

TEST_F(ShieldTest, IsHurtOnceByATouchAndAgainWhenTheShotComesBack) {
  auto shield = Raise("Shields/BlueDome");
  // Flies far from the shield, so the contacts reported by hand below are the ones that count.
  auto shot = FireAt({60, 30});
  Wait(0.1f);
  auto healthAfterTouch = [&] {
    shot->ContactsDetector->DetectObject(ContactSource::HitTrigger, *shield->Get<Collider>(), -1);
    return shield->GetHP();
  };
  float health = healthAfterTouch();
  EXPECT_LT(health, shield->maxHP);
  EXPECT_EQ(healthAfterTouch(), health) << "another of its colliders";
  // After this pause the same shot counts as a new touch, whereas two reports in a row are one.
  Wait(0.2f);
  EXPECT_LT(healthAfterTouch(), health);
}

TEST_F(ShieldTest, AShotCostsOneLayerWhicheverOfTheTwoIsOlder) {
  for (const char* kind : {"Tank/Shields/BlueLayered", "Tank/Shields/RedLayered"})
    for (bool isShotOlder : {false, true}) {
      // Placed where FireAt would put it, but before the shield exists. Which of the two is older
      // can change the order in which they handle their contact, and the cost must be one layer
      // either way.
      auto shot = isShotOlder ? Load(GameSide::AI, air + Vector2{16, 0}) : nullptr;
      auto shield = Raise<TankLayeredShield>(kind);
      isShotOlder ? Fire(shot) : FireAt(air);
      Wait(0.3f);
      EXPECT_EQ(shield->LayersLeft(), 1) << kind << isShotOlder;
      Destroy(shield->object);
    }
}

TEST_F(ShieldTest, LayersHealFallAndComeBackWhole) {
  auto shield = Copy(Content::LoadTemplate("Tank/Shields/RedLayered"), air, {})->Get<TankLayeredShield>();
  // An upgrade of 99 lies beyond the data and is taken as the last one, which has four layers.
  shield->InitShield(*player, 7, 99, Content::Load<TankModeShieldData>("Model/Garage/Shields/RedLayered"));
  auto shownLayers = [&] {
    return std::ranges::count_if(shield->layerObjects, [](auto& one) { return one.LayerHolder->object.IsActive(); });
  };
  Wait(1);
  ASSERT_EQ(shield->LayersLeft(), 4) << "the last upgrade";
  shield->ShieldHit(10);
  Wait(3);
  EXPECT_EQ(shield->OuterLayerHp(), shield->layerHp);

  // Damage does not spill over: however large, a hit takes one layer, so two hits leave two of
  // four.
  for (int hits = 0; hits < 2; hits++) shield->ShieldHit(1e6f);
  Wait(1);
  EXPECT_EQ(shownLayers(), 2);
  // One hit more than there are layers, so the last meets a shield that is already down.
  for (int hits = 0; hits < 3; hits++) shield->ShieldHit(1e6f);
  Wait(shield->shieldRechargeDuration - 0.1f);
  EXPECT_FALSE(shield->object.IsActive());
  Wait(1);
  EXPECT_EQ(shield->LayersLeft(), 4);
  // Four layers are left but three layer objects show, so the two counts need not match.
  EXPECT_EQ(shownLayers(), 3);
}

TEST_F(ShieldTest, AReflectionShieldLeavesTheShotToItsRepeller) {
  SceneObject& piece = SceneObject::Create("Piece");
  auto& shield = piece.Add<Logic::Shield::ReflectionShield>();
  shield.shieldType = ShieldType::ReflectorSpoon;
  static int interactions;
  interactions = 0;
  shield.Interacted.Add(+[](Ref<BaseProjectile>) { interactions++; });
  auto& repeller = piece.Add<Logic::Projectile::ProjectileRepeller>();
  auto shot = FireAt(air);
  shield.ProjectileReact(shot->object);
  EXPECT_EQ(shot->Side(), GameSide::AI);
  // While the repeller may repel, the shield leaves the shot's side alone. Once it may not, the
  // shield turns the shot itself, and both cases report an interaction.
  repeller.allowRepelling = false;
  shield.ProjectileReact(shot->object);
  EXPECT_EQ(shot->Side(), GameSide::Player1);
  EXPECT_EQ(interactions, 2);
}

TEST_F(ShieldTest, ASparkTakesAShotWithIt) {
  auto swarm = Copy(Content::LoadTemplate("Skills/ParticleShield"))->Get<SuicideShieldParticles>();
  // Too small a number is raised to 3, and the 11 below ends as 9 sparks.
  swarm->SetInitialParticlesCount(1);
  EXPECT_EQ(swarm->InitialParticlesCount(), 3);
  swarm->SetInitialParticlesCount(11);
  // The sparks appear over time, so the swarm needs a while to fill up.
  Wait(8);
  ASSERT_EQ(swarm->CurrentParticlesCount(), 9);
  auto shot = FireAt(swarm->GetBelow<ParticleSystem>()->Particles().front().place);
  Wait(0.3f);
  EXPECT_TRUE(shot->IsInPool());
  EXPECT_LT(swarm->CurrentParticlesCount(), 9);
}
