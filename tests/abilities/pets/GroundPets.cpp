/*
 * Tests the ground pets through PetTest: debris and revival, fire, slow motion, repeated hits and
 * black holes. Each test sends in a fresh pet, acts on it directly and lets the level run before
 * it looks at health, position or body.
 */
#include "game/abilities/pets/PetDestroyedPart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/controllers/LevelPetControl.h"
#include "tests/abilities/SkillUser.h"
#include "tests/abilities/pets/PetTest.h"

using GroundPets = PetTest;

TEST_F(GroundPets, ADestroyedOneLeavesDebrisAndIsRevivedWithoutItsAilments) {
  for (int index : {0, 1}) {
    auto pet = SendIn(index, 0);
    Wait(1.5f);
    // The ailments would last ten seconds, well beyond the revival, so their absence below must
    // come from the heal and not from their running out.
    pet->SetUnderAcid(10, 1);
    pet->SetOnFire(10, 1);
    pet->SetFrozen(10, false, false, false);
    pet->TakeDamage(1e6f);
    Wait(0.2f);
    EXPECT_EQ(FindAll<PetDestroyedPart>().size(), 4u);

    pet->Heal(0.3f);
    Wait(1.5f);
    // The share is taken of the full health, so 0.3 giving 60 means a maximum of 200.
    EXPECT_FLOAT_EQ(pet->Health(), 60);
    EXPECT_FALSE(pet->IsFrozen || pet->IsOnFire || pet->IsUnderAcid);
    EXPECT_TRUE(FindAll<PetDestroyedPart>().empty());
    EXPECT_GT(pet->transform.Position().x, InfoGameplayController::instance->HorizontalExtendLeft());
  }
}

TEST_F(GroundPets, AnIronOneDoesNotBurnAndPacesBeforeTheTower) {
  auto pet = SendIn(0, 4);
  pet->SetOnFire(3, 100);
  Wait(5.5f);
  // Three seconds at 100 would have cost 300, so an untouched 500 shows that the fire never took
  // hold.
  EXPECT_FLOAT_EQ(pet->Health(), 500);
  EXPECT_NEAR(pet->transform.Position().x, InfoGameplayController::instance->HorizontalExtendLeft() + 12.5f, 3.5f);
}

TEST_F(GroundPets, OneThatDiesInSlowMotionComesBackWithItsOwnWeight) {
  auto pet = SendIn(0, 0);
  Ref<Body> hull = pet->petParts.front()->Body;
  // Read before time slows, because slow motion changes the body itself: its mass is halved below.
  // The pet dies in that state and time recovers while it is dead, so the revival has to bring
  // back these first values.
  float mass = hull->Mass(), gravity = hull->GravityScale();
  auto slower = SkillUser::Use("TimeSlower", nullptr, {{SkillUpgradeTarget::Duration, "", 10}});
  Wait(0.5f);
  EXPECT_FLOAT_EQ(hull->Mass(), mass / 2);
  pet->TakeDamage(1e6f);
  slower->DeactivateSkill();
  Wait(0.5f);
  pet->Heal(1);
  EXPECT_FLOAT_EQ(hull->Mass(), mass);
  EXPECT_FLOAT_EQ(hull->GravityScale(), gravity);
}

TEST_F(GroundPets, AShotHurtsOnceInTwoSecondsByEachKindOfContact) {
  auto pet = SendIn(0, 0);
  auto shot = Copy(Content::LoadTemplate("Projectiles/Stone"))->Get<Logic::Projectile::BaseProjectile>();
  pet->OnProjectileHit(*shot, ContactSource::HitCollision);
  // The checks at 1.9 s and 2.1 s enclose the two seconds for which a hit is remembered. The
  // memory is kept for each kind of contact, so a splash of the same stone still counts.
  Wait(1.9f);
  EXPECT_TRUE(pet->HasProjectileAlreadyHit(*shot, ContactSource::HitCollision));
  EXPECT_FALSE(pet->HasProjectileAlreadyHit(*shot, ContactSource::Splash));
  Wait(0.2f);
  EXPECT_FALSE(pet->HasProjectileAlreadyHit(*shot, ContactSource::HitCollision));
}

TEST_F(GroundPets, ABlackHoleReachesAnIronOneAndAtItsCentreDoesFiniteHarm) {
  auto pet = SendIn(0, 4);
  // The centre is the pet's own transform, so the distance is zero, where a division by it would
  // give no finite number. The check demands a loss of about 10 from 500, and would fail on an
  // infinite or undefined health.
  pet->SetBlackHoleEffect(1, 1, pet->transform);
  Wait(2);
  EXPECT_NEAR(pet->Health(), 490, 1);
}
