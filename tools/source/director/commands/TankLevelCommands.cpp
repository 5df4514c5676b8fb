/*
 * Starts tank levels of several kinds, carries on after a loss, lays out a level as a template
 * file and adds an enemy to a level in play. The starting commands first play the opening scenes,
 * then tell InitController which level is wanted, and only then call Enter, which loads the scene
 * and waits for the player's tank. Enemies placed in the level are kept in the list that Parked
 * returns; an empty level clears it, and SpawnInTankLevel adds to it.
 */
#include "tools/source/director/commands/TankLevelCommands.h"

#include <filesystem>

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/economy/offers/IngameProposalManager.h"
#include "game/meta/map/windows/UIOfferX2Window.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/TankModeLevelCameraTrackSplineGenerator.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"
#include "game/modes/tankworld/levels/layout/TankModeLevelGenerator.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/models/leveldata/TankModeTestLevelData.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/content/Content.h"
#include "runtime/content/TemplateFile.h"
#include "runtime/math/Random.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/storage/Saved.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/player/Lookout.h"

namespace TankLevelCommands {

// Returns the game's own list, not a copy, so changes take effect in the level. It may be called
// only while a level has been spawned, as nothing on the way there is checked.
std::vector<Ref<EnemyWeaponController>>& Parked() {
  return TankModeLevelLogic::Instance->RuntimeLevelInitializer->ManualEnemiesGenerator->Enemies;
}

void Enter(bool isEmpty) {
  Director::LoadScene("TankMode");
  auto hasTank = [isEmpty] {
    // Cleared at every check until the tank is there, because the list may be filled at any moment
    // between the spawning of the level and the tank's arrival.
    if (isEmpty && TankModeLevelLogic::Instance->SpawnedLevel()) Parked().clear();
    return static_cast<bool>(TankModeLevelLogic::Instance->CurrentPlayerTank);
  };
  if (!Director::PlayUntil(hasTank, 10)) throw Failure("no tank comes within 10 s");
}

void Begin(Line& line) {
  Director::PlayFirstScenes();
  // The player's numbers start at 1 and the game's indices at 0. For level 5 the shown key is
  // "level-5", while the offer window's key ends in 4 and level 4 is selected.
  int level = line.TakeWhole("the level");
  std::string shownKey = "level-" + std::to_string(level);  // the level's offers would hold it up
  Logic::IAP::TankPacks::TankPacksManager::SaveShown(shownKey);
  IngameProposalManager::SetShown(shownKey);
  Saved::SetInt(UIOfferX2Window::PrefsSaveKey + std::to_string(level - 1), 1);
  InitController::instance->TankModeLevelSelected(level - 1);
  bool isEmpty = line.TakeIf("empty");
  Enter(isEmpty);
  if (!isEmpty) return;
  // Gates belong to the loaded level, so they can be switched off only after Enter.
  for (const Ref<TankModeGroundTrap>& gate : AutoPlay::Lookout::Gates()) gate->object.SetActive(false);
}

void BeginEndless(Line&) {
  Director::PlayFirstScenes();
  InitController::instance->levelType = LevelType::TankModeEndless;
  Enter(false);
}

void BeginTest(Line& line) {
  Director::PlayFirstScenes();
  auto data = Content::Load<TankModeTestLevelData>("Model/TankModeLevels/TestLevel");
  // Emptied first, so that the test has just the units named on this line and none from an earlier
  // test.
  data->Clear();
  // The body runs before the check for more, so at least one unit is always asked for.
  do {
    auto unit = Content::Load<WeaponData>("Weapon Data/Enemy/" + line.Take("a unit").text);
    if (!unit) throw Failure("there is no such unit");
    data->AddEnemy(unit, 1);
  } while (line.HasMore());
  InitController::instance->TankModeTestLevelSelected();
  Enter(false);
}

void Continue(Line&) {
  if (!TankModeLevelLogic::Instance) throw Failure("no tank level plays");
  EventManager::continueLevel();
  Director::Frame();
}

// A level lies in the landscape whose folder its spawn place is from.
std::string LandscapeOf(const TankModeLevelData& data) {
  // Both are needed further on: the spawn block's path is read right here, so a record without one
  // must fail first.
  if (!data.landscape.spawnBlock || data.landscape.noises.empty()) throw Failure("it needs a spawn block and a noise");
  std::string spawnPlace = Content::PathOfTemplate(data.landscape.spawnBlock->object);
  // Swaps the last part of the path: "A/B/Spawn" becomes "A/B/Landscape".
  return spawnPlace.substr(0, spawnPlace.rfind('/')) + "/Landscape";
}

// Builds the level in an empty scene from its record, strips what need not be stored and writes
// the rest to a file. The arguments are read as the work proceeds, so the file's name is taken
// only at the end.
void LayOut(Line& line) {
  Director::PlayFirstScenes();
  std::string name = line.Take("the record").text;
  auto data = Content::Load<TankModeLevelData>("Model/TankModeLevels/" + name);
  if (!data) throw Failure("there is no such record in Model/TankModeLevels");
  Scenes::MakeEmpty("Layout");
  Director::Frame();
  // The shared generator has to be seeded before anything is laid out, or the seed would have no
  // say in the result.
  Random::Shared().Seed(line.TakeWhole("the seed"));

  std::string landscape = LandscapeOf(*data);
  SceneObject& level = *Copy(Content::LoadTemplate(landscape));
  level.SetName(name);
  auto& generator = level.Add<TankModeLevelGenerator>();
  // Both generating steps work from this record, so it must be set before them.
  generator.Data = data;
  generator.GenerateLandscape();
  generator.GenerateEnemies();
  level.Get<TankModeLevelCameraTrackSplineGenerator>()->RegenerateCameraTrackSpline();
  data->landscape.Finalized();

  // The blocks are built anew in play, and the rest is inherited.
  level.GetBelow<QuickTerrain2D::QuickTerrain>()->ImidiateClear();
  // Removed only now, so that the steps above still had the whole landscape to work with.
  for (const char* inherited : {"Backdrop", "Start"}) DestroyAtOnce(level.transform.Find(inherited)->object);
  WriteTemplateFile(level, line.Take("the file").text, landscape);
  Director::Frame();
}

const bool known = Commands::Add(
    "Tank levels",
    {{"tank level", "NUMBER [empty]", "begins it, with or without its enemies and gates, and waits for the tank",
      &Begin},
     {"tank endless", "", "begins an endless run, open or not, and waits for the tank", &BeginEndless},
     {"tank test", "UNIT…", "begins the test level with these enemies, or with one boss", &BeginTest},
     {"tank continue", "", "goes on after a loss, without offer and price", &Continue},
     {"lay out", "RECORD SEED FILE", "writes the template of a level; tools/levels does it for you", &LayOut}});

}  // namespace TankLevelCommands

// Puts one more enemy into a level in play, near the right edge of the view, and sets it going at
// once. It needs a spawned level and fails when no position is found.
void SpawnInTankLevel(WeaponData& unit, int upgrade) {
  TankModeLevelLogic& logic = *TankModeLevelLogic::Instance;
  float edge = InfoGameplayController::instance->HorizontalExtendRight();
  // The search covers a strip from 24 to 12 units left of the edge: with the edge at 100, from 76
  // to 88.
  auto place =
      TankModeEnemiesGenerator::GetSpawnPosition(logic.SpawnedLevel()->object, {&unit, upgrade}, edge - 24, edge - 12);
  if (!place) throw Failure("there is no room for it");
  // The point hangs below the level, so it shares the level's lifetime.
  Transform& point = SceneObject::Create("Joined", logic.SpawnedLevel()->transform).transform;
  point.SetPosition(*place);
  auto enemy = logic.RuntimeLevelInitializer->ManualEnemiesGenerator->InitializeEnemy(unit, upgrade, point, false);
  // Must be in the list before the event is raised, so that a listener going through the list
  // finds it.
  TankLevelCommands::Parked().push_back(enemy);
  // Both positions are the enemy's own, so the triggered stretch is no wider than that one place.
  EventManager::TriggerEvent(GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS,
                             {{"position", *place}, {"nextTriggerPosition", *place}});
  Director::Frame();
}
