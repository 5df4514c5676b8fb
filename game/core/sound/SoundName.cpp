/*
 * Gathers the known sound names from the content folder on first use.
 */
#include "game/core/sound/SoundName.h"

#include <filesystem>

#include "runtime/content/Content.h"

Vocabulary& SoundNames() {
  static Vocabulary sounds("sound", [] {
    std::vector<std::string> names;
    std::error_code noSounds;
    // With the error code, a missing folder gives no names instead of an exception. A file
    // Sounds/ui/click/1.wav yields "click".
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Content::Folder() / "Sounds", noSounds))
      if (entry.is_regular_file()) names.push_back(entry.path().parent_path().filename());
    return names;
  });
  return sounds;
}
