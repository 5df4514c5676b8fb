#pragma once
#include "runtime/object/Component.h"

class Text;

// Plays the files of a folder of sounds, one by one.
class SoundTestPlayer : public Component {
 public:
  std::string testSoundFolder;
  Ref<Text> soundName;
  FIELDS(SoundTestPlayer, Component, testSoundFolder, soundName)

  void StartSound();
  void StopSound();
  void NextSound();
  void PrevSound();
  OPERATIONS(Component, StartSound, StopSound, NextSound, PrevSound)

  void OnCreated() override;
  void OnDestroyed() override;
};
