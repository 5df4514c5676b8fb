#pragma once
#include <map>

#include "runtime/audio/AudioSource.h"

// Whoever wants music of its own asks for it under its id and lets go in the end. What was asked for last is heard:
//   SoundsManager::BackgroundMusicStack.PlayMusic(Id(), "Background_Alt");
//   SoundsManager::BackgroundMusicStack.StopMusic(Id());
class BackgroundMusicStack {
 public:
  // The name of a folder of content/Sounds that holds "background". False when this one has asked already: that request
  // stays as it is.
  bool PlayMusic(int key, const std::string& musicName, float volume = 1);
  bool StopMusic(int key);
  // Drops all that was asked for after this one.
  void MoveTo(int key);
  void Clear() { requests.clear(); }

  // Called in each frame: one music fades into the other, also while the game is paused.
  void Advance(SceneObject& player);

 private:
  struct Request {
    int key;
    std::string musicName;
    float volume;
  };
  std::vector<Request>::iterator Find(int key);
  void Begin(const std::string& musicName, SceneObject& player);

  std::vector<Request> requests;
  std::map<std::string, Ref<AudioSource>> sources;  // by the music's name; each goes on where it was left
};
