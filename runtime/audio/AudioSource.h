#pragma once
#include "runtime/audio/AudioGroup.h"
#include "runtime/audio/Sound.h"
#include "runtime/object/SceneObject.h"

struct Voice;

// Plays one sound. It runs in real time, whatever the time scale, and ends when its object is deactivated.
class AudioSource : public Component {
 public:
  Ref<Sound> clip;
  Ref<AudioGroup> group;
  float volume = 1;
  float pitch = 1;
  bool loop = false;
  bool mute = false;
  bool playWhenEnabled = false;
  FIELDS(AudioSource, Component, clip, group, volume, pitch, loop, mute, playWhenEnabled)

  void Play();  // from the beginning
  void Stop();
  void Pause();
  void Resume();  // at the place where it was paused
  OPERATIONS(Component, Play, Stop, Pause, Resume)

  // No while it is paused, and after its end.
  bool IsPlaying() const { return voice && !paused; }
  bool IsOver() const { return !voice; }  // or not begun; one that is paused is neither
  float Place() const { return place; }   // in seconds of the sound

  void OnEnabled() override;
  void OnDisabled() override { Stop(); }

  // For those who write down what is heard: all that play or are paused, and what the mixer has of one.
  static const std::vector<Ref<AudioSource>>& Playing();
  std::shared_ptr<const Voice> Heard() const { return voice; }

  // Moves all that play on by one frame.
  static void Advance();

 private:
  void TuneVoice();
  void GoOn(float seconds);

  std::shared_ptr<Voice> voice;  // from the start to the end, paused or not
  float place = 0, length = 0;
  bool paused = false;
};
