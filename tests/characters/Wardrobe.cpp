/*
 * Dresses stickmen through the clothes manager and checks what the clothes do and whether they
 * fit. Its fixture adds that manager to the usual level, and equips must come before the reset
 * that makes a character take them into account. One test follows a full suit's health and
 * protection, the other tries the sets on a single soldier.
 */
#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/characters/Crew.h"

class Wardrobe : public CrewTest {
 protected:
  void SetUp() override {
    CrewTest::SetUp();
    inventory = Copy(Content::LoadTemplate("Managers/Data/ClothesManager"))->Get<Logic::Global::ClothesManager>();
    Wait(0.1f);
  }
  void TearDown() override {
    // Overwrites the choice for each region before the manager goes, so that a suit put on by one
    // test is not what the next one finds.
    for (CharacterBodyRegion region : inventory->regionsToEquip) inventory->SetEquipedClothe(region, 999, false);
    Destroy(Ref<SceneObject>(inventory->object));
    CrewTest::TearDown();
  }

  Ref<Logic::Global::ClothesManager> inventory;
};

TEST_F(Wardrobe, OnlyAWholeSuitHasItsPower) {
  Ref<ClothesSetData> suit = inventory->GetArmourData(ArmourType::Anubis);
  inventory->SetEquipedClothe(CharacterBodyRegion::FullSet, inventory->DataToIndex(suit), false);
  Enlist("CatapultOperator", GameSide::Player1);
  // Enlist has already set him up once; adding the suit's points again here would push his health
  // above the sum below.
  character->ResetCharacter();
  float health = 100 + suit->helmHP + suit->bodyHP + suit->armsHP + suit->glovesHP + suit->legsHP;
  EXPECT_EQ(character->StickmanHP(), health) << "counted once, however often he is reset";
  character->CharacterHit(10);
  // The whole suit scales the damage, so a hit of 10 costs 10 times its multiplier.
  EXPECT_FLOAT_EQ(character->StickmanHP(), health - 10 * suit->anubisDamageMultiplier);

  // Changing the gloves alone breaks the suit, which must end its power.
  inventory->SetEquipedClothe(CharacterBodyRegion::Gloves, 0, false);
  character->ResetCharacter();
  EXPECT_FALSE(character->ArmourLogic().ActiveArmour);
  // The multiplier is asked for with no armour active, and must still be above zero.
  EXPECT_GT(character->ArmourLogic().SplashDamageProtectionMultiplier(), 0);
}

TEST_F(Wardrobe, EverySetFitsTheRig) {
  Ref<SceneObject> soldier = Copy(Content::LoadTemplate("Characters/RedSoldier"));
  for (const auto& sets : {inventory->clothesSets, inventory->archerClothesSet, inventory->spearmanClothesSet,
                           inventory->giantClothesSet, inventory->towerWeaponRepairer}) {
    for (const Ref<ClothesSetData>& set : sets) {
      float health = 0;
      // The same soldier changes from set to set, so each must replace the helmet and armour
      // sprites by its own.
      soldier->Get<Logic::Character::CharacterClothes>()->EquipClothes(set, health);
      EXPECT_TRUE(soldier->transform.Find("body/head/Helmet")->Get<SpriteRenderer>()->sprite) << set->atlasName;
      EXPECT_TRUE(soldier->transform.Find("body/Armour")->Get<SpriteRenderer>()->sprite) << set->atlasName;
      EXPECT_FALSE(soldier->transform.Find("body/head/Hat")->object.IsActive());
    }
  }
}
