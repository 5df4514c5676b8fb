#include "game/data/records/endless/EndlessModeEnemyTypization.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace SiegeCommands {

EndlessAccessModule& Access() {
  Director::PlayFirstScenes();
  if (!Director::PlayUntil([] { return EndlessAccessModule::instance->IsInitialized(); }, 5))
    throw Failure("the endless mode does not get ready");
  return *EndlessAccessModule::instance;
}

void SkipTo(Line& line) {
  int wave = line.TakeWhole("the wave");
  EndlessAccessModule& access = Access();
  while (EndlessAccessModule::CurrentWaveIndex() < wave - 1) access.WaveCompleted();
}

void OnlyBoss(Line& line) {
  std::string name = line.Take("the boss").text;
  EndlessAccessModule& access = Access();
  Ref<WeaponData> boss = Content::Load<WeaponData>("Weapon Data/Enemy/" + name);
  if (!boss) throw Failure("there is no such record");
  for (EndlessModeEnemyList& list : access.endlessTypization->enemyLists)
    if (list.enemyType == EndlessModeEnemyType::Boss)
      for (EndlessModeEnemyData& entry : list.enemyList) entry.enemyData = boss;
}

void UseModules(Line&) { EndlessModeSelector::type = ABEndlessModeTestType::Old; }

const bool known =
    Commands::Add("The castle's endless mode",
                  {{"siege wave", "NUMBER", "before a run: the day's waves before this one are beaten", &SkipTo},
                   {"siege boss", "UNIT", "before the first run: every boss is this one", &OnlyBoss},
                   {"siege modules", "", "runs are those of the older logic", &UseModules}});

}  // namespace SiegeCommands
