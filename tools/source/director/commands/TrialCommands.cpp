/*
 * Starts levels for trying out weapons, from trial records or from the bonus levels there are. Two
 * of the commands put a copy of a trial record in the place of the first bonus or secret level and
 * then start that level by its usual road, so the order adopt, select, load matters. All of them
 * run the first scenes before they use the game's controllers.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace TrialCommands {

// Ends the line itself, so callers can take nothing more after the name.
Ref<BonusLevelData> TakeTrial(Line& line) {
  Director::PlayFirstScenes();
  std::string name = line.Take("the level").text;
  line.End();
  Ref<BonusLevelData> level = Content::Load<BonusLevelData>("LevelData/TestDrive/" + name);
  if (!level) throw Failure("there is no trial '" + name + "'");
  return level;
}

void Trial(Line& line) { WeaponTestDriveManager::StartTestDrive(TakeTrial(line)); }

void BeginBonusLevel(int index) {
  InitController::instance->BonusLevelSelected(index);
  LoadingScreen::instance->LoadScene("LevelScene", false);
}

void BonusLevel(Line& line) {
  Director::PlayFirstScenes();
  int number = line.TakeWhole("its number");
  line.End();
  // The command counts from 1, the records from 0: "bonus level 5" looks up index 4. The check
  // comes before anything is selected.
  if (!InitController::instance->GetBonusLevelDataByIndex(number - 1)) throw Failure("there is no such bonus level");
  BeginBonusLevel(number - 1);
}

void AsBonusLevel(Line& line) {
  Ref<BonusLevelData> level = Content::CopyRecord(TakeTrial(line));
  // Set on the copy, before Adopt hands it over under the path of the first bonus level, which
  // index 0 then selects.
  level->levelRewardSumm = 1000;
  Content::Adopt(*level, "LevelData/Block 1-30/Bonus/Bonus 1");
  BeginBonusLevel(0);
}

void AsSecretLevel(Line& line) {
  Content::Adopt(*Content::CopyRecord(TakeTrial(line)), "LevelData/SecretLevels/SecretLevel 1");
  InitController::instance->SecretLevelSelected();
  LoadingScreen::instance->LoadScene("LevelScene", false);
}

const bool known = Commands::Add(
    "The range", {{"trial", "LEVEL", "begins a weapon's trial of LevelData/TestDrive/", &Trial},
                  {"bonus", "LEVEL", "plays that trial as the first bonus level, for 1000 gold", &AsBonusLevel},
                  {"bonus level", "NUMBER", "begins it, open or not", &BonusLevel},
                  {"secret", "LEVEL", "plays its waves as the first secret level", &AsSecretLevel}});

}  // namespace TrialCommands
