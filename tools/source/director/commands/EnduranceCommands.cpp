/*
 * Strains the game with long or hasty play, and kills it at chosen moments to see what the saved
 * data is like afterwards. Time is counted in frames that go through PlayFrame, which is why the
 * hands, the navigator and each Player here are built on it; KillAfter names the frame on which
 * PlayFrame sets off the kill. A kill while buying or winning takes two launches: the first
 * carries an expect line over under "verdict", and the next one compares that line with what was
 * saved.
 */
#include <malloc.h>

#include <cstdio>

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"
#include "tools/source/director/Leftovers.h"
#include "tools/source/director/commands/PlayerCommands.h"
#include "tools/source/player/Monkey.h"
#include "tools/source/player/Player.h"
#include "tools/source/player/Sight.h"

namespace EnduranceCommands {

using namespace AutoPlay;
using PlayerCommands::TakeRoad;

constexpr int longestFrameMicroseconds = 600;
long framesPlayed = 0;
// framesPlayed never is -1, so without a call to KillAfter no frame is fatal.
long fatalFrame = -1;
std::function<void()> lastWords = [] {};

// The kill comes from a timer, so that it may fall into the middle of a frame, or of its saving.
void PlayFrame() {
  // The count is compared before it is raised, so KillAfter(0) makes the very next frame the fatal
  // one. lastWords has to run before the kill is set off, as nothing after that is sure to run.
  // The delay is drawn from a generator seeded with the frame's number, so the same frame gets the
  // same delay again.
  if (framesPlayed++ == fatalFrame) {
    lastWords();
    Launches::KillIn(Random(fatalFrame).Range(1, longestFrameMicroseconds));
  }
  Director::Frame();
}

void KillAfter(float seconds) { fatalFrame = framesPlayed + std::lround(seconds / Director::frame); }

// Comes back to nobody: KillAfter must have been called first, or the loop has no end.
[[noreturn]] void PlayUntilKilled() {
  while (true) PlayFrame();
}

Hands hands(&PlayFrame);
Navigator navigator(hands);

const char* LastOpenedKey(Road road) { return road == Road::Tank ? "TankMode_LastOpenedLevel" : "LastOpenedLevel"; }
int SavedGold() { return Saved::GetInt("PlayerMoney"); }

void BeginLevel(Line& line) {
  bool isTank = TakeRoad(line) == Road::Tank;
  // Scripts count levels from 1, the game from 0.
  int index = line.TakeWhole("the level") - 1;
  Director::PlayFirstScenes();
  isTank ? InitController::instance->TankModeLevelSelected(index) : InitController::instance->LevelSelected(index);
  LoadingScreen::instance->LoadScene(isTank ? "TankMode" : "LevelScene", false);
}

void LetMonkeyPlay(Line& line) {
  Director::Start();
  float seconds = line.TakeNumber("the time");
  Monkey(hands, line.TakeWhole("the seed")).Play(seconds);
}

void ExpectAlive(Line&) {
  navigator.EnterShop();
  // What came before gets 10 seconds to go away; only what is still there after that is reported.
  hands.WaitUntil([] { return Leftovers::Find().empty(); }, 10);
  if (std::string left = Leftovers::Find(); !left.empty()) throw Failure("left behind is" + left);
  navigator.EnterLevel(Road::Tank, 1);
}

// The saved value is an index from 0, so 4 means that five levels are open. The cap holds it to
// the levels the road has.
int OpenLevels(Road road) { return std::min(Saved::GetInt(LastOpenedKey(road)) + 1, Player::LevelCount(road)); }

// Every round has the same levels, or what is loaded for the first time would look like a leak.
void PlayRounds(Line& line) {
  float seconds = line.TakeNumber("the time");
  int levels = line.TakeWhole("the levels of a round");
  Director::PlayFirstScenes();
  std::vector<std::pair<Road, int>> round;
  // Spreads the steps evenly up to the last open level: with 10 open and 3 wanted, integer
  // division gives 3, 6 and 10. With 2 open it gives 0, 1 and 2, and max lifts the 0 to level 1.
  // The list is made once, so levels opened along the way do not change later rounds.
  for (Road road : {Road::Tank, Road::Castle})
    for (int step = 1; step <= levels; step++) round.emplace_back(road, std::max(1, OpenLevels(road) * step / levels));
  Player player(&PlayFrame);
  player.mostTries = 1;
  auto played = [] { return static_cast<float>(framesPlayed) * Director::frame; };
  // The time is looked at between rounds only, so the last round is played to its end and may run
  // over.
  while (played() < seconds) {
    for (auto [road, number] : round) std::printf("%s\n", player.PlayLevel(road, number).Line().c_str());
    // uordblks is what is in use in the heap itself, hblkhd what malloc has mapped separately for
    // large blocks; both are in bytes.
    struct mallinfo2 heap = mallinfo2();
    std::printf("round over at %.0f s with %zu kB in use\n", played(), (heap.uordblks + heap.hblkhd) / 1024);
  }
}

// An impatient player: nothing is checked, for the first touch may have taken the button away.
void Hammer(Line& line) {
  Vector2 pixel = Director::TakePlace(line);
  int fingers = line.TakeWhole("the fingers"), taps = line.TakeWhole("the taps");
  float pause = line.TakeNumber("the pause");
  for (int tap = 0; tap < taps; tap++) {
    for (int finger = 0; finger < fingers; finger++) Input::Press(finger, pixel);
    Director::Frames(2);
    for (int finger = 0; finger < fingers; finger++) Input::Release(finger);
    // At least one frame passes with all fingers up, even with a pause of 0, so that two taps do
    // not run into one.
    Director::Frames(1 + static_cast<int>(std::lround(pause / Director::frame)));
  }
}

void KillTapping(Line& line) {
  Vector2 pixel = Director::TakePlace(line);
  // Set before the tap, so that the tap's own frames count and the kill may come while the finger
  // is still down.
  KillAfter(line.TakeNumber("the time"));
  hands.Tap(pixel);
  PlayUntilKilled();
}

void KillBuying(Line& line) {
  Road road = TakeRoad(line);
  int purchasesLeft = line.TakeWhole("which purchase");
  float seconds = line.TakeNumber("the time");
  Director::PlayFirstScenes();
  navigator.EnterShop();
  Shopper shopper(hands);
  shopper.beforePaying = [&](const Shopper::Purchase& purchase) {
    // With NUMBER 2, the first purchase brings the count to 1 and goes through. The second brings
    // it to 0, leaves the verdict and starts the clock. If a third is reached before the kill, the
    // count is -1 and the player is held here.
    if (--purchasesLeft < 0) PlayUntilKilled();  // or he would pay for the next one as well
    if (purchasesLeft != 0) return;
    // The purchase is captured by copy because the line may be put together after this callback
    // has returned. It is carried before the clock starts, or a short time could end the launch
    // without a verdict.
    Launches::Carry("verdict", [purchase] {
      return Format("expect purchase {0} {1} {2} {3} {4}", purchase.shelf, purchase.position, purchase.owned,
                    std::to_string(purchase.purse), std::to_string(purchase.price));
    });
    KillAfter(seconds);
  };
  shopper.Spend(road);
  // A count above 0 means that the shopper stopped before the wanted purchase, so no kill is on
  // its way.
  if (purchasesLeft > 0) throw Failure("he does not buy so much");
  PlayUntilKilled();
}

void ExpectPurchase(Line& line) {
  int shelf = line.TakeWhole("the shelf"), position = line.TakeWhole("the position");
  int owned = line.TakeWhole("what he owned"), purse = line.TakeWhole("the purse"), price = line.TakeWhole("the price");
  // Read before any scene plays, so that it is the gold the killed launch left behind.
  int paid = purse - SavedGold();
  Director::PlayFirstScenes();
  navigator.EnterShop();
  bool hasGot = Shopper(hands).LookUp(shelf, position) > owned;
  // With a purse of 500 and a price of 120, either 380 is left and the good is there, or 500 is
  // left and it is not. Any other pair means that only half of the purchase was saved.
  if (paid != (hasGot ? price : 0))
    throw Failure(Format("he has paid {0} of {1}, and has {2}", paid, price, hasGot ? "the good" : "nothing"));
  std::printf("killed %s paying\n", hasGot ? "after" : "before");
}

void KillWinning(Line& line) {
  Road road = TakeRoad(line);
  float seconds = line.TakeNumber("the time");
  Director::PlayFirstScenes();
  navigator.EnterLevel(road, 1);
  // Put off to the fatal frame because the purse must be the gold he has then, not what he had on
  // entering the level.
  lastWords = [road] {
    Launches::Carry("verdict", [road] {
      return Format("expect winnings {0} {1}", road == Road::Tank ? "tank" : "castle", std::to_string(Sight::Gold()));
    });
  };
  KillAfter(seconds);
  Player(&PlayFrame).PlayFight();
  navigator.LeaveLevel();
  PlayUntilKilled();
}

void ExpectWinnings(Line& line) {
  Road road = TakeRoad(line);
  int purse = line.TakeWhole("the purse");
  bool hasStars = Saved::GetInt(road == Road::Tank ? "TankModeLevelScore_0" : "LevelScore_0") > 0;
  bool hasOpened = Saved::GetInt(LastOpenedKey(road)) > 0;
  // More gold than was seen is accepted, less is not.
  if (SavedGold() < purse) throw Failure(Format("only {0} gold is left", SavedGold()));
  if (hasStars != hasOpened) throw Failure("the stars and the next level were not saved together");
  std::printf("killed %s winning, with %d gold\n", hasStars ? "after" : "before", SavedGold());
}

const bool known = Commands::Add(
    "Endurance (tools/endure runs these at length)",
    {{"begin", "tank|castle NUMBER", "that level, open or not, with the windows that come before it", &BeginLevel},
     {"monkey", "SECONDS SEED", "random taps, drags, back keys and interruptions", &LetMonkeyPlay},
     {"expect alive", "",
      "touches still lead to the shop, where nothing is left of what came before, and into the first tank level",
      &ExpectAlive},
     {"play rounds", "SECONDS LEVELS",
      "so many of each road, spread over those that are open, again and again; says the memory after each round",
      &PlayRounds},
     {"hammer", "PLACE FINGERS TAPS PAUSE", "so many fingers tap there at once, so often, so many seconds apart",
      &Hammer},
     {"kill tapping", "PLACE SECONDS", "a tap, and a kill so long after the finger comes down", &KillTapping},
     {"kill buying", "tank|castle NUMBER SECONDS",
      "the player shops, and is killed so long after he reaches for that purchase; the next launch checks it",
      &KillBuying},
     {"kill winning", "tank|castle SECONDS",
      "he plays the first level, and is killed so long after its start; the next launch checks it", &KillWinning},
     {"expect purchase", "SHELF POSITION OWNED PURSE PRICE", "that check: he has paid and has the good, or neither",
      &ExpectPurchase},
     {"expect winnings", "tank|castle PURSE", "that check: the gold is there, and stars came with the next level",
      &ExpectWinnings}});

}  // namespace EnduranceCommands
