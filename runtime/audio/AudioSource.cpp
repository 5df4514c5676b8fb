/*
 * Keeps a source and the voice that the mixer reads in step. Play makes a new voice and lists the
 * source, Advance tunes each active one and moves its place on, and Stop gives the voice up and
 * takes the source off the list.
 */
#include "runtime/audio/AudioSource.h"

#include "runtime/audio/Mixer.h"
#include "runtime/time/Loop.h"

namespace {
std::vector<Ref<AudioSource>> playingSources;
const bool soundsAdvance = Loop::Hook(Loop::Phase::Sounds, &AudioSource::Advance);
}  // namespace

const std::vector<Ref<AudioSource>>& AudioSource::Playing() { return playingSources; }

void AudioSource::OnEnabled() {
  if (playWhenEnabled) Play();
}

void AudioSource::Play() {
  // Also keeps a source from being listed twice when it is played again.
  Stop();
  length = clip ? clip->Length() : 0;
  if (length <= 0) return;
  voice = std::make_shared<Voice>();
  voice->samples = clip->Decoded();
  TuneVoice();
  Mixer::Add(voice);
  playingSources.push_back(this);
}

void AudioSource::Stop() {
  // The mixer shares the voice and may still be reading it, so it is told of the end before this
  // side lets go.
  if (voice) voice->over = true;
  voice = nullptr;
  place = 0;
  paused = false;
  std::erase(playingSources, Ref<AudioSource>(this));
}

void AudioSource::Pause() {
  if (!voice) return;
  paused = true;
  voice->paused = true;
}

void AudioSource::Resume() {
  if (!voice) return;
  paused = false;
  voice->paused = false;
}

void AudioSource::TuneVoice() {
  voice->volume = mute ? 0 : volume * (group ? group->Factor() : 1);
  voice->pitch = pitch;
  voice->loops = loop;
}

// The frames' clock decides when a sound is over, not the device's: so it is the same without a device, and in
// simulated time.
void AudioSource::GoOn(float seconds) {
  TuneVoice();
  if (paused) return;
  place += seconds * std::max(0.0f, pitch);
  if (place < length) return;
  if (loop)
    place = std::fmod(place, length);
  else
    Stop();
}

void AudioSource::Advance() {
  // A copy, because Stop erases from the list while this loop runs.
  std::vector<Ref<AudioSource>> now = playingSources;
  for (const Ref<AudioSource>& source : now) {
    if (!source)
      std::erase(playingSources, source);
    else if (source->IsActive())
      source->GoOn(Time::realFrame);
    else
      source->Stop();
  }
}
