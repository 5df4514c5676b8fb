/*
 * Turns the named requests into calls with a key and a music name. Where only a name is given, its
 * hash is the key, so asking twice for one name counts as one requester, and the same name must be
 * used to stop it.
 */
#include "game/core/sound/BackgroundMusicStack.h"

#include "game/core/sound/SoundsManager.h"

namespace {
// The hash is sure to be the same only within one run, so the key must not be saved.
int KeyOfMusic(const std::string& musicName) { return static_cast<int>(std::hash<std::string>()(musicName)); }
}  // namespace

bool BackgroundMusicStack::PlayBackgroundMusic(Key key, float volume) {
  return PlayMusic(key, SoundsManager::MusicName_Background, volume);
}

bool BackgroundMusicStack::PlayBackgroundAltMusic(Key key, float volume) {
  return PlayMusic(key, SoundsManager::MusicName_Background_Alt, volume);
}

bool BackgroundMusicStack::PlayMusic(const std::string& musicName, float volume) {
  return PlayMusic(KeyOfMusic(musicName), musicName, volume);
}

bool BackgroundMusicStack::StopMusic(const std::string& musicName) { return StopMusic(KeyOfMusic(musicName)); }

bool BackgroundMusicStack::PlayBossEncounterMusic(float volume) {
  return PlayMusic(SoundsManager::MusicName_Background_BossEncouter, volume);
}

bool BackgroundMusicStack::StopBossEncounterMusic() {
  return StopMusic(SoundsManager::MusicName_Background_BossEncouter);
}
