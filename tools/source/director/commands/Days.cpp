/*
 * Plays any level record in the place of Day 1, so that it can be tried without reaching it. It
 * runs through the first scenes, swaps the record in, selects the first level and waits for
 * loading to end.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/level/LevelData.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/Pace.h"

namespace DayCommands {

void AsFirstDay(Line& line) {
  Director::PlayFirstScenes();
  TryAtOnePace();
  std::string path = line.Take("the record").text;
  // Surplus words fail here, before anything is replaced.
  line.End();
  auto* level = dynamic_cast<LevelData*>(Content::Find(LevelData::StaticType(), "LevelData/" + path));
  if (!level)
    throw Failure("there is no level '" + path + "'; did you mean '" +
                  Content::NearestPath(LevelData::StaticType(), "LevelData/" + path).substr(10) + "'?");
  // Adopts a copy under Day 1's path, and must do so before the level is selected and loaded. In
  // the message above, substr(10) cuts off "LevelData/".
  Content::Adopt(*Content::CopyRecord(Ref<LevelData>(level)), "LevelData/Block 1-30/Level/Day 1");
  InitController::instance->LevelSelected(0);
  LoadingScreen::instance->LoadScene("LevelScene", false);
  if (!Director::PlayUntil([] { return !LoadingScreen::instance->IsLoading(); }, 30)) throw Failure("it does not load");
}

const bool known = Commands::Add(
    "The range",
    {{"as day", "RECORD", "plays a record of LevelData/, such as Weather/Fog, as Day 1, and waits until it plays",
      &AsFirstDay}});

}  // namespace DayCommands
