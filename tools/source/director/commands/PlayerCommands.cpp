/*
 * Lets the automatic player play levels, a running fight, the endless waves or the shop, and turns
 * the outcome into printed lines and failures of the script. One player is shared by these
 * commands, so its seed, effort, person and tries stay as set for later ones. It calls PlayFrame
 * to let time pass, and there the shared album may take a picture instead of a plain frame.
 * PlayLevels goes through PlayAndPrint for each level, which names the pictures, prints the tries,
 * saves the sheet and keeps the save after a win.
 */
#include "tools/source/director/commands/PlayerCommands.h"

#include <cstdio>

#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/SureGunner.h"
#include "tools/source/director/eyes/Lens.h"
#include "tools/source/player/Player.h"

namespace PlayerCommands {

using AutoPlay::Player;
using AutoPlay::Road;
using AutoPlay::TryReport;

// Pictures of the fights at a steady pace, numbered anew for each level, and a sheet of each level's.
class Album {
 public:
  std::string folder;
  int framesApart = 0;

  // Counts a frame only while pictures are wanted. With 30 frames apart, it is true at frames 30,
  // 60 and so on.
  bool IsDue() { return framesApart > 0 && ++frames % framesApart == 0; }

  // Must come before the pictures of a level, or they would go on with the numbers and the sheet
  // of the one before.
  void Begin(std::string newSubject) {
    subject = std::move(newSubject);
    frames = 0;
    thumbnails.clear();
  }

  // Call it only after IsDue was true, since it divides by framesApart. At frame 60 with 30 apart,
  // the name ends in "-002.png".
  void Add(const Still& still) {
    still.Save(Format("{0}/{1}-{2:D3}.png", folder, subject, frames / framesApart));
    // Only this small copy stays in memory for the sheet; the full picture is already on the disk.
    thumbnails.push_back(Still::Grid({still}, 1, thumbnailWidth));
  }

  void SaveSheet() const {
    if (!thumbnails.empty()) Still::Grid(thumbnails, 4, thumbnailWidth).Save(Format("{0}/{1}.png", folder, subject));
  }

 private:
  static constexpr int thumbnailWidth = 480;
  std::string subject = "fight";
  int frames = 0;
  std::vector<Still> thumbnails;
} album;

// Declared ahead because the player is built with it, while its body uses the player.
void PlayFrame();
Player player(&PlayFrame);
std::string keptSaves;

void PlayFrame() {
  // The picture lets the frame pass by itself, so there must be either one or the other. Frames
  // outside a fight do not reach IsDue and are not counted.
  if (player.IsFighting() && album.IsDue())
    album.Add(Lens::OfScreen(""));
  else
    Director::Frame();
}

Road TakeRoad(Line& line) {
  if (line.TakeIf("tank")) return Road::Tank;
  if (line.TakeIf("castle")) return Road::Castle;
  throw Failure("the road is tank or castle");
}

TryReport PlayAndPrint(Road road, int number) {
  album.Begin(Format("{0}-{1:D2}", road == Road::Tank ? "tank" : "castle", number));
  // Prints each try as it ends, not just the last one, which is what PlayLevel returns.
  player.afterTry = [](const TryReport& each) { std::printf("%s\n", each.Line().c_str()); };
  TryReport report = player.PlayLevel(road, number);
  album.SaveSheet();
  if (report.IsWon() && !keptSaves.empty())
    Commands::Play(Line(0, "save keep " + InQuotes(Format("{0}/{1}", keptSaves, number + 1))));
  return report;
}

// A level that is not won keeps the next one closed.
void PlayLevels(Line& line) {
  Road road = TakeRoad(line);
  // With one number, just that level is played.
  int first = line.TakeWhole("the first level"), last = line.HasMore() ? line.TakeWhole("the last level") : first;
  Director::PlayFirstScenes();
  if (first < 1 || last < first || last > Player::LevelCount(road))
    throw Failure(Format("there are levels 1 to {0}", Player::LevelCount(road)));
  std::printf("%s\n", TryReport::Heading().c_str());
  // The aim turns round with the effort. At full effort the first level not won ends the command;
  // with less, the whole range is played, and a single win makes it fail.
  bool isFullEffort = player.effort == AutoPlay::Effort::Full;
  int wins = 0;
  for (int number = first; number <= last; number++) {
    bool isWon = PlayAndPrint(road, number).IsWon();
    if (!isWon && isFullEffort) throw Failure(Format("level {0} is not won", number));
    wins += isWon;
  }
  if (!isFullEffort && wins > 0) throw Failure(Format("so little effort wins {0} of them", wins));
}

// What the script has done to the enemies may have won it.
bool IsWonAlready() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  // The end alone could also be a defeat, so his own weapon must still be there.
  return info && info->levelLogic && info->levelLogic->IsGameEnded && AutoPlay::Lookout::OwnWeapon();
}

void PlayFight(Line& line) {
  bool isUnhurt = line.TakeIf("unhurt");
  Director::Start();
  if (IsWonAlready()) return;
  float seconds = 0;
  // Hardens the player again each time it is asked and adds up the time. It returns false, so it
  // does not end the fight itself.
  auto passFrame = [&] {
    if (isUnhurt) SureGunner::HardenPlayer();
    seconds += Director::frame;
    return false;
  };
  if (player.PlayFight(passFrame) != AutoPlay::Fight::End::Won) throw Failure("it is not won");
  std::printf("won after %.0f s\n", seconds);
}

void PlaySiege(Line& line) {
  int last = line.TakeWhole("the last wave");
  Director::PlayFirstScenes();
  std::printf("%s\n", AutoPlay::WaveReport::Heading().c_str());
  album.Begin("siege");
  AutoPlay::WaveReport report;
  // Plays at least one wave, even if the script asks for wave 0.
  do {
    report = player.PlayWave();
    std::printf("%s\n", report.Line().c_str());
    // Shows the wave's line at once, even if the output goes to a file or a pipe.
    std::fflush(stdout);
  } while (report.end == AutoPlay::Fight::End::Won && report.number < last);
  // Saved before the failure below, so a lost siege has its sheet too.
  album.SaveSheet();
  if (report.end != AutoPlay::Fight::End::Won) throw Failure(Format("wave {0} is not won", report.number));
}

void PlayKills(Line& line) {
  int kills = line.TakeWhole("the kills");
  Director::Start();
  auto isReached = [kills] { return Logic::Global::StatisticController::Instance().enemiesKilledInLevel >= kills; };
  AutoPlay::Fight::End end = player.PlayFight(isReached);
  // Won stands both for the kills being reached and for a level won before that.
  if (end == AutoPlay::Fight::End::Won) return;
  throw Failure(Format("he gets to {0}, and then {1}",
                       Logic::Global::StatisticController::Instance().enemiesKilledInLevel,
                       end == AutoPlay::Fight::End::Lost ? "falls" : "is stuck"));
}

void GoShopping(Line& line) {
  for (const std::string& name : player.GoShopping(TakeRoad(line))) std::printf("bought %s\n", name.c_str());
}

void ClearView(Line&) { player.ClearView(); }
void Seed(Line& line) { player.Seed(line.TakeWhole("the seed")); }
// Less than one try would play nothing, so 0 becomes 1.
void Tries(Line& line) { player.mostTries = std::max(1, line.TakeWhole("the tries")); }
void BePerson(Line& line) {
  if (line.TakeIf("good"))
    player.person = AutoPlay::goodPlayer;
  else if (line.TakeIf("average"))
    player.person = AutoPlay::averagePlayer;
  else if (line.TakeIf("poor"))
    player.person = AutoPlay::poorPlayer;
  else
    throw Failure("the person is good, average or poor");
}
// While this is empty, PlayAndPrint keeps no saves.
void Keeps(Line& line) { keptSaves = line.Take("the folder").text; }
// Shares its field with Pedal, so the later command counts, and "off" in either gives full effort
// back.
void Idle(Line& line) { player.effort = line.TakeSwitch() ? AutoPlay::Effort::None : AutoPlay::Effort::Full; }
void Pedal(Line& line) { player.effort = line.TakeSwitch() ? AutoPlay::Effort::OnlyPedal : AutoPlay::Effort::Full; }
void Shops(Line& line) { player.shops = line.TakeSwitch(); }

void Pictures(Line& line) {
  album.folder = line.Take("the folder").text;
  // Rounded to whole frames. Less than half a frame becomes 0, which switches the pictures off.
  album.framesApart = static_cast<int>(std::lround(line.TakeNumber("the seconds") / Director::frame));
}

const bool known = Commands::Add(
    "The automatic player",
    {{"play", "tank|castle FIRST [LAST]",
      "he finds these levels, plays them and shops, a line a try; fails at one that is not won", &PlayLevels},
     {"play fight", "[unhurt]",
      "he fights the level that is running, up to its end, and says how long; unhurt, he stands whatever hits him; "
      "fails unless it is won",
      &PlayFight},
     {"play siege", "WAVE",
      "he plays the castle's endless mode up to that wave, a line a wave; fails at one that is not won", &PlaySiege},
     {"play kills", "COUNT", "he fights the level that is running until so many enemies have fallen in it", &PlayKills},
     {"play shop", "tank|castle", "he goes to the shop and spends his gold", &GoShopping},
     {"play on", "", "he waits for the scene, and closes the adverts and windows that cover it", &ClearView},
     {"player seed", "NUMBER", "what his own chance begins with (1)", &Seed},
     {"player tries", "NUMBER", "how often he tries a level (3)", &Tries},
     {"player person", "good|average|poor",
      "how well he aims, how quickly, and how many shots he sees in time for his shield (good)", &BePerson},
     {"player idle", "on|off", "he only watches each level; then \"play\" fails if one is won", &Idle},
     {"player pedal", "on|off", "he only holds the tank's forward pedal; \"play\" fails if that wins a level", &Pedal},
     {"player shops", "on|off", "whether he shops after each try (on)", &Shops},
     {"player keeps", "FOLDER", "after each level that he wins the save is kept there, by the number of the next one",
      &Keeps},
     {"player pictures", "FOLDER SECONDS", "a picture so often while he fights, and a sheet of them for each level",
      &Pictures}});

}  // namespace PlayerCommands
