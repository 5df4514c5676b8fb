/*
 * Starts boosters on a running level and compares health, damage and cooldown figures read from
 * that level before, during and after each one. SetUp writes the player's choices into the
 * managers and then loads the scene, so the order of its steps matters. Start copies a booster's
 * template and activates it, and End destroys that copy and lets a frame pass. The accessors look
 * their object up anew at each call, so they need the loaded level, and a test that must follow
 * one object through its death keeps its own reference.
 */
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/catalogue/BoostersContainer.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/content/Content.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace Logic::Boosters {

// The first day, with a pet, two mounted weapons and two defences.
class BoosterEffects : public UiTest {
 protected:
  // The choices must be in the managers before LoadNow, because the level builds tower, weapons,
  // pet and defences from them. The two seconds after it give the level time to put them in place;
  // without them the accessors would have nothing to return.
  void SetUp() override {
    UiTest::SetUp();
    auto& towers = Global::PlayerTowerManager::Instance();
    towers.SetSelectedTower(1);
    for (int i : {0, 1}) {
      towers.SetWeaponProgress(i, 1);
      towers.SetSlotEquipedWeapon(1, i, i);
      Global::GroundDefenceManager::Instance().SetSelectedDefence(i, i);
    }
    Global::PlayerPetsManager::Instance().selectedPet = 1;
    InitController::instance->levelType = LevelType::Simpl;
    Scenes::LoadNow("LevelScene");
    Wait(2);
  }

  // Skips the selection window and activates a copy, so the shared template stays unchanged and
  // can be started again. The caller gets the scene object, because destroying that is how a
  // booster ends.
  static Ref<SceneObject> Start(BoosterId id) {
    auto booster = Copy(BoostersManager::Instance().TemplateOf(id));
    booster->Activate();
    return booster->object;
  }
  // The wait is a little longer than one frame at 60 per second (0.0167 s), so that whatever a
  // booster undoes on its destruction is done before the next check.
  static void End(Ref<SceneObject> booster) {
    Destroy(booster);
    Wait(0.02f);
  }
  static InfoGameplayController& Info() { return *InfoGameplayController::instance; }
  static Weapon::WeaponGeneric& Launcher() { return *Info().playerWeaponController->weapon; }
  static WeaponPart& Hull() { return *Launcher().weaponParts[0]; }
  static Character::CharacterBase& Gunner() { return *Launcher().GetBelow<Character::CharacterBase>(); }
  static Towers::TowerPart& Block() { return *Info().playerTower->partsTower[0]; }
  static Towers::TowerWeapon& Mounted() { return *Info().playerTower->TowerWeaponsConsumable().at(0); }
  static PetWeaponGeneric& Pet() { return *FindAny<PetWeaponGeneric>(); }
};

// Everything is first set to 1, far below its maximum, so that no upper limit can hide the share a
// heal adds. A block that began with 100 goes from 1 to 51, as its share is half, while crew and
// hull get three quarters.
TEST_F(BoosterEffects, HealsAddTheirShareAndHealthUpsRaiseTheMaximumForGood) {
  const float crew = Gunner().stickmanMaxHP, hull = Hull().GetHealth(), block = Block().GetHealth();
  Gunner().SetHealth(1);
  Hull().SetHealth(1);
  Block().SetHealth(1);
  // The booster has ended by the time the figures are read, so what it gave has to stay without
  // it.
  End(Start(BoosterId::HealAll_18));
  EXPECT_FLOAT_EQ(Gunner().GetHealth(), 1 + 0.75f * crew);
  EXPECT_FLOAT_EQ(Hull().GetHealth(), 1 + 0.75f * Hull().componentHealth);
  EXPECT_FLOAT_EQ(Block().GetHealth(), 1 + 0.5f * block);

  // Only the hull goes back to its first health. The block keeps what the heal left, and the raise
  // adds 0.4 of its old maximum to that: with 100 it goes from 51 to 91, under a new maximum of
  // 140.
  Hull().SetHealth(hull);
  End(Start(BoosterId::HelathUpAll_5));
  EXPECT_FLOAT_EQ(Gunner().stickmanMaxHP, 1.4f * crew);
  EXPECT_FLOAT_EQ(Hull().GetHealth(), 1.4f * hull);
  EXPECT_FLOAT_EQ(Block().GetHealth(), 1 + 0.9f * block);
  EXPECT_FLOAT_EQ(Block().GetMaxHealthWithMultiplier(), 1.4f * block);
}

TEST_F(BoosterEffects, AnEnemyIsWeakenedOnceInEachLifeAndNotAfterTheBoostersEnd) {
  ExpectError("no such key");  // the day brings nobody of this rank, and so no clothes for his crew
  // Gives the level up to ten seconds (20 times 0.5) to bring its first enemy; at(0) throws if
  // none has come by then.
  for (int i = 0; i < 20 && Info().enemys.empty(); i++) Wait(0.5f);
  Ref<EnemyWeaponController> enemy = Info().enemys.at(0);
  // Sends the same controller through the pool and spawns its weapon again. The upgrade is set to
  // 2 every time, so that two lives can differ only by the booster.
  auto healthInNewLife = [&] {
    enemy->ReturnWeaponToPool();
    enemy->SetWeaponUpgrade(2);
    enemy->object.SetActive(true);
    enemy->SpawnWeapon({20, 0});
    return enemy->weapon->weaponParts[0]->GetHealth();
  };
  const float whole = healthInNewLife();
  // The upgrade must already have raised the health above the part's base value. Otherwise the
  // checks below could not tell whether the booster's factor works on top of the upgrade or
  // replaces it.
  ASSERT_GT(whole, enemy->weapon->weaponParts[0]->componentHealth);
  Ref<SceneObject> booster = Start(BoosterId::ReducedEnemiesHealth_21);
  // Two lives in a row show that the factor does not pile up: 0.6 applied to an already weakened
  // part would give 0.36 of the whole.
  for (int life = 0; life < 2; life++) EXPECT_FLOAT_EQ(healthInNewLife(), 0.6f * whole);
  End(booster);
  EXPECT_FLOAT_EQ(healthInNewLife(), whole);
}

TEST_F(BoosterEffects, FactorsHoldUntilTheirBoosterEnds) {
  // The cast to a reference throws when the controller has no cooldown multipliers, so a wrong
  // weapon in the first slot fails the test instead of reading through a null pointer.
  auto reload = [] {
    return dynamic_cast<IHasCooldownMultipliers&>(*Mounted().towerWeaponController).CooldownMultipliers()->Multiplier();
  };
  // The factor is read from the projectile, after the shot event has been raised for it. Each call
  // therefore makes a new stone; an old one would still carry what it got while the booster ran.
  auto shot = [] {
    auto stone = Copy(Content::LoadTemplate("Projectiles/Stone"))->Get<Projectile::BaseProjectile>();
    stone->InitProjectileInPool(Info().levelLogic->projectileControl);
    EventManager::PlayerShot(&Launcher(), stone, false);
    return stone->ContactsDetector->damagesData->AllDamageMultipliers.Multiplier();
  };
  // The figure is a function because it is read twice, once while the booster runs and once after
  // its end. The last two rows compare the length of a list, 1 and then 0, instead of a factor.
  const struct {
    BoosterId id;
    std::function<float()> figure;
    float during, after;
  } cases[] = {
      {BoosterId::ReducedEnemiesDamage_20, [] { return Block().TakenDamageScaler.Multiplier(); }, 0.5f, 1},
      {BoosterId::ReducedEnemiesDamage_20, [] { return Hull().TakenDamageScaler.Multiplier(); }, 0.5f, 1},
      {BoosterId::ExtraDamage_7, shot, 2, 1},
      {BoosterId::PlayerSupportersShootRate_29, [] { return Pet().CooldownMultipliers()->Multiplier(); }, 0.5f, 1},
      {BoosterId::PlayerSupportersShootRate_29, reload, 0.5f, 1},
      {BoosterId::PlayerSupportersExtraDamage_30, [] { return Pet().ProjectileInitializators().size(); }, 1, 0},
      {BoosterId::PlayerSupportersExtraDamage_30, [] { return Mounted().ProjectileInitializators().size(); }, 1, 0},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(ToText(row.id));
    Ref<SceneObject> booster = Start(row.id);
    EXPECT_FLOAT_EQ(row.figure(), row.during);
    End(booster);
    EXPECT_FLOAT_EQ(row.figure(), row.after);
  }
}

// The pet and the weapon die while a damage booster for them is running, and the medic then gets a
// second in which it must leave them dead. The revivers have to work within their activation, as
// nothing waits between them and the checks.
TEST_F(BoosterEffects, TheMedicRevivesNobodyButTheReviversDo) {
  Ref<PetWeaponGeneric> pet = Pet();
  Ref<Towers::TowerWeapon> weapon = Mounted();
  Start(BoosterId::PlayerSupportersExtraDamage_30);
  pet->TakeDamage(1e6f);
  weapon->WeaponDestroyed();
  Start(BoosterId::HealAlliesContinuous_9);
  Wait(1);
  EXPECT_TRUE(pet->IsKilled() && weapon->IsKilled());
  Start(BoosterId::RevivePet_10);
  Start(BoosterId::ReviveConsumableWeapon_11);
  EXPECT_FLOAT_EQ(pet->Health(), pet->GetMaxHealth());
  EXPECT_FALSE(weapon->IsKilled());
}

TEST_F(BoosterEffects, DefencesComeBackFromLeftToRightEvenAfterTheBoostersEnd) {
  auto left = Info().spawnedGroundDefences.at(0), right = Info().spawnedGroundDefences.at(1);
  // The order of the list need not be the order on the ground, so the two are sorted by position
  // before the test speaks of left and right.
  if (left->transform.Position().x > right->transform.Position().x) std::swap(left, right);
  left->DefenceDestroyed();
  right->DefenceDestroyed();
  // The booster's object is gone before either defence is due. The left one must be back after
  // about 1.3 s and the right one by 1.7 s, so the revival cannot depend on that object.
  End(Start(BoosterId::ReviveGrounDefence_12));
  Wait(1.3f);
  EXPECT_FALSE(left->IsKilled());
  EXPECT_TRUE(right->IsKilled());
  Wait(0.4f);
  EXPECT_FALSE(right->IsKilled());
}

TEST_F(BoosterEffects, NeitherTheyNorSkillsHurtTheOwnDefences) {
  for (int slot = 0; slot < 4; slot++) {
    Global::GroundDefenceManager::Instance().SetDefenceCount(slot, 1);
    Global::GroundDefenceManager::Instance().SetSelectedDefence(slot, slot);
  }
  // Places the four chosen defences in the level that is already running, which loaded with two.
  Global::LevelDefenceManager::instance->RevertPlayerDefences();
  for (int skill = 0; skill < Global::SkillsManager::instance->GetTotalSkillCount(); skill++) {
    Global::SkillsManager::instance->SetSelectedSkill(0, skill);
    EXPECT_TRUE(FindAny<Global::LevelSkillManager>()->ActivateSkill(0)) << skill;
  }
  for (const BoosterData& booster : BoostersManager::Instance().Boosters()->GetAll())
    if (booster.id != BoosterId::ExtraLife_6) Start(booster.id);
  for (int i = 0; i < 15 * 60; i++) {
    // Enemies are switched off before every one of the 900 frames (15 s), which leaves skills and
    // boosters as the source of any harm. The loop runs over a copy, so it holds even if switching
    // one off changes the list.
    for (const auto& enemy : std::vector(Info().enemys)) enemy->object.SetActive(false);
    Loop::Frame(1 / 60.0f);
  }
  // Without this check the loop below would pass on an empty or shortened list.
  ASSERT_EQ(Info().spawnedGroundDefences.size(), 4u);
  for (const auto& defence : Info().spawnedGroundDefences)
    EXPECT_EQ(defence->DefenceHP(), defence->maxDefenceHP) << defence->Name();
}

// All at once, through the player's fall and a continue, to the level's end; any logged error fails it.
TEST_F(BoosterEffects, AllOutliveAContinueAndTheirLevel) {
  for (const BoosterData& booster : BoostersManager::Instance().Boosters()->GetAll())
    if (booster.id != BoosterId::ExtraLife_6) Start(booster.id);
  Wait(1);
  Launcher().WeaponDestroyed();
  Wait(1);
  EventManager::continueLevel();
  Wait(1);
  // The reduction must still hold after the continue, and must not have been added a second time.
  EXPECT_FLOAT_EQ(Block().TakenDamageScaler.Multiplier(), 0.5f);
  // Unloads the level with the boosters still running; the second that follows gives late
  // callbacks time to show an error.
  Scenes::MakeEmpty("MainScene");
  Wait(1);
}

}  // namespace Logic::Boosters
