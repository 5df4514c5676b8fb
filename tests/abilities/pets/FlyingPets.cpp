/*
 * Tests the flying pets, which PetTest sends in by index: how they fall when frozen and come back
 * when healed, and how the healer mends the tower. The tests change health or frost directly, let
 * the level run and then look at positions and health.
 */
#include "game/abilities/pets/PetDestroyedPart.h"
#include "game/abilities/pets/PetHealer.h"
#include "game/abilities/pets/PetPart.h"
#include "game/level/LevelView.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/abilities/pets/PetTest.h"

class FlyingPets : public PetTest {
 protected:
  static constexpr int warrior = 2, bandit = 3, healer = 4, wizard = 5;
};

TEST_F(FlyingPets, AFrozenOneFallsAndShattersAndFliesAgainWhenRevived) {
  for (int index : {warrior, bandit, healer, wizard}) {
    auto pet = SendIn(index, 0);
    Wait(3);
    // Noticing a projectile must not cost the pet its life; the frost below has to be what brings
    // it down.
    pet->OnPetDetectProjectile();
    ASSERT_FALSE(pet->IsDestroyed) << index;
    pet->SetFrozen(10, false, false, false);
    Wait(2);
    EXPECT_TRUE(pet->IsDestroyed) << index;
    auto pieces = FindAll<PetDestroyedPart>();
    EXPECT_EQ(pieces.size(), 3u);
    for (const auto& piece : pieces)  // none sinks into the road
      for (Vector2 corner : piece->Get<SpriteRenderer>()->sprite->Outline().front())
        EXPECT_GT(piece->transform.ToWorld(corner).y, LevelView::ToGround({0.2f, 0}).y - 0.3f) << index;

    // One heal must undo both death and frost. Three seconds later the pet is back within the
    // height of the screen with its parts gathered around it, not left where they fell.
    pet->Heal(1);
    Wait(3);
    EXPECT_FALSE(pet->IsDestroyed || pet->IsFrozen);
    EXPECT_LT(std::fabs(pet->transform.Position().y), InfoGameplayController::instance->VerticalExtend());
    for (const auto& part : pet->GetAllBelow<PetPart>())
      EXPECT_LT(Distance(part->transform.Position(), pet->transform.Position()), 2.5f);
  }
}

TEST_F(FlyingPets, TheHealerWaitsForAWoundAndThenHoversWhileSheMendsIt) {
  auto pet = SendIn(healer, 0)->Get<PetHealer>();
  // Long enough for a healing round to come due, yet with an unhurt tower she must not begin one.
  Wait(11);
  EXPECT_FALSE(pet->IsNeedPlayerHeal());
  auto block = player->GetTowerParts().front();
  float full = block->GetMaxHealthWithMultiplier();
  block->SetHealth(full / 2);
  Wait(0.1f);
  Vector3 place = pet->transform.Position();
  Wait(4.5f);
  EXPECT_LT(Distance(pet->transform.Position(), place), 0.01f);
  Wait(1);
  EXPECT_GT(Distance(pet->transform.Position(), place), 0.5f);
  // One round gives a twentieth of the maximum: a block of 200 set to 100 ends at 110. During the
  // round she keeps her place, and a second later she has moved on.
  EXPECT_NEAR(block->CurrentHealth(), full * 0.55f, 0.01f);
}

TEST_F(FlyingPets, TheHealerRaisesAFallenBlock) {
  SendIn(healer, 0);
  auto blocks = player->GetTowerParts();
  // Takes the first block that is not critical; the tower must have one, as the result is used
  // without a check.
  auto block = *std::ranges::find_if(blocks, [](const auto& one) { return !one->isCriticlalPart; });
  block->PartDestroyed();
  ASSERT_TRUE(block->IsDestroyed);
  Wait(10.1f);
  EXPECT_FALSE(block->IsDestroyed);
  EXPECT_GT(block->CurrentHealth(), block->GetMaxHealthWithMultiplier() / 10);
}
