/*
 * Starts a level, ends it as told, leaves it step by step and compares where the player is then
 * and what he has with a row of a table. Leave reads gold and equipment before the level begins,
 * and notes the level itself after its end but before the way out, since a step can choose another
 * one. Steps go through Do, which waits until no scene is loading. A "kill" step cuts the run
 * short: the expected outcome is carried to the next launch as a command, and ExpectAfterKill
 * makes the same comparison there.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"
#include "tools/source/director/Leftovers.h"
#include "tools/source/player/Navigator.h"
#include "tools/source/player/Sight.h"

// How a level ends, by which way the player leaves it, and what he then has: tests/scenes/ways-out-….txt are tables of
// it.
namespace WaysOutCommands {

using AutoPlay::Hands;
namespace Sight = AutoPlay::Sight;

Hands hands([] { Director::Frame(); });
AutoPlay::Navigator navigator(hands);
constexpr float longestWait = 40;
constexpr int mostMicroseconds = 5000;  // until a kill, which may thus fall into the saving of a frame
// What may stand between the end of a level and the button that the player wants.
constexpr const char* between[] = {
    "Panel/Take",        "BonusReward/Take", "Buttons/Take", "Buttons/Keep", "Buttons/Open",
    "ComicsCanvas/Skip", "Accept",           "Later",        "Discard",      "Close"};

struct Outcome {
  LevelType road;
  int level;

  static Outcome OfThisLevel() {
    const InitController& game = *InitController::instance;
    bool isSecret = game.levelType == LevelType::Secret;
    // A secret level is known by the slots' index, the others by the game's own.
    return {game.levelType,
            isSecret ? SecretLevelManager::Instance().SlotsContainer().indexSecretLevel : game.GetLevelIndex()};
  }

  int Stars() const {
    using namespace Logic::Global;
    switch (road) {
      case LevelType::Simpl: return DataManager::instance->GetLevelStatistics(level);
      case LevelType::Bonus: return DataManager::instance->GetBonusLevelStatistics(level);
      // Secret levels have no star count here: an index that has moved past this level stands for
      // 3, one that has not for 0.
      case LevelType::Secret: return SecretLevelManager::Instance().SlotsContainer().indexSecretLevel > level ? 3 : 0;
      case LevelType::Event: return GameEvents::GameEventsManager::LevelsModel()->GetLevelStatistics(level);
      case LevelType::TankMode: return GameMode::TankMode::TankModeManager::LevelsModel()->GetLevelStatistics(level);
      default: return 0;
    }
  }
};

bool TryTap(std::string_view path) { return hands.Tap(Sight::Find(path)); }

void WaitForScene() {
  // Game time must stand nearly still behind the cover; starting from 12, a scene that is
  // uncovered at 13.5 has played too early.
  double start = Time::game;
  if (!hands.WaitUntil([] { return !Sight::IsLoading(); }, longestWait)) throw Failure("the scene does not come");
  if (Time::game > start + 1) throw Failure("the scene plays while it is still covered");
}

void WaitForFight() {
  auto hasBegun = [] {
    if (Sight::IsLoading()) return false;
    Ref info = InfoGameplayController::instance;
    return info && info->playerWeaponController && !Sight::Window();
  };
  // Waits in bits of half a second and answers a window between them, since an open window keeps
  // hasBegun false.
  for (float end = hands.Now() + longestWait; !hands.WaitUntil(hasBegun, 0.5f);) {
    if (hands.Now() > end) throw Failure("the level does not begin");
    navigator.AnswerWindow();
  }
  hands.Wait(1);
}

void EndLevel(const std::string& end) {
  WaitForFight();
  // A null castle picks the tank's branch below. WaitForFight returns only once the instance has
  // been seen, so it can be followed here.
  Ref castle = InfoGameplayController::instance->levelLogic;
  Ref tank = TankModeLevelLogic::Instance;
  if (end == "won")
    castle ? castle->WinLevel() : tank->EndLevel();
  else if (end == "lost")
    castle ? castle->PlayerKilled()
           : EventManager::TriggerEvent(GameEventType::ON_PLAYER_KILLED, {{"sceneIndex", SceneIndex::TankMode}});
  else if (end == "finished")  // the tank has yet to come to a stand
    EventManager::TriggerEvent(GameEventType::ON_PLAYER_FINISH_LEVEL);
  else if (end != "running")
    throw Failure("it ends as won, lost, finished or running");
  Director::Frame();
}

std::string BeforeWindow() {
  Ref<SceneObject> window = Sight::Window();
  return window ? " before " + window->Name() : "";
}

void Press(const std::string& button) {
  // The wanted button is tried first in each round. If it cannot be tapped, any_of serves as a
  // loop that stops at the first tap that works, so one obstacle goes at a time.
  for (float end = hands.Now() + longestWait; !TryTap(button); hands.Wait(0.5f)) {
    if (hands.Now() > end) throw Failure("there is no " + button + BeforeWindow());
    std::ranges::any_of(between, &TryTap);
  }
}

// Gives a loading up to two seconds to start, and tells whether it did.
bool IsLeaving() { return hands.WaitUntil(&Sight::IsLoading, 2); }

void Do(const std::string& step) {
  if (step == "call") {  // somebody rings
    Lifecycle::TellFocus(false);
    hands.Wait(1);
    Lifecycle::TellFocus(true);
  } else if (step == "back") {
    if (!navigator.IsInLevel()) navigator.ClearView();
    hands.Back();
  } else if (step == "trial") {  // what the shop's "Try it" does
    Commands::Play(Line(0, "trial Cannon"));
  } else if (float seconds = static_cast<float>(ToNumber(step).value_or(0)); seconds > 0) {
    // Only a number above 0 counts as a wait: "1.5" waits, while "0" or a word is looked for as a
    // button.
    hands.Wait(seconds);
  } else {
    Press(step);
    // The press may have opened one more window instead of leaving. As long as one of the buttons
    // in between can be tapped, the step is pressed again; when none is left, it is taken for a
    // step that stays in the scene.
    while (!IsLeaving() && std::ranges::any_of(between, &TryTap))
      if (!IsLeaving()) Press(step);
  }
  IsLeaving();
  WaitForScene();
}

void Expect(const std::string& what, const std::string& found, const std::string& expected) {
  if (found != expected) throw Failure(Format("{0}: {1}, not {2}", what, found, expected));
}

void ExpectOutcome(const Outcome& outcome, const std::string& scene, const std::string& choice, int stars, int purse) {
  const InitController& game = *InitController::instance;
  if (!Sight::IsScene(scene)) throw Failure("he is in " + Scenes::Active().Name() + BeforeWindow());
  std::string road = ToText(game.levelType);
  // A choice that names the road alone leaves the level unchecked; otherwise the number is the
  // index plus one, so index 2 must be given as 3.
  Expect("chosen is", choice == road ? road : Format("{0} {1}", road, game.GetLevelIndex() + 1), choice);
  Expect("the stars are", std::to_string(outcome.Stars()), std::to_string(stars));
  Expect("the purse holds", std::to_string(Sight::Gold()), std::to_string(purse));
}

// What closes or fades may take its time.
void ExpectNothingLeft(const std::string& equipment) {
  // Running out of time is no failure here; the comparison below then names what is left.
  hands.WaitUntil([] { return Leftovers::Find().empty(); }, 10);
  Expect("left behind is", Leftovers::Find(), "");
  Expect("he wears", Leftovers::Equipment(), equipment);
}

void Leave(Line& line) {
  std::string begin = line.Take("how it begins").text, end = line.Take("how it ends").text;
  std::vector<std::string> way;
  for (Line steps(line.number, line.Take("the way").text); steps.HasMore();) way.push_back(steps.Take("a step").text);
  std::string scene = line.Take("the scene").text, choice = line.Take("the level that is chosen then").text;
  int stars = line.TakeWhole("the stars"), gold = line.TakeWhole("the gold");

  Director::PlayFirstScenes();
  if (!Sight::IsScene("MainScene")) LoadingScreen::instance->LoadScene("MainScene", false);
  navigator.ClearView();
  hands.Wait(1);
  // The row gives a gain, not a total: 500 in the purse and 100 in the row expect 600 after the
  // way out.
  int purse = Sight::Gold() + gold;
  std::string equipment = Leftovers::Equipment();
  Commands::Play(Line(line.number, begin));
  EndLevel(end);
  Outcome outcome = Outcome::OfThisLevel();
  for (const std::string& step : way) {
    if (step == "kill") {
      // Set up before the kill, as this launch does not get past it. The values are captured by
      // copy, and the choice is quoted because it may hold a space.
      Launches::Carry("verdict", [=] {
        return Format("expect outcome {0} {1} {2} \"{3}\" {4} {5}", ToText(outcome.road), outcome.level, scene, choice,
                      stars, std::to_string(purse));
      });
      // The draw varies the moment, and frames run on until the kill falls. Steps after "kill" and
      // the look for leftovers are not reached.
      Launches::KillIn(Random::Shared().Range(1, mostMicroseconds));
      while (true) Director::Frame();
    }
    Do(step);
  }
  ExpectOutcome(outcome, scene, choice, stars, purse);
  ExpectNothingLeft(equipment);
}

void ExpectAfterKill(Line& line) {
  // The words come in the order in which Leave writes them, with the level as the bare index.
  LevelType road = FromText<LevelType>(line.Take("the road").text).value();
  int level = line.TakeWhole("the level");
  std::string scene = line.Take("the scene").text, choice = line.Take("the choice").text;
  int stars = line.TakeWhole("the stars"), purse = line.TakeWhole("the purse");
  Director::PlayFirstScenes();
  ExpectOutcome({road, level}, scene, choice, stars, purse);
}

void End(Line& line) {
  Director::PlayFirstScenes();
  EndLevel(line.Take("how it ends").text);
}

const bool known = Commands::Add(
    "Ways out of a level",
    {{"end", "won|lost|finished", "the level that has been chosen begins, and ends so at once", &End},
     {"leave", "\"BEGIN\" won|lost|finished|running \"STEP…\" SCENE \"ROAD [LEVEL]\" STARS GOLD",
      "the command begins a level, which ends like this; the player leaves by these buttons, \"back\", \"call\", "
      "\"trial\" of a weapon, \"kill\" or seconds of waiting. Then he is in that scene, that level is chosen, and the "
      "one left has brought him so much, and neither slow time, pause, music nor lent equipment came along",
      &Leave},
     {"expect outcome", "ROAD INDEX SCENE \"ROAD LEVEL\" STARS PURSE", "what the launch after a kill begins with",
      &ExpectAfterKill}});

}  // namespace WaysOutCommands
