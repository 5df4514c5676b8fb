#include "game/data/records/level/BonusLevelData.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace TrialCommands {

void Trial(Line& line) {
  Director::Start();
  std::string name = line.Take("the level").text;
  line.End();
  Ref<BonusLevelData> level = Content::Load<BonusLevelData>("LevelData/TestDrive/" + name);
  if (!level) throw Failure("there is no trial '" + name + "'");
  WeaponTestDriveManager::StartTestDrive(level);
}

const bool known =
    Commands::Add("The range", {{"trial", "LEVEL", "begins a weapon's trial of LevelData/TestDrive/", &Trial}});

}  // namespace TrialCommands
