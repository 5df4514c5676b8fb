/*
 * Plays at random from a seed, roaming scenes and modes, and throws when the game ends up in a
 * wrong state. Each turn notes the place, checks it unless a scene is loading or the armoury is
 * open, may interrupt the game, and then does one thing: fight, travel, go back or tap. The checks
 * rest on state kept between turns: the steps spent in one place, and the equipment and gold
 * recorded before a fight, which are compared once it is left. Actions that rightly change these
 * switch the comparison off.
 */
#include <map>
#include <set>

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/input/Input.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Leftovers.h"
#include "tools/source/player/Hands.h"
#include "tools/source/player/Sight.h"

namespace WanderCommands {

using namespace AutoPlay;

constexpr const char* modes[] = {"begin tank 2",    "begin tank 10",        "begin tank 30",   "begin castle 1",
                                 "begin castle 10", "begin castle 26",      "begin castle 47", "bonus level 1",
                                 "bonus level 5",   "secret Cannon",        "trial Cannon",    "event 3",
                                 "tap SingleBtn",   "tap TankEndlessButton"};
constexpr const char* scenes[] = {"MainScene", "MapScene", "TankModeMapScene", "PuzzleScene", "ShopScene"};
// They lead into the currency shop, in which he would lose himself.
const std::set<std::string> astray = {"Gold/Button", "Jewel/Button", "Tickets/Button", "Interface/Donation"};

constexpr float longestTrace = 20, longestSilence = 25;  // seconds; Slow Time at its best takes 18
constexpr int mostStepsInPlace = 90;

Hands hands([] { Director::Frame(); });

// The size comes from the array itself; Range must leave out its upper end, or the index would run
// past the last entry.
template <class T, size_t count>
T AnyOf(Random& chance, const T (&list)[count]) {
  return list[chance.Range(0, static_cast<int>(count))];
}

// Somebody who stays nowhere: he wins or loses each fight at once and leaves by any door, while calls come in.
class Wanderer {
 public:
  explicit Wanderer(int seed) : chance(seed) {}

  void Go(float seconds) {
    for (float end = hands.Now() + seconds; hands.Now() < end;) {
      LookAround();
      if (!Sight::IsLoading() && !IsArmouryOpen()) CheckPlace();
      if (chance.Chance(0.1f)) Interrupt();
      Act();
      hands.Wait(chance.Range(0.05f, 1.5f));
    }
  }

 private:
  static std::string Place() {
    Ref<SceneObject> window = Sight::Window();
    // The window's name is part of the place, so a window that opens or closes counts as a move
    // and sets the steps back to 0.
    return Format("{0} {1}{2}", Scenes::Active().Name(), ToText(InitController::instance->levelType),
                  window ? " before " + window->Name() : "");
  }

  static bool IsFight() {
    Ref info = InfoGameplayController::instance;
    return info && info->playerWeaponController;
  }

  // It pauses the game without being a window.
  static bool IsArmouryOpen() {
    Ref info = InfoGameplayController::instance;
    return info && info->levelLogic && info->levelLogic->projectileControl &&
           info->levelLogic->projectileControl->selectPanelActive;
  }

  static std::vector<Ref<Button>> ButtonsInReach() {
    std::vector<Ref<Button>> buttons = FindAll<Button>();
    std::erase_if(buttons, [](const Ref<Button>& button) { return !Sight::CanTouch(button->object); });
    return buttons;
  }

  void Say(const std::string& what) const { std::printf("%7.1f  %s\n", hands.Now(), what.c_str()); }

  void LookAround() {
    std::string now = Place();
    // Counts looks, not seconds: the first look at a place gives 0, and the 92nd in a row gives 91
    // and fails.
    steps = now == place ? steps + 1 : 0;
    if (now != place) Say("in " + now);
    for (const char* prize : {"BonusIAPReceive", "RewardChest", "RewardWindow"})
      if (now.find(prize) != std::string::npos) equipment.clear();  // what is bought or won there is put on
    place = now;
    if (steps > mostStepsInPlace && !Sight::IsScene("ShopScene")) throw Failure("he does not get out of " + place);
  }

  void CheckPlace() {
    using enum LevelType;
    static const std::map<std::string, std::set<LevelType>> levels = {
        {"LevelScene", {Simpl, Bonus, Secret, WeaponTestDrive}},
        {"TankMode", {TankMode, TankModeEndless}},
        {"SingleScene", {Endless}},
        {"ChristmasLevelScene", {Event}}};
    auto known = levels.find(Scenes::Active().Name());
    if (known != levels.end() && !known->second.contains(InitController::instance->levelType))
      throw Failure("a wrong level plays in " + Place());
    if (!hands.WaitUntil([] { return Sight::IsLoading() || Leftovers::Find().empty(); }, longestTrace))
      throw Failure("left behind is" + Leftovers::Find() + " in " + Place());
    // A lesson's hint covers all and goes by any tap.
    auto isAnswered = [] { return Sight::IsLoading() || Sight::Find("TutorialHint") || !ButtonsInReach().empty(); };
    if (!hands.WaitUntil(isAnswered, longestSilence)) throw Failure("nothing can be touched in " + Place());
    if (!IsFight() && !Sight::IsLoading()) CheckGoods();
  }

  // What a fight has lent goes back, and what it has brought stays.
  void CheckGoods() {
    std::string worn = Leftovers::Equipment();
    // Compared only on the first check after a fight; an empty equipment means that it is not
    // known. The last three lines then set the new standard: from a purse of 500, 620 passes and
    // becomes the next purse, while 450 fails.
    if (wasFight && !equipment.empty() && worn != equipment) throw Failure("he wears " + worn + ", not " + equipment);
    if (wasFight && Sight::Gold() < purse) throw Failure(Format("{0} gold is left of {1}", Sight::Gold(), purse));
    wasFight = false;
    equipment = worn;
    purse = Sight::Gold();
  }

  void Interrupt() {
    // Range gives 0 to 4: one in five is a long sleep, two are a short stay in the background and
    // two a call, during which frames go on.
    int die = chance.Range(0, 5);
    Say(die == 0 ? "sleep" : die < 3 ? "background" : "call");
    Lifecycle::TellFocus(false);
    if (die < 3) {
      Director::Sleep(die == 0 ? 3 * 3600 : 5);
    } else {
      hands.Wait(chance.Range(0.05f, 2.0f));
    }
    Lifecycle::TellFocus(true);
  }

  void Act() {
    bool isAdvert = static_cast<bool>(Sight::Find("Advert/Panel")), isFree = !Sight::Window() && !isAdvert;
    // While a scene loads without an advert, he taps the middle in one turn of five and lets the
    // others pass.
    if (Sight::IsLoading() && !isAdvert) return chance.Chance(0.2f) ? hands.Tap(Sight::Pixel(0.5f, 0.5f)) : void();
    if (IsFight() && !wasFight) {
      wasFight = true;
      isOver = false;
    }
    if (IsFight() && isFree && chance.Chance(0.6f)) return Fight();
    if (!IsFight() && isFree && chance.Chance(0.4f)) return Travel();
    // Reached when the draws above fall through, or when a window or an advert is open. In a fight
    // without either, 60 of 100 turns go to Fight, 10 to Back and 30 to TapAny; outside a fight it
    // is 40 to Travel, 15 to Back and 45 to TapAny.
    chance.Chance(0.25f) ? Back() : TapAny();
  }

  void Fight() {
    if (isOver || chance.Chance(0.4f)) return hands.Drag(Sight::Pixel(0.3f, 0.5f), Sight::Pixel(0.2f, 0.4f), 0.4f);
    isOver = true;
    LevelType level = InitController::instance->levelType;
    // The two endless modes are ended as lost here, whatever the draw.
    bool canWin = level != LevelType::Endless && level != LevelType::TankModeEndless;
    Play(canWin && chance.Chance(0.5f) ? "end won" : "end lost");
  }

  void Travel() {
    if (chance.Chance(0.3f)) {
      std::string scene = AnyOf(chance, scenes);
      Say("to " + scene);
      return LoadingScreen::instance->LoadScene(scene, true);
    }
    std::string mode = AnyOf(chance, modes);
    // The "tap" entries need their button within reach: substr(4) cuts off "tap " and leaves
    // "SingleBtn". The others are played without such a look.
    if (!mode.starts_with("tap") || Sight::CanTouch(Sight::Find(mode.substr(4)))) Play(mode);
  }

  void Play(const std::string& command) {
    Say(command);
    Commands::Play(Line(0, command));
  }

  void Back() {
    Say("back");
    hands.Back();
  }

  void TapAny() {
    std::vector<Ref<Button>> buttons = ButtonsInReach();
    if (buttons.empty()) return hands.Tap(Sight::Pixel(0.5f, 0.5f));
    SceneObject& button = buttons[chance.Range(0, static_cast<int>(buttons.size()))]->object;
    std::string name = button.Name();
    if (Ref<Transform> parent = button.transform.Parent()) name = parent->object.Name() + "/" + name;
    // Names are matched with their parent, so "Gold/Button" is meant and not every "Button". In 15
    // of 100 draws he goes in all the same.
    if (astray.contains(name) && chance.Chance(0.85f)) return;
    Say("tap " + name);
    MindSlot(button);
    // Read before the tap, as the button may be gone when the second tap falls.
    Vector2 pixel = Sight::PixelOf(button);
    if (chance.Chance(0.15f)) return TapTwo(pixel, buttons[chance.Range(0, static_cast<int>(buttons.size()))]->object);
    hands.Tap(pixel);
    if (chance.Chance(0.1f)) hands.Tap(pixel);
  }

  // A skill's last charge frees its place, and a second tap at a shot buys more of it.
  void MindSlot(const SceneObject& button) {
    // An empty equipment turns its comparison off, and a purse of 0 lets any sum pass, until
    // CheckGoods records both anew.
    if (button.Name().ends_with("Skill")) equipment.clear();
    if (button.Name().ends_with("ProjectileSlot")) purse = 0;
  }

  // Two ways at once, or one close upon the other.
  void TapTwo(Vector2 first, SceneObject& other) {
    Say("and " + other.Name());
    MindSlot(other);
    Input::Press(Hands::Index, first);
    Input::Press(Hands::AimingThumb, Sight::PixelOf(other));
    hands.Wait(3 * Hands::frame);
    Input::Release(Hands::Index);
    // Half the time both fingers go up with no frame between them; otherwise the second stays down
    // for up to half a second more.
    if (chance.Chance(0.5f)) hands.Wait(chance.Range(0.02f, 0.5f));
    Input::Release(Hands::AimingThumb);
    hands.Wait(2 * Hands::frame);
  }

  // The one source of his decisions, so a draw that is added or removed shifts all later ones for
  // the same seed.
  Random chance;
  std::string place, equipment;
  int steps = 0, purse = 0;
  bool wasFight = false, isOver = false;
};

void Wander(Line& line) {
  Director::PlayFirstScenes();
  // Taken in a statement of its own, since the seed, which stands first in the next line, would
  // otherwise be read first.
  float seconds = line.TakeNumber("the time");
  Wanderer(line.TakeWhole("the seed")).Go(seconds);
}

const bool known = Commands::Add(
    "Wandering", {{"wander", "SECONDS SEED",
                   "from mode to mode by any door, each fight won or lost at once, with calls and sleep between; fails "
                   "when something comes along that should not, or nothing can be touched",
                   &Wander}});

}  // namespace WanderCommands
