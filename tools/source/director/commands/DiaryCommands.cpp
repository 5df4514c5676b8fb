/*
 * Keeps a running record of scenes, modal windows and sounds, and lets a script check it or wait
 * for a sound. The first "diary" command hooks one global Diary to Director::frameEnded; from then
 * on its Watch compares what is there now with what it kept from the call before, so that only
 * changes are written. The counts gathered on the way are what the two expect commands and "log
 * sounds" read, and another "diary" empties them. "until sound" looks at the sources itself and
 * needs no diary.
 */
#include <cmath>
#include <cstdio>
#include <map>
#include <unordered_map>

#include "game/combat/effects/SoundSource.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/eyes/Lens.h"
#include "tools/source/player/Navigator.h"
#include "tools/source/player/Sight.h"

namespace DiaryCommands {

// Notes what comes up before the player, whoever has asked for it: scenes, windows and sounds.
class Diary {
 public:
  // plays counts starts, while atOnce and loudest are taken anew on every frame a source sounds. A
  // sound that was already going when a second "diary" emptied the counts therefore gets a new
  // entry with plays still at 0.
  struct Heard {
    int plays = 0, atOnce = 0;
    float closest = INFINITY, loudest = 0, length = 0;  // closest: in seconds from one play to the next
    int lastFrame = -1;
  };

  bool isKept = false;
  std::string folder;
  std::map<std::string, int> windowsSeen;
  std::map<std::string, Heard> soundsHeard;

  // The count is raised first because the times and due frames below are reckoned from it. Windows
  // come before sounds because NotePlay asks whether one is open.
  void Watch() {
    frames++;
    NoteScene();
    NoteWindows();
    NoteSounds();
    TakeDuePicture();
  }

 private:
  static constexpr int framesToOpen = 28, framesToUnveil = 85;

  void Write(const std::string& entry) const {
    std::printf("%7.1f  %s\n", static_cast<float>(frames) * Director::frame, entry.c_str());
  }

  void NoteScene() {
    if (std::exchange(scene, Scenes::Active().Name()) != Scenes::Active().Name()) Write("scene " + scene);
  }

  void NoteWindows() {
    std::vector<Ref<AWindowBase>> now;
    if (WindowManager::instance) now = WindowManager::Utility::ActiveModalWindows();
    std::string beneath;
    for (const Ref<AWindowBase>& window : now) {
      // Without "(Clone)" in the name, find gives npos and substr keeps the whole name.
      std::string name = window->object.Name().substr(0, window->object.Name().find("(Clone)"));
      if (std::ranges::find(windows, window) == windows.end()) {
        Write("  window " + name + beneath);
        windowsSeen[name]++;
        // A window first met at frame 100 is due at frame 128, or at 185 during loading, so that
        // it has had time to open before its picture is taken.
        duePictures[frames + (AutoPlay::Sight::IsLoading() ? framesToUnveil : framesToOpen)] = name;
      }
      beneath = " over " + name;
    }
    windows = now;
  }

  // The noise of a fight is counted, but would drown the rest if it were written.
  void NoteSounds() {
    if (!SoundsManager::instance) return;
    std::unordered_map<Ref<SoundSource>, int> now;
    std::map<std::string, int> atOnce;
    for (const Ref<SoundSource>& source : SoundsManager::instance->object.GetAllBelow<SoundSource>()) {
      int use = source->object.Deactivations();
      now[source] = use;
      Heard& heard = soundsHeard[source->SoundName];
      heard.atOnce = std::max(heard.atOnce, ++atOnce[source->SoundName]);
      heard.loudest = std::max(heard.loudest, source->Source->volume);
      // A source known from the frame before may have been stopped and used again meanwhile. Only
      // an unchanged count of deactivations shows that it is still the same play; a changed one
      // counts as a new start.
      if (auto before = sounds.find(source); before != sounds.end() && before->second == use) continue;
      NotePlay(heard, *source);
    }
    sounds = now;
  }

  void NotePlay(Heard& heard, const SoundSource& source) {
    if (heard.plays++ > 0)
      heard.closest = std::min(heard.closest, static_cast<float>(frames - heard.lastFrame) * Director::frame);
    heard.lastFrame = frames;
    heard.length = source.Source->clip ? source.Source->clip->Length() : 0;
    if (!windows.empty() || !AutoPlay::Navigator::IsInLevel()) Write("    sound " + source.SoundName);
  }

  void TakeDuePicture() {
    // frames rises by one a call, so a due frame is met exactly once, and extract drops the entry
    // even if no folder was given. The third picture, of a window called Shop, is saved as
    // 003-Shop.png.
    auto due = duePictures.extract(frames);
    if (due && !folder.empty()) {
      std::string file = Format("{0}/{1:D3}-{2}.png", folder, ++pictures, due.mapped());
      Lens::OfScreen("").Save(file);
    }
  }

  int frames = 0, pictures = 0;
  std::string scene;
  std::vector<Ref<AWindowBase>> windows;
  std::unordered_map<Ref<SoundSource>, int> sounds;  // that play, each with its object's uses so far
  std::map<int, std::string> duePictures;
} diary;

// Without a folder the former one stays. The exchange hooks Watch up only once, or a second
// "diary" would make every frame count twice. The clock, the picture numbers and the list of
// playing sounds run on.
void Begin(Line& line) {
  if (line.HasMore()) diary.folder = line.Take("the folder").text;
  diary.windowsSeen.clear();
  diary.soundsHeard.clear();
  if (!std::exchange(diary.isKept, true)) Director::frameEnded.Add(&diary, &Diary::Watch);
}

std::string TakeName(Line& line) {
  if (!diary.isKept) throw Failure("no diary is kept");
  return line.Take("the name").text;
}

void ExpectWindow(Line& line) {
  std::string name = TakeName(line);
  int wanted = line.TakeWhole("how often"), seen = diary.windowsSeen[name];
  if (seen != wanted) throw Failure(Format("it came {0} times", seen));
}

void ExpectSound(Line& line) {
  if (diary.soundsHeard[TakeName(line)].plays == 0) throw Failure("it was not heard");
}

void WaitUntilSound(Line& line) {
  std::string name = line.Take("the name").text;
  // A misspelt name fails here at once instead of using up the whole wait.
  if (!SoundNames().Has(name)) throw Failure(SoundNames().Fault(name));
  auto plays = [&] {
    return std::ranges::any_of(FindAll<SoundSource>(), [&](const auto& source) { return source->SoundName == name; });
  };
  if (!Director::PlayUntil(plays, line.TakeNumberOr(10))) throw Failure("it was not heard");
}

void LogSounds(Line&) {
  std::printf("plays  at once  closest  volume  length\n");
  // A sound that played only once shows inf as its closest, for there was no second play to
  // measure to.
  for (const auto& [name, heard] : diary.soundsHeard)
    std::printf("%5d  %7d  %7.2f  %6.2f  %6.2f  %s\n", heard.plays, heard.atOnce, heard.closest, heard.loudest,
                heard.length, name.c_str());
}

const bool known = Commands::Add(
    "The diary",
    {{"diary", "[FOLDER]",
      "from now to the end of this launch, prints each scene, each window and, but for a fight's noise, each sound; a "
      "picture of each window goes there",
      &Begin},
     {"expect window", "NAME COUNT", "it came so often since the last \"diary\"", &ExpectWindow},
     {"expect sound", "NAME", "it was heard since then", &ExpectSound},
     {"until sound", "NAME [SECONDS]", "waits until it plays, with or without a diary; at most 10 s unless given",
      &WaitUntilSound},
     {"log sounds", "",
      "what was heard since then, in a fight too: how often, how many at once, how soon again, how loud, how long",
      &LogSounds}});

}  // namespace DiaryCommands
