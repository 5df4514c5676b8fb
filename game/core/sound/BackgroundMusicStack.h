#pragma once
#include "game/core/values/KeyValueStack.h"
#include "runtime/object/Component.h"

// The file "background" in the folder of this name in content/Sounds.
struct Music {
  Music(std::string musicName, float volume = 1) : MusicName(std::move(musicName)), Volume(volume) {}
  bool operator==(const Music&) const = default;

  std::string MusicName;
  float Volume;
};

// Whoever wants music of its own asks for it under a key and lets go in the end. What was asked for last is heard:
//   SoundsManager::BackgroundMusicStack.PlayBackgroundAltMusic(*this);
//   SoundsManager::BackgroundMusicStack.StopMusic(*this);
// Asking gives false when that key has asked already, letting go when it has not.
class BackgroundMusicStack : public KeyValueStack<int, Music> {
 public:
  // A number of the requester's choice, or the requester itself.
  struct Key {
    Key(int number) : number(number) {}
    Key(const Component& requester) : number(requester.Id()) {}
    int number;
  };

  bool PlayMusic(Key key, const std::string& musicName, float volume = 1) {
    return Add(key.number, {musicName, volume});
  }
  bool PlayBackgroundMusic(Key key, float volume = 1);
  bool PlayBackgroundAltMusic(Key key, float volume = 1);
  bool StopMusic(Key key) { return Remove(key.number); }
  void MoveTo(Key key) { KeyValueStack::MoveTo(key.number); }

  // Here the music's name is the key.
  bool PlayMusic(const std::string& musicName, float volume = 1);
  bool StopMusic(const std::string& musicName);
  bool PlayBossEncounterMusic(float volume = 1);
  bool StopBossEncounterMusic();
};
