/*
 * Checks what is attached to a stickman's limbs: a shield, electric current, a helmet, ragdoll
 * physics and the running animation. The first three tests use an enlisted crew member, while the
 * last two copy the plain Stickman template and add the component under test themselves.
 */
#include "game/characters/clothes/CharacterClothesPart.h"
#include "game/characters/motion/CharacterRunner.h"
#include "game/characters/ragdoll/CharacterRagdoll.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "tests/characters/Crew.h"

using Limbs = CrewTest;

TEST_F(Limbs, ACarriedShieldStopsHitsAndAcidButNotFire) {
  Enlist("CannonOperator");
  character->shieldParts = {SceneObject::Create("Shield").Add<SimpleWeaponPart>()};
  character->CharacterHit(50);
  character->Body()->SetCharacterUnderAcid(1, 10);
  character->Body()->SetCharacterOnFire(1, 10);
  // No frame has run since the fire was lit, so a full 100 shows only that the hit was stopped.
  EXPECT_EQ(character->StickmanHP(), 100);
  EXPECT_FALSE(character->IsUnderAcid());
  EXPECT_TRUE(character->IsOnFire());
  // The last flag takes the hit past the shield, and 50 of the 100 points go.
  character->CharacterHit(50, nullptr, {}, false, false, false, true);
  EXPECT_EQ(character->StickmanHP(), 50);
}

TEST_F(Limbs, CurrentThroughTwoPartsHurtsOnce) {
  // Enlists a new man each time, starts the current in his first few parts and waits 3 s, longer
  // than its 2 s, so the whole loss is counted.
  auto lossThrough = [&](size_t parts) {
    Enlist("CannonOperator");
    for (size_t i = 0; i < parts; i++) character->PartList()[i]->Implementation().TryStart(2);
    Wait(3);
    return 100 - character->StickmanHP();
  };
  float loss = lossThrough(1);
  EXPECT_GT(loss, 0);
  // Damage dealt by each part on its own would give about twice the loss.
  EXPECT_NEAR(lossThrough(2), loss, 0.5f);
}

TEST_F(Limbs, AHelmetThatWasKnockedOffIsWornAgainInTheNextLife) {
  Enlist("CatapultOperator", GameSide::Player1);
  Transform& helmet = Limb("body/head/Helmet");
  character->Head()->Get<Logic::Character::CharacterClothesPart>()->CheckClothesKnocking({-20, 0});
  Wait(6);
  EXPECT_FALSE(helmet.object.IsActive());
  character->ResetCharacter();
  Wait(1);
  EXPECT_TRUE(helmet.object.IsActive());
  EXPECT_LT(Distance(helmet.Position(), Limb("body/head").Position()), 1);
}

TEST_F(Limbs, OfALightRagdollComeBackToTheirPlaces) {
  using namespace Logic::Character::Ragdoll;
  Ref<SceneObject> stickman = Copy(Content::LoadTemplate("Characters/Stickman"));
  // The parts must be in place before Init is called on the ragdoll below.
  for (const Ref<CharacterPart>& part : stickman->GetAllBelow<CharacterPart>())
    part->object.Add<CharacterRagdollPart>();
  CharacterRagdoll& ragdoll = stickman->Add<CharacterRagdoll>();
  Transform& head = *stickman->transform.Find("body/head");
  Vector3 place = head.Position();
  ragdoll.Init();
  ragdoll.ActivateRagdoll();
  Wait(1);
  EXPECT_LT(head.Position().y, place.y - 1);
  ragdoll.Restore();
  ragdoll.DeactivatePhysics();
  // A second of frames after the restore shows that no physics still pulls the limbs away.
  Wait(1);
  EXPECT_LT(Distance(head.Position(), place), 1e-3f);
}

TEST_F(Limbs, CarryARunnerOutOfSight) {
  using Logic::Character::CharacterRunner;
  Ref<SceneObject> stickman = Copy(Content::LoadTemplate("Characters/Stickman"));
  stickman->Get<Animator>()->controller = Content::Load<AnimationController>("Animations/Characters/Running");
  CharacterRunner& runner = stickman->Add<CharacterRunner>();
  runner.defaultStickmanSpeed = 40;
  runner.Run(CharacterRunner::Direction::Right);
  // Turning by flipping the scale on each call would bring it back to 1 here.
  runner.Run(CharacterRunner::Direction::Right);
  EXPECT_EQ(stickman->transform.LocalScale().x, -1) << "he turns round once";
  Wait(0.3f);
  EXPECT_TRUE(stickman->Get<Animator>()->IsPlaying("Run"));
  Wait(8);
  EXPECT_GT(stickman->transform.Position().x, 0);
  EXPECT_FALSE(stickman->IsActive());
}
