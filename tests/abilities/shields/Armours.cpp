/*
 * Checks what armour does for the player's first character: throwing shots back, shortening
 * recharges, rising from death and dressing him. Wear adds a module and remembers the character in
 * wearer, so it has to run before Repels or any question to wearer. The subscription test wears no
 * module; it drives a booster against its own copies of the tank and clothes managers.
 */
#include "game/abilities/armour/ArmourSubscriptionBooster.h"
#include "game/abilities/armour/PaladinArmourModule.h"
#include "game/abilities/armour/TeslaArmourModule.h"
#include "game/abilities/armour/ThothArmourModule.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "tests/abilities/shields/ShieldTest.h"

class ArmourTest : public ShieldTest {
 protected:
  // The module is added first and configured afterwards, and the short wait lets it run some
  // frames with these values before a test uses it.
  template <class Module>
  Module& Wear() {
    wearer = InfoGameplayController::instance->playerCharacters.front();
    auto& armour = wearer->object.Add<Module>();
    armour.characterBase = wearer;
    armour.radius = 12, armour.recharge = 2;
    Wait(0.1f);
    return armour;
  }
  // Whether a shot that passes over the wearer's head comes back as the player's.
  bool Repels() {
    // The shot starts 16 further right, so 24 right of and 10 above the wearer. That is 26 away,
    // well outside the radius of 12, and a positive x speed can only come from being turned back.
    Ref<BaseProjectile> shot = FireAt(Vector2(wearer->transform.Position()) + Vector2{8, 10});
    Wait(0.2f);
    return shot->GetBody()->Velocity().x > 0 && shot->GetLaunchedSide() == GameSide::Player1;
  }

  Ref<Logic::Character::CharacterBase> wearer;
};

TEST_F(ArmourTest, TeslaThrowsBackOneShotACharge) {
  Wear<TeslaArmourModule>();
  EXPECT_TRUE(Repels());
  EXPECT_FALSE(Repels());
  wearer->SetIsFrozen(true);
  Wait(2.5f);
  EXPECT_FALSE(Repels());
  // Thawing sooner could let the armour spend its charge on the old shot.
  Wait(1);  // until that shot is out of reach
  wearer->SetIsFrozen(false);
  // Only about 1.4 s since the first shot were free of frost, less than the recharge of 2, so this
  // expects recharging to go on while the wearer is frozen.
  Wait(1);
  EXPECT_TRUE(Repels());
}

TEST_F(ArmourTest, ThothShortensRechargesWhileItExists) {
  auto& skills = Logic::Global::SkillsManager::Instance();
  skills.globalSkillRechargeTime = 10;
  auto& thoth = Wear<ThothArmourModule>();
  thoth.SetSkillsCooldownReducer(0.3f);
  EXPECT_FLOAT_EQ(skills.GetRechargeTime(), 7);
  // A cut of 1.5 would give 10 * (1 - 1.5) = -5, so the result has to stop at zero.
  thoth.SetSkillsCooldownReducer(1.5f);
  EXPECT_EQ(skills.GetRechargeTime(), 0);
  Destroy(Ref<Component>(thoth));
  Wait(0.1f);
  EXPECT_EQ(skills.GetRechargeTime(), 10);
  Destroy(Ref<SceneObject>(skills.object));
}

TEST_F(ArmourTest, APaladinRisesOnceAndOnlyOnAStandingTower) {
  auto& paladin = Wear<PaladinArmourModule>();
  // Asking is not neutral: the validation itself starts the rise and uses it up, which is why the
  // same call gives different answers below.
  auto diesForGood = [&] {
    Logic::Character::CharacterBase::DeathValidationEventArgs verdict;
    wearer->DeathValidation(verdict);
    return verdict.isDead;
  };
  paladin.CritDamage();
  EXPECT_TRUE(diesForGood());
  paladin.RestoreCritDamage();
  EXPECT_FALSE(diesForGood());
  EXPECT_TRUE(wearer->IsInvulnerability);
  Wait(3.5f);
  EXPECT_FALSE(wearer->IsInvulnerability);
  EXPECT_TRUE(player->weapon->Enabled());
  EXPECT_TRUE(diesForGood());
}

TEST_F(ArmourTest, ARisenPaladinIsAsSafeAsTheShieldsThatAreUpByThen) {
  Wear<PaladinArmourModule>();
  // The dome already covers the wearer when he falls and is lowered while he rises. A rise that
  // put back the protection it found at its start would leave him invulnerable for good.
  auto fallen = Raise("Shields/BlueDome");
  Logic::Character::CharacterBase::DeathValidationEventArgs verdict;
  wearer->DeathValidation(verdict);
  fallen->Deactivate();
  Wait(3.5f);
  EXPECT_FALSE(wearer->IsInvulnerability);
}

TEST_F(ArmourTest, ASubscriberWearsHisSuitUntilTheSubscriptionEnds) {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  Ref<SceneObject> garage = Copy(Content::LoadTemplate("Managers/Data/TankModeManager"));
  auto wardrobe = Copy(Content::LoadTemplate("Managers/Data/ClothesManager"))->Get<Logic::Global::ClothesManager>();
  constexpr int suit = 5;
  constexpr auto head = CharacterBodyRegion::Head;
  auto onTank = [] { return TankModeManager::TankModel().WeaponStickman().EquippedClothes()[head].Index(); };
  auto& perk = SceneObject::Create("Perk").Add<ArmourSubscriptionBooster>();
  perk.clothes = {wardrobe->IndexToData(suit)};

  perk.Activate();  // before the wardrobe is ready
  Wait(0.1f);
  EXPECT_EQ(wardrobe->GetEquipedClotheSetIndex(CharacterBodyRegion::FullSet), suit);
  EXPECT_EQ(onTank(), suit);

  perk.Deactivate();
  EXPECT_EQ(wardrobe->GetAnyFromSetIsBought(perk.clothes[0]), -1);
  EXPECT_EQ(wardrobe->GetEquipedClotheSetIndex(head), NoItem);
  EXPECT_EQ(onTank(), NoItem);

  // Now one piece of the suit is really owned, and activating the perk again must leave the head
  // bare.
  wardrobe->BuyArmour(suit, head, true);
  perk.Activate();
  EXPECT_EQ(wardrobe->GetClothesProgress(suit, CharacterBodyRegion::FullSet), 1);
  EXPECT_EQ(wardrobe->GetEquipedClotheSetIndex(head), NoItem);
  Destroy(garage);
  Destroy(Ref<SceneObject>(wardrobe->object));
}
