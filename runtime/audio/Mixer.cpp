#include "runtime/audio/Mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cstdlib>
#include <utility>

#include "runtime/Log.h"
#include "runtime/audio/Blend.h"

namespace {
// What the device's thread uses outlives the device: it is here, not in a function.
Blend heard;

void Mix(void*, Uint8* stream, int bytes) {
  heard.Fill({reinterpret_cast<int16_t*>(stream), static_cast<size_t>(bytes) / sizeof(int16_t)});
}

bool OpenDevice() {
  // All sounds are decoded for just this format, so the device must not choose another. They stand in the middle: one
  // channel does for them.
  return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
         Mix_OpenAudioDevice(Mixer::rate, AUDIO_S16SYS, 1, 1024, nullptr, 0) == 0;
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

void Mixer::Add(std::shared_ptr<Voice> voice) { heard.Add(std::move(voice)); }
