/*
 * Steers the endless mode: some commands prepare it before a run, and one fights a run through to
 * a given wave. The preparing commands that need the access module get it from Access, which first
 * plays the game's opening scenes and waits for the module. Pass works on a run already under way,
 * alternating between short stretches of play and a SureGunner that fells whatever has been in
 * view long enough.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/data/records/endless/EndlessModeEnemyTypization.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "runtime/content/Content.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/SureGunner.h"

namespace SiegeCommands {

EndlessAccessModule& Access() {
  Director::PlayFirstScenes();
  // The instance is used without a null check, so the first scenes must have created it by now.
  if (!Director::PlayUntil([] { return EndlessAccessModule::instance->IsInitialized(); }, 5))
    throw Failure("the endless mode does not get ready");
  return *EndlessAccessModule::instance;
}

// Waves are counted from 1 here but from 0 in the module: for wave 5, waves are completed until
// the index is 4. If the index is already there or beyond, nothing happens.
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
  // The entries are changed in place in the module's own lists, and all boss entries then share
  // one record.
  for (EndlessModeEnemyList& list : access.endlessTypization->enemyLists)
    if (list.enemyType == EndlessModeEnemyType::Boss)
      for (EndlessModeEnemyData& entry : list.enemyList) entry.enemyData = boss;
}

void UseModules(Line&) { EndlessModeSelector::type = ABEndlessModeTestType::Old; }

// The result continues the sentence of the failure in Pass, so it brings its own punctuation, as
// in "wave 3 does not end, and nobody comes".
std::string WhoIsLeft(const Logic::Global::SingleLevelLogic& run) {
  if (run.GetCurrentPlayer()->weapon->IsDestroyed()) return ": the player has fallen";
  std::string list;
  for (const Ref<WeaponController>& enemy : run.GetAllEnemys()) {
    Vector2 place = enemy->transform.Position();
    list += Format(", {0} at {1:F0} {2:F0}", enemy->GetWeaponName(), place.x, place.y);
  }
  return list.empty() ? ", and nobody comes" : list;
}

void Pass(Line& line) {
  constexpr float longestWave = 200, look = 0.5f;
  Ref<Logic::Global::SingleLevelLogic> run = Logic::Global::SingleLevelLogic::Instance;
  if (!run) throw Failure("no run plays");
  int last = line.TakeWhole("the wave");
  // The braces matter: they make the arguments be read from left to right, as they stand on the
  // line. With parentheses the order would be unspecified, and the line could be read wrongly.
  SureGunner gunner{line.TakeNumber("the seconds"), line.TakeIf("unhurt")};
  // The index counts from 0, so an index equal to last means that the wave of that number is over;
  // for 3, indices 0, 1 and 2 are played.
  while (EndlessAccessModule::CurrentWaveIndex() < last) {
    int wave = EndlessAccessModule::CurrentWaveIndex();
    auto isOver = [&] { return run->IsGameEnded || EndlessAccessModule::CurrentWaveIndex() > wave; };
    // Each unsuccessful look of half a second gives the gunner one turn, with the same half second
    // credited as time in view. The count starts anew with each wave.
    for (float seconds = 0; !Director::PlayUntil(isOver, look); seconds += look) {
      if (seconds > longestWave) throw Failure(Format("wave {0} does not end{1}", wave + 1, WhoIsLeft(*run)));
      gunner.Watch(look);
    }
    // The wait ends for a finished wave and for a finished run alike, so the two are told apart
    // here.
    if (run->IsGameEnded) throw Failure(Format("the run is lost in wave {0}", wave + 1));
  }
}

const bool known = Commands::Add(
    "The castle's endless mode",
    {{"siege wave", "NUMBER", "before a run: the day's waves before this one are beaten", &SkipTo},
     {"siege boss", "UNIT", "before the first run: every boss is this one", &OnlyBoss},
     {"siege pass", "WAVE SECONDS [unhurt]",
      "in a run: each enemy falls after so long in view, up to that wave; unhurt, the player stands whatever "
      "hits him. Fails when lost, or at a wave that does not end",
      &Pass},
     {"siege modules", "", "runs are those of the older logic", &UseModules}});

}  // namespace SiegeCommands
