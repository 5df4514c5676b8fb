/*
 * Plays the real game up to a tank level and checks what needs the whole of it: engine sounds,
 * payment for kills, bonuses, and enemies at the edge of the view or above the road. The later
 * tests have the level's own initializer make a unit at a chosen place, and some then wake it
 * through the spawner. Play lets the game run between an action and its check, and the waits are
 * chosen to fall on either side of the change in question.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelProgress.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tank/player/effects/TankModeTankSoundEffects.h"
#include "game/modes/tank/spawning/TankModeEnemiesSpawner.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/physics/colliders/Collider.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
// The whole game, with the tank at the start of a level whose enemies are still asleep.
class TankAtTheStart : public MoneyTest {
 protected:
  // The level is selected before its scene is loaded, and the tank can be found only after the
  // wait that follows. If there is none, the failed assertion keeps the test body from running.
  void SetUp() override {
    MoneyTest::SetUp();
    Play(3);
    InitController::instance->TankModeLevelSelected(6);
    LoadingScreen::instance->LoadScene("TankMode", false);
    Play(8);
    tank = FindAny<TankModeTankFacade>();
    ASSERT_TRUE(tank);
  }
  // Of the engine's sounds that play, the loudness by name.
  static std::map<std::string, float> Engine() {
    // Sources that do not play are left out, so an empty map means silence. A source that plays at
    // volume 0 would still be listed, which is why the comparisons with a single entry also prove
    // that the other sounds have stopped.
    std::map<std::string, float> heard;
    for (const Ref<AudioSource>& source : FindAll<AudioSource>())
      for (std::string name : {"Start", "Idle", "Acceleration", "Forward", "Backward"})
        if (source->IsPlaying() && source->clip->Path().find("TankEngine" + name) != name.npos)
          heard[name] = source->volume;
    return heard;
  }

  Ref<TankModeTankFacade> tank;
};

TEST_F(TankAtTheStart, ItsEngineFadesOverAndIsSilentInPauseAndWithoutSound) {
  using Heard = std::map<std::string, float>;
  EXPECT_EQ(Engine(), (Heard{{"Idle", 1}}));
  tank->Mover()->MovingRight();
  // A tenth of a second lies in the middle of the change, where both sounds are near half their
  // loudness.
  Play(0.1f);
  EXPECT_NEAR(Engine()["Idle"], 0.5f, 0.15f);
  EXPECT_NEAR(Engine()["Acceleration"], 0.5f, 0.15f);
  Play(4);
  EXPECT_EQ(Engine(), (Heard{{"Forward", 1}}));

  // The same id has to end the pause. The engine then goes on with the sound it had.
  PauseStack::Pause(tank->Id());
  EXPECT_EQ(Engine(), Heard{});
  PauseStack::TryUnpause(tank->Id());
  EXPECT_EQ(Engine(), (Heard{{"Forward", 1}}));

  SoundsManager::instance->MuteSound(true);
  EXPECT_EQ(Engine(), Heard{});
  SoundsManager::instance->MuteSound(false);
  // After muting, unlike after a pause, the engine begins again with its starting sound.
  Play(0.1f);
  EXPECT_TRUE(Engine().contains("Start"));
}

TEST_F(TankAtTheStart, EachFurtherKillOfOneShotPaysMore) {
  auto& purse = *Logic::Global::DataManager::instance;
  for (int kills : {2, 3, 4, 5}) {
    // The purse may already hold money, so the gain is compared: 10, 20, 30 and 40 for two to five
    // kills.
    int before = purse.GetPlayerMoney();
    EventManager::TriggerEvent(GameEventType::ON_MULTIKILL_HAPPENED, {{"amount", kills}});
    EXPECT_EQ(purse.GetPlayerMoney() - before, 10 * (kills - 1));
  }
}

TEST_F(TankAtTheStart, SixBonusesCrossTheSkyAndNoMore) {
  // A bonus is in sight for several checks, and its id makes it count once.
  std::set<int> seen;
  for (int second = 0; second < 220; second++) {
    // Enemies are put to sleep again every second, so that new ones cannot hold up the tank on its
    // way.
    for (const Ref<EnemyWeaponController>& enemy : FindAll<EnemyWeaponController>()) enemy->object.SetActive(false);
    Play(1);
    for (const auto& bonus : FindAll<Logic::Additional::BaseBonus>()) seen.insert(bonus->Id());
  }
  EXPECT_EQ(seen.size(), 6u);
}

// Only an island is lifted: the others find their own height.
TEST_F(TankAtTheStart, PassesBelowAnIslandThatWasLaidOutTooLow) {
  // Heights are taken from the ground at x = 100, where the units are made 11 above it. The island
  // has to rise above 17, and the fish to stay at 11.
  float road = GroundBelow({100, 100})->y;
  Ref<Transform> place = SceneObject::Create("Place").transform;
  place->SetPosition({100, road + 11});
  auto heightOf = [&](const std::string& unit) {
    auto record = Content::Load<WeaponData>("Weapon Data/Enemy/" + unit);
    auto& enemies = *TankModeLevelLogic::Instance->RuntimeLevelInitializer->ManualEnemiesGenerator;
    return enemies.InitializeEnemy(*record, 0, place, false)->transform.Position().y - road;
  };
  EXPECT_GT(heightOf("Road/Enemy_island_archer"), 17);
  EXPECT_NEAR(heightOf("Enemy_Fly_Fish"), 11, 0.01);
}

// A barrel that points steeply up would catch on it, and the tank rear up.
TEST_F(TankAtTheStart, PassesWhatStandsOnAnIslandAndItsWreck) {
  TankModeLevelLogic& level = *TankModeLevelLogic::Instance;
  Ref<Transform> place = SceneObject::Create("Place").transform;
  auto record = Content::Load<WeaponData>("Weapon Data/Enemy/Road/Enemy_island_cannon_new");
  auto cannon = level.RuntimeLevelInitializer->ManualEnemiesGenerator->InitializeEnemy(*record, 0, place, false);
  // Spawned at the middle of the tank, where a touch is most likely.
  dynamic_cast<TankModeEnemiesSpawner&>(*level.EnemiesSpawner).SpawnEnemy(*cannon, tank->Center());
  auto meet = [&] {
    for (const Ref<WeaponPart>& part : cannon->weapon->weaponParts)
      for (const Ref<Collider>& shape : part->GetAll<Collider>())
        for (const Contact& contact : shape->Contacts())
          if (!contact.other->IsTrigger() && contact.other->GetAbove<TankModeTankFacade>()) return true;
    return false;
  };
  Play(0.2f);
  EXPECT_FALSE(meet());
  cannon->weapon->WeaponDestroyed();
  // The wreck is another state with shapes of its own to check, and contacts need a few physics
  // steps to show up.
  Play(0.2f);
  EXPECT_FALSE(meet());
}

// Hidden in ice, he would never thaw.
TEST_F(TankAtTheStart, LeavesAFrozenArcherInSightUntilHeThaws) {
  TankModeLevelLogic& level = *TankModeLevelLogic::Instance;
  Ref<Transform> place = SceneObject::Create("Place").transform;
  // The place is 30 units beyond the left edge of the view, where an archer that is not frozen
  // would be put away.
  place->SetPosition({InfoGameplayController::instance->HorizontalExtendLeft() - 30, 20});
  auto record = Content::Load<WeaponData>("Weapon Data/Enemy/Road/Enemy_island_archer");
  auto archer = level.RuntimeLevelInitializer->ManualEnemiesGenerator->InitializeEnemy(*record, 0, place, false);
  dynamic_cast<TankModeEnemiesSpawner&>(*level.EnemiesSpawner).SpawnEnemy(*archer, place->Position());
  // The ice lasts 2 seconds. The checks come at 1.5, when he must still be active, and at 3, when
  // he must be gone.
  archer->GetBelow<Logic::Character::CharacterBase>()->SetFrozen(2, true);
  Play(1.5f);
  EXPECT_TRUE(archer->object.IsActive());
  Play(1.5f);
  EXPECT_FALSE(archer->object.IsActive());
}

// Held up there by a crate it would stand unhurt for good, while the tank halts and shoots at it.
TEST_F(TankAtTheStart, CanHurtACartThatStandsHalfInView) {
  TankModeLevelLogic& level = *TankModeLevelLogic::Instance;
  float edge = InfoGameplayController::instance->HorizontalExtendRight();
  // Makes a cart the given distance beyond the right edge and tells whether a hit takes health
  // from its hull. At 2 units the front of the cart is still in view, at 25 nothing is.
  auto isHurtBeyondEdge = [&](float distance) {
    Ref<Transform> place = SceneObject::Create("Place").transform;
    place->SetPosition({edge + distance, 20});
    auto record = Content::Load<WeaponData>("Weapon Data/Enemy/Enemy_Ground_Boar");
    auto cart = level.RuntimeLevelInitializer->ManualEnemiesGenerator->InitializeEnemy(*record, 0, place, false);
    dynamic_cast<TankModeEnemiesSpawner&>(*level.EnemiesSpawner).SpawnEnemy(*cart, place->Position());
    // Kept short, so that the cart hardly moves from its place.
    Play(0.05f);
    WeaponPart& hull = *cart->partForCheckWeaponCanGetDamage;
    // The middle of the hull must be out of view, or the hit would prove nothing about a cart that
    // is half in sight.
    EXPECT_GT(hull.transform.Position().x, edge);
    float health = hull.GetHealth();
    hull.PartHit(nullptr, 1, false, false);
    hull.SetUnderAcid(1, 1);
    // Acid must follow the same rule as hits: either both take effect or neither does.
    EXPECT_EQ(hull.isUnderAcid, hull.GetHealth() < health);
    return hull.GetHealth() < health;
  };
  EXPECT_TRUE(isHurtBeyondEdge(2));
  EXPECT_FALSE(isHurtBeyondEdge(25));
}
}  // namespace
