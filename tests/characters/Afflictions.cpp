/*
 * Puts one enlisted stickman at a time under fire, acid, a black hole, frost, forced dances and a
 * lost hat, and checks how each condition ends. A test starts an effect through the character or
 * one of his parts, steps the loop with Wait, then reads his health, state or position. Several
 * tests bring him back through ResetCharacter or by switching his object off and on, since
 * leftovers of one life must not reach the next.
 */
#include "game/characters/looks/CharacterHat.h"
#include "game/combat/frost/FrozenCharacterPart.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/data/inventory/AnimationManager.h"
#include "runtime/animation/Animator.h"
#include "tests/characters/Crew.h"

using Afflictions = CrewTest;

TEST_F(Afflictions, FireBurnsForItsTimeAndIsNotLitTwice) {
  Enlist("CannonOperator");
  Wait(0.1f);
  character->Body()->SetCharacterOnFire(2, 10);
  Wait(1);
  // One second into the first fire this call must change nothing: 2 s at 10 a second cost 20 of
  // 100 points, hence 80 below.
  character->Head()->SetCharacterOnFire(5, 50);
  Wait(2);
  EXPECT_NEAR(character->StickmanHP(), 80, 0.4f);
  EXPECT_FALSE(character->IsOnFire());
}

TEST_F(Afflictions, EndOutOfSightAndCanComeAgain) {
  Enlist("CannonOperator");
  Wait(0.1f);
  character->Body()->SetCharacterOnFire(5, 10);
  character->SetUnderAcid(5, 10, *character->Body());
  // No frame runs between the two switches, so going inactive must itself clear both effects.
  character->object.SetActive(false);
  character->object.SetActive(true);
  EXPECT_FALSE(character->IsOnFire() || character->IsUnderAcid());
  // Taken as the base for the second fire, so that the check does not depend on what the first one
  // cost.
  float health = character->StickmanHP();
  character->Body()->SetCharacterOnFire(2, 10);
  Wait(3);
  EXPECT_NEAR(character->StickmanHP(), health - 20, 0.4f);
}

TEST_F(Afflictions, ABlackHoleAtHisVeryPlaceDealsFiniteDamage) {
  Enlist("CannonOperator");
  Wait(0.1f);
  // The hole sits on his own transform, so the distance is zero; infinite or NaN health would fail
  // the check below.
  character->SetUnderBlackHoleEffect(1, 1, character->transform);
  Wait(2);
  EXPECT_NEAR(character->StickmanHP(), 90, 0.4f);
}

TEST_F(Afflictions, ASecondFrostBeginsAnewUnderTheSameIce) {
  Enlist("CannonOperator");
  character->Body()->Freeze(1);
  Wait(0.8f);
  // The first frost would end at 1 s, this one runs from 0.8 to 1.8. He is therefore still frozen
  // at 1.6 and free at 1.9.
  character->Head()->Freeze(1);
  Wait(0.8f);
  EXPECT_TRUE(character->IsFrozen());
  // A second set of ice pieces laid over the first would raise this count.
  EXPECT_EQ(character->GetAllBelow<FrozenCharacterPart>().size(), 10u);
  Wait(0.3f);
  EXPECT_FALSE(character->IsFrozen());
  EXPECT_TRUE(character->AnimatorController()->Enabled());
  EXPECT_TRUE(character->GetAllBelow<FrozenCharacterPart>().empty());
}

TEST_F(Afflictions, ADanceLeavesHimAndWhatHeHoldsWhereTheyWere) {
  Enlist("CannonOperator");
  // With the unit turned, an offset added in one space and removed in another would not cancel
  // out.
  unit->transform.SetAngle(30);
  character->dancingPositionOffset = {2, 1};
  character->isForceDancingRotate = true;
  Transform& shield = SceneObject::Create("Shield", character->transform).Add<SimpleWeaponPart>().transform;
  Vector3 post = character->transform.Position();
  character->BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_1");
  // The second animation starts over the running dance; the stop must still bring him back to the
  // place he had before both.
  character->BeginCharacterForcedAnim(CharacterAnimType::Blind, "Blind_1");
  EXPECT_GT(Distance(character->transform.Position(), post), 1);
  character->StopAllCharacterForcedAnim();
  EXPECT_LT(Distance(character->transform.Position(), post), 1e-4f);
  EXPECT_LT(Distance(shield.Position(), post), 1e-4f);
}

TEST_F(Afflictions, ADancerFleesWhenTheDanceIsOverInEachOfHisLives) {
  Enlist("CannonOperator");
  for (int life = 0; life < 2; life++) {
    character->BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_2");
    // The loss of the weapon comes in mid-dance, so the escape has to be kept until the dance
    // stops.
    character->CatapultDestroyed(false);
    Wait(0.5f);
    EXPECT_FALSE(character->IsCharacterEscaping());
    character->StopCharacterForcedAnim(CharacterAnimType::Dancing);
    Wait(0.1f);
    EXPECT_TRUE(character->IsCharacterEscaping());
    character->ResetCharacter();
  }
}

TEST_F(Afflictions, AHatThatFlewIsBackForTheNextLife) {
  Enlist("CannonOperator");
  Ref<Logic::Character::CharacterHat> hat = character->GetBelow<Logic::Character::CharacterHat>();
  Vector3 seat = hat->transform.LocalPosition();
  // The first reset catches the hat soon after its start, the second long after it.
  for (float rest : {0.5f, 6.0f}) {
    hat->FlightHatAfterCharacterRagdoll();
    Wait(rest);
    character->ResetCharacter();
    // Gives anything still pending from the flight time to act before the hat is checked.
    Wait(6);
    EXPECT_TRUE(hat->object.IsActive());
    EXPECT_TRUE(hat->transform.IsBelow(character->transform));
    EXPECT_LT(Distance(hat->transform.LocalPosition(), seat), 1e-3f);
  }
}

TEST_F(Afflictions, ACancelledDeathIsNotReported) {
  Enlist("CatapultOperator", GameSide::Player1);
  // The handler takes the death back, so the unit's count stays at 0 although the character
  // himself counts as killed.
  character->DeathValidation.Add(unit, [](CharacterBase::DeathValidationEventArgs& death) { death.isDead = false; });
  character->CharacterHit(100);
  EXPECT_TRUE(character->IsKilled());
  EXPECT_EQ(unit->deaths, 0);
}
