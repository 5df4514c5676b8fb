/*
 * Adds the "open" command of the group "Windows" as the program starts. It turns a window's name
 * into its template's path, plays the first scenes, has the script's "call" command open the
 * window, then waits.
 */
#include <filesystem>

#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace WindowCommands {

// The path of its template, in whichever room of the windows' folder that lies.
std::string PathOfWindow(const std::string& name) {
  namespace fs = std::filesystem;
  fs::path templates = Content::Folder() / "Prefabs";
  std::vector<std::string> names;
  for (const fs::directory_entry& entry : fs::recursive_directory_iterator(templates / "UI/Windows")) {
    if (!entry.is_regular_file()) continue;
    names.push_back(entry.path().stem());
    // The first file with this name wins. "Prefabs/UI/Windows/A/B.ext" gives "UI/Windows/A/B",
    // relative to "Prefabs" and without its ending. Names passed on the way serve the suggestion
    // on failure.
    if (names.back() == name) return fs::relative(entry.path(), templates).replace_extension();
  }
  throw Failure("there is no window '" + name + "'; did you mean '" + Nearest(name, names) + "'?");
}

void Open(Line& line) {
  std::string path = PathOfWindow(line.Take("the window").text);
  float seconds = line.TakeNumberOr(1.5f);
  Director::PlayFirstScenes();
  Commands::Play(Line(line.number, "call WindowManager OpenWindow " + InQuotes(path)));
  Director::Wait(seconds);
}

const bool known = Commands::Add(
    "Windows", {{"open", "WINDOW [SECONDS]", "opens it by the name of its template, and waits so long (1.5)", &Open}});

}  // namespace WindowCommands
