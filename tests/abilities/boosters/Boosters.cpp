/*
 * Tests boosters from the stock and the selection window to the objects that apply them in a
 * level. The stock tests work on a store directly, the window tests click through a bonus level,
 * and the later ones activate templates, binders and conditions by hand. Enter prepares the level
 * data and loads the scene, so stock and jewels that a level should see are set around it, and
 * tiles can be found only after it. Binders may be activated before a level exists, and then serve
 * the targets that appear later.
 */
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/endless/BoosterConditions.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealCatapult.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForEnemyWeapon.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerPets.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"
#include "game/abilities/boosters/windows/UIBoosterInfoPresenter.h"
#include "game/abilities/boosters/windows/UIBoosterPresenter.h"
#include "game/abilities/boosters/windows/UIBoostersSelectionWindow.h"
#include "game/abilities/shields/TowerShieldSkill.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "tests/ExpectError.h"
#include "tests/abilities/SkillUser.h"
#include "tests/ui/UiTest.h"

namespace Logic::Boosters {

// The real level scene, with a bonus level whose slots hold 5, 3 and 0 shots.
class Boosting : public UiTest {
 protected:
  static BoostersManager& Manager() { return BoostersManager::Instance(); }
  static InfoGameplayController& Info() { return *InfoGameplayController::instance; }
  static int Jewels() { return GameCurrencyManager::instance->GetCurrencyCount(::Model::CurrencyType::Jewel); }
  static void SetJewels(int count) {
    GameCurrencyManager::instance->OverrideCurrency(::Model::CurrencyType::Jewel, count);
  }
  static Ref<UI::UIBoostersSelectionWindow> Selection() { return FindAny<UI::UIBoostersSelectionWindow>(); }
  // A tile's scene object bears the text of its booster id as its name, which is how it is found;
  // the selection window has to be there already.
  static Ref<UI::UIBoosterPresenter> Tile(BoosterId id) {
    return SceneObject::FindInScenes(ToText(id))->Get<UI::UIBoosterPresenter>();
  }

  // Registers a small bonus level under the path of the first one, with enemies, projectiles and
  // waves borrowed from the range level, and loads the scene with it. The figures are fixed here
  // so that tests can reckon with them: five shots in a default slot and three in the first. The
  // level type must be set before the scene loads. The new data object is handed to Content and
  // not deleted here.
  static void Enter(LevelType type) {
    Ref<BonusLevelData> range = Content::Load<BonusLevelData>("LevelData/TestDrive/Range");
    auto* level = new BonusLevelData;
    level->spawnedWeapon = range->spawnedWeapon;
    level->spawnedTower = range->spawnedTower;
    level->enemyProjectiles = range->enemyProjectiles;
    level->waves = range->waves;
    level->weaponUpgrade = level->towerUpgrade = 1;
    level->levelTimeLimit = 100;
    level->defaultSlotCount = 5;
    level->firstSlotProjectile = ProjectileType::Steel;
    level->firstSlotCount = 3;
    Content::Adopt(*level, "LevelData/Block 1-30/Bonus/Bonus 1");
    InitController::instance->levelType = type;
    Scenes::LoadNow("LevelScene");
    Wait(2);
  }
};

TEST_F(Boosting, TheStockIsSavedNeverNegativeAndTravelsWithASavedGame) {
  BoostersStore store("test");
  // Taking one from an empty stock leaves it at 0, so adding two gives 2; a stock that could fall
  // to -1 would give 1 here.
  store.AddBoosters(BoosterId::CatapultHealth, -1);
  store.AddBoosters(BoosterId::CatapultHealth, 2);
  store.Set(BoosterId::PlayerSupportersExtraDamage_30, 1);
  EXPECT_EQ(Saved::GetInt("test-booster-count-CatapultHealth"), 2);

  BoosterStoreSaveGameContainer saved;
  saved.CollectData(store);
  // The saved game lists all 40 boosters, also those with none in stock. That is why writing it
  // back can turn the 9 set below into 0 again; an entry left out would keep the 9.
  ASSERT_EQ(saved._bc.size(), 40u);
  store.Set(BoosterId::SimplifyEnemies, 9);
  saved.OverwriteData(store);
  // A second store of the same name reads what was saved, so the checks do not rest on the memory
  // of the first one.
  BoostersStore restarted("test");
  EXPECT_EQ(restarted[BoosterId::CatapultHealth], 2);
  EXPECT_EQ(restarted[BoosterId::PlayerSupportersExtraDamage_30], 1);
  EXPECT_EQ(restarted[BoosterId::SimplifyEnemies], 0);
}

// A brace left in the text means a placeholder that no figure of the template has filled.
TEST_F(Boosting, DescriptionsHoldTheFiguresOfTheirTemplates) {
  for (const BoosterData& booster : Manager().Boosters()->GetAll()) {
    EXPECT_TRUE(booster.Template()) << booster.templatePath;
    EXPECT_EQ(booster.LocalizedDescription().find('{'), std::string::npos);
  }
  // This is a copy, so the change of its template path below does not reach the catalogue.
  BoosterData health = *(*Manager().Boosters())[BoosterId::CatapultHealth];
  EXPECT_EQ(health.LocalizedDescription(), "Your weapon has 100% more health, and your tower 100% more.");
  // A shield's template has no figures for a text about health, so the placeholder stays in the
  // text and an error is logged, which the test has to expect beforehand.
  health.templatePath = "Boosters/MovingShield";
  ExpectError("no figure fills");
  EXPECT_NE(health.LocalizedDescription().find("{0}"), std::string::npos);
}

// Plays the level twice, first applying the choice and then closing the window, and compares the
// two rounds.
TEST_F(Boosting, ABonusLevelWaitsAndThenSpendsOneOfEachThatWasChosen) {
  const std::vector offered{BoosterId::BonusLevelProjectilesCount, BoosterId::CatapultHealth,
                            BoosterId::SimplifyEnemies};
  for (BoosterId id : offered) Manager().Store().Set(id, 2);
  Enter(LevelType::Bonus);
  for (BoosterId id : offered) Tile(id)->selectButton->Click();
  // The tower does not appear until the window is answered; if it came earlier, its blocks would
  // be built before the health booster is known.
  EXPECT_FALSE(Info().playerTower);
  Selection()->applyButton->Click();
  Wait(3);
  // Two of each were in stock and one of each is gone, whatever the booster does.
  for (BoosterId id : offered) EXPECT_EQ(Manager().Store()[id], 1);
  // The booster doubles the counts set in Enter: 5 becomes 10 and 3 becomes 6.
  EXPECT_EQ(Info().levelLogic->projectileControl->DefaultSlotCount, 10);
  EXPECT_EQ(Info().levelLogic->projectileControl->FirstSlotCount, 6);
  EXPECT_TRUE(InitController::instance->IsLevelForceSimplified());
  // Kept from the boosted round, to be compared with the plain one below.
  float block = Info().playerTower->partsTower[0]->GetHealth();
  float part = Info().playerWeaponController->weapon->weaponParts[0]->GetHealth();

  Enter(LevelType::Bonus);
  Tile(BoosterId::CatapultHealth)->selectButton->Click();
  // Closing drops the choice although a tile was selected. Nothing is spent, the simplification of
  // the first round does not carry over, and the health is half of the boosted one, as 100% more
  // means twice as much.
  Selection()->closeButton->Click();
  Wait(3);
  EXPECT_EQ(Manager().Store()[BoosterId::CatapultHealth], 1);
  EXPECT_FALSE(InitController::instance->IsLevelForceSimplified());
  EXPECT_FLOAT_EQ(Info().playerTower->partsTower[0]->GetHealth() * 2, block);
  EXPECT_FLOAT_EQ(Info().playerWeaponController->weapon->weaponParts[0]->GetHealth() * 2, part);
}

TEST_F(Boosting, BuyingChargesOnceAndSelectsButNotWithTooFewJewels) {
  Enter(LevelType::Bonus);
  Ref<UI::UIBoosterPresenter> tile = Tile(BoosterId::CatapultHealth);
  // One jewel short of the price, to test the exact limit.
  SetJewels(tile->Booster().price - 1);
  tile->buyButton->Click();
  Wait(1.5f);
  // The purchase is confirmed in a window of its own, so the button is taken from the topmost
  // window after it has had time to open.
  Ref<Button> buy = WindowManager::Utility::TopmostWindow()->Get<UI::ABoostersWindow>()->applyButton;
  buy->Click();
  Wait(1);
  EXPECT_EQ(Window(), "BoostersBuyPopUpWindow");
  EXPECT_FALSE(tile->IsSelected);

  // Enough for two, so that the second click would go through if the first did not close the sale:
  // with a price of 50, 100 jewels must become 50 and not 0.
  SetJewels(tile->Booster().price * 2);
  buy->Click();
  buy->Click();
  EXPECT_EQ(Jewels(), tile->Booster().price);
  EXPECT_EQ(Saved::GetInt("bmgr-booster-count-CatapultHealth"), 1);
  EXPECT_TRUE(tile->IsSelected);
}

// The first selection brings the pointer and the second click, which takes the selection back,
// must not leave it there. The first Back closes only the description; it takes another one to
// close the window, after which the level goes on and the tower appears.
TEST_F(Boosting, ThePointerShowsOnceAndBackClosesTheDescriptionFirst) {
  Enter(LevelType::Bonus);
  Ref<UI::UIBoosterPresenter> tile = Tile(BoosterId::SimplifyEnemies);
  tile->selectButton->Click();
  EXPECT_TRUE(Selection()->tutorialPointer->IsActive());
  tile->infoButton->Click();
  Selection()->Back();
  Wait(1);
  EXPECT_FALSE(Selection()->infoPresenter->IsShown());
  tile->selectButton->Click();
  EXPECT_FALSE(Selection()->tutorialPointer->IsActive());
  EXPECT_FALSE(tile->IsSelected);
  Selection()->Back();
  Wait(2);
  EXPECT_TRUE(Info().playerTower);
}

// The booster is added to the activator by hand, as no window appears on such a day. Activation
// must then leave both the stock and the activator's list as they were.
TEST_F(Boosting, ADayOfTheCampaignOffersAndSpendsNone) {
  Manager().Store().Set(BoosterId::CatapultHealth, 1);
  Enter(LevelType::Simpl);
  EXPECT_FALSE(Selection());
  Manager().Activator().Add(BoosterId::CatapultHealth);
  Manager().Activator().ActivateBoosters();
  EXPECT_EQ(Manager().Store()[BoosterId::CatapultHealth], 1);
  EXPECT_TRUE(Manager().Activator().Contains(BoosterId::CatapultHealth));
}

TEST_F(Boosting, ShieldsStandForThreeSecondsOfTenUntilTheirBoosterGoes) {
  auto standing = [] { return FindAll<Skills::SkillBase>().size(); };
  for (BoosterId id : {BoosterId::GodShield_19, BoosterId::MovingShield_27, BoosterId::RandomSieveShield_26,
                       BoosterId::SuicideShiel_22}) {
    SCOPED_TRACE(ToText(id));
    Enter(LevelType::Simpl);
    Ref<Implementations::ABooster> booster = Copy(Manager().TemplateOf(id));
    booster->Activate();
    Wait(2.5f);
    EXPECT_EQ(standing(), 1u);
    PauseStack::Pause(1);
    Wait(8);
    PauseStack::ForceRestoreAndUnpause();
    Wait(7);
    EXPECT_EQ(standing(), id == BoosterId::SuicideShiel_22 ? 1u : 0u);  // sparks stay until the next swarm
    Wait(1);
    EXPECT_EQ(standing(), 1u);
    Destroy(Ref<SceneObject>(booster->object));
    // Longer than a whole round of ten seconds, so a shield still to come from the destroyed
    // booster would have shown itself.
    Wait(10.5f);
    EXPECT_EQ(standing(), 0u);
  }
}

// The checks come 9.7 s and 10.3 s after the start, on both sides of the ten-second round. A round
// that slowed down with the game would bring its second shield later than that.
TEST_F(Boosting, AShieldKeepsItsPaceInSlowMotion) {
  Enter(LevelType::Simpl);
  Copy(Manager().TemplateOf(BoosterId::GodShield_19))->Activate();
  Wait(5);
  SkillUser::Use("TimeSlower", nullptr, {{SkillUpgradeTarget::Duration, "", 4}});
  Wait(4.7f);
  EXPECT_FALSE(FindAny<Skills::TowerShieldSkill>());
  Wait(0.6f);
  EXPECT_TRUE(FindAny<Skills::TowerShieldSkill>());
}

TEST_F(Boosting, BindersFindTheWeaponThePetAndEachEnemyOnce) {
  using namespace Implementations::Model;
  Global::PlayerPetsManager::instance->selectedPet = 0;  // the songbird fells nobody
  Enter(LevelType::Simpl);
  int weapons = 0, pets = 0, enemies = 0;
  // A binder takes two functions, one called for each target it finds and one for letting go. Here
  // the first only counts, so the numbers show how often a target was served.
  LambdaBoosterImpl_ForPlayerWeapon forWeapon([&](auto&, auto&) { weapons++; }, [](auto&) {});
  LambdaBoosterImpl_ForPlayerPets forPet([&](auto&, auto&) { pets++; }, [](auto&) {});
  LambdaBoosterImpl_ForEnemyWeapon forEnemy([&](auto&, auto&) { enemies++; }, [](auto&) {});
  forWeapon.Activate();
  forPet.Activate();
  forEnemy.Activate();
  Wait(6);
  EXPECT_EQ(weapons, 1);
  EXPECT_EQ(pets, 1);
  EXPECT_GT(enemies, 0);
  // Nobody has been felled, so the list still holds everyone who came, and an enemy served twice
  // or missed would make the numbers differ.
  EXPECT_EQ(enemies, std::ssize(Info().enemys));
  Global::PlayerPetsManager::instance->selectedPet = NoItem;
}

TEST_F(Boosting, ACardMendsTheWeaponButNotItsWreck) {
  Enter(LevelType::Simpl);
  Ref weapon = Info().playerWeaponController->weapon;
  Ref<WeaponPart> part = weapon->weaponParts[0];
  // Damages the part first, so that any healing shows as more than 1. The same part is used after
  // the weapon's destruction, where the result must stay at exactly 1.
  auto mend = [&] {
    part->SetCurrentHealth(1);
    Implementations::Model::BoosterImpl_PlayerHealCatapult().Activate();
    return part->GetHealth();
  };
  EXPECT_GT(mend(), 1);
  weapon->WeaponDestroyed();
  EXPECT_EQ(mend(), 1);
}

TEST_F(Boosting, AContinueBringsAShortShieldForFree) {
  Enter(LevelType::Simpl);
  Info().playerWeaponController->weapon->WeaponDestroyed();
  Wait(1);
  EventManager::continueLevel();
  int frames = 0;
  // Runs 480 frames, which is eight seconds, and counts those with a shield standing. Between 120
  // and 240 of them means two to four seconds, although no booster was started.
  for (int i = 0; i < 480; i++) {
    Loop::Frame(1 / 60.0f);
    PauseStack::ForceRestoreAndUnpause();  // of the window that the loss brings
    if (FindAny<Skills::SkillBase>()) frames++;
  }
  EXPECT_GE(frames, 2 * 60);
  EXPECT_LE(frames, 4 * 60);
}

TEST_F(Boosting, ABinderServesEachNewTargetOnceAndTakesItsFactorBack) {
  using namespace Implementations::Model;
  using Pieces = LambdaBoosterImpl_ForPlayerTower::Implementations;
  // Declared before the binder and so destroyed after it, because the pieces hold a pointer to
  // this collection.
  ExtraValuesCollection factors;
  int made = 0;
  LambdaBoosterImpl_ForPlayerTower binder(
      [&](Towers::Tower& tower, Pieces& pieces) {
        pieces.push_back(std::make_unique<BoosterImpl_ExtraValues>(++made, Ref(&tower), &factors));
      },
      [](Pieces& pieces) {
        for (const auto& piece : pieces) piece->Dispose();
      });
  // Activated twice while no tower exists yet. The second call must not listen again, or each
  // tower event would make two pieces.
  binder.Activate();
  binder.Activate();
  Enter(LevelType::Simpl);
  // Announces the same tower once more. Together with the one from loading that makes two pieces;
  // with a doubled activation there would be four.
  Towers::Tower::PlayerTowerSpawned();
  EXPECT_EQ(made, 2);
  EXPECT_FLOAT_EQ(factors.Multiplier(), 0.5f);
  // Must both take back the factors and stop listening, as the event raised after it would
  // otherwise fill the collection again.
  binder.Dispose();
  Towers::Tower::PlayerTowerSpawned();
  EXPECT_TRUE(factors.Values().empty());
}

TEST_F(Boosting, OneThatBeganWhileTheClockWasAheadLastsItsTimeOnly) {
  ActiveBoosters::DurationBoosterCondition condition;
  bool isOver = false;
  condition.onConditionExpired = [&] { isOver = true; };
  // The 45 seconds are added while the clock stands a year ahead, and the clock then goes back. An
  // end reckoned from the first date would lie a year and 45 seconds away; instead it must come
  // between 40 and 48 seconds after activation.
  Calendar::Set(DateTime(2031, 5, 1, 12));
  condition.Append(45);
  Calendar::Set(DateTime(2030, 5, 1, 12));
  condition.Activate();
  Wait(40);
  EXPECT_FALSE(isOver);
  EXPECT_EQ(condition.GetDescriptionString().substr(0, 4), "00:0");
  Wait(8);
  EXPECT_TRUE(isOver);
  condition.Dispose();
  // The set time belongs to the whole program, so it has to be undone for the tests that follow.
  Calendar::Reset();
}

}  // namespace Logic::Boosters
