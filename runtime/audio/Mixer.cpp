#include "runtime/audio/Mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cstdlib>
#include <mutex>

#include "runtime/Log.h"

namespace {
// What the device's thread uses outlives the device: all of it is here, not in a function.
std::mutex voicesLock;
std::vector<std::shared_ptr<Voice>> voices;
std::vector<float> sums;

// Adds one voice to the sums; false at its end.
bool MixVoice(Voice& voice) {
  if (!voice.samples->ready) return true;
  const std::vector<int16_t>& stereo = voice.samples->stereo;
  double count = static_cast<double>(stereo.size() / 2);
  float volume = voice.volume;
  double step = std::max(0.0f, voice.pitch.load());
  for (size_t i = 0; i < sums.size(); i += 2) {
    if (voice.place >= count) {
      if (!voice.loops || count == 0) return false;
      voice.place = std::fmod(voice.place, count);
    }
    size_t now = static_cast<size_t>(voice.place), next = now + 1 < stereo.size() / 2 ? now + 1 : now;
    float between = static_cast<float>(voice.place - static_cast<double>(now));
    for (size_t side = 0; side < 2; side++) {
      float from = stereo[now * 2 + side], to = stereo[next * 2 + side];
      sums[i + side] += (from + (to - from) * between) * volume;
    }
    voice.place += step;
  }
  return true;
}

void Mix(void*, Uint8* stream, int bytes) {
  sums.assign(static_cast<size_t>(bytes) / sizeof(int16_t), 0);
  {
    std::lock_guard guard(voicesLock);
    std::erase_if(voices, [](const auto& voice) { return voice->over || (!voice->paused && !MixVoice(*voice)); });
  }
  auto* samples = reinterpret_cast<int16_t*>(stream);
  for (size_t i = 0; i < sums.size(); i++) samples[i] = static_cast<int16_t>(std::clamp(sums[i], -32768.0f, 32767.0f));
}

bool OpenDevice() {
  // All sounds are decoded for just this format, so the device must not choose another.
  return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
         Mix_OpenAudioDevice(Mixer::rate, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0;
}
}  // namespace

void Mixer::Open() {
  static bool tried = false;
  if (std::exchange(tried, true)) return;
  if (!OpenDevice()) {
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
    if (!OpenDevice()) return Log::Error(std::string("no sound: ") + SDL_GetError());
  }
  Mix_HookMusic(&Mix, nullptr);
  std::atexit(&Mix_CloseAudio);  // before what its thread reads is gone
}

void Mixer::Add(std::shared_ptr<Voice> voice) {
  std::lock_guard guard(voicesLock);
  voices.push_back(std::move(voice));
}
