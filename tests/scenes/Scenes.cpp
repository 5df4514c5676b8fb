#include <gtest/gtest.h>
#include <sys/wait.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "runtime/content/Content.h"

namespace fs = std::filesystem;

namespace {
struct Played {
  int result = -1;
  std::string output;
};

// Each in a process of its own, for the game keeps much in static places. One that hangs is ended; on a busy machine a
// sound one may take long, so what counts is the processor's time, and the clock only for one that sleeps.
Played PlayScene(const std::string& file) {
  fs::path director = fs::read_symlink("/proc/self/exe").parent_path() / "director";
  Played played;
  setenv("DIRECTOR", director.c_str(), 1);  // the shell reads no path: one may hold an apostrophe
  setenv("SCENE", file.c_str(), 1);
  FILE* output = popen("ulimit -t 300; timeout --foreground 3600 \"$DIRECTOR\" \"$SCENE\" 2>&1", "r");
  if (!output) return played;
  char part[4096];
  while (size_t size = fread(part, 1, sizeof part, output)) played.output.append(part, size);
  int status = pclose(output);
  played.result = WIFEXITED(status) ? WEXITSTATUS(status) : -1;
  return played;
}

// What it ends with, and says after the game has started, without the file's name.
std::string PlayText(const std::string& script) {
  fs::path file = fs::temp_directory_path() / ("director-" + std::to_string(getpid()) + ".txt");
  std::ofstream(file) << script;
  Played played = PlayScene(file);
  fs::remove(file);
  const std::string lastOfEachStart = "Step 5  ----------------- >\n";
  size_t started = played.output.find(lastOfEachStart);
  if (started != std::string::npos) played.output.erase(0, started + lastOfEachStart.size());
  size_t place = played.output.find(file.string());
  return std::to_string(played.result) + " " +
         (place == std::string::npos ? played.output : played.output.substr(place + file.string().size()));
}

// Every file of this folder is a test of its own name.
class WrittenScene : public testing::Test {
 public:
  explicit WrittenScene(std::string file) : file(std::move(file)) {}

  void TestBody() override {
    Played played = PlayScene(file);
    EXPECT_EQ(played.result, 0) << played.output;
  }

 private:
  std::string file;
};

// In a filter a hyphen begins the tests to leave out, so no filter could ask for a name that holds one.
std::string TestName(const fs::path& file) {
  std::string name = file.stem();
  std::ranges::replace(name, '-', '_');
  return name;
}

const bool registered = [] {
  std::vector<std::string> files;
  for (const fs::directory_entry& entry : fs::directory_iterator(Content::Folder().parent_path() / "tests/scenes"))
    if (entry.path().extension() == ".txt") files.push_back(entry.path());
  std::sort(files.begin(), files.end());
  for (const std::string& file : files)
    testing::RegisterTest("Scenes", TestName(file).c_str(), nullptr, file.c_str(), __FILE__, __LINE__,
                          [file]() -> WrittenScene* { return new WrittenScene(file); });
  return true;
}();

TEST(Director, NamesTheFirstLineThatDoesNotHold) {
  struct Case {
    std::string script, outcome;
  };
  for (const auto& [script, outcome] : std::vector<Case>{
           {"expect saved Gold 12\nexpect scene MainScene", "0 "},
           {"expect saved Gold 13", "1 :3: expect saved Gold 13: it is 12\n"},
           {"expect saved Gold \"12\"", "1 :3: expect saved Gold \"12\": it is 12\n"},
           {"\nuntil Menus 0.5", "1 :4: until Menus 0.5: there is no object 'Menus'; the nearest name is 'Menu'\n"},
           {"expect no Menu", "1 :3: expect no Menu: 'Menu' is active\n"},
           {"tap Menu/Title", "1 :3: tap Menu/Title: no touch reaches 'Menu/Title'\n"},
           {"tapp Menu", "1 :3: tapp Menu: there is no command 'tapp'; did you mean 'tap'?\n"},
           {"wait soon", "1 :3: wait soon: the time should be a number, not 'soon'\n"},
           {"back now", "1 :3: back now: 'now' is too much\n"},
           {"scene Nowhere", "1 :3: scene Nowhere: an error was logged: scene: there is no scene 'Nowhere'\n"},
           {"scene Nowhere\nexpect error \"no scene 'Nowhere'\"", "0 error: scene: there is no scene 'Nowhere'\n"}})
    EXPECT_EQ(PlayText("saved Gold 12\nscene MainScene\n" + script), outcome);
}

TEST(Director, PlaysTheScenesOfTheDocs) {
  int scenes = 0;
  for (const fs::directory_entry& page : fs::recursive_directory_iterator(Content::Folder().parent_path() / "docs")) {
    if (page.path().extension() != ".md") continue;
    std::stringstream text;
    text << std::ifstream(page.path()).rdbuf();
    const std::string all = text.str(), fence = "```scene\n";
    for (size_t start = all.find(fence); start != std::string::npos; start = all.find(fence, start)) {
      start += fence.size();
      std::string outcome = PlayText(all.substr(start, all.find("```", start) - start));
      EXPECT_TRUE(outcome.starts_with("0 ")) << page.path().filename() << outcome;
      scenes++;
    }
  }
  EXPECT_GT(scenes, 0);
}

// The field is the same for both, only seen from the other side: whoever asks the camera where left is shows up here.
TEST(Hands, PlayTheSameFight) {
  std::string fights[2];
  for (int hand : {0, 1})
    fights[hand] = PlayText("saved PlayerControlHand " + std::to_string(hand) + R"(
saved SelectedSkill_0 7
saved SkillCount_7 1
saved PlayerPets_Bought_1 1
saved PlayerPets_Selected 1
spawn Enemy_Ground_Boar Enemy_island_cannon Enemy_Fly_Fish
wait 7
tap FirstSkill
wait 4
log Field/Level)");
  EXPECT_TRUE(fights[0].starts_with("0 "));
  EXPECT_EQ(fights[0], fights[1]);
}
}  // namespace
